using System.Numerics;

namespace Oravine.Engine;

/// <summary>
/// Takes typed text while it has the focus. Shows it in <see cref="Label"/>, always as it was typed, and the
/// placeholder while there is none.
/// </summary>
public sealed class InputField : Component, IHearsPress, IHearsDrag, IHearsKeys
{
    private const double BlinkSeconds = 1.06;
    private const float GapBeforePlaceholder = 1.5f;

    private readonly TextEntry entry = new();
    private Image caret = null!;
    private Image chosen = null!;

    public Label Label { get; private set; } = null!;
    public Label Placeholder { get; private set; } = null!;

    public int Limit { get => entry.Limit; set => entry.Limit = value; }
    public bool HasLines { get => entry.HasLines; set => entry.HasLines = value; }
    public bool HasFocus => Stage.Input.Focus == this;

    /// <summary>By the player's hand or by code.</summary>
    public event Action<string>? Changed;

    /// <summary>Where the caret stands, from the label's upper left corner, y downwards.</summary>
    public Rect CaretPlace => Label.Layout.Before(entry.Caret);

    /// <summary>On the canvas.</summary>
    internal Vector2 CaretFoot => new(caret.Frame.OnCanvas.X, caret.Frame.OnCanvas.Y);

    /// <summary>
    /// Enter was pressed. With a listener the field keeps the focus, since the text may be refused, and Shift is needed for a new line.
    /// </summary>
    public event Action? Submitted;

    /// <summary>Enter was pressed, or the focus went elsewhere.</summary>
    public event Action<string>? Ended;

    public string Text
    {
        get => entry.Text;
        set
        {
            if (entry.Text == value) return;
            entry.Replace(value);
            Show();
            Changed?.Invoke(entry.Text);
        }
    }

    public void Focus()
    {
        Stage.Input.FocusOn(this);
        entry.ChooseAll();
    }

    public void OnPress(PointerEvent e)
    {
        if (!Interface.IsInteractive(Node)) return;
        Stage.Input.FocusOn(this);
        entry.MoveTo(Label.GapAt(e.At), Stage.Input.IsDown(Key.Shift));
    }

    public void OnRelease(PointerEvent e) { }
    public void OnDragBegin(PointerEvent e) { }
    public void OnDrag(PointerEvent e) => entry.MoveTo(Label.GapAt(e.At), choosing: true);
    public void OnDragEnd(PointerEvent e) { }

    public void OnText(string typed) => Edit(() => entry.Insert(typed));

    public void OnKey(Key key, bool shift, bool control)
    {
        switch (key)
        {
            case Key.Enter when HasLines && (shift || Submitted is null): Edit(() => entry.Insert("\n")); break;
            case Key.Enter when Submitted is not null: Submitted(); break;
            case Key.Enter: Stage.Input.FocusOn(null); break;
            case Key.Tab: GoOn(shift ? -1 : 1); break;
            case Key.Backspace: Edit(entry.RemoveBefore); break;
            case Key.Delete: Edit(entry.RemoveAfter); break;
            case Key.Left: entry.MoveTo(entry.Before(entry.Caret), shift); break;
            case Key.Right: entry.MoveTo(entry.After(entry.Caret), shift); break;
            case Key.Up: MoveByLines(-1, shift); break;
            case Key.Down: MoveByLines(1, shift); break;
            case Key.Home: entry.MoveTo(0, shift); break;
            case Key.End: entry.MoveTo(entry.Text.Length, shift); break;
            case Key.A when control: entry.ChooseAll(); break;
            case Key.C when control: Copy(); break;
            case Key.V when control && Clipboard.Text is { Length: > 0 } copied: Edit(() => entry.Insert(copied)); break;
            case Key.X when control:
                Copy();
                Edit(() => entry.Insert(""));
                break;
        }
    }

    public void OnFocusLost() => Ended?.Invoke(entry.Text);

    protected internal override void OnCreated()
    {
        chosen = Line("Chosen");
        chosen.Colour = new Tint(0.506f, 0.804f, 1, 0.45f);
        Label = Words("Text");
        Label.IsPlain = true;
        Placeholder = Words("Placeholder");
        caret = Line("Caret");
    }

    protected internal override void OnStarted() => Show();

    protected internal override void OnLateStep()
    {
        caret.IsEnabled = HasFocus && Stage.Time.Now % BlinkSeconds < BlinkSeconds / 2;
        chosen.IsEnabled = HasFocus && entry.Chosen.Length > 0;
        if (!HasFocus) return;

        var from = Label.Layout.Before(entry.ChosenStart);
        var at = Label.Layout.Before(entry.Caret);
        var left = entry.Text == "" && Placeholder.Text != "" ? Placeholder.Layout.Before(0).X - GapBeforePlaceholder : at.X;
        Place(caret, new Rect(left - 0.5f, at.Y, 1, at.Height));
        Place(chosen, new Rect(from.X, from.Y, Math.Max(0, Label.Layout.Before(entry.ChosenEnd).X - from.X), from.Height));
    }

    private void Edit(Action change)
    {
        var before = entry.Text;
        change();
        if (entry.Text == before) return;
        Show();
        Changed?.Invoke(entry.Text);
    }

    /// <summary>Round the fields of one form: of all that Escape leaves together. A letter is written on, all else is written anew.</summary>
    private void GoOn(int step)
    {
        var form = Node.GetAbove<IHearsBack>() is Component place ? place.Node : Stage.Root;
        var fields = form.AllBelow<InputField>().Where(field => field.IsActive).ToArray();
        var next = fields[(Array.IndexOf(fields, this) + step + fields.Length) % fields.Length];
        if (next == this || next.HasLines) Stage.Input.FocusOn(next);
        else next.Focus();
    }

    private void MoveByLines(int lines, bool choosing)
    {
        var at = Label.Layout.Before(entry.Caret);
        entry.MoveTo(Label.Layout.GapAt(at.Centre + new Vector2(0, lines * at.Height)), choosing);
    }

    private void Copy()
    {
        if (entry.Chosen.Length > 0) Clipboard.Text = entry.Chosen;
    }

    private void Show()
    {
        Label.Text = entry.Text;
        Placeholder.IsEnabled = entry.Text.Length == 0;
        caret.Colour = Label.Colour;
    }

    private Label Words(string name)
    {
        var node = Node.AddChild(name);
        node.Frame.FillParent();
        node.Frame.Extra = new Vector2(-16, 0);
        var label = node.Add<Label>();
        label.Align = Align.MiddleLeft;
        label.TakesTouches = false;
        return label;
    }

    private Image Line(string name)
    {
        var image = Node.AddChild(name).Add<Image>();
        image.TakesTouches = image.IsEnabled = false;
        return image;
    }

    /// <summary>Told from the label's upper left corner, y downwards.</summary>
    private void Place(Image image, Rect place)
    {
        var corner = Label.Frame.Position - new Vector2(Label.Frame.Size.X, -Label.Frame.Size.Y) / 2;
        image.Frame.Pivot = new Vector2(0, 1);
        image.Frame.Position = corner + new Vector2(place.X, -place.Y);
        image.Frame.Size = place.Size;
    }
}
