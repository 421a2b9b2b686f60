using System.Numerics;

namespace Oravine.Engine;

/// <summary>A shader by name with its own numbers, colours and textures. Copies are private.</summary>
public sealed class Material(string shader)
{
    public string Shader => shader;
    public Dictionary<string, float> Numbers { get; private init; } = [];
    public Dictionary<string, Vector4> Vectors { get; private init; } = [];
    public Dictionary<string, Texture> Textures { get; private init; } = [];

    public Material Copy() => new(shader)
    {
        Numbers = new(Numbers),
        Vectors = new(Vectors),
        Textures = new(Textures),
    };
}

/// <summary>Pixels for shaders: RGBA, row 0 at the bottom, readable at any time unless it is only drawn.</summary>
public sealed class Texture(int width, int height, byte[] pixels, bool repeats = true, bool mipmaps = true) : IDisposable
{
    private byte[]? kept = pixels;

    public int Width => width;
    public int Height => height;
    public byte[] Pixels => kept ?? throw new InvalidOperationException("Only the card has these pixels.");

    /// <summary>Nobody reads its pixels or changes them: they go as soon as the card has them, and last as long as its window.</summary>
    public bool IsOnlyDrawn { get; set; }
    public bool Repeats => repeats;
    public bool Mipmaps => mipmaps;

    /// <summary>Rises with <see cref="Apply"/>.</summary>
    public int Version { get; private set; }
    public IDisposable? OnCard { get; set; }

    internal void Forget() => kept = null;

    /// <summary>Sends changed pixels to the card before the next drawing.</summary>
    public void Apply() => Version++;

    public void Dispose()
    {
        OnCard?.Dispose();
        OnCard = null;
    }
}
