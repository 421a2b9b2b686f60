namespace Oravine.Game;

/// <summary>Three parts from 0 to 255; (part/255)² is linear light.</summary>
public readonly record struct GroundColour(float R, float G, float B)
{
    public GroundColour Mix(GroundColour other, float t) => new(R + (other.R - R) * t, G + (other.G - G) * t, B + (other.B - B) * t);
    public GroundColour Times(float factor) => new(R * factor, G * factor, B * factor);

    /// <summary>Sets a pixel; its fourth part, from 0 to 1, tells how rugged the ground is.</summary>
    public void Write(byte[] pixels, int index, float rugged)
    {
        var pixel = pixels.AsSpan(index * 4, 4);
        pixel[0] = Byte(R);
        pixel[1] = Byte(G);
        pixel[2] = Byte(B);
        pixel[3] = Byte(rugged * 255);
    }

    private static byte Byte(float value) => (byte)(Math.Clamp(value, 0, 255) + 0.5f);
}
