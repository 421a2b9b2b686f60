using Oravine.Core;

namespace Oravine.Model;

/// <summary>Where the maps lie between visits, each as a picture.</summary>
public interface IResourceMaps
{
    /// <summary>Row by row from the top, 0..1; nothing when the picture is missing or can't be read.</summary>
    float[]? Read(string fileName);

    void Write(string fileName, float[] richness);
}

/// <summary>How rich the ground around an outpost is in one resource. Positions are fractions from the left and the top edge.</summary>
public sealed class ResourceMap(float[] richness)
{
    public const int Size = 500;
    private const int MineRadius = 37;
    private const int Steps = 255;

    /// <summary>Row by row from the top, 0..1.</summary>
    public float[] Richness => richness;

    /// <summary>The same outpost always has the same ground. Rarer resources lie in smaller, sharper patches.</summary>
    public static ResourceMap Make(string siteID, LMMineResource resource)
    {
        var chance = new Chance(siteID.ConvertToSeed() / ((int)resource + 1));
        var contrast = (int)((int)resource * 1.5) + 1;
        var richness = Noise.PerlinMapOfSizeAndContrast(chance, Size, Size, contrast, addDetailing: false);

        // High contrast leaves little of what isn't quite 1: without this the rarest resource would be the poorest.
        var richest = richness.Max();
        return new ResourceMap(Array.ConvertAll(richness, value => value / richest));
    }

    /// <summary>The mean of a square, in steps as coarse as the picture's: a map answers the same when it is read again.</summary>
    public float Mean(double left, double top, double side)
    {
        var points = Math.Clamp((int)(side * Size), 1, Size);
        int column = Math.Clamp((int)(left * Size), 0, Size - points), row = Math.Clamp((int)(top * Size), 0, Size - points);

        long sum = 0;
        for (var y = row; y < row + points; y++)
        {
            foreach (var value in richness.AsSpan(y * Size + column, points)) sum += (int)MathF.Round(value * Steps);
        }

        return sum / (points * points) / (float)Steps;
    }

    /// <summary>Leaves a part of what lay around a mine.</summary>
    public void Deplete(double x, double y, float part)
    {
        int column = Within(x), row = Within(y);
        for (var down = -MineRadius; down <= MineRadius; down++)
        for (var across = -MineRadius; across <= MineRadius; across++)
        {
            if (down * down + across * across <= MineRadius * MineRadius) richness[(row + down) * Size + column + across] *= part;
        }

        static int Within(double position) => Math.Clamp((int)(position * Size), MineRadius, Size - 1 - MineRadius);
    }
}
