namespace Oravine.Model;

/// <summary>What somebody can bear of heat, air, oxygen or water: from <paramref name="x"/> to <paramref name="y"/>.</summary>
public record struct Tolerance(float x, float y);
