using System.Numerics;

namespace Oravine.Game;

/// <summary>What the files of planets' maps are called.</summary>
public static class TextureNames
{
    public const string Diffuse = "Diffuse";
    public const string Height = "Height";
    public const string Normal = "Normal";

    /// <summary>Without a game's id the name is shared by all games on that world.</summary>
    public static string TextureNameForPlanetAndMap(string planetName, string map, string? gameID) =>
        string.IsNullOrEmpty(gameID) ? $"Planet_{planetName}_{map}.png" : $"Planet_{planetName}_{map}_{gameID}.png";

    public static Vector2 TextureSizeAtPercentOfFull(float percentFull) =>
        new(MathF.Round(2048 * percentFull), MathF.Round(1024 * percentFull));
}
