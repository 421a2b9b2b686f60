using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class TutorialDialogTests : IDisposable
{
    private readonly Headless ui;
    private readonly List<string> taps = [];
    private int finished;

    public TutorialDialogTests()
    {
        GalleryPage.Speak("English");
        ui = Headless.Open(new GalleryPage("Two buttons", canvas =>
        {
            foreach (var (name, x) in new[] { ("Target", 100), ("Other", 300) })
            {
                var button = UIKit.AddLMButton(x, 100, 100, 30, canvas);
                button.Text = name;
                button.Clicked += () => taps.Add(name);
            }
        }).Open);
    }

    private Hand Hand => ui.Hand;

    public void Dispose() => ui.Dispose();

    [Fact]
    public void A_tap_completes_a_message_the_next_one_goes_on()
    {
        var dialog = Open(["A first message that takes its time to appear, letter by letter.", "The second."], default);
        dialog.LettersPerFrame = 1;
        Hand.Wait(0.6);
        Assert.InRange(dialog.SummaryLabel.VisibleLetters, 30, 45);

        Hand.Tap("Target");
        Assert.True(dialog.HasFinishedTyping);
        Hand.Tap("Target");
        Assert.True(Hand.Shows("The second."));
        Assert.Equal(0, finished);

        Hand.Wait(0.5);
        Assert.Equal((true, 1), (dialog.IsFinished, finished));
        Assert.Empty(taps);

        Hand.Tap("Other");
        Hand.Wait(0.2);
        Assert.Equal(["Other"], taps);
        Assert.False(dialog.IsAlive);
    }

    [Fact]
    public void A_window_that_changes_while_the_guide_comes_keeps_him_in_its_corner()
    {
        ui.Stage.Screen.Resize(1024, 768);
        var dialog = Open(["One message."], default);
        Hand.Wait(1);

        var place = dialog.PopupView.Frame.OnCanvas;
        Assert.Equal(new Vector2(719, 1), new Vector2(place.Right, place.Y));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void At_the_end_only_what_it_points_at_can_be_touched(bool isToldLate)
    {
        var target = new Rect(100, 100, 100, 30);
        var dialog = Open(["Touch it."], isToldLate ? default : target);
        Hand.Wait(1);
        dialog.HighlightFrame = target;
        Hand.Tap("Other");
        Assert.Empty(taps);

        Hand.Tap("Target");
        Hand.Wait(0.2);
        Hand.Tap("Other");

        Assert.Equal(["Target", "Other"], taps);
        Assert.False(dialog.IsAlive);
    }

    [Fact]
    public void The_next_dialog_takes_the_place_of_the_last()
    {
        var first = Open(["One"], default);
        var second = Open(["Two"], default);

        Assert.Equal((false, true), (first.IsAlive, second.IsAlive));
    }

    [Fact]
    public void News_that_lies_open_is_answered_before_he_is_heard()
    {
        ui.Stage.Show(new Popup("News", "", Buttons: new PopupButton("Ok", () => taps.Add("Ok"))));
        ui.Stage.ShowFlare(seconds: 1);
        var dialog = Open(["One", "Two"], default);
        Hand.Wait(1);

        Hand.Tap("Ok");
        Hand.Wait(0.2);
        Hand.Tap("Target"); // the second of two clicks
        Assert.True(Hand.Shows("One"));
        Hand.Wait(0.5);
        Assert.Equal((1, false), (taps.Count, dialog.IsFinished));
        Hand.Tap("Target");
        Hand.Wait(0.5);
        Assert.Equal((1, true), (taps.Count, dialog.IsFinished));
    }

    [Fact]
    public void Who_goes_on_right_after_news_takes_leave_of_him_all_the_same()
    {
        var dialog = Open(["One"], default);
        Hand.Wait(1);
        ui.Stage.Show(new Popup("News", ""));
        Hand.Wait(1);
        for (var clicks = 0; clicks < 2; clicks++)
        {
            Hand.Tap(dialog.PopupView.Frame.OnCanvas.Centre); // beside the news
            Hand.Wait(0.2);
        }

        Assert.True(dialog.IsAlive);

        Hand.Tap("Target");
        Hand.Wait(0.2);
        Assert.Equal((1, false), (taps.Count, dialog.IsAlive));
    }

    private LMMultipleMessagePopup Open(string[] messages, Rect frame)
    {
        var dialog = TRPopupView.New<LMMultipleMessagePopup>(ui.Stage);
        dialog.TutorialMultiStepWithTitleAndMessageAndHighlightFrame(
            "Step", messages, frame, LMMultipleMessagePopup.FramePosition.BottomRight);
        dialog.CompletionBlock = () => finished++;
        return dialog;
    }
}
