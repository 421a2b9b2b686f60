using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Paints the roads between cities that trade, with the lamps of those who live along them.</summary>
public static class Highways
{
    // In pixels of the map.
    private const float Step = 0.7f, LampEvery = 7, FarthestLamp = 7;

    /// <summary>Takes a while: for a worker.</summary>
    public static Texture Paint(HeightMap heights, IEnumerable<TradeRoute> routes)
    {
        var (grid, map) = (new RouteGrid(heights), new RoadMap());
        foreach (var ofOneCity in routes.GroupBy(route => route.From))
        {
            var before = grid.Dijkstra(CellOf(ofOneCity.Key));
            foreach (var route in ofOneCity) Draw(map, Corners(route, before));
        }

        map.Texture.IsOnlyDrawn = true;
        return map.Texture;
    }

    /// <summary>From city to city over the middles of the cells between them. Where the map ends it goes on beyond its edge.</summary>
    private static List<Vector2> Corners(TradeRoute route, int[] before)
    {
        var corners = new List<Vector2> { PixelOf(route.To) };
        for (var cell = before[CellOf(route.To)]; cell >= 0 && before[cell] >= 0; cell = before[cell]) Add(MiddleOf(cell));
        Add(PixelOf(route.From));
        return corners;

        void Add(Vector2 at) => corners.Add(at with { X = corners[^1].X + MathF.IEEERemainder(at.X - corners[^1].X, RoadMap.Width) });
    }

    /// <summary>Bends round the corners.</summary>
    private static void Draw(RoadMap map, List<Vector2> corners)
    {
        var (from, way) = (corners[0], 0f);
        for (var i = 1; i < corners.Count; i++)
        {
            var isLast = i == corners.Count - 1;
            var to = isLast ? corners[i] : (corners[i] + corners[i + 1]) / 2;
            var bend = isLast ? (from + to) / 2 : corners[i];
            var steps = (int)(Vector2.Distance(from, to) / Step) + 1;
            for (var step = 0; step <= steps; step++)
            {
                var part = (float)step / steps;
                var at = Vector2.Lerp(Vector2.Lerp(from, bend, part), Vector2.Lerp(bend, to, part), part);
                map.Dot(at);
                way += Step;
                if (way % LampEvery < Step) map.Dot(at + BesideRoad(way, to - from), isLamp: true);
            }

            from = to;
        }
    }

    private static Vector2 BesideRoad(float way, Vector2 direction) =>
        Vector2.Normalize(new Vector2(-direction.Y, direction.X)) * FarthestLamp * MathF.Sin(way);

    private static int CellOf((double X, double Y) city) => RouteGrid.CellAt(city.X, 1 - city.Y);

    private static Vector2 PixelOf((double X, double Y) city) => new((float)city.X * RoadMap.Width, (1 - (float)city.Y) * RoadMap.Height);

    private static Vector2 MiddleOf(int cell)
    {
        var (row, column) = Math.DivRem(cell, RouteGrid.Columns);
        return new Vector2((column + 0.5f) * RoadMap.Width / RouteGrid.Columns, (row + 0.5f) * RoadMap.Height / RouteGrid.Rows);
    }
}
