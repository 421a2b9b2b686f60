using Oravine.Engine;

namespace Oravine.Game.Tests;

public class WritingFieldTests
{
    [Fact]
    public void The_caret_stays_in_view_and_the_wheel_leads_elsewhere()
    {
        using var ui = Headless.Open(root =>
        {
            root.Frame.FillParent();
            WritingField.Add(100, 100, 300, 80, root);
        });
        var field = ui.Stage.First<WritingField>()!;
        var paper = field.Frame.OnCanvas;
        ui.Hand.Tap(field.Node);
        for (var line = 0; line < 12; line++)
        {
            ui.Hand.Type($"Line {line}");
            ui.Hand.Strike(Key.Enter);
            Assert.True(IsSeen());
        }

        ui.Hand.Wheel(paper.Centre, 9);
        ui.Hand.Wait(0.5);
        Assert.False(IsSeen());
        ui.Hand.Type("!");
        Assert.True(IsSeen());

        field.Text = "";
        ui.Hand.Wait(0.1);
        Assert.True(IsSeen());

        bool IsSeen() => ui.Stage.Find("Caret")!.Frame.OnCanvas is var caret && caret.Y >= paper.Y && caret.Top <= paper.Top;
    }
}
