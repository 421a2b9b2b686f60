using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>On, it is filled with glow and its letters are black; off, it is clear.</summary>
public sealed class LMToggleButton : TRButton
{
    private Image plate = null!;

    public bool IsToggled { get; private set; }

    /// <summary>The caption says "Enabled" or "Disabled".</summary>
    public bool IsGenericText { get; set; }

    public Label TextLabel { get; private set; } = null!;

    public void SetIsToggled(bool yesno)
    {
        IsToggled = yesno;
        plate.Colour = yesno ? LMColors.LMColorBlueGlow : Tint.Clear;
        TextLabel.Colour = yesno ? Tint.Black : LMColors.LMColorBlueGlow;
        if (IsGenericText) TextLabel.Text = LMLocalization.StringForKey(yesno ? "Enabled" : "Disabled");
    }

    protected override void OnCreated()
    {
        plate = Node.Add<Image>();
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
