/*
 * Times the best fit of a paragraph and the repainting of labels, on a stage without a window.
 * Fill adds 300 short rows, the paragraph and a counter, and paints them three times, so that the
 * work of the first paints isn't measured. One benchmark uses a TextLayout of its own; the others
 * go through the labels and the stage's interface.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Bench;

/// <summary>Promised: best fit of 300 letters in at most 1 ms, and no memory for texts that did not change.</summary>
[MemoryDiagnoser]
public class TextBench
{
    private const string Paragraph =
        "The colony has grown faster than anyone expected. Its settlers ask for a larger dome, better air and a word in "
        + "the matters of the planet; the governor asks for patience. What shall we tell them before the next ship "
        + "arrives from Earth, with four hundred more people, their dogs, and whatever else they could not leave behind?";

    private readonly Stage stage = new(new ManualClock(), new Screen(), Assets.Find());
    private TextLayout layout = null!;
    private TextStyle style;
    private Label paragraph = null!;
    private Label counter = null!;
    private int count;

    [GlobalSetup]
    public void Fill()
    {
        layout = new TextLayout(stage.Fonts);
        style = new TextStyle(stage.Fonts.Get("Montserrat-Light"), 20) { BestFit = true, MaxSize = 300 };
        // Ten columns of 70 by thirty rows of 13, with whole-number division for the row: label 57
        // lies at (490, 65).
        for (var i = 0; i < 300; i++) Add($"Row {i}", new Vector2(i % 10 * 70, i / 10 * 13), new Vector2(70, 13));
        paragraph = Add(Paragraph, Vector2.Zero, new Vector2(330, 90));
        paragraph.Style = style;
        counter = Add("0", Vector2.Zero, new Vector2(200, 30));
        for (var i = 0; i < 3; i++) stage.Interface.Paint(Surface.Instance);
    }

    [Benchmark]
    public float BestFitOfANewParagraph()
    {
        // The space at the end makes the text differ from that of the call before, so the last
        // result can't simply be used again. The two still alternate when count overflows.
        layout.Arrange(count++ % 2 == 0 ? Paragraph : Paragraph + " ", style, new Vector2(330, 90));
        return layout.Size;
    }

    [Benchmark]
    public float BestFitAgain() => paragraph.FittedSize;

    [Benchmark]
    public void PaintUnchangedLabels() => stage.Interface.Paint(Surface.Instance);

    [Benchmark]
    public void PaintUnchangedLabelsAndOneThatCounts()
    {
        // Changes several digits at once, as from 977 to 1,954. The new string is part of the
        // memory this benchmark reports.
        counter.Text = (count += 977).ToString("N0");
        stage.Interface.Paint(Surface.Instance);
    }

    private Label Add(string text, Vector2 position, Vector2 size)
    {
        var node = stage.Root.AddChild("Label");
        node.Frame.AnchorAt(Vector2.Zero);
        node.Frame.Position = position;
        node.Frame.Size = size;
        var label = node.Add<Label>();
        label.Text = text;
        return label;
    }
}
