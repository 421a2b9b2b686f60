using System.Numerics;
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>What the pages of the shop are made of.</summary>
internal static class ShopLook
{
    /// <summary>The ground of every page, through which the horizon shows faintly.</summary>
    public static readonly Drawing Page = Shapes.Band(new Glass("Shop_Page",
        Tint.Hex(0x102739, 0.92f), Tint.Hex(0x060D17, 0.84f), LMColors.LMColorBlueGlow.WithAlpha(0.5f), LMColors.LMColorBlueGlow.WithAlpha(0.35f)));

    /// <summary>Behind a picture until it is there.</summary>
    private static readonly Drawing PicturePlace = Shapes.Band(new Glass("Shop_Picture",
        Tint.Hex(0x24527A, 0.6f), Tint.Hex(0x0A1826, 0.8f), LMColors.LMColorBlueGlow.WithAlpha(0.5f), LMColors.LMColorBlueGlow.WithAlpha(0.35f)));

    /// <summary>The shop's words, or a text that may hold them: shown as they stand.</summary>
    public static Label AddText(string text, Lettering lettering, Tint colour, Area place, Align align, Node parent)
    {
        var label = UIKit.AddLabel(place.X, place.Y, place.Width, place.Height, parent);
        lettering.SetOn(label);
        label.Style = label.Style with { Align = align, IsPlain = true, EndsInDots = true };
        (label.Text, label.Colour, label.TakesTouches) = (text, colour, false);
        return label;
    }

    /// <summary>What something is called, on one line: a name that is much too long ends in dots.</summary>
    public static Label AddName(string name, Lettering lettering, Area place, Node parent)
    {
        const float SmallestPart = 0.75f;
        var label = AddText(name, lettering, Tint.White, place, Align.MiddleLeft, parent);
        label.Style = label.Style with { Wraps = false, MinSize = lettering.Size * SmallestPart };
        return label;
    }

    /// <summary>A place for a picture of goods.</summary>
    public static Image AddPicturePlace(Area place, Node parent)
    {
        var ground = UIKit.AddDrawing(PicturePlace, place.X, place.Y, place.Width, place.Height, parent);
        var picture = UIKit.AddImage(1, 1, place.Width - 2, place.Height - 2, ground.Node);
        (picture.IsIconPlace, picture.TakesTouches) = (true, false);
        return picture;
    }

    /// <summary>Whole and in the middle, whatever its shape. Its edges go on to those of the room.</summary>
    public static void DrawFitted(SKCanvas canvas, SKImage picture, Vector2 room)
    {
        var scale = Math.Min(room.X / picture.Width, room.Y / picture.Height);
        var corner = (room - scale * new Vector2(picture.Width, picture.Height)) / 2;
        using var colours = picture.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp,
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), SKMatrix.CreateScaleTranslation(scale, scale, corner.X, corner.Y));
        using var paint = new SKPaint { Shader = colours };
        canvas.DrawRect(0, 0, room.X, room.Y, paint);
    }
}
