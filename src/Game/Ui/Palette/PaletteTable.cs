using Oravine.Engine;

namespace Oravine.Game;

/// <summary>One card of a grid, in the order in which its parts are read.</summary>
/// <param name="Title">In the current language, like the line below it.</param>
public sealed record PaletteTableCell(string Title, string Subtitle = "", string Sprite = "")
{
    /// <summary>None for cells that only tell something.</summary>
    public Action? Tapped { get; init; }
}

/// <summary>Cards under a heading; without a title there is none.</summary>
public sealed record PaletteSection(string Title, IReadOnlyList<PaletteTableCell> Cells);

/// <summary>Lists by their contents. Like every list they read them again and again.</summary>
public static class PaletteTable
{
    private const float IconPart = 0.4f, GridTitleSize = 10;

    public static TableView AddVerticalTable(Area frame, Node parent, Func<IEnumerable<IReadOnlyCollection<ListRow>>> sections)
    {
        var table = RowsTable.Add(frame, parent, sections);
        Palette.SetToRect(frame, table);
        return table;
    }

    /// <param name="columns">How many cells stand side by side.</param>
    public static TableView AddGridTable(Rect frame, Node parent, int columns, float cellHeight, Func<IEnumerable<PaletteSection>> sections)
    {
        var grid = new Grid(columns, cellHeight);
        var table = AddVerticalTable(frame, parent, () => sections().Select(section =>
            WithHeading(section, grid.Rows(section.Cells, cell => (cell.Title, cell.Subtitle, cell.Sprite), Fill))));
        table.Spacing = grid.Gap;
        return table;
    }

    private static IReadOnlyCollection<ListRow> WithHeading(PaletteSection section, IEnumerable<ListRow> rows) =>
        section.Title == "" ? [.. rows] : [new ListRow(section.Title) { HasFrame = false, CanTap = false, Length = 30 }, .. rows];

    private static void Fill(PaletteTableCell cell, Node place)
    {
        var plate = place.Add<Image>();
        plate.Drawing = Palette.ButtonSprite;
        if (cell.Tapped is { } tapped)
        {
            var button = place.Add<TRButton>();
            (button.Target, button.ClickKey) = (plate, (cell.Title, cell.Subtitle));
            button.Clicked += tapped;
        }

        var (width, height) = (place.Width(), place.Height());
        var icon = cell.Sprite == "" ? 0 : height * IconPart;
        if (icon > 0) Palette.AddImage(new Rect(0, height - icon - 6, width, icon), place, cell.Sprite).TakesTouches = false;
        var text = new Rect(4, 4, width - 8, height - icon - 10);
        var half = cell.Subtitle == "" ? text.Height : text.Height / 2;
        UIKit.SetLabelSize(Palette.AddText(text with { Y = text.Top - half, Height = half }, place, cell.Title), GridTitleSize);
        if (cell.Subtitle == "") return;

        var line = Palette.AddText(text with { Height = half }, place, cell.Subtitle);
        Lettering.RowLine.SetOn(line);
        line.Colour = Palette.SubtitleFontColor;
    }
}
