namespace Oravine.Game;

// What can be posed for a picture.
public sealed partial class PlanetView
{
    /// <summary>The giant or the partner in this world's sky; its node is off where there is none.</summary>
    public Companion Companion => companion;

    /// <summary>With all light that comes from them.</summary>
    public bool ShowsStars { get => stars.Node.IsOn; set => stars.Node.IsOn = redGlow.IsEnabled = value; }
}
