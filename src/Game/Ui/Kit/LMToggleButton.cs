using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>On, it is filled with glow and its letters are black; off, it is clear.</summary>
public sealed class LMToggleButton : TRButton
{
    internal static readonly Drawing Lit = Shapes.Band(
        new Glass("Lit", Tint.Hex(0xA8DEFF), LMColors.LMColorBlueGlow, LMColors.LMColorBlueGlow, LMColors.LMColorBlueGlow));

    internal static readonly Shadow Halo = new(LMColors.LMColorBlueGlow.WithAlpha(0.4f), Blur: 8);

    private Image plate = null!;

    public bool IsToggled { get; private set; }

    /// <summary>The caption says "Enabled" or "Disabled".</summary>
    public bool IsGenericText { get; set; }

    public Label TextLabel { get; private set; } = null!;

    public void SetIsToggled(bool yesno)
    {
        IsToggled = yesno;
        plate.Colour = Tint.White.WithAlpha(yesno ? 1 : 0);
        TextLabel.Colour = yesno ? Tint.Black : LMColors.LMColorBlueGlow;
        if (IsGenericText) TextLabel.Text = LMLocalization.StringForKey(yesno ? "Enabled" : "Disabled");
    }

    protected override void OnCreated()
    {
        plate = Node.Add<Image>();
        (plate.Drawing, plate.Shadow) = (Lit, Halo);
        Target = plate;
        TextLabel = Prefabs.Caption(Node);
        UIKit.SetLabelSize(TextLabel, 14);
        SetIsToggled(false);
    }

    protected override void OnClicked()
    {
        base.OnClicked();
        SetIsToggled(!IsToggled);
    }
}
