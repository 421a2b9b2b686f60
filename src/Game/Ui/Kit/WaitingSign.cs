using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Turns as long as something is on its way.</summary>
public sealed class WaitingSign : Component
{
    private const float DegreesPerSecond = -200;

    private Frame sign = null!;

    protected override void OnCreated()
    {
        var image = Node.AddChild("Sign").Add<Image>();
        (image.PictureName, image.Colour, image.TakesTouches) = ("Connecting", LMColors.LMColorBlueGlow, false);
        sign = image.Frame;
        sign.FillParent();
    }

    protected override void OnStep() => sign.Turn += DegreesPerSecond * Stage.Time.Delta;
}
