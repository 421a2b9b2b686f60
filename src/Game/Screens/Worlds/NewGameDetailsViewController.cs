using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The last choice before a game begins: how hard it is, and whether life on its world is a sum or many species.</summary>
/// <param name="newGame">World and faction are chosen.</param>
public sealed class NewGameDetailsViewController(NewGame newGame) : MenuViewController, LMSegmentedControlDelegate
{
    private const int Beginner = 0, Normal = 1, Expert = 2, Biomass = 0, Biospheres = 1;
    private const float ControlHeight = 34, WordsHeight = 32, ButtonWidth = 200, ButtonTop = 354;

    private LMSegmentedControl difficulty = null!, ecosystem = null!;
    private TRButton begin = null!;
    private Task<HeightMap> heights = null!;

    /// <summary>As it stands on the screen.</summary>
    public NewGame Chosen => newGame with
    {
        Difficulty = difficulty.SelectedIndex switch
        {
            Beginner => LMGameDifficulty.Beginner, Expert => LMGameDifficulty.Expert, _ => LMGameDifficulty.Normal,
        },
        HasBiospheres = ecosystem.SelectedIndex == Biospheres,
    };

    public override void GoBack() => Stage.Open(() => new NewGameFactionSelectionViewController(newGame));

    /// <summary>Experts keep species, and beginners are spared them. Whoever wants it otherwise taps once more.</summary>
    public void SegmentedControlIndexChanged(LMSegmentedControl segmentedControl, int index)
    {
        if (segmentedControl == difficulty && index == Expert) ecosystem.SetIndex(Biospheres);
        if (segmentedControl == difficulty && index == Beginner) ecosystem.SetIndex(Biomass);
        if (segmentedControl == ecosystem && index == Biospheres && difficulty.SelectedIndex == Beginner) difficulty.SetIndex(Normal);
        LightWords();
    }

    protected override void OnStarted()
    {
        heights = App.Services.Planets.Maps.Of(newGame.World).Heights;
        NewGameFactionSelectionViewController.ShowWorld(Backdrop.Sky, newGame);
        Backdrop.Sun = Dawn.OfNewGame.SunAngle;
        Node.AddChild("Sunrise").Add(new Sunrise(Backdrop.Sky, Dawn.OfNewGame));

        AddTitle("GAME DETAILS");
        AddBackSign();
        difficulty = AddControl("DIFFICULTY", 75, 600,
            ("Beginner", "faster gameplay\nsimplified features"), ("Normal", "strategic gameplay\ncomplete features"),
            ("Expert", "intense gameplay\nunique challenges"));
        ecosystem = AddControl("ECOSYSTEM", 199, 400,
            ("Biomass", "recommended for\nnew & casual players"), ("Biospheres", "splice genes &\ncreate new species"));
        difficulty.SetIndex(OVRemoteResources.Instance.GameSetup.GameDifficultyDefault - 1);
        ecosystem.SetIndex(Biomass);
        LightWords();

        begin = UIKit.AddButtonOnPlanet((SafeArea.Width() - ButtonWidth) / 2, ButtonTop, ButtonWidth, ControlHeight, SafeArea);
        begin.Node.Name = "startGameButton";
        begin.Text = StringForKey("Begin Game");
        begin.Clicked += AskAboutFormerGame;
    }

    private LMSegmentedControl AddControl(string heading, float top, float width, params (string Title, string Words)[] choices)
    {
        var label = UIKit.AddLabel(0, top, SafeArea.Width(), 20, SafeArea, Lettering.ChoiceHeading);
        label.Text = StringForKey(heading);
        label.TakesTouches = false;

        var control = UIKit.AddSegmentControl((SafeArea.Width() - width) / 2, top + 27, width, ControlHeight, SafeArea);
        control.SublabelHeight = WordsHeight;
        foreach (var (title, words) in choices) control.AddButton(title, words);
        control.ControlDelegate = this;
        return control;
    }

    private void LightWords()
    {
        foreach (var control in new[] { difficulty, ecosystem })
        {
            for (var i = 0; i < control.Sublabels.Count; i++)
                control.Sublabels[i].Colour = i == control.SelectedIndex ? Tint.White : LMColors.Locked.WithAlpha(0.85f);
        }
    }

    private void AskAboutFormerGame()
    {
        if (App.FormerGameOn(newGame.World) is null)
        {
            Run(Begin());
            return;
        }

        Stage.Show(new Popup(StringForKey("Reminder"),
            StringForKey("There is an archive on the current planet. Starting a new game will delete the old files. Are you sure you want to continue"),
            $"Faction_{(int)newGame.Faction}", null,
            new PopupButton(StringForKey("Ok"), () => Run(Begin())),
            new PopupButton(StringForKey("Cancel"))));
    }

    /// <summary>Cities and villages from before the player's time ask for the ground they stand on.</summary>
    private IEnumerator<Wait> Begin()
    {
        begin.SetEnabled(false);
        if (!heights.IsCompleted)
        {
            Stage.ShowLoadingPopup(
                "Loading...", "Loading initial stats and surface textures. This may take a few moments...", "Icon_Outpost");
            yield return Wait.Until(() => heights.IsCompleted);
        }

        App.Begin(Chosen);
    }
}
