using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>One way to do a part of a mission: factors of its chance, its cost and its time.</summary>
public sealed record RescueOption(string Name, float Chance = 1, float Cost = 1, float Seconds = 1);

/// <summary>Something to decide before a mission against an asteroid. All texts are English, to be looked up.</summary>
/// <param name="Usual">The option that stands until the player chooses, or −1 where he has to.</param>
public sealed record RescuePart(string Name, int Usual, params ImmutableArray<RescueOption> Options);

public static class RescueParts
{
    /// <summary>The first brings the measures: a chance from 0 to 1, thousands of credits, and seconds.</summary>
    public static readonly ImmutableArray<RescuePart> All =
    [
        new("RECOVERY MISSION", -1,
            new("Change Its Course", Chance: 0.75f, Cost: 20_000, Seconds: 32_400),
            new("Break It Into Small Pieces", Chance: 0.25f, Cost: 10_000, Seconds: 10_800),
            new("Vaporize It Entirely", Chance: 0.5f, Cost: 50_000, Seconds: 21_600)),
        new("TRAINING", 1,
            new("Minimal", Chance: 0.75f, Seconds: 0.75f), new("Standard"), new("Rigorous", Chance: 1.25f, Seconds: 1.25f)),
        new("EQUIPMENT", 1,
            new("Basic", Chance: 0.75f, Cost: 0.75f), new("Standard"), new("Cutting-Edge", Chance: 1.25f, Cost: 1.25f)),
        new("VEHICLE", 1,
            new("Disposable", 0.75f, 0.75f, 0.75f), new("Refitted"), new("Custom-Made", 1.25f, 1.25f, 1.25f)),
        new("TEAMS", 0,
            new("1"), new("2", Chance: 1.25f, Cost: 2), new("3", Chance: 1.4f, Cost: 3)),
    ];
}
