using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// A panel over a darkened screen. Create it, call <see cref="init"/>, fill it, <see cref="show"/> it. For half a second
/// after that nothing closes it: a tap may have been meant for the screen below.
/// </summary>
public abstract class TRPopupView : Component, IHearsBack
{
    private const float FadeSeconds = 0.1f;

    private TimeSpan? shown;
    private bool isClosing;

    /// <summary>Darkens the whole screen and takes its touches.</summary>
    public Node backgroundView { get; private set; } = null!;

    /// <summary>A fine line round the panel.</summary>
    public Node glowView { get; private set; } = null!;

    public Node popupView { get; private set; } = null!;

    public bool animated { get; set; } = true;

    /// <summary>In seconds.</summary>
    public float dismissDelay { get; set; } = 0.5f;

    /// <summary>Also over popups that open later.</summary>
    public bool shouldStayInFront { get; set; }

    protected virtual bool HasBlur => true;

    /// <summary>On the open scene's canvas, over everything that is there.</summary>
    public static T New<T>(Stage stage, string? name = null) where T : TRPopupView, new()
    {
        var canvas = stage.GetCanvas("Canvas")?.Node ?? stage.Root.AddChild("Canvas").Add<Canvas>().Node;
        return canvas.AddChild(name ?? typeof(T).Name).Add<T>();
    }

    public virtual void init() => initWithSize(375, 150);

    public void initWithSize(float width, float height) => initWithFrame(
        (Stage.ScreenWidth() - width) / 2, (Stage.ScreenHeight() - height) / 2, width, height);

    public virtual void initWithFrame(float x, float y, float width, float height)
    {
        UIKit.setToRect(0, 0, Stage.ScreenWidth(), Stage.ScreenHeight(), Node);
        backgroundView = Node.AddChild("backgroundView");
        backgroundView.Frame.FillParent();
        var isBlurred = HasBlur && OVRemoteResources.Instance.Graphics.Get("blur_enabled", true);
        if (isBlurred) backgroundView.Add<Frost>();
        backgroundView.Add<Image>().Colour = isBlurred ? Tint.Clear : LMColors.Shade;
        setDismissable(true);

        glowView = AddPart("backGlow", x - 1, y - 1, width + 2, height + 2);
        glowView.AddOutline(Tint.White.WithAlpha(0.3f));
        popupView = AddPart("popupView", x, y, width, height);
        popupView.Add<Image>().Drawing = Night.Panel;
        UIKit.setOpacity(Node, 0);
    }

    /// <summary>A tap beside the panel closes the popup.</summary>
    public void setDismissable(bool yesno, Action? action = null) => SetTap(backgroundView, yesno, action);

    /// <summary>A tap on the panel closes the popup.</summary>
    public void setTapToDismiss(bool yesno, Action? dismissAction = null) => SetTap(popupView, yesno, dismissAction);

    public void show() => showAnimated(animated, FadeSeconds);

    public void showWithInstantDismissal()
    {
        show();
        shown = null;
    }

    public virtual void showAnimated(bool animated, float duration)
    {
        if (animated) Run(UIKit.FadeIn(Node, duration, 0, null));
        else UIKit.setOpacity(Node, 1);
        shown = Stage.Clock.Running;
    }

    public void dismissPopup() => Answer(null);

    /// <summary>At any time.</summary>
    public void dismissPopupAnimated(bool animated)
    {
        isClosing = true;
        if (animated) Run(UIKit.FadeOut(Node, FadeSeconds, 0, shouldDestroy: true, null));
        else Node.Destroy();
    }

    /// <summary>Stays when the scene changes.</summary>
    public void dontDestroy()
    {
        var canvas = Stage.Kept.FindChild("PopupCanvas") ?? Stage.Kept.AddChild("PopupCanvas").Add<Canvas>().Node;
        Node.MoveTo(canvas);
    }

    /// <summary>Nothing below hears of Escape.</summary>
    public virtual bool OnBack()
    {
        if (isClosing || shown is null && Node.Get<Group>() is { Opacity: 0 }) return false;
        BackButton?.Click();
        return true;
    }

    /// <summary>Escape does what a tap beside the panel does, or else one on it.</summary>
    protected virtual TRButton? BackButton => backgroundView.Get<TRButton>() ?? popupView.Get<TRButton>();

    /// <summary>The one way in which the player closes a popup: the action runs once, and whatever comes of it, the popup closes.</summary>
    protected void Answer(Action? action)
    {
        if (isClosing || shown is { } since && Stage.Clock.Running - since <= TimeSpan.FromSeconds(dismissDelay)) return;
        isClosing = true;
        try
        {
            action?.Invoke();
        }
        catch (Exception error)
        {
            Log.Error($"{Node.Path}, answer", error);
        }

        if (IsAlive) dismissPopupAnimated(animated);
    }

    protected override void OnStep()
    {
        if (shouldStayInFront && Node.Parent is { } canvas && canvas.Children[^1] != Node) Node.BringToFront();
    }

    protected void SetTap(Node view, bool isOn, Action? action)
    {
        if (view.Get<TRButton>() is { } old) view.Remove(old);
        if (!isOn) return;
        var button = view.Add<TRButton>();
        button.InitForTutorial();
        button.Clicked += () => Answer(action);
    }

    private Node AddPart(string name, float x, float y, float width, float height)
    {
        var part = Node.AddChild(name);
        UIKit.setToRect(x, y, width, height, part);
        return part;
    }
}
