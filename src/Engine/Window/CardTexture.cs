using System.Collections.Concurrent;
using Raylib_cs;

namespace Oravine.Engine;

/// <summary>What the graphics card holds of a picture or a texture. Needs the window's thread.</summary>
public sealed unsafe class CardTexture : IDisposable
{
    /// <summary>Which window of this run is open: what was made for an earlier one is made anew.</summary>
    internal static int Window { get; private set; }

    private const int NoWindow = -1;

    private static readonly ConcurrentQueue<CardTexture> Unneeded = new();

    private int window = Window;
    private readonly int width;
    private readonly int height;
    private readonly PixelFormat format;
    private int version;
    private bool hasMipmaps;

    /// <param name="sizes">How many copies the pixels hold, each half as wide and high as the one before.</param>
    private CardTexture(int width, int height, byte[] pixels, int version, bool isGrey = false, int sizes = 1)
    {
        format = isGrey ? PixelFormat.UncompressedGrayscale : PixelFormat.UncompressedR8G8B8A8;
        this.width = width;
        this.height = height;
        this.version = version;
        hasMipmaps = sizes > 1;
        fixed (byte* data = pixels) Id = Rlgl.LoadTexture(data, width, height, format, sizes);
    }

    public uint Id { get; }

    /// <param name="isShrunk">Shown much smaller than it is: it then needs smaller copies of itself.</param>
    public static CardTexture Of(Picture picture, bool isShrunk = false)
    {
        var card = Current(picture.OnCard);
        if (card is null)
        {
            picture.OnCard = card = new CardTexture(picture.Width, picture.Height, picture.Pixels, picture.Version);
            card.Set(Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
            card.Set(Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
            card.Set(Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
            card.Set(Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        }

        if (card.version != picture.Version) card.Update(picture.Pixels, picture.Version);
        if (isShrunk && !card.hasMipmaps) card.AddMipmaps(Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        return card;
    }

    public static CardTexture Of(Texture texture)
    {
        var card = Current(texture.OnCard);
        if (card is null)
        {
            texture.OnCard = card = texture is { AllSizes: { } all, Mipmaps: true }
                ? new CardTexture(texture.Width, texture.Height, all, texture.Version, sizes: SmallerCopies.Count(texture.Width, texture.Height))
                : new CardTexture(texture.Width, texture.Height, texture.Pixels, texture.Version, texture.IsGrey);
            card.Set(Rlgl.TEXTURE_MIN_FILTER, texture.IsSharp ? Rlgl.TEXTURE_FILTER_NEAREST : Rlgl.TEXTURE_FILTER_LINEAR);
            card.Set(Rlgl.TEXTURE_MAG_FILTER, texture.IsSharp ? Rlgl.TEXTURE_FILTER_NEAREST : Rlgl.TEXTURE_FILTER_LINEAR);

            // The nearest level instead of a blend of two looks the same and is a quarter faster.
            if (texture.Mipmaps) card.AddMipmaps(Rlgl.TEXTURE_FILTER_LINEAR_MIP_NEAREST);

            // Maps of a whole world go round, but not over the poles.
            var isWorld = texture.Width == 2 * texture.Height;
            var (along, up) = (texture.Repeats, texture.Repeats && !isWorld);
            card.Set(Rlgl.TEXTURE_WRAP_S, along ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP);
            card.Set(Rlgl.TEXTURE_WRAP_T, up ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP);
            if (texture.IsOnlyDrawn) LetGo(texture);
        }

        if (card.version != texture.Version) card.Update(texture.Pixels, texture.Version);
        return card;
    }

    // Pictures are let go of by many; the card must not fill up when one forgets it.
    ~CardTexture() => Unneeded.Enqueue(this);

    public static bool Has(Texture texture) => Current(texture.OnCard) is not null;

    /// <summary>It lives until the frame's end: what was written down before may still be drawn with it.</summary>
    public void Dispose()
    {
        GC.SuppressFinalize(this);
        Unneeded.Enqueue(this);
    }

    /// <summary>Whatever was made for an earlier window is made anew.</summary>
    internal static void BeginWindow() => Window++;

    /// <summary>At a frame's end, when nothing waits to be drawn. A closed window took its textures along.</summary>
    internal static void FreeUnneeded()
    {
        while (Unneeded.TryDequeue(out var card))
        {
            if (card.window == Window) Rlgl.UnloadTexture(card.Id);
            card.window = NoWindow;
        }
    }

    private static void LetGo(Texture texture)
    {
        Leftovers.Add(texture.Pixels.Length + (texture.AllSizes?.Length ?? 0));
        texture.Forget();
    }

    private static CardTexture? Current(IDisposable? onCard) =>
        onCard is CardTexture card && card.window == Window ? card : null;

    private void Update(byte[] pixels, int wanted)
    {
        version = wanted;

        // What was drawn with the old pixels but waits in the batch.
        Rlgl.DrawRenderBatchActive();
        fixed (byte* data = pixels)
            Rlgl.UpdateTexture(Id, 0, 0, width, height, format, data);
        if (hasMipmaps) MakeMipmaps();
    }

    private void AddMipmaps(int filter)
    {
        Rlgl.DrawRenderBatchActive();
        if (!hasMipmaps) MakeMipmaps();
        hasMipmaps = true;
        Set(Rlgl.TEXTURE_MIN_FILTER, filter);
    }

    private void MakeMipmaps()
    {
        int levels;
        Rlgl.GenTextureMipmaps(Id, width, height, format, &levels);
    }

    private void Set(int parameter, int value) => Rlgl.TextureParameters(Id, parameter, value);
}
