using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>On, it is filled with glow and its letters are black; off, it is clear.</summary>
public sealed class LMToggleButton : TRButton
{
    private Image plate = null!;

    public bool isToggled { get; private set; }

    /// <summary>The caption says "Enabled" or "Disabled".</summary>
    public bool isGenericText { get; set; }

    public Label textLabel { get; private set; } = null!;

    public void setIsToggled(bool yesno)
    {
        isToggled = yesno;
        plate.Colour = yesno ? LMColors.LMColorBlueGlow : Tint.Clear;
        textLabel.Colour = yesno ? Tint.Black : LMColors.LMColorBlueGlow;
        if (isGenericText) textLabel.Text = LMLocalization.stringForKey(yesno ? "Enabled" : "Disabled");
    }

    protected override void OnCreated()
    {
        plate = Node.Add<Image>();
        Target = plate;
        textLabel = Prefabs.Caption(Node);
        UIKit.setLabelSize(textLabel, 14);
        setIsToggled(false);
    }

    protected override void OnClicked()
    {
        base.OnClicked();
        setIsToggled(!isToggled);
    }
}
