using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>The same widgets under their second names, placed from below. They must look as if one hand had made them all.</summary>
internal static class PalettePages
{
    private static readonly string[] Messages =
    [
        "Tap on them to open the detail screen, and hit Unlock to reveal the Governor's details.",
        "For now, go ahead and collect the free daily card pack.",
    ];

    public static readonly GalleryPage[] All =
    [
        new("Palette widgets", Widgets),
        new("Palette positions", Positions),
        new("Palette tables", Tables),
        new("Palette popup", canvas => Palette.AddPopup(canvas.Stage, StringForKey("Planet Unlocked"), StringForKey(
            "Congratulations! You have successfully unlocked %@ as a playable world.", StringForKey("Mars")), "Faction_1",
            buttons: [new PopupButton(StringForKey("Ok"))])),
        new("Palette messages", canvas => Palette.AddMultipleMessagePopup(canvas.Stage, "Messages", Messages)),
    ];

    private static void Widgets(Node canvas)
    {
        var top = canvas.Height();
        Palette.AddButton(new Rect(20, top - 50, 150, 30), canvas, StringForKey("Confirm"));
        Palette.AddIconButton(new Rect(180, top - 50, 40, 30), canvas, "Icon_Gear");
        Palette.AddToggle(new Rect(230, top - 50, 100, 30), canvas, StringForKey("Enabled")).SetIsToggled(true);
        var tabs = Palette.AddSegmentedControl(new Rect(20, top - 95, 310, 28), canvas);
        tabs.AddButton("Credits", "");
        tabs.AddButton("Governors", "");
        tabs.SetIndex(1);

        Palette.AddSlider(new Rect(30, top - 130, 280, 20), canvas).Value = 0.6f;
        Palette.AddInputField(new Rect(20, top - 175, 310, 34), canvas);
        Palette.AddProgressBar(new Rect(20, top - 190, 310, 2), canvas, 0.6f);
        Palette.AddCountDownProgressBar(new Rect(20, top - 200, 310, 2), canvas, canvas.Stage.Clock.UtcNow, seconds: 60);
        Palette.AddCountdownLabel(new Rect(20, top - 225, 150, 18), canvas, seconds: 108_000);
        Palette.AddCountingLabel(new Rect(180, top - 225, 150, 18), canvas, seconds: 2);
        Palette.AddTypingText(new Rect(20, top - 265, 310, 34), canvas, StringForKey(Messages[1]));
        Palette.AddSimpleScrollView(new Rect(20, top - 325, 310, 50), canvas, string.Join(' ', Enumerable.Repeat(StringForKey(Messages[0]), 6)));

        var column = Palette.AddDialogueScrollView(new Rect(360, top - 265, 200, 240), canvas, spacing: 4);
        for (var i = 0; i < 12; i++) Palette.AddEmpty(new Rect(0, 0, 190, 30), column).Add<Image>().Drawing = Palette.CellBackground;
        var row = Palette.AddHorizontalLayoutGroup(new Rect(360, top - 345, 200, 50), canvas);
        for (var i = 0; i < 3; i++) Palette.AddImage(new Rect(0, 0, 40, 40), row.Node, $"Faction_{i}");
    }

    private static void Positions(Node canvas)
    {
        Palette.AddImage(Palette.GetPosition(ScreenPosition.TopHalf, canvas), canvas, preserveAspect: false).Colour = LMColors.LMBarrenRed.WithAlpha(0.3f);
        var band = Palette.AddImage(Palette.GetPosition(ScreenPosition.CenterFourthHeight, canvas), canvas, preserveAspect: false);
        band.Colour = LMColors.LMColorBlueGlow.WithAlpha(0.3f);
        Palette.AnimateInFromLeft(band.Node, 0.3f);
        Palette.AddText(Palette.GetPosition(ScreenPosition.BottomLeftQuarter, canvas), canvas, StringForKey("Get Governors"));
        Palette.FadeIn(Palette.AddImage(Palette.GetPosition(ScreenPosition.BottomRightQuarter, canvas), canvas, "Faction_2").Node);
    }

    private static void Tables(Node canvas)
    {
        PaletteTableCell[] cells =
        [
            .. GovernorSkills.All.Take(6).Select(skill => new PaletteTableCell(StringForKey(skill.Name), NumberText.WithPlus(20), skill.Icon)
            {
                Tapped = () => { },
            }),
        ];
        PaletteTable.AddVerticalTable(new Rect(20, 20, 320, 365), canvas, () =>
        [
            [
                new(StringForKey("Governor")) { HasFrame = false, CanTap = false, Length = 30 },
                .. cells.Select(cell => new ListRow(cell.Title) { Subtitle = () => cell.Subtitle, Icon = cell.Sprite, Tapped = cell.Tapped }),
            ],
        ]);
        PaletteTable.AddGridTable(new Rect(360, 20, 340, 365), canvas, columns: 3, cellHeight: 100, () => [new("", cells)]);
    }
}
