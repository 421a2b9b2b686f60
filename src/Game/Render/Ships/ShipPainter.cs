using System.Numerics;
using Oravine.Engine;
using Raylib_cs;
using Material = Oravine.Engine.Material;

namespace Oravine.Game;

/// <summary>
/// Draws a ship beside the window, larger than it is shown, and lays it down as often as it is wanted. Needs the window's thread.
/// </summary>
public sealed class ShipPainter(Assets assets) : IDisposable
{
    /// <summary>The side of what is seen round a ship, in its units: flames need room.</summary>
    public const float Field = 320;

    private const float Eye = 700, Near = 300, Far = 1100;
    private const int ShadeSide = 512, SideStep = 256;

    // How many pixels stand for one of the window's, in both directions. A small ship has more details than pixels.
    private const int Fine = 2, FineWhereSmall = 4;
    private const float Small = 120;

    // More places within a pixel aren't looked at.
    private const float MostSteps = 8;

    // Of the part of space in which things throw a shade on each other.
    private const float HalfShadeField = 110;

    private static readonly Matrix4x4 Projection =
        Matrix4x4.CreateTranslation(0, 0, -Eye) * Matrix4x4.CreatePerspectiveFieldOfView(2 * MathF.Atan(Field / 2 / Eye), 1, Near, Far);

    private readonly Material material = new("ship"), laying = new("ship-laid");
    private CardShader? hull, shade, laid;
    private RenderTexture2D target, depths;
    private (Vector2 Middle, float Length) first;
    private int size, fine;

    // The part of the picture that isn't empty, and how far the ship's middle lies from the picture's. In the window's pixels.
    private Rect seen;
    private Vector2 aside;

    /// <summary>
    /// For one place, in the window's pixels from its upper left. There the picture's pixels fall together with the window's: nothing
    /// is smoother, nor quicker. Others of the ship's kind may lie elsewhere.
    /// </summary>
    public void Draw(ShipModel ship, in ShipLook look, Vector2 middle, float length)
    {
        var wanted = length * Field / ShipModel.Length;
        (first, size, fine) = ((middle, length), (int)MathF.Ceiling(wanted), length < Small ? FineWhereSmall : Fine);
        var corner = middle - new Vector2(size / 2f);
        aside = corner - new Vector2(MathF.Round(corner.X), MathF.Round(corner.Y));
        var toView = Matrix4x4.CreateFromQuaternion(look.Turn);
        var toSun = toView * FromSun(look.Sun);
        var toCard = Projection * Moved(wanted / size, new Vector2(aside.X, -aside.Y) * 2 / size);
        seen = Reach(ship, toView * toCard);
        Prepare(size * fine);
        material.Vectors["accent"] = new(ship.Accent, 0);
        material.Vectors["sun"] = new(look.Sun, 0);
        material.Vectors["sunlight"] = new(look.Sunlight, 0);
        material.Vectors["planet"] = new(Vector3.Normalize(look.Planet), 0);
        material.Vectors["planetlight"] = new(look.Planetlight, 0);
        material.Vectors["viewer"] = new(0, 0, Eye, 0);

        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        Begin(depths, ShadeSide, new Rect(0, 0, ShadeSide, ShadeSide));
        Show(shade!, toSun);
        Raylib.EndTextureMode();

        Begin(target, size * fine, new Rect(seen.X * fine, seen.Y * fine, seen.Width * fine, seen.Height * fine));
        Show(hull!, toView * toCard);
        Rlgl.EnableColorBlend();
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableDepthMask();
        ShipGlows.Draw(ship, look, toCard);
        Raylib.EndBlendMode();
        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
        Raylib.EndTextureMode();

        void Show(CardShader shader, Matrix4x4 toCard)
        {
            shader.Begin(material);
            shader.Set("mvp", toCard);
            shader.Set("toView", toView);
            shader.Set("toSun", toSun);
            if (shader == hull) shader.Set("depths", depths.Texture.Id);
            shader.Use();
            CardMesh.Of(ship.Mesh).Draw();
            shader.End();
        }
    }

    /// <summary>Into the window, in its pixels from the upper left.</summary>
    public void Lay(Vector2 middle, float length, float opacity = 1)
    {
        var isFirst = (middle, length) == first;
        var (scale, part) = (length / first.Length, (float)fine / target.Texture.Width);

        // Where pixels fall together, one place lies between four of them.
        laying.Numbers["steps"] = isFirst ? fine / 2 : Math.Clamp(MathF.Ceiling(fine / scale), 1, MostSteps);
        var fromMiddle = seen.Centre - new Vector2(size / 2f);
        laid!.Begin(laying);
        SkyBrush.Picture(
            target.Texture.Id, new Rect(seen.X * part, seen.Y * part, seen.Width * part, seen.Height * part),
            middle + (new Vector2(fromMiddle.X, -fromMiddle.Y) - aside) * scale, seen.Size * scale, opacity);
        laid.End();
    }

