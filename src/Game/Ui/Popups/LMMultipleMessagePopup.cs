using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// The tutorial's dialog: the faction's guide, whose messages type themselves. A tap shows the whole message, the next
/// one goes on. After the last the screen is free again, and a highlight points at what to touch.
/// </summary>
public sealed class LMMultipleMessagePopup : LMContentPopup
{
    public enum FramePosition { BottomRight, BottomLeft, BottomMiddle }

    public const float Height = 100, Side = 90;

    private const float Width = 325, Margin = 5;
    private const float SlideSeconds = 0.5f;

    private int currentMessage;
    private Label hint = null!;

    public IReadOnlyList<string> Messages { get; private set; } = [];
    public int LettersPerFrame { get; set; } = 3;

    /// <summary>
    /// What to point at after the last message, from the safe area's upper left corner. Empty points at nothing. A screen may
    /// set it later, once its parts have found their places, and again when they move.
    /// </summary>
    public Area HighlightFrame
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            if (IsFinished) PointAtFrame();
        }
    }

    /// <summary>Between that and the brackets, so that they cover nothing of it.</summary>
    public float HighlightAir { get; set; }

    public bool HasFinishedTyping { get; private set; } = true;

    /// <summary>The last message is there as a whole.</summary>
    public bool IsFinished => HasFinishedTyping && currentMessage == Messages.Count;

    /// <summary>Runs when the last message is typed.</summary>
    public Action? CompletionBlock { get; set; }

    public FramePosition Corner { get; private set; }

    /// <summary>What it teaches, if that hasn't been heard before.</summary>
    public TutorialStep? Lesson { get; set; }

    protected override bool HasBlur => false;
    protected override bool IsInTheWay => base.IsInTheWay && !IsFinished;
    protected override float ScrollingSize => Lettering.Dialog.Size;
    protected override float Foot => 0;

    /// <summary>Builds and shows it in place of one that is still open. The title names the step and isn't seen.</summary>
    public void TutorialMultiStepWithTitleAndMessageAndHighlightFrame(
        string title, IEnumerable<string> entries, Area frame, FramePosition corner)
    {
        foreach (var other in Stage.All<LMMultipleMessagePopup>().Where(other => other != this).ToArray()) other.Node.DestroyNow();
        Log.Write($"Tutorial: {title}");
        Messages = [.. entries.Select(entry => LMLocalization.StringForKey(entry))];
        HighlightFrame = frame;
        Corner = corner;

        var left = corner switch
        {
            FramePosition.BottomLeft => 1,
            FramePosition.BottomMiddle => (Stage.ScreenWidth() - Width) / 2,
            _ => Stage.ScreenWidth() - Width - 1,
        };
        InitWithFrame(left, Stage.ScreenHeight() - Height - 1, Width, Height);
        foreach (var part in new[] { GlowView, PopupView }) part.Add(new WindowCorner(new(0.5f, 0)));
        TitleBar.DestroyNow();
        BackgroundView.Get<Image>()!.Colour = Tint.Clear;
        SetTap(GoOn);
        LayOut();
        StepBehindNews();
        Run(Come());
    }

    public override void ShowAnimated(bool animated, float duration)
    {
        base.ShowAnimated(false, 0);
        foreach (var part in new[] { GlowView, PopupView })
        {
            Run(Corner switch
            {
                FramePosition.BottomLeft => UIKit.AnimateInFromLeft(duration, part, false, 0),
                FramePosition.BottomMiddle => UIKit.AnimateInFromBottom(duration, part, false, 0),
                _ => UIKit.AnimateInFromRight(duration, part, false, 0),
            });
        }
    }

    public void MessageTapped()
    {
        if (!HasFinishedTyping)
        {
            FinishTyping();
            return;
        }

        if (currentMessage == Messages.Count) return;
        SummaryLabel.VisibleLetters = 0;
        SetSummary(Messages[currentMessage++]);
        HasFinishedTyping = false;
    }

    public void FinishTyping()
    {
        HasFinishedTyping = true;
        SummaryLabel.VisibleLetters = int.MaxValue;
        if (!IsFinished) return;

        BackgroundView.Destroy();
        hint.Node.IsOn = false;
        PointAtFrame();
        CompletionBlock?.Invoke();
    }

    /// <summary>While it speaks, Escape listens like everybody else.</summary>
    public override bool OnBack()
    {
        if (IsFinished) return false;
        GoOn();
        return true;
    }

    protected override void OnBeat()
    {
        if (HasFinishedTyping) return;
        SummaryLabel.VisibleLetters += LettersPerFrame;
        if (SummaryLabel.VisibleLetters >= Messages[currentMessage - 1].Length) FinishTyping();
    }

    /// <summary>With his picture: else his first words would stand beside an empty place.</summary>
    private IEnumerator<Wait> Come()
    {
        if (!ImageView.Prepare()) yield return Wait.Until(ImageView.Prepare);
        ShowAnimated(true, SlideSeconds);
        MessageTapped();
    }

    /// <summary>News may have closed before him just now: who tapped it twice hasn't read what he said behind it.</summary>
    private void GoOn()
    {
        if (!HasFinishedTyping || TakesAnswers) MessageTapped();
    }

    private void PointAtFrame()
    {
        if (HighlightFrame.IsEmpty) return;
        SetTap(null);
        TutorialHighlight.At(Stage, HighlightFrame, HighlightAir);
    }

    private void SetTap(Action? action)
    {
        foreach (var view in new[] { BackgroundView, PopupView })
        {
            if (view.Get<TRButton>() is { } old) view.Remove(old);
            if (action is null || !view.IsAlive) continue;
            var button = view.Add<TRButton>();
            button.InitForTutorial(when: () => !TakesAnswers);
            button.Clicked += action;
        }
    }

    /// <summary>What lies open is answered first: its buttons wouldn't hear a tap while he speaks.</summary>
    private void StepBehindNews()
    {
        var open = Node.Parent!.Children.Reverse().Select(node => node.Get<TRPopupView>()).Where(popup => popup is not null && popup != this);
        var news = open.TakeWhile(popup => popup is LMContentPopup { Source: not null }).LastOrDefault();
        if (news is not null) Node.Place = news.Node.Place;
    }

    private void LayOut()
    {
        UIKit.SetToRect(Margin, Margin, Side, Side, ImageView.Node);
        SetImage(Stage.OpenGame()?.FactionCharacter() ?? "FactionCharacter_0_cropped");

        var text = ScrollView.Node;
        UIKit.SetToRect(Side + 3 * Margin, 8, Width - Side - 5 * Margin, 76, text);
        ScrollView.Size = Lettering.Dialog.Size;
        ScrollView.SmallestSize = 10;

        hint = AddTapHint(text.Left(), 84, text.Width());
        if (Stage.OpenGame() is { HasCompletedTutorial: false }) LanguageSign.Add(0, 0, PopupView);
    }
}
