namespace Oravine.Engine;

public enum ButtonState { Normal, Highlighted, Pressed, Disabled }

/// <summary>Colours by which a button's graphic is multiplied.</summary>
public readonly record struct ButtonTints(Tint Normal, Tint Highlighted, Tint Pressed, Tint Disabled, float FadeSeconds)
{
    public static readonly ButtonTints Usual = new(Tint.White, Tint.White, new Tint(0.5f, 0.5f, 0.5f),
        new Tint(0.78f, 0.78f, 0.78f, 0.5f), 0.1f);

    public Tint Of(ButtonState state) => state switch
    {
        ButtonState.Highlighted => Highlighted,
        ButtonState.Pressed => Pressed,
        ButtonState.Disabled => Disabled,
        _ => Normal,
    };
}

/// <summary>Runs its actions when it is pressed and released. How a state looks is its graphic's tint or a look of its own.</summary>
public class Button : Component, IHearsPress, IHearsClick, IHearsHover
{
    private bool canPress = true;
    private bool isLocked;
    private bool isPressed;
    private bool isHovered;
    private ButtonState shown = (ButtonState)(-1);

    public event Action? Clicked;

    /// <summary>Told once for each change.</summary>
    public event Action<ButtonState>? StateChanged;

    /// <summary>Tinted by state; null leaves all looks to <see cref="StateChanged"/>.</summary>
    public Graphic? Target { get; set; }
    public ButtonTints Tints { get; set; } = ButtonTints.Usual;

    public object? ClickKey { get; set; }

    public bool CanPress
    {
        get => canPress;
        set
        {
            canPress = value;
            Refresh();
        }
    }

    /// <summary>Looks as if it couldn't be pressed, but still answers: a tap may tell why.</summary>
    public bool IsLocked
    {
        get => isLocked;
        set
        {
            isLocked = value;
            Refresh();
        }
    }

    public ButtonState State =>
        !canPress || isLocked ? ButtonState.Disabled
        : isPressed ? ButtonState.Pressed
        : isHovered ? ButtonState.Highlighted
        : ButtonState.Normal;

    /// <summary>As if the player had clicked, when he could.</summary>
    public void Click()
    {
        if (!canPress || !IsActive || !Interface.IsInteractive(Node)) return;
        OnClicked();
        Clicked?.Invoke();
    }

    public void RemoveActions() => Clicked = null;

    /// <summary>Before the listeners.</summary>
    protected virtual void OnClicked() { }

    protected internal override void OnStarted() => Refresh();

    public virtual void OnPress(PointerEvent e)
    {
        isPressed = Interface.IsInteractive(Node);
        Refresh();
    }

    public virtual void OnRelease(PointerEvent e)
    {
        isPressed = false;
        Refresh();
    }

    void IHearsClick.OnClick(PointerEvent e) => Click();

    public void OnEnter()
    {
        isHovered = true;
        Refresh();
    }

    public void OnLeave()
    {
        isHovered = false;
        Refresh();
    }

    private void Refresh()
    {
        if (shown == State) return;
        var first = (int)shown < 0;
        shown = State;
        if (Target is { IsAlive: true } target) target.FadeTint(Tints.Of(shown), first ? 0 : Tints.FadeSeconds);
        StateChanged?.Invoke(shown);
    }
}
