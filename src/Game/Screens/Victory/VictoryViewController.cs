using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>
/// The end of a play-through: the sun rises over the world that was won, a ship flies past, and then it is told how it came
/// to that.
/// </summary>
public sealed class VictoryViewController : ViewController
{
    private const double SecondsOfFlight = 15;
    private const float SecondsToAppear = 1, SecondsOfNight = 1.5f;
    private const float Margin = 10, TitleTop = 11, TitleHeight = 62, TitleSize = 48, ShareSize = 44, ShareIcon = 22;
    private const float TextTop = 90, TextWidth = 0.465f, TextSize = 15, LineSpacing = 1.3f;

    private static readonly Course PastThePlanet = new(80,
        new(-0.5f, -1.5f, 2.4f), new(0.45f, -0.1f, 0.4f), new(0.85f, 0.28f, -0.1f), new(1.4f, 0.78f, -1.6f), new(3, 2, -9), new(9, 6, -45));

    private readonly LMGame game = Game;
    private Node words = null!;

    public override bool LetsPopupsWait => true;

    protected override void OnStarted()
    {
        App.LastPanel = "";
        new VictoryDay(game).Begin();
        SafeArea.AddChild("Sunrise").Add(new Sunrise(App.Sky, Dawn.OfVictory));
        SafeArea.AddChild("Ship").Add(new ShipFlight(App.Sky, ShipManager.ShipOver(game) ?? "Ship_SpaceShuttle", PastThePlanet) { Length = 0.8f });
        BeginInTheDark();
        After(SecondsOfFlight, TellTheStory);
    }

    /// <summary>The planet changes its place unseen.</summary>
    private void BeginInTheDark()
    {
        var night = Canvas.AddChild("Night").Add<Image>();
        night.Frame.FillParent();
        (night.Colour, night.TakesTouches) = (Tint.Black, false);
        Run(UIKit.FadeOut(night.Node, SecondsOfNight, 0.3f, shouldDestroy: true, null));
    }

    /// <summary>The game counts as won before anything answers: who goes on at once loses nothing.</summary>
    private void TellTheStory()
    {
        new VictoryDay(game).Complete();

        // A giant may hang in the sky where one reads.
        App.Sky.MoveTo(Dawn.OfVictory.Place with { LeftDusk = 0.5f, LeftDuskEnd = 0.5f }, SecondsToAppear);
        words = SafeArea.AddChild("Words");
        words.Frame.FillParent();
        var foot = words.AddChild("WaysOn");
        UIKit.SetToRect(0, words.Height() - WaysOn.Height, words.Width(), WaysOn.Height, foot);
        foot.Add(new WaysOn(game, Leave));
        AddTitle();
        AddStory();
        AddShareButton();
        Run(UIKit.FadeIn(words, SecondsToAppear, 0, null));
    }

    private void AddTitle()
    {
        var title = UIKit.AddLabel(Margin, TitleTop, words.Width() * TextWidth, TitleHeight, words, Lettering.Sign);
        UIKit.SetLabelSize(title, TitleSize);
        (title.Text, title.Colour, title.Spacing, title.Align) = (StringForKey("VICTORY"), Tint.White, 20, Align.MiddleLeft);
    }

    /// <summary>Its first word stands alone.</summary>
    private void AddStory()
    {
        var view = Prefabs.ScrollTextView(words);
        UIKit.SetToRect(Margin, TextTop, words.Width() * TextWidth, words.Height() - TextTop - WaysOn.Height - 2 * Margin, view.Node);
        (view.Size, view.SmallestSize, view.Label.Colour) = (TextSize, TextSize, Tint.White);
        if (!Lettering.HasIdeographs) view.Label.LineSpacing = LineSpacing;
        view.Label.Text = Lettering.WithGlowingTitle(Lettering.Literal(VictoryText.Of(game)));
    }

    private void AddShareButton()
    {
        var button = UIKit.AddIconButton(words.Width() - ShareSize, 0, ShareSize, ShareSize, words);
        var icon = UIKit.AddImage((ShareSize - ShareIcon) / 2, (ShareSize - ShareIcon) / 2, ShareIcon, ShareIcon, button.Node);
        (icon.PictureName, icon.TakesTouches, button.Target) = ("Button_Share", false, icon);
        button.Clicked += Share;
    }

    private void Share()
    {
        words.IsOn = false;
        var caption = SafeArea.AddChild("Caption").Add(new PhotoCaption(game));
        Stage.TakePhoto();
        caption.Node.DestroyNow();
        words.IsOn = true;
    }
}
