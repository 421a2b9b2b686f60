using System.Numerics;

namespace Oravine.Engine;

/// <summary>A shader by name with its own numbers, colours and textures.</summary>
public sealed class Material(string shader)
{
    public string Shader => shader;
    public Dictionary<string, float> Numbers { get; } = [];
    public Dictionary<string, Vector4> Vectors { get; } = [];
    public Dictionary<string, Texture> Textures { get; } = [];

    /// <summary>Textures by the card's own numbers, as of what was drawn beside the window.</summary>
    public Dictionary<string, uint> Targets { get; } = [];

    /// <summary>Another one when it looks different.</summary>
    internal int State
    {
        get
        {
            var state = new HashCode();
            foreach (var (name, value) in Numbers) state.Add((name, value));
            foreach (var (name, value) in Vectors) state.Add((name, value));
            foreach (var (name, texture) in Textures) state.Add((name, texture, texture.Version));
            foreach (var (name, target) in Targets) state.Add((name, target));
            return state.ToHashCode();
        }
    }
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

    /// <summary>One byte a pixel instead of four, which shaders read as red: large maps of a single thing reach the card within a frame.</summary>
    public bool IsGrey { get; init; }

    public bool Repeats => repeats;

    /// <summary>Laid pixel on pixel, which is cheaper where nothing lies between them.</summary>
    public bool IsSharp { get; init; }
    public bool Mipmaps => mipmaps;

    /// <summary>Rises with <see cref="Apply"/>.</summary>
    public int Version { get; private set; }
    public IDisposable? OnCard { get; set; }

    /// <summary>The picture and all its smaller copies, one after the other, if they are made already.</summary>
    internal byte[]? AllSizes { get; private set; }

    /// <summary>On a worker, for large pictures: without it the card makes the smaller copies while the screen stands still.</summary>
    public Texture MakeSmallerCopies()
    {
        if (!IsGrey) AllSizes = SmallerCopies.With(Pixels, width, height);
        return this;
    }

    internal void Forget() => kept = AllSizes = null;

    /// <summary>Sends changed pixels to the card before the next drawing.</summary>
    public void Apply() => Version++;

    public void Dispose() => OnCard?.Dispose();
}
