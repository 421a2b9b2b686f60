using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

public enum PanelSide { Left, Right }

/// <summary>
/// Tells about one thing in half of the screen: title, a line below it, a text, what it does, and buttons at the foot.
/// Slides in from its side, or takes the place of the panel that stood there.
/// </summary>
public sealed class SidePanel : Component, IClip
{
    private const float SlideSeconds = 0.3f, FadeSeconds = 0.15f, Margin = 10;
    private const float TitleHeight = 26, LineHeight = 18, TextTop = 62;
    private const float EffectHeight = 26, ButtonHeight = 34, CloseSize = 24;

    public const float TitleTop = 10;

    /// <summary>Four lines of a long text.</summary>
    public const float TextHeight = 80;

    private readonly List<TRButton> buttons = [];
    private PanelSide side;
    private Image edge = null!;
    private Label title = null!;
    private Label line = null!;
    private Length? nextEffect;

    /// <summary>It begins to leave, by the player's hand or another's.</summary>
    public event Action? Closing;

    /// <summary>Its shade goes on to the side of wide windows and to the foot of tall ones.</summary>
    public Rect ClipArea => Stage.Screen.WindowInUnits;

    public bool IsClosing { get; private set; }
    public Image Shade { get; private set; } = null!;

    public string Title { set => title.Text = LMLocalization.Language.Upper(value); }
    public string Line { set => line.Text = value; }

    /// <summary>Where free room begins, counted down from the upper edge.</summary>
    public Length Bottom
    {
        get => nextEffect ?? (line.Text == "" ? TextTop - LineHeight : TextTop);
        set => nextEffect = value;
    }

    /// <summary>Above the buttons.</summary>
    public Length Foot => Frame.Height - ButtonHeight - Margin;

    /// <param name="parent">The half of which side it takes, from top to bottom.</param>
    /// <param name="canClose">Whether the player can send it away.</param>
    public static SidePanel Open(Node parent, PanelSide side, string name = "SidePanel", bool canClose = true)
    {
        var others = parent.Children.Select(child => child.Get<SidePanel>()).OfType<SidePanel>()
            .Where(other => other.side == side && !other.IsClosing).ToArray();
        foreach (var other in others) other.Close(UIKit.FadeOut(other.Node, FadeSeconds, 0, shouldDestroy: true, null));

        var panel = parent.AddChild(name).Add<SidePanel>();
        panel.side = side;
        var width = parent.Width() / 2;
        UIKit.SetToRect(side == PanelSide.Left ? 0 : width, 0, width, parent.Height(), panel.Node);
        panel.Build();
        if (canClose) UIKit.AddSignButton("X", panel.Frame.Width - CloseSize - Margin, TitleTop, CloseSize, panel.Node, panel.Close);
        panel.Run((others.Length > 0, side) switch
        {
            (true, _) => UIKit.FadeIn(panel.Node, FadeSeconds, 0, null),
            (_, PanelSide.Left) => UIKit.AnimateInFromLeft(SlideSeconds, panel.Node, false, 0),
            _ => UIKit.AnimateInFromRight(SlideSeconds, panel.Node, false, 0),
        });
        return panel;
    }

    /// <summary>Its title stands level with the first one of a list that begins right under the menu. Nothing of it shows behind the menu.</summary>
    public SidePanel BesideList()
    {
        foreach (var part in new[] { Shade, edge })
        {
            part.Node.SetHeight(part.Node.Height() - TitleTop);
            part.Node.SetTop(-TitleTop);
        }

        return this;
    }

    /// <summary>Takes no more touches from this moment on.</summary>
    public void Close() => Close(Leave());

    private void Close(IEnumerator<Wait> way)
    {
        if (IsClosing) return;
        IsClosing = true;
        var group = Node.GetOrAdd<Group>();
        group.TakesTouches = group.IsInteractive = false;
        Closing?.Invoke();
        Run(way);
    }

    /// <param name="most">What a long text may take before it scrolls.</param>
    public ScrollTextView AddText(string text, Length? least = null, Length most = default)
    {
        var height = least ?? TextHeight;
        var view = Prefabs.ScrollTextView(Node);
        view.KeepsLineAside = true;
        UIKit.SetToRect(2 * Margin, Bottom, Frame.Width - 3 * Margin, height, view.Node); // the line ends where the buttons do
        view.Label.Text = text;
        if (most > height) view.Node.SetHeight(height = Length.Clamp(view.WholeHeight, height, most));
        nextEffect = Bottom + height + Margin;

        var hairline = UIKit.AddImage(Margin, Bottom, Frame.Width - 2 * Margin, 0.75f, Node);
        hairline.KeepsAspect = false;
        hairline.Drawing = Shapes.Hairline;
        nextEffect = Bottom + Margin;
        return view;
    }

    /// <summary>One thing that it does, below those before.</summary>
    public Label AddEffect(string text)
    {
        var label = UIKit.AddLabel(Margin, Bottom, Frame.Width - 2 * Margin, EffectHeight, Node, Lettering.Dialog);
        label.Text = text;
        nextEffect = Bottom + EffectHeight;
        return label;
    }

    /// <summary>At the foot, right of those before.</summary>
    public TRButton AddButton(string caption, Action clicked)
    {
        var button = UIKit.AddLMButton(0, Foot, 0, ButtonHeight, Node);
        button.Text = caption;
        button.Clicked += clicked;
        buttons.Add(button);
        var width = (Frame.Width - Margin) / buttons.Count - Margin;
        for (var i = 0; i < buttons.Count; i++)
            UIKit.SetToRect(Margin + i * (width + Margin), Foot, width, ButtonHeight, buttons[i].Node);
        Lettering.MakeEven([.. buttons.Select(b => b.Label!)]);
        return button;
    }

    private void Build()
    {
        var height = Frame.Height - Stage.Screen.Measure(static screen => screen.WindowInUnits.Y);
        Shade = UIKit.AddPlate(side, Frame.Width, height, Node);
        Shade.Colour = LMColors.Shade;
        edge = UIKit.AddImage(side == PanelSide.Left ? Frame.Width - 0.75f : 0, 0, 0.75f, height, Node);
        (edge.KeepsAspect, edge.Colour) = (false, LMColors.LMColorBlueGlow.WithAlpha(0.4f));

        title = UIKit.AddLabel(CloseSize + 2 * Margin, TitleTop, Frame.Width - 2 * (CloseSize + 2 * Margin), TitleHeight, Node, Lettering.PanelTitle);
        line = UIKit.AddLabel(Margin, TitleTop + TitleHeight, Frame.Width - 2 * Margin, LineHeight, Node, Lettering.SectionLine);
        title.Text = line.Text = "";
    }

    private IEnumerator<Wait> Leave()
    {
        yield return Wait.For(UIKit.AnimateLeft(
            side == PanelSide.Left ? ClipArea.X - Frame.Width : ClipArea.Right, SlideSeconds, Node));
        Node.Destroy();
    }
}
