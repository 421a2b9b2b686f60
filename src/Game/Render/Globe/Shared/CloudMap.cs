using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The weather of every world: thin clouds in the first channel, the closed deck in the second.</summary>
internal static class CloudMap
{
    private const int Width = 2048, Height = 1024;

    // How long the winds have drawn out each octave of the grain: the finer, the younger. Were all of one age, storms would comb them into ribbons.
    private static readonly float[] Ages = [0.035f, 0.055f, 0.085f, 0.13f, 0.2f, 0.32f, 0.55f, 1];

    private static readonly Whirl[] Whirls = Brew();

    private static readonly Hurricane[] Hurricanes = [Hurricane.North, Hurricane.South];

    private static readonly Winds Winds = new([.. Whirls, .. Hurricanes.Select(h => new Whirl(h.Centre, 1.6f * h.Radius, 2.2f * h.Side))]);

    public static Texture Paint()
    {
        var texture = TexturePixels.Empty(Width, Height);
        Parallel.For(0, Height, y =>
        {
            for (var x = 0; x < Width; x++)
            {
                var (thin, deck) = Cloud(Sphere.Point((x + 0.5f) / Width, (y + 0.5f) / Height));
                texture.Set(x, y, thin, deck, 0);
            }
        });
        return texture;
    }

    private static (float Thin, float Deck) Cloud(Vector3 ground)
    {
        Span<Vector3> air = stackalloc Vector3[Ages.Length]; // where it was at each age
        Span<float> n = stackalloc float[Ages.Length];       // the octaves, the broadest first
        Winds.Trace(ground, Ages, air);
        float grain = 0, fine = 0;
        for (var i = 0; i < n.Length; i++)
        {
            n[i] = Grain.Octave(air[^(i + 1)] * (2.3f * MathF.Pow(2.03f, i)), 31u + (uint)i);
            if (i > 0) grain += MathF.Pow(0.74f, i - 1) * n[i];
            if (i > 3) fine += (1.4f - 0.1f * i) * n[i];
        }

        var latitude = Latitude(ground);
        var height = MathF.Abs(latitude);
        var origin = MathF.Sign(latitude) * Latitude(air[^1]);

        // Air from the equator is moist and rises, air from the pole is dry. Where they meet lies a front, sharp on its cold side.
        var middle = Curve.Step(22, 40, height) * Curve.Step(90, 76, height);
        var warm = Curve.Step(1, 13, height - origin) * middle;
        var cold = Curve.Step(2, 12, origin - height) * middle;
        var ahead = 46 + 5 * n[0] + 2.5f * n[1] + 1.2f * n[2] - origin;
        var front = (ahead < 0 ? MathF.Exp(-ahead * ahead / 2) : MathF.Exp(-ahead / 7)) * middle * Curve.Step(-0.65f, 0, n[1] + 0.5f * n[0]);
        var calm = Belt(height, 25, 90);
        float arms = 0;
        foreach (var whirl in Whirls) arms += Arm(ground, whirl);

        var moisture = 0.2f + 0.34f * n[0] + 0.45f * warm + 0.5f * front + 0.75f * arms - 0.42f * calm - 0.32f * cold;
        var bands = Curve.Step(0, 1.35f, moisture + (0.36f + 0.3f * Curve.Step(0, 0.8f, moisture)) * grain);
        var veils = 0.5f * Curve.Step(-0.15f, 0.95f, 0.6f * n[1] + 0.5f * (n[2] + n[3]) + 0.3f * n[4] + 0.2f * (warm - cold) - 0.15f * calm);
        var clear = (1 - bands) * (1 - veils) * (1 - Low(air, n, height, cold)) * (1 - Thunder(air[4], latitude, n));
        var thin = (1 - clear) * (0.9f + 0.18f * fine);
        foreach (var hurricane in Hurricanes) thin = hurricane.Over(ground, thin);
        return (thin, Deck(air[4], n, height));
    }

    /// <summary>The arm of a strong low: a hook round its middle, then a long tail towards the equator. Beside it the air is dry.</summary>
    private static float Arm(Vector3 ground, Whirl low)
    {
        var side = MathF.Sign(low.Centre.Y);
        if (low.Spin * side < 3) return 0;
        var away = MathF.Acos(Math.Clamp(Vector3.Dot(ground, low.Centre), -1, 1)) / low.Radius;
        if (away > 3.2f) return 0;
        var east = Vector3.Normalize(new Vector3(low.Centre.Z, 0, -low.Centre.X));
        var north = side * Vector3.Cross(low.Centre, east);
        var angle = MathF.Atan2(Vector3.Dot(ground, north), Vector3.Dot(ground, east)) + 2.1f * MathF.Log(away + 0.05f) + 0.2f;
        return (0.15f + MathF.Cos(angle)) * Curve.Step(3.2f, 0.8f, away) * Curve.Step(0, 0.25f, away);
    }

