/*
 * Scatters towns over a height map and turns them into two textures, one of city lights and one of
 * roads. The constructor picks the towns once, by height above the sea and nearness to a coast;
 * Lights and Highways only read that list. The seed is fixed, so the same map and sea level give
 * the same towns in each run.
 */
using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Towns and roads for pictures of a living world that no game stands behind.</summary>
internal sealed class PreviewTowns
{
    private const int Towns = 240;
    private readonly HeightMap heights;
    private readonly float sea;
    private readonly List<(Vector3 Ground, float Size)> towns = [];

    public PreviewTowns(HeightMap heights, float waterLevel)
    {
        (this.heights, sea) = (heights, waterLevel);
        var chance = new Random(9);
        // The cap of 24,000 tries ends the search on worlds with too little fitting land, which
        // then get fewer towns or none.
        for (var attempts = 0; towns.Count < Towns && attempts < 100 * Towns; attempts++)
        {
            // An even draw of the sine spreads towns evenly by area instead of crowding them
            // polewards; 0.857 keeps them within about 59 degrees of the equator.
            var latitude = MathF.Asin(0.857f * (2 * chance.NextSingle() - 1)) * Sphere.Degrees;
            var longitude = 360 * chance.NextSingle();
            // The cube makes most towns small: a draw of 0.5 gives 0.34, and only draws near 1
            // come close to full size.
            var size = 0.25f + 0.75f * MathF.Pow(chance.NextSingle(), 3);
            var isInland = chance.NextSingle() < 0.04f;
            var ground = Sphere.Direction(longitude, latitude);
            if (Above(ground) is < 0.004f or > 0.165f) continue;
            if (isInland || IsCoast(longitude, latitude)) towns.Add((ground, size));
        }
    }

    public Texture Lights(Lamps streets) => CityLights.Paint(streets, towns.Select(town =>
    {
        var (u, v) = Sphere.Place(town.Ground);
        return new SiteLight(u, 1 - v, 0.005f + 0.017f * town.Size);
    }), planetScale: 1)!;

    /// <summary>Bent lines from each town to the nearest one, as far as they stay on land.</summary>
    public Texture Highways()
    {
        var map = new RoadMap();
        foreach (var (from, _) in towns)
        {
            var to = towns.Where(t => t.Ground != from).MinBy(t => Vector3.DistanceSquared(t.Ground, from)).Ground;
            var length = Vector3.Distance(from, to);
            if (length > 0.35f) continue;
            var side = Vector3.Normalize(Vector3.Cross(from, to));
            // One dot for each 1/900 of the length, so the longest road, 0.35, takes 316 steps.
            var steps = (int)(length * 900) + 1;
            for (var i = 0; i <= steps; i++)
            {
                var t = (float)i / steps;
                // The factor t * (1 - t) is zero at both ends, so however the noise bends a road,
                // it still meets both towns.
                var bend = 0.25f * length * t * (1 - t) * Grain.Sum(Vector3.Lerp(from, to, t), 9, 3, 0.5f, 61);
                var ground = Vector3.Normalize(Vector3.Lerp(from, to, t) + side * bend * 4);
                var (u, v) = Sphere.Place(ground);
                if (Above(ground) > 0) map.Dot(new Vector2(u * RoadMap.Width, v * RoadMap.Height));
            }
        }
        return map.Texture;
    }

    /// <summary>
    /// Negative under water.
    /// </summary>
    private float Above(Vector3 ground)
    {
        var (u, v) = Sphere.Place(ground);
        return heights.ShareAt(u, v) - sea;
    }

    private bool IsCoast(float longitude, float latitude)
    {
        for (var i = 0; i < 24; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 8);
            // Whole-number division makes three rings of eight points, at about 1.7, 3.3 and 5
            // degrees.
            var reach = 5f * (1 + i / 8) / 3;
            if (Above(Sphere.Direction(longitude + reach * sine, latitude + reach * cosine)) < 0) return true;
        }
        return false;
    }
}
