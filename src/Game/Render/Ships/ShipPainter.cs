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

    // Below this length a ship has more details than pixels, and is drawn twice as large again.
    private const float Small = 120;

    // Of the part of space in which things throw a shade on each other.
    private const float HalfShadeField = 110;

    private static readonly Matrix4x4 Projection =
        Matrix4x4.CreateTranslation(0, 0, -Eye) * Matrix4x4.CreatePerspectiveFieldOfView(2 * MathF.Atan(Field / 2 / Eye), 1, Near, Far);

    private readonly Material material = new("ship");
    private CardShader? hull, shade;
    private RenderTexture2D target, depths;
    private int side;

    /// <param name="length">In pixels, as it will be shown.</param>
    /// <param name="sharpness">How much larger it is drawn.</param>
    public void Draw(ShipModel ship, in ShipLook look, float length, float sharpness = 2)
    {
        var toView = Matrix4x4.CreateFromQuaternion(look.Turn);
        var toSun = toView * FromSun(look.Sun);
        Prepare((int)MathF.Ceiling(length * Field / ShipModel.Length * (length < Small ? 4 : sharpness)));
        material.Vectors["accent"] = new(ship.Accent, 0);
        material.Vectors["sun"] = new(look.Sun, 0);
        material.Vectors["sunlight"] = new(look.Sunlight, 0);
        material.Vectors["planet"] = new(Vector3.Normalize(look.Planet), 0);
        material.Vectors["planetlight"] = new(look.Planetlight, 0);
        material.Vectors["viewer"] = new(0, 0, Eye, 0);

        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        Begin(depths, ShadeSide);
        Show(shade!, toSun);
        Raylib.EndTextureMode();

        Begin(target, side);
        Show(hull!, toView * Projection);
        Rlgl.EnableColorBlend();
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableDepthMask();
        ShipGlows.Draw(ship, look, Projection);
        Raylib.EndBlendMode();
        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
        Raylib.EndTextureMode();
        MakeSmallerCopies();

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
    public void Lay(Vector2 middle, float length, float opacity = 1) => SkyBrush.Picture(
        target.Texture.Id, (float)side / target.Texture.Width, middle, new(length * Field / ShipModel.Length), opacity);

    /// <summary>Without them edges would be smooth only where the ship happens to lie on whole pixels.</summary>
    private unsafe void MakeSmallerCopies()
    {
        int levels;
        Rlgl.GenTextureMipmaps(target.Texture.Id, target.Texture.Width, target.Texture.Height, target.Texture.Format, &levels);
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

    private static void Begin(RenderTexture2D drawn, int side)
    {
        Raylib.BeginTextureMode(drawn);
        Rlgl.Viewport(0, 0, side, side);
        Raylib.ClearBackground(Color.Blank);
    }

    private void Prepare(int wanted)
    {
        side = wanted;
        hull ??= Compile(File.ReadAllText(Path.Combine(assets.Folder, "shaders", "ship.frag")));
        shade ??= Compile("void main() { }");
        if (depths.Id == 0) depths = LoadDepths();
        if (target.Texture.Width >= wanted) return;
        Rest();
        var room = (wanted + SideStep - 1) / SideStep * SideStep;
        target = Raylib.LoadRenderTexture(room, room);
        Raylib.SetTextureFilter(target.Texture, TextureFilter.Bilinear);
        Rlgl.TextureParameters(target.Texture.Id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        Raylib.SetTextureWrap(target.Texture, TextureWrap.Clamp);
    }

    private CardShader Compile(string pixels)
    {
        var shader = new CardShader(File.ReadAllText(Path.Combine(assets.Folder, "shaders", "ship.vert")), pixels);
        return shader.IsValid ? shader : throw new InvalidOperationException("The ships' shader doesn't compile.");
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