    /// <summary>Small clouds over the seas: closed cells in calm air, open ones where it comes from the pole, and puffs in the trade winds.</summary>
    private static float Low(ReadOnlySpan<Vector3> air, ReadOnlySpan<float> n, float height, float cold)
    {
        var closed = Curve.Step(0.08f, 0.48f, Grain.Sum(air[5], 2.6f, 4, 0.5f, 91)) * Curve.Step(8, 16, height) * Curve.Step(48, 34, height);
        var open = cold * Curve.Step(-0.4f, 0.3f, n[1] + n[2]);
        var trades = Curve.Step(0, 0.5f, Grain.Sum(air[4], 3.3f, 3, 0.55f, 97)) * Curve.Step(3, 9, height) * Curve.Step(36, 26, height);
        if (closed + open + trades < 0.01f) return 0;

        var gap = Gap(84 * (air[0] + 0.0055f * new Vector3(n[5] + n[3], n[6] + n[4], n[4] - n[5])), 92);
        closed *= 0.68f * (0.35f + 0.65f * Curve.Step(0, 0.5f, gap)) * (0.8f + 0.6f * n[3] + 0.5f * n[4] + 0.4f * n[5]);
        open *= 0.5f * Curve.Step(0.5f, 0, gap) * Curve.Step(-0.3f, 0.5f, 0.6f * n[3] + n[4] + 0.5f * n[5]);
        trades *= 0.75f * Curve.Step(0.1f, 1.3f, 0.5f * (n[3] + n[4]) + Grain.Sum(air[0], 95, 3, 0.8f, 98));
        return Math.Clamp(MathF.Max(closed, MathF.Max(open, trades)), 0, 1);
    }

    /// <summary>Groups of thunderheads near the equator, their anvils blown to the west.</summary>
    private static float Thunder(Vector3 place, float latitude, ReadOnlySpan<float> n)
    {
        var belt = Belt(latitude, 5 + 7 * n[0], 50);
        if (belt < 0.02f) return 0;
        var group = belt - 0.88f + 0.9f * Grain.Sum(place, 4.5f, 3, 0.6f, 95) + 0.25f * n[2] + 0.2f * n[3];
        var upwind = 0.0032f * (Vector3.Normalize(new Vector3(place.Z, 0, -place.X)) + (0.3f + 0.9f * n[1]) * Vector3.UnitY);
        place += 0.006f * new Vector3(n[3], n[4], n[2]);
        float anvil = 0, weight = 0, share = 1;
        for (var i = 0; i < 12; i++)
        {
            anvil += share * Curve.Step(0, 0.8f, group + 0.7f * Grain.Sum(place + i * upwind, 17, 5, 0.76f, 96));
            weight += share;
            share *= 0.8f;
        }
        return Curve.Step(0.02f, 1.2f, MathF.Pow(anvil / weight, 0.7f) * (1.1f + 0.55f * n[4] + 0.5f * n[5] + 0.45f * n[6] + 0.4f * n[7]));
    }

    /// <summary>Where all is closed, the winds have drawn the clouds into long streaks, and those over the equator are ahead.</summary>
    private static float Deck(Vector3 place, ReadOnlySpan<float> n, float height)
    {
        place = Vector3.Transform(place, Quaternion.CreateFromAxisAngle(Vector3.UnitY, 1.3f * MathF.Pow(height / 60, 1.6f)));
        var broad = Grain.Sum(place * new Vector3(1, 1.7f, 1), 1.6f, 4, 0.55f, 61);
        var streaks = Grain.Sum(place * new Vector3(1, 4.5f, 1) + new Vector3(0.15f * broad), 2.6f, 7, 0.66f, 62);
        return 0.8f + 0.15f * broad + 0.1f * streaks + 0.06f * n[0] + 0.04f * n[1] + 0.03f * n[2] + 0.02f * n[3];
    }

    /// <summary>How much further the second of the cells' middles is than the nearest one: 0 on the border between them.</summary>
    private static float Gap(Vector3 point, uint seed)
    {
        var (x, y, z) = ((int)MathF.Floor(point.X), (int)MathF.Floor(point.Y), (int)MathF.Floor(point.Z));
        float first = 9, second = 9;
        for (var i = 0; i < 27; i++)
        {
            var (cx, cy, cz) = (x + i % 3 - 1, y + i / 3 % 3 - 1, z + i / 9 - 1);
            var h = Grain.Hash((uint)cx * 0x8DA6B343u ^ (uint)cy * 0xD8163841u ^ (uint)cz * 0xCB1AB31Fu ^ seed * 0x9E3779B9u);
            var middle = new Vector3(cx, cy, cz) + new Vector3(h & 1023, h >> 10 & 1023, h >> 20 & 1023) / 1023;
            var distance = Vector3.Distance(point, middle);
            if (distance < first) (first, second) = (distance, first);
            else if (distance < second) second = distance;
        }
        return second - first;
    }

    private static float Latitude(Vector3 place) => MathF.Asin(Math.Clamp(place.Y, -1, 1)) * Sphere.Degrees;

    private static float Belt(float latitude, float middle, float width) =>
        MathF.Exp(-(latitude - middle) * (latitude - middle) / width);

    /// <summary>Lows along the polar fronts, highs between them and the equator.</summary>
    private static Whirl[] Brew()
    {
        var chance = new Random(5);
        return [.. Enumerable.Range(0, 12).SelectMany(i =>
        {
            var (side, longitude) = i < 6 ? (1, 60 * i + Some(0, 24)) : (-1, 60 * i + Some(31, 24));
            var low = new Whirl(Sphere.Direction(longitude, side * Some(47, 15)), Some(9, 6) / Sphere.Degrees, side * Some(2.2f, 3.2f));
            var high = new Whirl(Sphere.Direction(longitude + 30, side * Some(27, 8)), Some(12, 6) / Sphere.Degrees, -side * Some(0.7f, 0.8f));
            return new[] { low, high };
        })];

        float Some(float least, float more) => least + more * chance.NextSingle();
    }
}
