using Oravine.Core;

namespace Oravine.Model;

/// <summary>Heights from 0 to 1, row by row.</summary>
public sealed record GreyMap(int Width, int Height, float[] Values);

/// <summary>Stamps the marks of impacts and ranges of mountains on the map of a world that chance has made.</summary>
public sealed class GenerateCratersAndMountains(Chance chance)
{
    public void CreateCraters(GreyMap background)
    {
        var count = chance.Integer(50, 200);
        for (var i = 0; i < count; i++)
        {
            var diameter = chance.Integer(5, 22);
            var x = chance.Integer(0, background.Width - diameter);
            var y = chance.Integer(0, background.Height - diameter);
            CombineTexture(background, GenerateCrator(diameter), (x, y), shouldUseMax: false);
        }

        CreateMountainRange(background);
    }

    public void CreateMountainRange(GreyMap background)
    {
        var count = chance.Integer(8, 20);
        for (var i = 0; i < count; i++)
        {
            var (x, y) = (chance.Integer(0, background.Width), chance.Integer(0, background.Height));
            for (var step = 0; step < 20; step++)
            {
                var diameter = chance.Integer(5, 8);
                var stride = chance.Integer(2, 5);
                x += chance.Integer(-stride, stride);
                y += chance.Integer(-stride, stride);
                CombineTexture(background, GenerateMTN(diameter), (x, y), shouldUseMax: true);
            }
        }
    }

    public static GreyMap GenerateCrator(int diameter) => Stamp(diameter, GetCraterHeight);
    public static GreyMap GenerateMTN(int diameter) => Stamp(diameter, GetMountainHeight);

    /// <summary>Lays a stamp on the ground. It runs on past the left and right edges, where the map closes, but not past the poles.</summary>
    public static void CombineTexture(GreyMap background, GreyMap feature, (int X, int Y) startLocation, bool shouldUseMax)
    {
        for (var y = 0; y < feature.Height; y++)
        {
            var row = startLocation.Y + y;
            if (row < 0 || row >= background.Height) continue;

            for (var x = 0; x < feature.Width; x++)
            {
                var column = ((startLocation.X + x) % background.Width + background.Width) % background.Width;
                ref var ground = ref background.Values[row * background.Width + column];
                var stamp = feature.Values[y * feature.Width + x];
                var r = FromMiddle(x, y, feature.Width);
                ground = shouldUseMax
                    ? Blend.Mix(ground, MathF.Max(stamp, ground), GetMTNAlpha(r))
                    : Blend.Mix(stamp, ground, GetAlpha(r));
            }
        }
    }

    /// <summary>A level floor, a steep wall, and a rim that falls away outside. All four count distances in radii.</summary>
    public static float GetCraterHeight(float x) => 0.22f + 0.5f * Blend.Step(0.45f, 0.9f, x) - 0.22f * Blend.Step(0.9f, 1.3f, x);

    public static float GetMountainHeight(float x) => 0.5f + 0.45f * (1 - Blend.Step(0, 1, x));

    /// <summary>How much of the ground shows through a crater.</summary>
    public static float GetAlpha(float x) => 0.6f + 0.4f * Blend.Step(0.8f, 1.1f, x);

    /// <summary>How much of a mountain shows.</summary>
    public static float GetMTNAlpha(float x) => 0.35f * (1 - Blend.Step(0.1f, 1, x));

    private static GreyMap Stamp(int diameter, Func<float, float> height)
    {
        var values = new float[diameter * diameter];
        for (var i = 0; i < values.Length; i++) values[i] = height(FromMiddle(i % diameter, i / diameter, diameter));
        return new GreyMap(diameter, diameter, values);
    }

    private static float FromMiddle(int x, int y, int diameter)
    {
        var middle = diameter / 2f;
        return MathF.Sqrt((x - middle) * (x - middle) + (y - middle) * (y - middle)) / middle;
    }
}
