using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>The four letters of life have colours, as text and as beads.</summary>
internal static class GeneLetters
{
    /// <summary>That the beads of a gene take in its row.</summary>
    public const float BeadsRoom = 3 * BeadStep + 4;

    private const float BeadSize = 8, BeadStep = 10;

    private static readonly Tint Nothing = Tint.Hex(0x33465A);

    public static Tint ColourOf(char letter) => letter switch
    {
        'A' => Tint.Hex(0xFF6B66),
        'T' => Tint.Hex(0xFFCC6B),
        'G' => Tint.Hex(0x61EB9E),
        'C' => Tint.Hex(0x579EFF),
        _ => Nothing,
    };

    /// <summary>For labels that read tags.</summary>
    public static string Coloured(IEnumerable<string> genes) => string.Join("  ", genes.Select(gene => string.Concat(gene.Select(letter =>
    {
        var colour = Glass.Colour(letter == '-' ? LMColors.Locked.WithAlpha(0.6f) : ColourOf(letter));
        return $"<color=#{colour.Red:X2}{colour.Green:X2}{colour.Blue:X2}>{letter}</color>";
    }))));

    /// <summary>One for each letter, side by side at the right end of a row.</summary>
    public static void AddBeads(string gene, Node row)
    {
        var left = row.Width() - 10 - gene.Length * BeadStep;
        for (var i = 0; i < gene.Length; i++)
        {
            var bead = UIKit.AddImage(left + i * BeadStep, (row.Height() - BeadSize) / 2, BeadSize, BeadSize, row);
            (bead.Drawing, bead.Colour, bead.TakesTouches) = (Bead, ColourOf(gene[i]), false);
        }
    }

    /// <summary>White, lit from the upper left.</summary>
    private static readonly Drawing Bead = new("bead", (canvas, size) =>
    {
        using var light = SKShader.CreateRadialGradient(new SKPoint(size.X * 0.38f, size.Y * 0.34f), size.X * 0.72f,
            [SKColors.White, new SKColor(0x70, 0x70, 0x70)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = light };
        canvas.DrawCircle(size.X / 2, size.Y / 2, size.X / 2 - 0.5f, paint);
    });
}
