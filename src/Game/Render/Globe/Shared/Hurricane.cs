using System.Numerics;

namespace Oravine.Game;

/// <summary>A whirl of clouds on the map of all worlds. Over land the planet's shader lets it fade.</summary>
/// <param name="Side">1 where storms turn against the clock, -1 south of the equator.</param>
internal sealed record Hurricane(Vector3 Centre, float Radius, int Side)
{
    /// <summary>There is one on each half of the globe.</summary>
    public static readonly Hurricane North = new(Sphere.Direction(-52, 21), 0.066f, 1), South = new(Sphere.Direction(62, -17), 0.06f, -1);

    /// <summary>A closed shield with an eye and ragged arms, over the clouds that are there.</summary>
    public float Over(Vector3 ground, float clouds)
    {
        var away = MathF.Acos(Math.Clamp(Vector3.Dot(ground, Centre), -1, 1)) / Radius;
        if (away > 3.2f) return clouds;

        // Turned by the same angle for each halving of the way to the eye, noise becomes the arms of a spiral.
        float grain = 0, strength = 1;
        for (var i = 0; i < 6; i++)
        {
            var turn = Quaternion.CreateFromAxisAngle(Centre, Side * (2.3f - 0.33f * i) * MathF.Log(MathF.Max(away, 0.05f)));
            grain += strength * Grain.Octave(Vector3.Transform(ground, turn) * (0.5f / Radius * MathF.Pow(2.03f, i)), 81u + (uint)i);
            strength *= 0.78f;
        }
        var near = Curve.Step(3.2f, 1.2f, away);
        var shield = Curve.Step(0, 1.15f, 1.25f - 0.6f * away + (0.25f + 0.6f * MathF.Min(away, 1.2f)) * grain) * near;
        var eye = Curve.Step(0.13f, 0.05f, away + 0.02f * grain);
        return float.Lerp(clouds * (1 - 0.45f * near), 0.96f + 0.1f * grain, shield) * (1 - 0.92f * eye);
    }
}
