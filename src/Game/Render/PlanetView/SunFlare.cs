using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The sun itself, where it stands behind the planet and can be seen.</summary>
public sealed class SunFlare : Scenery
{
    private const int Side = 1024;

    // How far behind the planet it stands when it begins to show, and already a little earlier, when it is painted.
    private const float FirstSeen = 0.25f, Expected = 0.2f;

    // Of the window's height: how far from the middle it stands at 45 degrees, and how wide its glow reaches.
    private const float Distance = 0.62f, Reach = 1.1f;

    private static readonly Vector3 Yellow = new(1, 0.988f, 0.875f), Red = new(1, 0.808f, 0.769f);

    private Texture? glow;
    private Vector3 paintedFor;

    /// <summary>Towards the sun: x to the right, y up, z to the viewer.</summary>
    public Vector3 Direction { get; set; }

    /// <summary>Of its glow, for the world that it shines on.</summary>
    public Vector3 Colour { get; set; } = Yellow;

    public static Vector3 ColourOver(string world) => WorldBundles.IsPlanetInBundle(world, LMWorldBundle.Trappist) ? Red : Yellow;

    protected override void Draw(View view)
    {
        if (-Direction.Z < Expected)
        {
            LetGo();
            return;
        }

        var seen = Math.Clamp((-Direction.Z - FirstSeen) / 0.2f, 0, 1);
        if (paintedFor != Colour) Paint(paintedFor = Colour);
        if (seen == 0 || glow is null) return;
        var offset = new Vector2(Direction.X, -Direction.Y) / -Direction.Z * Distance * view.Window.Y;
        SkyBrush.Picture(glow, view.Window / 2 + offset, new Vector2(Reach * view.Window.Y), seen);
    }

    protected override void OnDestroyed() => LetGo();

    private void LetGo()
    {
        glow?.Dispose();
        (glow, paintedFor) = (null, default);
    }

    private void Paint(Vector3 colour) => this.InBackground(() => Painted(colour), painted =>
    {
        glow?.Dispose();
        glow = painted;
        glow.IsOnlyDrawn = true;
    });

    /// <summary>A small white disc in a wide glow, which only adds light. The grain hides the steps of its faint edge.</summary>
    private static Texture Painted(Vector3 colour)
    {
        var picture = TexturePixels.Empty(Side, Side);
        var chance = new Random(5);
        for (var y = 0; y < Side; y++)
        for (var x = 0; x < Side; x++)
        {
            var away = new Vector2(x + 0.5f - Side / 2, y + 0.5f - Side / 2) / (Side / 2);
            var distance = away.Length();
            var edge = MathF.Pow(Math.Max(0, 1 - distance), 2);
            var light = edge * (0.2f * MathF.Exp(-distance * 4) + 1.4f * MathF.Exp(-distance * 30)
                + RaysAt(MathF.Atan2(away.Y, away.X)) * MathF.Exp(-distance * 6));
            var disc = Math.Clamp(1.6f - distance / 0.014f, 0, 1);
            var shade = Vector3.Lerp(colour * light, Vector3.One, disc) + new Vector3((chance.NextSingle() - 0.5f) / 255 * edge);
            picture.Set(x, y, Math.Clamp(shade.X, 0, 1), Math.Clamp(shade.Y, 0, 1), Math.Clamp(shade.Z, 0, 1));
            picture.Pixels[(y * Side + x) * 4 + 3] = (byte)(255 * disc);
        }

        return picture;
    }

    /// <summary>Six long ones, as a lens makes them, among many short ones.</summary>
    private static float RaysAt(float angle) =>
        0.5f * MathF.Pow(MathF.Abs(MathF.Cos(3 * angle + 0.4f)), 90)
        + 0.12f * MathF.Pow(0.5f + 0.5f * MathF.Sin(17 * angle + 2 * MathF.Sin(5 * angle)), 6);
}
