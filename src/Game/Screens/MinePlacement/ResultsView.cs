using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Tells how rich the ground under the scanner is. Its end is never quite at rest.</summary>
public sealed class ResultsView : Component
{
    private const int MostFluctuation = 10;

    private Image full = null!;
    private Image edge = null!;
    private int fluctuationChange;

    /// <summary>0..1.</summary>
    public float Value { get; set; }

    protected override void OnCreated()
    {
        AddPicture("Scanner_Results_Empty");
        full = AddPicture("Scanner_Results_Full");
        full.Mode = ImageMode.FromLeft;
        edge = UIKit.AddImage(0, 0, 1, Frame.Height * 0.7f, Node);
        edge.Colour = Tint.White.WithAlpha(0.8f);
        Node.AddOutline(isWhite: false);
    }

    protected override void OnBeat() =>
        fluctuationChange = Math.Clamp(fluctuationChange + Stage.Chance.Integer(-1, 2), -MostFluctuation, MostFluctuation);

    protected override void OnLateStep()
    {
        var length = Math.Clamp(Frame.Width * Value + fluctuationChange, 0, Frame.Width);
        full.Amount = length / Frame.Width;
        UIKit.SetToRect(length - 1, Frame.Height * 0.24f, 1, Frame.Height * 0.68f, edge.Node);
    }

    private Image AddPicture(string name)
    {
        var image = UIKit.AddImage(0, 0, Frame.Width, Frame.Height, Node);
        image.PictureName = name;
        return image;
    }
}
