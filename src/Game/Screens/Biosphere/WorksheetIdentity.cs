using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Who it is, and in one line how it lives: the head of a worksheet.</summary>
internal static class WorksheetIdentity
{
    public const float Length = 98;

    private const float TextLeft = 50, FiguresTop = 61;

    public static void Build(Worksheet sheet, Node place, float signWidth)
    {
        var (width, room) = (place.Width(), place.Width() - TextLeft - signWidth);
        Emblem.Add(0, 3, sheet.Icon, place);
        var name = LMLocalization.Language.Upper(sheet.Name);
        WorksheetLines.Words(name, Lettering.PanelTitle, new(TextLeft, 1, room, 23), Align.MiddleLeft, Tint.White, place).IsPlain = true;
        WorksheetLines.Words(sheet.Attributes, Lettering.RowLine, new(TextLeft, 23, room, 14), Align.MiddleLeft, LMColors.LMColorBlueGlow, place);
        WorksheetLines.Words(GeneLetters.Coloured(sheet.GeneStrings), WorksheetLines.Caption, new(TextLeft, 37, room, 13), Align.MiddleLeft,
            Tint.White, place);

        WorksheetLines.Figure(new(StringForKey("RECEIVED"), "", sheet.Received), 0, FiguresTop, width * 0.32f, place);
        WorksheetLines.Figure(new(StringForKey("CURRENT HEALTH"), sheet.CurrentHealth), width * 0.32f, FiguresTop, width * 0.36f, place);
        WorksheetLines.Figure(new(StringForKey("OFFERED"), "", sheet.Offered), width * 0.68f, FiguresTop, width * 0.32f, place);
    }
}
