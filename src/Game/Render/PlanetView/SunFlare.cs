using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The sun itself, where it stands behind the planet and can be seen.</summary>
public sealed class SunFlare : Scenery
{
    // Its light would end at the radius, but farther out than the picture reaches nobody sees it.
    private const int Radius = 512, Side = 640;

    // How far behind the planet it stands when it begins to show, and already a little earlier, when it is painted.
    private const float FirstSeen = 0.25f, Expected = 0.2f;

    // Of the window's height: how far from the middle it stands at 45 degrees, and how wide its glow reaches.
    private const float Distance = 0.62f, Reach = 0.69f;

    private static readonly Vector3 Yellow = new(1, 0.988f, 0.875f), Red = new(1, 0.808f, 0.769f);

    private Texture? glow;
    private Vector3 paintedFor;
    private (Texture? Glow, Vector2 Offset, float Strength) shown;

    /// <summary>Towards the sun: x to the right, y up, z to the viewer.</summary>
    public Vector3 Direction { get; set; }

    public float Strength { get; set; } = 1;

    /// <summary>Of its glow, for the world that it shines on.</summary>
    public Vector3 Colour { get; set; } = Yellow;

    public static Vector3 ColourOver(string world) => WorldBundles.IsPlanetInBundle(world, LMWorldBundle.Trappist) ? Red : Yellow;

    protected override bool LooksNew(View view)
    {
        if (IsExpected != (paintedFor != default)) return true;
        if (!IsExpected) return false;
        var (offset, strength) = Place(view);
        return shown.Glow != glow || paintedFor != Colour || MathF.Abs(strength - shown.Strength) > 0.01f
            || strength > 0 && Vector2.Distance(offset, shown.Offset) > view.LeastMove;
    }

    protected override void Draw(View view)
    {
        if (!IsExpected)
        {
            LetGo();
            return;
        }

        if (paintedFor != Colour) Paint(paintedFor = Colour);
        var (offset, strength) = Place(view);
        shown = (glow, offset, strength);
        if (strength > 0 && glow is not null) SkyBrush.Picture(glow, view.Window / 2 + offset, new Vector2(Reach * view.Window.Y), strength);
    }

    protected override void OnDestroyed() => LetGo();

    private bool IsExpected => -Direction.Z >= Expected;

    private (Vector2 Offset, float Strength) Place(View view) => (
        new Vector2(Direction.X, -Direction.Y) / -Direction.Z * Distance * view.Window.Y,
        Math.Clamp((-Direction.Z - FirstSeen) / 0.2f, 0, 1) * Strength);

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
            var away = new Vector2(x + 0.5f - Side / 2, y + 0.5f - Side / 2) / Radius;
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
