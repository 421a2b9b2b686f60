namespace Oravine.Model;

/// <summary>What somebody can bear of heat, air, oxygen or water: from <paramref name="X"/> to <paramref name="Y"/>.</summary>
public record struct Tolerance(float X, float Y);
