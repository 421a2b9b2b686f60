using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>All cells side by side with their titles.</summary>
internal static class Sheet
{
    private const int Side = 600, Across = 4;

    public static void Paint(Studio studio, string path, string only)
    {
        var cells = Cells.All.Where(cell => cell.Title.Contains(only)).ToArray();
        var across = Math.Min(Across, cells.Length);
        using var sheet = new SKBitmap(across * Side, (cells.Length + across - 1) / across * Side);
        using var canvas = new SKCanvas(sheet);
        using var letters = SKTypeface.FromFile(Path.Combine(Assets.Find().Folder, "fonts", "Montserrat_400Regular.ttf"));
        using var font = new SKFont(letters, 17);
        using var ink = new SKPaint { Color = new SKColor(200, 205, 210), IsAntialias = true };
        for (var i = 0; i < cells.Length; i++)
        {
            using var picture = studio.Draw(cells[i], Side, Side, new(Side / 2, Side / 2), 263);
            var (x, y) = (i % across * Side, i / across * Side);
            canvas.DrawBitmap(picture, x, y, SKSamplingOptions.Default);
            canvas.DrawText(cells[i].Title, x + 16, y + Side - 16, SKTextAlign.Left, font, ink);
        }
        Studio.Save(sheet, path);
    }
}
