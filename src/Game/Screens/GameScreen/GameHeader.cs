using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The planet's name and state, the date, and what the player owns, over a shadow.</summary>
public sealed class GameHeader : ScreenPart
{
    private const float Height = 42, IconSize = 26, IconTop = 8, SideMargin = 44, Gap = 4, TitleShare = 0.292f, IdeographsLower = 2;

    /// <summary>On wide fields the points stay near the right corner, as the money stays near the left one.</summary>
    private const float PointsFromRight = 224;

    private const string WhiteValue = "<color=#FFFFFF>&value</color>";

    private Label headerLabel = null!;
    private Label dateLabel = null!;
    private TRCountingLabel headerLeftLabel = null!;
    private Label headerRightLabel = null!;
    private TRButton galaxies = null!;

    /// <summary>Where the screen's other parts may begin.</summary>
    public float Bottom => -dateLabel.Node.Bottom();

    public override void Enter(GameState state, float seconds) =>
        Show(state is GameState.Rest or GameState.Panel or GameState.InMenusPlace, seconds);

    /// <summary>Planet, state and day; the wallet that all games share, and the premium currency.</summary>
    public override void Refresh()
    {
        headerLabel.Text = LMLocalization.Language.Upper($"{Game.LocalizedPlanetName()}-{StringForKey(Game.HabitabilityDesc())}");
        dateLabel.Text = Game.Paused ? $"{Game.CurrentDate()} - {StringForKey("Game Paused")}" : Game.CurrentDate();

        var balance = Purse.Shared(Game).Balance;
        if (headerLeftLabel.BaseText == "") headerLeftLabel.CurrentValue = balance * LMConstants.LMCurrencyModifier;
        headerLeftLabel.NewMoneyValue(balance);
        headerLeftLabel.BaseText = headerLeftLabel.BaseText.Replace("&value", WhiteValue);
        headerRightLabel.Text = StringForKey("%@ LP",
            WhiteValue.Replace("&value", NumberText.Of(Game.Surroundings.Account.LumoraPoints)));

        // The tutorial keeps the player on its way.
        galaxies.SetEnabled(Game.HasCompletedTutorial);
    }

    public override void OnNotification(string name)
    {
        if (name == LMConstants.LMNotificationGamePaused) Refresh();
    }

    protected override void OnCreated()
    {
        var width = Node.Parent!.Width();
        UIKit.SetToRect(0, 0, width, Height, Node);
        Node.Add<HeaderShadow>();

        var titleWidth = TitleShare * width;
        var titleTop = Lettering.HasIdeographs ? IdeographsLower : 0;
        headerLabel = AddLabel(UIKit.AddLabel((width - titleWidth) / 2, titleTop, titleWidth, 25, Node), Lettering.PlanetName);
        dateLabel = AddLabel(UIKit.AddLabel(width / 3, 25, width / 3, 15, Node), Lettering.HeaderFigure);
        headerLabel.Colour = dateLabel.Colour = Tint.White;

        galaxies = UIKit.AddButton(width / 3, 0, width / 3, Height, Node);
        galaxies.Node.Name = "headerButtonObject";
        galaxies.Clicked += Stage.Open<BundleListViewController>;

        var (left, right) = (SideMargin, Length.Max(width * 2 / 3 + Gap * 4, width - PointsFromRight));
        AddIcon("Currency_Credits", left);
        headerLeftLabel = AddFigure(UIKit.AddCountingLabel(left + IconSize + Gap, IconTop, width / 3 - left - IconSize - 2 * Gap, IconSize, Node));
        AddTap(left, width / 3 - left, "Collect", () => Screen.OpenPanel("Collect"));
        AddIcon("Currency_LP", right);
        headerRightLabel = AddFigure(UIKit.AddLabel(right + IconSize + Gap, IconTop, width - SideMargin - right - IconSize - Gap, IconSize, Node));
        AddTap(right, width - SideMargin - right, nameof(TellOfPoints), TellOfPoints);
    }

    /// <summary>Over a figure: leads to what it is about.</summary>
    private void AddTap(Length x, Length width, string name, Action tapped)
    {
        var button = UIKit.AddIconButton(x, 0, width, Height, Node);
        button.Node.Name = name;
        button.Clicked += tapped;
    }

    private void TellOfPoints() => Stage.Show(new Popup(
        StringForKey("Lumora Points"), StringForKey("Your fleet and your achievements can bring you many Lumora Points."), Game.FactionIcon(), null,
        Stage.SellsPoints() ? [new PopupButton(StringForKey("Ok")), .. Stage.WayToPoints()] : []));

    private void AddIcon(string picture, Length x)
    {
        var icon = UIKit.AddImage(x, IconTop, IconSize, IconSize, Node);
        icon.PictureName = picture;
        icon.Colour = LMColors.LMColorBlueGlow;
        icon.TakesTouches = false;
    }

    /// <summary>The unit glows, the number is white.</summary>
    private static T AddFigure<T>(T label) where T : Label
    {
        AddLabel(label, Lettering.HeaderFigure);
        label.Style = label.Style with { Align = Align.MiddleLeft, HasEvenFigures = true };
        return label;
    }

    private static Label AddLabel(Label label, Lettering lettering)
    {
        lettering.SetOn(label);
        label.Wraps = false;
        label.Text = "";
        label.TakesTouches = false;
        return label;
    }
}
