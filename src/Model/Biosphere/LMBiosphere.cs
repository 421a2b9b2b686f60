using Oravine.Core;

namespace Oravine.Model;

/// <summary>The organisms of one world.</summary>
public sealed partial class LMBiosphere : IAfterLoad
{
    public List<LZIdoveism> SeaMicros { get; set; } = [];
    public List<LZIdoveism> SeaPlants { get; set; } = [];
    public List<LZIdoveism> SeaHerbivores { get; set; } = [];
    public List<LZIdoveism> SeaCarnivores { get; set; } = [];
    public List<LZIdoveism> LandMicros { get; set; } = [];
    public List<LZIdoveism> LandPlants { get; set; } = [];
    public List<LZIdoveism> LandHerbivores { get; set; } = [];
    public List<LZIdoveism> LandCarnivores { get; set; } = [];
    public List<LZIdoveism> ExtinctSpecies { get; set; } = [];
    public bool WarnedAboutHunger { get; set; }

    // What the organisms add, per game month.
    public double HeatGrowthFromBiosphere { get; set; }
    public double OxygenGrowthFromBiosphere { get; set; }
    public double PopulationGrowthFromBiosphere { get; set; }
    public double MoneyGrowthFromBiosphere { get; set; }
}
