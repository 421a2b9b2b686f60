/*
 * Compares a frame in which nothing has changed with one in which the whole canvas has moved,
 * without a window. Build makes 100 rows, each a node with a name and an icon below it, which
 * gives the 300 widgets. Fill draws five frames first, so that the work of the first ones isn't
 * measured.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Oravine.Engine;

namespace Oravine.Bench;

/// <summary>
/// Promised: a screen of 300 visible widgets costs at most 2 ms a frame for layout, texts and steps, and no memory
/// while nothing changes.
/// </summary>
[ShortRunJob, MemoryDiagnoser]
public class FullScreen
{
    private readonly Stage stage = Headless.Open(Build).Stage;
    private readonly Action paint;

    /// <summary>
    /// Made once and kept, because a new delegate for each frame would show up in the measured
    /// memory.
    /// </summary>
    public FullScreen() => paint = () => stage.Interface.Paint(Surface.Instance);

    [GlobalSetup]
    public void Fill()
    {
        for (var i = 0; i < 5; i++) NothingChanges();
    }

    [Benchmark]
    public void NothingChanges() => stage.Frame(Hand.FrameSeconds, paint);

    [Benchmark]
    public void EverythingMoves()
    {
        var canvas = stage.Find("Canvas")!.Frame;
        // Goes to and fro between (0, 0) and (1, 1), so that each call brings a real change.
        canvas.Position = canvas.Position == default ? Vector2.One : default;
        stage.Frame(Hand.FrameSeconds, paint);
    }

    private static void Build(Node root)
    {
        var canvas = root.AddChild("Canvas");
        canvas.Add<Canvas>();
        for (var i = 0; i < 100; i++)
        {
            var row = canvas.AddChild("Row");
            row.Frame.AnchorAt(Vector2.Zero);
            // Five columns and twenty lines: row 7 stands at (280, 20), row 99 at (560, 380).
            row.Frame.Position = new Vector2(i % 5 * 140, i / 5 * 20);
            row.Frame.Size = new Vector2(130, 18);
            row.Add<Image>();
            row.Add<Button>();
            row.AddChild("Name").Add<Label>().Text = $"Row {i}";
            row.AddChild("Icon").Add<Image>().PictureName = "Icon_Science";
        }
    }
}
