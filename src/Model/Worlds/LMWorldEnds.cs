namespace Oravine.Model;

/// <summary>All of it under water, under ice, or molten.</summary>
public enum WorldEnd { Flood, Snow, LavaScene }

/// <summary>Which ends a game has come to. Each is shown once, and only if the world wasn't found like that.</summary>
public sealed class LMWorldEnds
{
    /// <summary>Those that the world was once free of.</summary>
    public List<WorldEnd> Possible { get; set; } = [];

    public List<WorldEnd> Shown { get; set; } = [];

    /// <summary>The end that the world has come to and nobody has seen. Ask again and again, or it won't be noticed that one has begun.</summary>
    public WorldEnd? Look(LMGame game)
    {
        WorldEnd? come = null;
        foreach (var end in Enum.GetValues<WorldEnd>())
        {
            var isComplete = ShareOf(game, end) >= 1;
            if (!isComplete && !Possible.Contains(end)) Possible.Add(end);
            if (isComplete && Possible.Contains(end) && !Shown.Contains(end)) come ??= end;
        }

        return come;
    }

    /// <summary>As its picture opens.</summary>
    public void Show(LMGame game, WorldEnd end)
    {
        if (Shown.Contains(end)) return;
        Shown.Add(end);
        game.SaveGame();
    }

    private static double ShareOf(LMGame game, WorldEnd end) => end switch
    {
        WorldEnd.Flood => game.OceanTotalRatio(),
        WorldEnd.Snow => game.IceLevel(),
        _ => game.LavaRatio(),
    };
}
