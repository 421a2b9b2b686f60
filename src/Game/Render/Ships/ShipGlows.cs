/*
 * Adds light to a ship already drawn: a pulsing halo at each lamp, a steady one at each nozzle and
 * a flame behind it. The two pictures are computed once and laid on quads whose corners Draw turns
 * into the viewer's directions. ShipPainter.Draw calls it after the hull with the same projection,
 * depth test on and depth writing off, so the hull covers lights behind it but lights don't cover
 * each other.
 */
using System.Numerics;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>The light round a ship's lamps and behind its engines.</summary>
internal static class ShipGlows
{
    private const int Side = 64;

    private static readonly Vector3 OfNozzles = new(0.4f, 0.72f, 1), OfFlames = new(0.34f, 0.66f, 0.95f);

    private static readonly Texture Halo = Paint((x, y) =>
    {
        // Held at 1 because d reaches 1.41 in the corners, where the square of 1 - d would grow
        // again.
        var d = MathF.Min(1, MathF.Sqrt(x * x + y * y));
        return (1 - d) * (1 - d) * (1.2f * MathF.Exp(-100 * d * d) + 0.55f * MathF.Exp(-d / 0.11f) + 0.16f * MathF.Exp(-d / 0.4f));
    });

    /// <summary>From the nozzle, below, to where it is gone.</summary>
    private static readonly Texture Flame = Paint((x, y) =>
    {
        var (away, along) = (x * x, (y + 1) / 2);
        // Zero at both sides and at the far end, so the quad's edges don't show.
        return (1 - away) * (1 - away) * (1 - along) * (1 - along) * MathF.Min(1, 14 * along)
            * (MathF.Exp(-away / (0.02f + 0.05f * along)) + 0.3f * MathF.Exp(-5 * away - 4 * along));
    });

    /// <summary>Into the open target, over the ship.</summary>
    public static void Draw(ShipModel ship, in ShipLook look, in Matrix4x4 projection)
    {
        Rlgl.SetMatrixProjection(Matrix4x4.Transpose(projection));
        Rlgl.SetMatrixModelView(Matrix4x4.Identity);
        var (turn, seconds) = (look.Turn, look.Seconds);
        var ahead = Vector3.Transform(Vector3.UnitZ, turn);
        Rlgl.SetTexture(CardTexture.Of(Halo).Id);
        Rlgl.Begin(DrawMode.Quads);
        for (var i = 0; i < ship.Lamps.Count; i++)
        {
            const float SecondsToPulse = 2.6f;
            // Swings between 0.35 and 1; adding i keeps neighbouring lamps out of step.
            var light = 0.675f + 0.325f * MathF.Sin(seconds * MathF.Tau / SecondsToPulse + i);
            Round(ship.Lamps[i], 9, 3 * Vector3.UnitZ, Vector3.Lerp(ship.Accent, Vector3.One, 0.3f) * light);
        }

        foreach (var nozzle in ship.Nozzles) Round(nozzle, 5.5f, -1.9f * nozzle.Radius * ahead, OfNozzles * look.Thrust);
        Rlgl.End();

        Rlgl.SetTexture(CardTexture.Of(Flame).Id);
        Rlgl.Begin(DrawMode.Quads);
        Colour(OfFlames * look.Thrust);
        foreach (var nozzle in ship.Nozzles)
        {
            var (at, radius) = (Vector3.Transform(nozzle.At, turn), nozzle.Radius);
            var aside = Vector3.Cross(ahead, Vector3.UnitZ);
            // The cross product shrinks to nothing when the ship points at the viewer or away; the
            // lower bound then narrows the flame instead of dividing by zero.
            aside *= 1.9f * radius / MathF.Max(0.01f, aside.Length());
            // ShipModel.Box allows for 10 radii of flame and 9 of halo; larger lights here need
            // larger numbers there, or they are cut off.
            var (near, far) = (at - 0.6f * radius * ahead, at - 10 * radius * look.Thrust * ahead);
            Quad(near - aside, near + aside, far + aside, far - aside);
        }

        Rlgl.End();
        Rlgl.SetTexture(0);
        // Drawn at once, while the caller's blending, depth settings and target still hold.
        Rlgl.DrawRenderBatchActive();

        void Round(ShipGlow glow, float size, Vector3 moved, Vector3 light)
        {
            var (at, right, up) = (Vector3.Transform(glow.At, turn) + moved, size * glow.Radius * Vector3.UnitX, size * glow.Radius * Vector3.UnitY);
            Colour(light);
            Quad(at - right - up, at + right - up, at + right + up, at - right + up);
        }
    }

    /// <summary>Light is only added.</summary>
    private static void Colour(Vector3 light) => Rlgl.Color4f(MathF.Min(1, light.X), MathF.Min(1, light.Y), MathF.Min(1, light.Z), 0);

    /// <summary>Both its sides are seen.</summary>
    private static void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        // True when a, b, c, d run clockwise on the screen. Then b and d change places, each
        // keeping its texture corner, so the quad isn't culled.
        var isTurned = (b.X - a.X) * (d.Y - a.Y) < (b.Y - a.Y) * (d.X - a.X);
        Corner(a, 0, 0);
        if (isTurned) Corner(d, 0, 1);
        else Corner(b, 1, 0);
        Corner(c, 1, 1);
        if (isTurned) Corner(b, 1, 0);
        else Corner(d, 0, 1);

        static void Corner(Vector3 at, float x, float y)
        {
            Rlgl.TexCoord2f(x, y);
            Rlgl.Vertex3f(at.X, at.Y, at.Z);
        }
    }

    /// <param name="light">At places from -1 to 1.</param>
    private static Texture Paint(Func<float, float, float> light)
    {
        var texture = new Texture(Side, Side, new byte[Side * Side * 4], repeats: false, mipmaps: false);
        for (var y = 0; y < Side; y++)
        for (var x = 0; x < Side; x++)
        {
            // Clamped since the halo's middle comes to about 1.67, too much for a byte.
            var value = (byte)(255 * Math.Clamp(light((x + 0.5f) / Side * 2 - 1, (y + 0.5f) / Side * 2 - 1), 0, 1));
            texture.Pixels.AsSpan((y * Side + x) * 4, 4).Fill(value);
        }

        return texture;
    }
}
