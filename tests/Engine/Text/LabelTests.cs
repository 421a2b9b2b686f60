using System.Numerics;
using Oravine.Engine;

namespace Oravine.EngineTests;

public class LabelTests
{
    private readonly Headless ui = Headless.Open(root => root.AddChild("Canvas").Add<Canvas>());

    [Fact]
    public void A_text_is_laid_out_the_same_in_every_window()
    {
        (float, int, float) In(int width, int height)
        {
            using var other = Headless.Open(root => root.AddChild("Canvas").Add<Canvas>(), width, height);
            var label = Add(other, "Its settlers ask for a larger dome, better air and a word in the matters of the planet.");
            label.BestFit = true;
            return (label.FittedSize, label.LineCount, label.PreferredHeight);
        }

        Assert.Equal(In(1280, 720), In(2560, 1080));
        Assert.Equal(In(1280, 720), In(701, 999));
    }

    [Fact]
    public void Letters_take_their_colours_and_stay_in_their_place()
    {
        var label = Add(ui, "██<color=red>██</color>");
        label.Font = "FiraCode-Regular";
        label.Colour = Tint.Hex(0x00FF00);
        label.Align = Align.MiddleLeft;
        using var paper = Painted();

        Assert.Equal((0, 255), (paper[105, 125].Red, paper[105, 125].Green));
        Assert.Equal((255, 0), (paper[130, 125].Red, paper[130, 125].Green));
        Assert.Equal(paper[1, 1], paper[160, 125]);
    }

    [Fact]
    public void A_typed_text_keeps_its_lines_while_it_appears()
    {
        var label = Add(ui, "one two three four five six seven");
        label.Colour = Tint.White;
        var whole = label.LineCount;
        int Lit(int letters)
        {
            label.VisibleLetters = letters;
            using var paper = Painted();
            return Enumerable.Range(100, 200).Sum(x => Enumerable.Range(100, 50).Count(y => paper[x, y].Red > 100));
        }

        var (some, more) = (Lit(8), Lit(20));
        Assert.InRange(some, 10, more - 10);
        Assert.Equal(some, Lit(8));
        Assert.Equal(whole, label.LineCount);
    }

    [Fact]
    public void Unchanged_texts_cost_no_memory_and_moving_ones_no_new_pixels()
    {
        var labels = Enumerable.Range(0, 50).Select(i => Add(ui, $"Row {i}: 城市")).ToArray();
        var painter = new Recorder(ui.Stage.Screen);
        for (var i = 0; i < 3; i++) ui.Stage.Interface.Paint(painter);

        var before = GC.GetAllocatedBytesForCurrentThread();
        ui.Stage.Interface.Paint(painter);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        var version = painter.Last!.Version;
        foreach (var scale in new[] { 0.9f, 0.8f, 0.7f })
        {
            labels[^1].Frame.Scale = new Vector2(scale);
            labels[^1].Colour = Tint.White.WithAlpha(scale);
            ui.Stage.Interface.Paint(painter);
            Assert.Equal(version, painter.Last.Version);
        }

        ui.Stage.Interface.Paint(painter);
        Assert.Equal(version + 1, painter.Last.Version);
    }

    [Fact]
    public void Of_a_very_long_text_only_the_seen_part_is_drawn()
    {
        var label = Add(ui, string.Join('\n', Enumerable.Range(0, 2000)));
        label.Align = Align.UpperLeft;
        var painter = new Recorder(ui.Stage.Screen);
        ui.Stage.Interface.Paint(painter);
        Assert.InRange(painter.Last!.Height, 300, 1500);

        label.Frame.Position = new Vector2(100, 20_000);
        using var paper = Painted();
        Assert.Contains(Enumerable.Range(100, 60), x => paper[x, 200].Red > 100);
    }

    private Paper Painted()
    {
        var paper = new Paper(ui.Stage.Screen);
        ui.Stage.Interface.Paint(paper);
        return paper;
    }

    private static Label Add(Headless ui, string text)
    {
        var node = ui.Stage.Find("Canvas")!.AddChild("Label");
        node.Frame.AnchorAt(Vector2.Zero);
        node.Frame.Position = new Vector2(100, 100);
        node.Frame.Size = new Vector2(200, 50);
        var label = node.Add<Label>();
        label.Text = text;
        return label;
    }

    private sealed class Recorder(Screen screen) : Painter
    {
        public Picture? Last { get; private set; }
        public override float PixelsPerUnit => screen.PixelsPerUnit;

        public override void Draw(Picture? picture, Rect part, in Matrix3x2 place, Rect onto, Tint tint) => Last = picture;
        public override void DrawGradient(Picture? picture, Rect part, in Matrix3x2 place, Rect onto, Tint below, Tint above) { }
        public override void DrawTriangles(Picture? picture, ReadOnlySpan<(Vector2 At, Vector2 Part)> corners, Tint tint) { }
        public override void Draw(Material material, in Matrix3x2 place, Rect onto, Tint tint) { }
        public override void BeginClip(Rect canvas) { }
        public override void EndClip() { }
    }
}
