namespace Oravine.Engine;

/// <summary>Shows what lies below its node only inside its own rectangle.</summary>
public sealed class Clip : Component, IClip
{
    public Rect ClipArea => Frame.OnCanvas;
}
