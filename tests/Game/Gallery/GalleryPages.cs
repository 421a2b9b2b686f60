using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>Every widget and popup as players meet it.</summary>
public static class GalleryPages
{
    public static readonly GalleryPage[] All =
    [
        new("Buttons", Buttons),
        new("Hexagons", Hexagons),
        new("Fields", Fields),
        new("Tutorial", Tutorial),
        new("Side panel", Panel),
        new("List", List),
        new("Gauges and grid", Gauges),
        new("Languages", canvas => LanguageSelectionTable.SelectLanguageTapped(canvas.Stage)),
        new("Two columns", TwoColumns),
        new("Loading", canvas => canvas.Stage.ShowLoadingPopup("Pause Game", PauseText, "Icon_Reload")),
        new("No internet", canvas => canvas.Stage.NoInternetPopup()),
        new("Error", canvas => canvas.Stage.ShowErrorPopup("Failed to load image.", 108)),
        new("Not enough credits", canvas => canvas.Stage.InsufficientMoneyPopupWithSummaryAndIcon(StringForKey(
            "This would cost %@, while you currently only have %@.", LMConstants.LMFormatCurrency(200), LMConstants.LMFormatCurrency(12)), "Icon_Outpost")),
        new("Notice", canvas => Show(canvas, new Popup(StringForKey("Planet Unlocked"),
            StringForKey("Congratulations! You have successfully unlocked %@ as a playable world.", StringForKey("Mars")), "Faction_0"))),
        new("Question", canvas => Show(canvas, new Popup(StringForKey("Found a New City"),
            StringForKey("Adding a new city will cost %@. Would you like to begin construction now?", LMConstants.LMFormatCurrency(15_000)),
            "Faction_0", null, new PopupButton(StringForKey("Confirm")), new PopupButton(StringForKey("Cancel"))))),
        new("Three answers", canvas => Show(canvas, new Popup(StringForKey("Pause Game"), StringForKey(PauseText), "Faction_1", null,
            new PopupButton(StringForKey("Confirm")), new PopupButton(StringForKey("Cancel")), new PopupButton(StringForKey("Get More Credits"))))),
        new("Money", canvas => Show(canvas, new Popup(StringForKey("Welcome Back"),
            StringForKey("While you were gone, your citizens on %@ earned %@!", StringForKey("Mars"), LMConstants.LMCredits("&value")),
            "Faction_0", 1_846_200, new PopupButton(StringForKey("Collect")), new PopupButton(StringForKey("%@ LP for %@x", "4", "4"))))),
        .. PalettePages.All,
        .. GovernorPages.All,
    ];

    private static void Tutorial(Node canvas)
    {
        Hexagons(canvas);
        var dialog = TRPopupView.New<LMMultipleMessagePopup>(canvas.Stage);
        dialog.TutorialMultiStepWithTitleAndMessageAndHighlightFrame("Welcome",
            ["Please click on population to build your first city on this planet."], new Rect(99, 25, 78, 90),
            LMMultipleMessagePopup.FramePosition.BottomRight);
    }

    private static void List(Node canvas)
    {
        var table = canvas.AddChild("Towns").Add<TestTable>();
        table.Names.AddRange(["Dawnreach", "Meridian Gate", "Low Harbour", "Red Shelf"]);
        table.SetupTableView(0, 100, canvas.Width() / 2, canvas.Height() - 100);
        TutorialHighlight.BoxAt(canvas.Stage, table.GetRectForRowAtIndexPath(table.TableView, new TSIndexPath(0, 1)));
    }

    private static void Gauges(Node canvas)
    {
        Reading[] readings =
        [
            new(287_000, 237_000, 337_000, 40), new(52_000, 50_000, 150_000, -300), new(120_000, 180_000, 240_000, 3),
            new(0.4, 0, 1, IsOneSided: true),
        ];
        for (var i = 0; i < readings.Length; i++)
        {
            var reading = readings[i];
            var gauge = new LMToleranceView($"Zone_{i}", () => reading)
            {
                HasScore = i < 2, Caption = i == 3 ? () => StringForKey("Population") : null,
            };
            canvas.AddChild("Gauge").Add(gauge).At(20, 20 + 46 * i, 310);
        }

        CountdownBar.Add(new Rect(20, 220, 310, 0), StringForKey("Upgrade in @time"), 20_000, () => 18_000, canvas);
        var grid = new Grid(Columns: 5, CellHeight: 80);
        RowsTable.Add(new Rect(360, 20, 340, 300), canvas, () => [grid.Rows(Enumerable.Range(0, 12), i => i, (i, cell) =>
        {
            cell.Add<Image>().Drawing = Shapes.Plate(Glass.Usual);
            UIKit.AddImage(10, 10, cell.Width() - 20, 60, cell).PictureName = $"Governor_{i}_Face";
        })]);
    }

