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
    private readonly Headless ui = Headless.Open(Build);

    [Benchmark]
    public void NothingChanges() => ui.Frame(Hand.FrameSeconds);

    [Benchmark]
    public void EverythingMoves()
    {
        var canvas = ui.Stage.Find("Canvas")!;
        canvas.Frame.Position = canvas.Frame.Position == default ? Vector2.One : default;
        ui.Frame(Hand.FrameSeconds);
    }

    private static void Build(Node root)
    {
        var canvas = root.AddChild("Canvas");
        canvas.Add<Canvas>();
        for (var i = 0; i < 100; i++)
        {
            var row = canvas.AddChild("Row");
            row.Frame.AnchorAt(Vector2.Zero);
            row.Frame.Position = new Vector2(i % 5 * 140, i / 5 * 20);
            row.Frame.Size = new Vector2(130, 18);
            row.Add<Image>();
            row.Add<Button>();
            row.AddChild("Name").Add<Label>().Text = $"Row {i}";
            row.AddChild("Icon").Add<Image>().PictureName = "Icon_Science";
        }
    }
}
