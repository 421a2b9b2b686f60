using Oravine.Core;

namespace Oravine.Model;

/// <summary>A village as those see it who plan a mission there. Chances are reckoned in single precision and cut off.</summary>
public sealed class NativeOutlook(LMGame game, LMVillage village)
{
    private const float CostOfFirstMission = 50;

    public LMGame Game => game;
    public LMVillage Village => village;

    public float Happiness { get; } = village.Happiness(game);
    public float Familiarity => village.Familiarity;
    public float Population => (float)village.Population;

    /// <summary>Every mission that is over makes the next one dearer.</summary>
    public float UsualCost => CostOfFirstMission * (village.Missions.Count + 1);

    public bool HasNeighbours => game.Natives.Villages.Count >= 2;

    /// <summary>Any of the others.</summary>
    public LMVillage Neighbour() => game.Natives.Villages.RandomObjectExcluding(village, game.Surroundings.Chance)!;
}
