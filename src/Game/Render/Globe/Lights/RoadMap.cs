using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>All roads of a world as its globe shows them at night: grey on white, with lamps in black.</summary>
public sealed class RoadMap
{
    public const int Width = 2048, Height = 1024;

    private const float Reach = 1.3f, Road = 0.55f;

    public RoadMap() => Array.Fill(Texture.Pixels, (byte)255);

    /// <summary>Roads are wide enough for the smallest globe without smaller copies, which the card would take long to make.</summary>
    public Texture Texture { get; } = new(Width, Height, new byte[Width * Height], mipmaps: false) { IsGrey = true };

    /// <summary>In pixels from the lower left corner. Over its left and right edges the map goes on.</summary>
    public void Dot(Vector2 at, bool isLamp = false)
    {
        var strength = isLamp ? 1 : Road;
        var (left, low) = ((int)MathF.Floor(at.X - 0.5f - Reach), (int)MathF.Floor(at.Y - 0.5f - Reach));
        var (right, high) = (at.X - 0.5f + Reach, Math.Min(at.Y - 0.5f + Reach, Height - 1));
        for (var y = Math.Max(0, low); y <= high; y++)
        for (var x = left; x <= right; x++)
        {
            var cover = strength * Math.Clamp(Reach - Vector2.Distance(new Vector2(x + 0.5f, y + 0.5f), at), 0, 1);
            ref var pixel = ref Texture.Pixels[y * Width + (x % Width + Width) % Width];
            pixel = (byte)Math.Min(pixel, 255 * (1 - cover));
        }
    }
}
