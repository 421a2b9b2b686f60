using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// A panel over a darkened screen. Create it, call <see cref="Init"/>, fill it, <see cref="Show"/> it. Whenever it comes to
/// the front, nothing closes it for half a second: a tap may have been meant for what stood there before.
/// </summary>
public abstract class TRPopupView : Component, IHearsBack, IClip
{
    private const float FadeSeconds = 0.1f, Edge = 4;

    private TimeSpan? shown;
    private InputField? interrupted;
    private bool isClosing, wantsRelease, wasInFront, isPressedEarly, letsThrough, isUnread = true;

    /// <summary>Darkens the whole screen and takes its touches.</summary>
    public Node BackgroundView { get; private set; } = null!;

    /// <summary>A fine line round the panel.</summary>
    public Node GlowView { get; private set; } = null!;

    public Node PopupView { get; private set; } = null!;

    public Rect ClipArea => Stage.Screen.WindowInUnits;

    public bool Animated { get; set; } = true;

    /// <summary>In seconds.</summary>
    public float DismissDelay { get; set; } = 0.5f;

    /// <summary>Also over popups that open later.</summary>
    public bool ShouldStayInFront { get; set; }

    /// <summary>No other popup covers it.</summary>
    public bool IsInFront => InFront == this;

    /// <summary>And it didn't come just now.</summary>
    public bool IsBeingRead => wasInFront && !isClosing;

    protected virtual bool HasBlur => true;

    /// <summary>On the open scene's canvas, over everything that is there.</summary>
    public static T New<T>(Stage stage, string? name = null) where T : TRPopupView, new()
    {
        var canvas = stage.GetCanvas("Canvas")?.Node ?? stage.Root.AddChild("Canvas").Add<Canvas>().Node;
        return canvas.AddChild(name ?? typeof(T).Name).Add<T>();
    }

    public virtual void Init() => InitWithSize(375, 150);

    /// <summary>In the window's middle. Smaller where a large interface leaves no room for it.</summary>
    public void InitWithSize(Length width, Length height)
    {
        var (across, up) = (Stage.ScreenWidth(), Stage.ScreenHeight());
        InitWithFrame((across - width) / 2, (up - height) / 2, width, height);
        var part = Length.Min(1, Length.Min(across / (width + 2 * Edge), up / (height + 2 * Edge)));
        foreach (var view in new[] { GlowView, PopupView })
        {
            view.Frame.Zoom = part;
            (view.Frame.X, view.Frame.Y) = ((across - part * view.Width()) / 2, (part * view.Height() - up) / 2);
            view.Add(new WindowCorner(new(0.5f)));
        }
    }

    public virtual void InitWithFrame(Length x, Length y, Length width, Length height)
    {
        UIKit.SetToRect(0, 0, Stage.ScreenWidth(), Stage.ScreenHeight(), Node);
        BackgroundView = Node.AddChild("backgroundView");
        BackgroundView.Frame.FillParent();
        var isBlurred = HasBlur && OVRemoteResources.Instance.Graphics.BlurEnabled;
        if (isBlurred) BackgroundView.Add<Frost>();
        BackgroundView.Add<Image>().Colour = isBlurred ? Tint.Clear : LMColors.Shade;
        SetDismissable(true);

        var line = Stage.OutlineWidth();
        GlowView = AddPart("backGlow", x - line, y - line, width + 2 * line, height + 2 * line);
        GlowView.Add<Image>().Colour = Night.Ground;
        GlowView.AddOutline(Tint.White.WithAlpha(0.3f));
        PopupView = AddPart("popupView", x, y, width, height);
        PopupView.Add<Image>().Drawing = Night.FullPanel;
        UIKit.SetOpacity(Node, 0);
    }

    /// <summary>A tap beside the panel closes the popup.</summary>
    public void SetDismissable(bool yesno, Action? action = null) => SetTap(BackgroundView, yesno, action);

    /// <summary>A tap on the panel closes the popup.</summary>
    public virtual void SetTapToDismiss(bool yesno, Action? dismissAction = null) => SetTap(PopupView, yesno, dismissAction);

    public void Show() => ShowAnimated(Animated, FadeSeconds);

    /// <summary>For what the player hasn't asked for: not while he holds something, or the popup would swallow his click.</summary>
    public void ShowOnceReleased()
    {
        wantsRelease = Stage.Input.IsPressed;
        if (!wantsRelease) Show();
    }

    /// <summary>
    /// For what comes by itself: a press before it takes answers was meant for what stood there before, and gets there. Not to another popup,
    /// whose answers may lie in the same places.
    /// </summary>
    public void LetPressThrough()
    {
        // Who has just clicked may do so twice.
        letsThrough = Stage.Input.SinceClick.TotalSeconds > DismissDelay
            && !Node.Parent!.Children.Any(other => other != Node && other.Get<TRPopupView>() is { IsInTheWay: true, letsThrough: false });
        if (letsThrough) Node.Get<Group>()!.TakesTouches = false;
    }

