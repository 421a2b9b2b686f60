/*
 * Paints cells row by row into one large picture and writes it as a PNG. Studio draws each globe
 * as a bitmap of its own, which is copied into its square, titled and released before the next.
 */
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>All cells side by side with their titles.</summary>
internal static class Sheet
{
    private const float DiscShare = 0.877f;

    public static void Paint(Studio studio, string path, IReadOnlyList<Cell> cells, int across = 4, int side = 600)
    {
        // A short list narrows the sheet instead of leaving empty columns.
        across = Math.Min(across, cells.Count);
        // Rows are rounded up: 22 cells at 4 across need 6.
        using var sheet = new SKBitmap(across * side, (cells.Count + across - 1) / across * side);
        using var canvas = new SKCanvas(sheet);
        using var letters = SKTypeface.FromFile(Path.Combine(Assets.Find().Folder, "fonts", "Montserrat_400Regular.ttf"));
        using var font = new SKFont(letters, 17);
        using var ink = new SKPaint { Color = new SKColor(200, 205, 210), IsAntialias = true };
        for (var i = 0; i < cells.Count; i++)
        {
            using var picture = studio.Draw(cells[i], side, side, new(side / 2, side / 2), side * DiscShare / 2);
            var (x, y) = (i % across * side, i / across * side);
            canvas.DrawBitmap(picture, x, y, SKSamplingOptions.Default);
            canvas.DrawText(cells[i].Title, x + 16, y + side - 16, SKTextAlign.Left, font, ink);
        }
        Studio.Save(sheet, path);
    }
}
