namespace Oravine.Engine;

/// <summary>The fonts by name, with those that stand in for letters they lack.</summary>
public sealed class FontBook(Assets assets)
{
    public Assets Assets => assets;
}