    public void ShowWithInstantDismissal()
    {
        Show();
        shown = null;
    }

    public virtual void ShowAnimated(bool animated, float duration)
    {
        if (animated) Run(UIKit.FadeIn(Node, duration, 0, null));
        else UIKit.SetOpacity(Node, 1);
        shown = Stage.Clock.Running;
        TakeKeyboard();
    }

    public void DismissPopup() => Answer(null);

    /// <summary>At any time.</summary>
    public void DismissPopupAnimated(bool animated)
    {
        if (IsInTheWay) Stage.Input.Uncover();
        isClosing = true;
        LetWriteOn();
        if (animated && !wantsRelease) Run(UIKit.FadeOut(Node, FadeSeconds, 0, shouldDestroy: true, null));
        else Node.Destroy();
    }

    /// <summary>Stays when the scene changes.</summary>
    public void DontDestroy()
    {
        var canvas = Stage.Kept.FindChild("PopupCanvas") ?? Stage.Kept.AddChild("PopupCanvas").Add<Canvas>().Node;
        Node.MoveTo(canvas);
    }

    /// <summary>Nothing below hears of Escape.</summary>
    public virtual bool OnBack()
    {
        if (isClosing || shown is null && Node.Get<Group>() is { Opacity: 0 }) return false;
        GoBack();
        return true;
    }

    protected virtual void GoBack() => BackButton?.Click();

    /// <summary>Escape does what a tap beside the panel does, or else one on it.</summary>
    protected virtual TRButton? BackButton => BackgroundView.Get<TRButton>() ?? PopupView.Get<TRButton>();

    /// <summary>Still open, and never in front for long enough to be read.</summary>
    internal bool IsNew => IsAlive && !isClosing && isUnread;

    /// <summary>It waits for an answer.</summary>
    protected virtual bool IsInTheWay => shown is not null && !isClosing;

    /// <summary>Whether the player has had the time to see what he answers.</summary>
    protected bool TakesAnswers =>
        !isClosing && !isPressedEarly && !(shown is { } since && Stage.Clock.Running - since <= TimeSpan.FromSeconds(DismissDelay));

    /// <summary>The one way in which the player closes a popup: the action runs once, and whatever comes of it, the popup closes.</summary>
    protected void Answer(Action? action)
    {
        if (!TakesAnswers) return;
        isClosing = true;
        Stage.Input.Uncover();
        try
        {
            action?.Invoke();
        }
        catch (Exception error)
        {
            Log.Error($"{Node.Path}, answer", error);
        }

        if (IsAlive) DismissPopupAnimated(Animated);
    }

    protected override void OnStep()
    {
        if (wasInFront && TakesAnswers) isUnread = false;
        if (wantsRelease && !Stage.Input.IsPressed)
        {
            wantsRelease = false;
            Show();
        }

        isPressedEarly = Stage.Input.IsPressed && !TakesAnswers;
        if (letsThrough && TakesAnswers)
        {
            letsThrough = false;
            Node.Get<Group>()!.TakesTouches = true;
            TakeKeyboard();
        }

        if (IsInFront && !wasInFront) shown = Stage.Clock.Running;
        wasInFront = IsInFront;
        if (ShouldStayInFront && Node.Parent is { } canvas && canvas.Children[^1] != Node) Node.BringToFront();
    }

    protected void SetTap(Node view, bool isOn, Action? action)
    {
        if (view.Get<TRButton>() is { } old) view.Remove(old);
        if (!isOn) return;
        var button = view.Add<TRButton>();
        button.InitForTutorial();
        button.Clicked += () => Answer(action);
    }

    /// <summary>What is typed from now on isn't meant for a field behind it.</summary>
    private void TakeKeyboard()
    {
        if (InFront != this || Stage.Input.Focus is not Component focus || focus.Node.IsBelow(Node)) return;
        interrupted = focus as InputField;
        Stage.Input.FocusOn(null);
    }

    /// <summary>Whom it has interrupted, unless another popup stands before him by now.</summary>
    private void LetWriteOn()
    {
        if (interrupted is not { IsAlive: true } field) return;
        interrupted = null;
        if (InFront is { } next && !field.Node.IsBelow(next.Node)) next.interrupted ??= field;
        else if (Stage.Input.Focus is not Component other || other.Node.IsBelow(Node)) Stage.Input.FocusOn(field);
    }

    private TRPopupView? InFront
    {
        get
        {
            var siblings = Node.Parent!.Children;
            for (var i = siblings.Count - 1; i >= 0; i--)
            {
                if (siblings[i].Get<TRPopupView>() is { IsInTheWay: true } last) return last;
            }

            return null;
        }
    }

    private Node AddPart(string name, Length x, Length y, Length width, Length height)
    {
        var part = Node.AddChild(name);
        UIKit.SetToRect(x, y, width, height, part);
        return part;
    }
}
