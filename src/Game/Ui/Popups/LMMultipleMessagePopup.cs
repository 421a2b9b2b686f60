using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>
/// The tutorial's dialog: the faction's guide, whose messages type themselves. A tap shows the whole message, the next
/// one goes on. After the last the screen is free again, and a highlight points at what to touch.
/// </summary>
public sealed class LMMultipleMessagePopup : LMContentPopup
{
    public enum FramePosition { BottomRight, BottomLeft }

    private const float Width = 325, Height = 100, Side = 90, Margin = 5;
    private const float SlideSeconds = 0.5f;

    private int currentMessage;
    private Label hint = null!;

    public IReadOnlyList<string> messages { get; private set; } = [];
    public int lettersPerFrame { get; set; } = 3;

    /// <summary>
    /// What to point at after the last message, from the safe area's upper left corner. Empty points at nothing. A screen may
    /// set it later, once its parts have found their places.
    /// </summary>
    public Rect highlightFrame
    {
        get;
        set
        {
            field = value;
            if (IsFinished) PointAtFrame();
        }
    }

    public bool hasFinishedTyping { get; private set; } = true;

    /// <summary>The last message is there as a whole.</summary>
    public bool IsFinished => hasFinishedTyping && currentMessage == messages.Count;

    /// <summary>Runs when the last message is typed.</summary>
    public Action? completionBlock { get; set; }

    public FramePosition corner { get; private set; }

    protected override bool HasBlur => false;
    protected override float ScrollingSize => Lettering.Dialog.Size;
    protected override float Foot => 0;

    /// <summary>Builds and shows it in place of one that is still open. The title names the step and isn't seen.</summary>
    public void tutorialMultiStepWithTitleAndMessageAndHighlightFrame(
        string title, IEnumerable<string> entries, Rect frame, FramePosition corner)
    {
        foreach (var other in Stage.All<LMMultipleMessagePopup>().Where(other => other != this).ToArray()) other.Node.DestroyNow();
        Log.Write($"Tutorial: {title}");
        messages = [.. entries.Select(entry => LMLocalization.stringForKey(entry))];
        highlightFrame = frame;
        this.corner = corner;

        var left = corner == FramePosition.BottomLeft ? 1 : Stage.ScreenWidth() - Width - 1;
        initWithFrame(left, Stage.ScreenHeight() - Height - 1, Width, Height);
        titleBar.DestroyNow();
        backgroundView.Get<Image>()!.Colour = Tint.Clear;
        SetTap(messageTapped);
        LayOut();
        showAnimated(true, SlideSeconds);
        messageTapped();
    }

    public override void showAnimated(bool animated, float duration)
    {
        base.showAnimated(false, 0);
        foreach (var part in new[] { glowView, popupView })
        {
            Run(corner == FramePosition.BottomLeft
                ? UIKit.animateInFromLeft(duration, part, false, 0)
                : UIKit.animateInFromRight(duration, part, false, 0));
        }
    }

    public void messageTapped()
    {
        if (!hasFinishedTyping)
        {
            FinishTyping();
            return;
        }

        if (currentMessage == messages.Count) return;
        summaryLabel.VisibleLetters = 0;
        setSummary(messages[currentMessage++]);
        hasFinishedTyping = false;
    }

    public void FinishTyping()
    {
        hasFinishedTyping = true;
        summaryLabel.VisibleLetters = int.MaxValue;
        if (!IsFinished) return;

        backgroundView.Destroy();
        hint.Node.IsOn = false;
        PointAtFrame();
        completionBlock?.Invoke();
    }

    /// <summary>While it speaks, Escape listens like everybody else.</summary>
    public override bool OnBack()
    {
        if (IsFinished) return false;
        messageTapped();
        return true;
    }

    protected override void OnBeat()
    {
        if (hasFinishedTyping) return;
        summaryLabel.VisibleLetters += lettersPerFrame;
        if (summaryLabel.VisibleLetters >= messages[currentMessage - 1].Length) FinishTyping();
    }

    private void PointAtFrame()
    {
        if (highlightFrame.IsEmpty) return;
        SetTap(null);
        TutorialHighlight.At(Stage, highlightFrame);
    }

    private void SetTap(Action? action)
    {
        foreach (var view in new[] { backgroundView, popupView })
        {
            if (view.Get<TRButton>() is { } old) view.Remove(old);
            if (action is null || !view.IsAlive) continue;
            var button = view.Add<TRButton>();
            button.Clicked += action;
        }
    }

    private void LayOut()
    {
        UIKit.setToRect(Margin, Margin, Side, Side, imageView.Node);
        setImage(Stage.OpenGame()?.factionCharacter() ?? "FactionCharacter_0_cropped");

        var text = scrollView.Node;
        UIKit.setToRect(Side + 3 * Margin, 8, Width - Side - 5 * Margin, 76, text);
        scrollView.Size = Lettering.Dialog.Size;
        scrollView.SmallestSize = 10;

        hint = UIKit.addLabel(text.left(), 84, text.width(), 14, popupView);
        hint.Text = LMLocalization.stringForKey("(Tap to Continue)");
        hint.Colour = LMColors.Locked.WithAlpha(0.6f);
        hint.TakesTouches = false;
        Lettering.StripCaption.SetOn(hint);
    }
}
