using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>All that shapes the ground of one named world. Longitudes count eastwards, latitudes northwards.</summary>
public sealed record GroundRule(string World, int Seed, Surface Surface, Terrain Terrain)
{
    /// <summary>The version of <see cref="GroundRules"/> in which this row was last changed.</summary>
    public int Version { get; init; } = 1;

    /// <summary>Given for Mars alone; all others are fitted to their ideal sea.</summary>
    public HeightScale? Scale { get; init; }

    /// <summary>Where the shore lies on the scale of sea levels, if not at the ideal one.</summary>
    public float? ShoreShare { get; init; }

    /// <summary>How much of the globe a sea up to that shore covers.</summary>
    public float Flooded { get; init; } = 0.55f;

    /// <summary>
    /// How far the range of heights reaches above the shore, in heights of all but the highest ground. Where settlers find only islands it is
    /// less, and more of them are high.
    /// </summary>
    public float Reach { get; init; } = 1.6f;

    /// <summary>
    /// How high mountains begin, as a share of the height range, if not at the sea. Where highlands are plateaus they would else lie under one
    /// sheet of snow.
    /// </summary>
    public float MountainFoot { get; init; }

    /// <summary>Turns the sizes of named craters into degrees.</summary>
    public float KmPerDegree { get; init; } = 59.2f;

    /// <summary>How many craters have stayed, beside those of Mars.</summary>
    public float CraterShare { get; init; } = 1;

    /// <summary>How much brighter the floors of young craters are than the ground.</summary>
    public float FreshTone { get; init; } = -0.07f;

    /// <summary>A wall of mountains all round the equator.</summary>
    public float EquatorRidgeKm { get; init; }

    public float Brightness { get; init; } = 0.64f;
    public bool HasPolarCaps { get; init; }

    public ImmutableArray<Swell> Swells { get; init; } = [];
    public ImmutableArray<Basin> Basins { get; init; } = [];
    public ImmutableArray<Crater> Craters { get; init; } = [];
    public ImmutableArray<Young> Young { get; init; } = [];
    public ImmutableArray<Volcano> Volcanoes { get; init; } = [];
    public ImmutableArray<Channel> Channels { get; init; } = [];
    public Cracks Cracks { get; init; }
    public ImmutableArray<Rays> Rays { get; init; } = [];
    public ImmutableArray<Rings> Rings { get; init; } = [];
    public ImmutableArray<Corona> Coronae { get; init; } = [];
    public ImmutableArray<Patch> Dark { get; init; } = [];
    public ImmutableArray<Patch> Bright { get; init; } = [];
}
