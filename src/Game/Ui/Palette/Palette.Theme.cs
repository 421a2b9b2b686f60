/*
 * Answers questions about fonts, colours, sprites and measures with the values that the rest of
 * the interface uses. Most are looked up anew at each reading in Lettering, LMColors, ButtonLook
 * and their like, so a change to the look is made there and shows here, too. A few plain measures
 * and colours are set on the spot.
 */
using Oravine.Engine;

namespace Oravine.Game;

// What a theme would say, read from the one look that there is.
public static partial class Palette
{
    public static string FontStyle => Lettering.Dialog.Font;
    public static float FontSize => Lettering.Dialog.Size;
    /// <summary>
    /// In hundredths of the size, as in Lettering; 0, since Dialog names none.
    /// </summary>
    public static float LetterSpacing => Lettering.Dialog.Spacing;
    public static Tint FontColor => Tint.White;

    public static Tint ButtonTextColor => Tint.White;
    public static float ButtonFontSize => Lettering.Dialog.Size;
    public static Tint ButtonColor => Tint.White;
    public static Tint ButtonHighlightedColor => Tint.White;
    public static Tint ButtonPressedColor => ButtonLook.Half;
    public static Tint ButtonDisabledColor => LMColors.Locked;
    public static Drawing ButtonSprite => ButtonLook.Plate.Usual;
    /// <summary>
    /// The same plate as at rest: a pressed button differs by ButtonPressedColor alone.
    /// </summary>
    public static Drawing ButtonPressedSprite => ButtonLook.Plate.Usual;
    public static Drawing ButtonHighlightedSprite => ButtonLook.Plate.Touched;
    public static Drawing ButtonDisabledSprite => ButtonLook.Plate.Disabled;

    public static Drawing BackgroundSprite => Night.Panel;
    public static Tint BackgroundColor => Tint.White;
    public static Tint HeaderBarColor => Tint.Clear;

    public static Tint SliderColor => LMColors.LMColorBlueGlow;
    public static Drawing SliderHandle => Shapes.Knob;

    public static float CellHeight => ListRow.UsualLength;
    public static float CellMargin => 10;
    public static float CellDividerThickness => 1;
    public static Tint TableBackgroundColor => Tint.Clear;
    public static Tint CellDividerColor => LMColors.LMColorBlueGlow;
    public static Tint CellPressedColor => ButtonLook.Half;
    public static Tint CellIconColor => LMColors.LMColorBlueGlow;
    /// <summary>
    /// Kept, unlike its neighbours, because Band makes a new drawing at each call.
    /// </summary>
    public static Drawing CellBackground { get; } = Shapes.Band(Glass.Row);
    public static float TitleFontSize => Lettering.RowTitle.Size;
    public static Tint TitleFontColor => Tint.White;
    public static float SubtitleFontSize => Lettering.RowLine.Size;
    public static Tint SubtitleFontColor => LMColors.LMColorBlueGlow;
    public static float ImageWidth => 24;

    public static Tint ProgressBarColor => LMColors.LMColorBlueGlow;
    /// <summary>
    /// The bar's own blue at 16 percent, so the empty part follows if that colour changes.
    /// </summary>
    public static Tint ProgressBarBackgroundColor => LMColors.LMColorBlueGlow.WithAlpha(0.16f);
}
