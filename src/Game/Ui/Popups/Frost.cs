using System.Numerics;
using System.Runtime.InteropServices;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>
/// Darkens and blurs all that was drawn before it: shrinks the picture step by step and lets it grow again. Looks anew twice a second,
/// for behind a blur nobody sees more.
/// </summary>
internal sealed partial class Frost : Graphic
{
    // What is left of the screen's height when it is smallest.
    private const int SmallestHeight = 45;

    private const float LightLeft = 0.4f, LightLeftOverOthers = 0.7f;
    private const double LookEverySeconds = 0.5;
    private const uint ReadFrom = 0x8CA8, DrawTo = 0x8CA9;
    private const int ColourPart = 0x4000;

    /// <summary>The whole window, its half, its quarter, ...</summary>
    private RenderTexture2D[] sheets = [];
    private Vector2 size;
    private double nextLook;
    private Action<Tint>? lay;

    /// <summary>What it remembers covers everything until it looks again.</summary>
    protected override bool HidesAllBehind => Stage.Time.Now < nextLook && size == Stage.Screen.Window;

    protected override void OnCreated() => TakesTouches = false;
    protected override void OnDestroyed() => Release();

    protected override void Paint(Painter painter, float opacity)
    {
        if (!GameWindow.IsHere) return;
        var (isOverOthers, isUnderOthers) = Neighbours();
        if (isOverOthers && isUnderOthers)
        {
            Release();
            return;
        }

        var light = isOverOthers ? LightLeftOverOthers : LightLeft;
        painter.Draw(lay ??= Lay, new Tint(light, light, light, opacity));
    }

    private void Lay(Tint tint)
    {
        Rlgl.DisableColorBlend();
        if (size != Stage.Screen.Window) Prepare();
        if (Stage.Time.Now >= nextLook) Look();
        if (tint.A < 1) Rlgl.EnableColorBlend();

        var shade = (byte)(255 * tint.R * tint.A);
        Draw(sheets[1], size, new Color(shade, shade, shade, (byte)(255 * tint.A)));
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableColorBlend();
    }

    /// <summary>Of many popups only the lowest and the highest dim what is behind: all of them would leave nothing but black.</summary>
    private (bool IsOverOthers, bool IsUnderOthers) Neighbours()
    {
        var popup = Node.Parent!;
        var (isOver, isPassed) = (false, false);
        foreach (var other in popup.Parent!.Children)
        {
            if (other == popup) isPassed = true;
            else if (other.Get<TRPopupView>()?.BackgroundView.Get<Frost>() is null) continue;
            else if (!isPassed) isOver = true;
            else if (other.Get<Group>() is not { Opacity: < 1 }) return (isOver, true);
        }

        return (isOver, false);
    }

    private void Look()
    {
        nextLook = Stage.Time.Now + LookEverySeconds;
        var (width, height) = ((int)size.X, (int)size.Y);
        Rlgl.BindFramebuffer(ReadFrom, 0);
        Rlgl.BindFramebuffer(DrawTo, sheets[0].Id);
        Copy(0, 0, width, height, 0, 0, width, height, ColourPart);
        Rlgl.DisableFramebuffer();

        for (var i = 1; i < sheets.Length; i++) DrawInto(sheets[i], sheets[i - 1]);
        for (var i = sheets.Length - 1; i > 1; i--) DrawInto(sheets[i - 1], sheets[i]);
    }

    private static void DrawInto(RenderTexture2D target, RenderTexture2D source)
    {
        Raylib.BeginTextureMode(target);
        Draw(source, new Vector2(target.Texture.Width, target.Texture.Height), Color.White);
        Raylib.EndTextureMode();
    }

    /// <summary>Rows of what was drawn into a texture begin at the bottom.</summary>
    private static void Draw(RenderTexture2D source, Vector2 onto, Color tint) => Raylib.DrawTexturePro(source.Texture,
        new Rectangle(0, 0, source.Texture.Width, -source.Texture.Height), new Rectangle(0, 0, onto.X, onto.Y), default, 0, tint);

    private void Prepare()
    {
        Release();
        size = Stage.Screen.Window;
        nextLook = 0;
        var halvings = Math.Max(1, (int)MathF.Round(MathF.Log2(size.Y / SmallestHeight)));
        sheets = new RenderTexture2D[halvings + 1];
        for (var i = 0; i < sheets.Length; i++) sheets[i] = FlatTarget.Load(Math.Max(1, (int)size.X >> i), Math.Max(1, (int)size.Y >> i));
    }

    private void Release()
    {
        if (size == default || !GameWindow.IsHere) return;
        foreach (var sheet in sheets) Raylib.UnloadRenderTexture(sheet);
        size = default;
    }

    [LibraryImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    private static partial void Copy(
        int fromX, int fromY, int fromWidth, int fromHeight, int toX, int toY, int toWidth, int toHeight, int parts);
}