    private static void TwoColumns(Node canvas)
    {
        var popup = TRPopupView.New<LMPermissionPopup>(canvas.Stage);
        popup.OverrideScrollView();
        popup.Init();
        popup.SetTitle(StringForKey("Pause Game"));
        popup.SetSummary(StringForKey(PauseText));
        popup.SetImage("FactionCharacter_2_cropped");
        popup.AddSecondColumn(StringForKey(PauseText));
        popup.Show();
    }

    private static void Panel(Node canvas)
    {
        Hexagons(canvas);
        var panel = SidePanel.Open(canvas, PanelSide.Right);
        (panel.Title, panel.Line) = (StringForKey("AtmoGen Suite"), "Level III");
        panel.AddText(StringForKey(PauseText));
        panel.AddEffect("+120 pressure/min");
        panel.AddEffect("+20 oxygen/min");
        panel.AddButton(StringForKey("Upgrade"), panel.Close);
        panel.AddButton(StringForKey("Disable"), panel.Close);
    }

    private const string PauseText = "Pausing a game will stop all activity, including terraforming and mining efforts, population growth, and random events. A game can be unpaused at any time, but effects will not make up for lost time.\n\nAre you sure you want to pause the game?";

    private static void Show(Node canvas, Popup popup)
    {
        Hexagons(canvas);
        canvas.Stage.Show(popup);
    }

    private static void Fields(Node canvas)
    {
        var text = Prefabs.ScrollTextView(canvas);
        UIKit.SetToRect(20, 20, 300, 80, text.Node);
        text.Label.Text = string.Join(' ', Enumerable.Repeat(StringForKey(PauseText), 3));

        var slider = Prefabs.Slider(canvas);
        UIKit.SetToRect(30, 130, 280, 20, slider.Node);
        (slider.Min, slider.Max, slider.WholeNumbers) = (1, 5, true);
        slider.Value = 4;

        var field = Prefabs.InputField(canvas);
        UIKit.SetToRect(20, 170, 300, 35, field.Node);
        field.Text = "Amber Bay";
        UIKit.SetToRect(20, 220, 300, 35, Prefabs.InputField(canvas).Node);

        UIKit.AddProgressBar(20, 280, 300, 2, canvas).SetProgress(0.4f);
        var money = UIKit.AddCountingLabel(20, 290, 300, 20, canvas);
        money.NewMoneyValue(24_310);
        var time = canvas.AddChild("Countdown").Add<TRCountdownLabel>();
        UIKit.SetToRect(20, 315, 300, 20, time.Node);
        time.SetBaseTextAndTargetDateWithStyle("@time", canvas.Stage.Clock.UtcNow.AddHours(3), TRDurationStringStyle.Abbreviated);
    }

    private static void Buttons(Node canvas)
    {
        UIKit.AddLMButton(20, 20, 200, 30, canvas).Text = StringForKey("Confirm");
        UIKit.AddLMButton(20, 60, 320, 34, canvas).Text = StringForKey("Examine %@", "Dawnreach");
        var off = UIKit.AddLMButton(230, 20, 110, 30, canvas);
        off.Text = StringForKey("Not Enough Credits");
        off.SetEnabled(false);

        UIKit.AddButton(20, 110, 60, 24, canvas).Text = "X";
        var icon = UIKit.AddIconButton(100, 110, 24, 24, canvas);
        icon.Node.Get<Image>()!.PictureName = "Icon_Reload";

        var toggle = UIKit.AddToggleButton(140, 110, 90, 24, canvas);
        toggle.IsGenericText = true;
        toggle.SetIsToggled(true);

        var segments = UIKit.AddSegmentControl(20, 160, 270, 30, canvas);
        segments.AddButton("Satellite", "Satellite");
        segments.AddButton("Elevation", "Elevation");
        segments.AddButton("Population", "");
        segments.SetIndex(0);
    }

    private static void Hexagons(Node canvas)
    {
        (string Icon, string Name)[] menu =
            [("Icon_Science", "Research"), ("Icon_Habitations", "Population"), ("Icon_Culture", "Culture"), ("Icon_Rocket", "Fleet")];
        for (var i = 0; i < menu.Length; i++)
        {
            var button = UIKit.AddHexButton(60 + 78 * i, -70, canvas);
            button.Icon.PictureName = menu[i].Icon;
            button.Caption.Text = LMLocalization.Language.Upper(StringForKey(menu[i].Name));
            button.IsChosen = i == 1;
            button.IsLocked = i == 3;
        }

        var ring = new List<Label>();
        for (var i = 0; i < 3; i++)
        {
            var button = UIKit.AddLargeHexButton(80 + 104 * i, 70, canvas);
            button.Icon.PictureName = "Icon_Gear";
            button.Caption.Text = StringForKey(i == 0 ? "Sequestration Plant" : i == 1 ? "Pressure" : "Hydrogen Processor");
            button.Figure.Text = i == 1 ? "" : "+60";
            button.IsChosen = i == 1;
            button.IsLocked = i == 2;
            ring.Add(button.Caption);
        }

        Lettering.MakeEven(ring);
    }
}