    /// <summary>Gives back what the last ship was drawn into; the next one gets it anew.</summary>
    public void Rest()
    {
        if (target.Id != 0 && GameWindow.IsHere) Raylib.UnloadRenderTexture(target);
        target = default;
    }

    public void Dispose()
    {
        hull?.Dispose();
        shade?.Dispose();
        laid?.Dispose();
        Rest();
        if (depths.Id != 0 && GameWindow.IsHere) Rlgl.UnloadFramebuffer(depths.Id);
    }

    /// <summary>The nearest thing in front: x and y across, z away from the sun, all from -1 to 1.</summary>
    private static Matrix4x4 FromSun(Vector3 sun)
    {
        var right = Vector3.Normalize(Vector3.Cross(MathF.Abs(sun.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX, sun));
        var up = Vector3.Cross(sun, right);
        return new Matrix4x4(
            right.X, up.X, -sun.X, 0,
            right.Y, up.Y, -sun.Y, 0,
            right.Z, up.Z, -sun.Z, 0,
            0, 0, 0, HalfShadeField) * (1 / HalfShadeField);
    }

    /// <summary>After the projection.</summary>
    private static Matrix4x4 Moved(float scale, Vector2 by) => new(
        scale, 0, 0, 0,
        0, scale, 0, 0,
        0, 0, 1, 0,
        by.X, by.Y, 0, 1);

    /// <summary>Whole pixels, from the picture's lower left corner.</summary>
    private Rect Reach(ShipModel ship, in Matrix4x4 toCard)
    {
        var (low, high) = (new Vector2(size), Vector2.Zero);
        foreach (var corner in ship.Box)
        {
            var at = Vector4.Transform(corner, toCard);
            var pixel = (new Vector2(at.X, at.Y) / at.W + Vector2.One) * size / 2;
            (low, high) = (Vector2.Min(low, pixel), Vector2.Max(high, pixel));
        }

        var (x, y) = (MathF.Max(0, MathF.Floor(low.X)), MathF.Max(0, MathF.Floor(low.Y)));
        return new Rect(x, y, MathF.Min(size, MathF.Ceiling(high.X)) - x, MathF.Min(size, MathF.Ceiling(high.Y)) - y);
    }

    /// <param name="used">What will be looked at: the rest isn't worth emptying.</param>
    private static void Begin(RenderTexture2D drawn, int side, Rect used)
    {
        Raylib.BeginTextureMode(drawn);
        Rlgl.Viewport(0, 0, side, side);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor((int)used.X, (int)used.Y, (int)used.Width, (int)used.Height);
        Raylib.ClearBackground(Color.Blank);
        Rlgl.DisableScissorTest();
    }

    private void Prepare(int wanted)
    {
        hull ??= Compile("ship.vert", "ship.frag");
        shade ??= Compile("ship.vert");
        laid ??= Compile(null, "ship-laid.frag");
        if (depths.Id == 0) depths = LoadDepths();
        if (target.Texture.Width >= wanted) return;
        Rest();
        var room = (wanted + SideStep - 1) / SideStep * SideStep;
        target = Raylib.LoadRenderTexture(room, room);
        Raylib.SetTextureFilter(target.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(target.Texture, TextureWrap.Clamp);
    }

    /// <param name="pixels">None for what leaves only its depth.</param>
    private CardShader Compile(string? corners, string? pixels = null)
    {
        var shader = new CardShader(corners is null ? null : Read(corners), pixels is null ? "void main() { }" : Read(pixels));
        return shader.IsValid ? shader : throw new InvalidOperationException("The ships' shader doesn't compile.");

        string Read(string name) => File.ReadAllText(Path.Combine(assets.Folder, "shaders", name));
    }

    private static RenderTexture2D LoadDepths()
    {
        var map = new RenderTexture2D { Id = Rlgl.LoadFramebuffer() };
        map.Texture = new Texture2D { Id = Rlgl.LoadTextureDepth(ShadeSide, ShadeSide, false), Width = ShadeSide, Height = ShadeSide, Mipmaps = 1 };
        Rlgl.EnableFramebuffer(map.Id);
        Rlgl.FramebufferAttach(map.Id, map.Texture.Id, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.DisableFramebuffer();
        return map;
    }
}
