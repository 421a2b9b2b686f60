using Oravine.Engine;

namespace Oravine.Game;

/// <summary>A hexagon of glass with an icon, a caption and a figure. Only the hexagon itself can be touched.</summary>
public sealed class LMHexButton : TRButton
{
    private static readonly Drawing Usual = Pane(Glass.Usual), Touched = Pane(Glass.Touched), Chosen = Pane(Glass.Chosen), Locked = Pane(Glass.Locked);

    private static readonly Shadow Halo = new(LMColors.LMColorBlueGlow.WithAlpha(0.35f), Blur: 8);

    private bool isChosen;

    public Image Plate { get; private set; } = null!;
    public Label Caption { get; private set; } = null!;
    public Image Icon { get; private set; } = null!;
    public Label Figure { get; private set; } = null!;

    /// <summary>Of icon and figure, unless the hexagon is chosen or locked.</summary>
    public Tint Accent
    {
        get;
        set
        {
            field = value;
            Show(State);
        }
    } = Tint.White;

    /// <summary>What its list or screen shows now.</summary>
    public bool IsChosen
    {
        get => isChosen;
        set
        {
            isChosen = value;
            Show(State);
        }
    }

    protected override void OnCreated()
    {
        Plate = Node.Add<Image>();
        Plate.HasClearCorners = true;
        Caption = AddLabel();
        Icon = UIKit.AddImage(0, 0, 0, 0, Node);
        Icon.IsIconPlace = true;
        Icon.TakesTouches = false;
        Figure = AddLabel();
        StateChanged += Show;
        Show(State);
    }

    private Label AddLabel()
    {
        var label = UIKit.AddLabel(0, 0, 0, 0, Node);
        label.Text = "";
        label.Colour = Tint.White;
        label.TakesTouches = false;
        return label;
    }

    private void Show(ButtonState state)
    {
        var isGrey = state == ButtonState.Disabled;
        Plate.Drawing = isGrey ? Locked : isChosen ? Chosen : state == ButtonState.Highlighted ? Touched : Usual;
        Plate.Shadow = isChosen && !isGrey ? Halo : null;
        Caption.Colour = isGrey ? LMColors.OnLocked : Tint.White;
        Icon.Colour = Figure.Colour = isGrey || isChosen ? Caption.Colour : Accent;
        foreach (var part in new Graphic[] { Plate, Caption, Icon, Figure })
            part.FadeTint(state == ButtonState.Pressed ? ButtonLook.Half : Tint.White, 0);
    }

    /// <summary>With night below the glass, so that it looks before a planet in full light as it does before the sky.</summary>
    private static Drawing Pane(Glass glass) => Shapes.Hexagon(glass, Glass.DeepNightBelow);
}
