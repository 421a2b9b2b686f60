namespace Oravine.Engine;

/// <summary>Pictures by name or drawing, each made at the size in pixels at which it is shown.</summary>
public sealed class PictureBook(Assets assets)
{
    public Assets Assets => assets;
}
