namespace Oravine.Model;

/// <summary>The organisms of one world.</summary>
public sealed partial class LMBiosphere
{
    public List<LZIdoveism> seaMicros { get; set; } = [];
    public List<LZIdoveism> seaPlants { get; set; } = [];
    public List<LZIdoveism> seaHerbivores { get; set; } = [];
    public List<LZIdoveism> seaCarnivores { get; set; } = [];
    public List<LZIdoveism> landMicros { get; set; } = [];
    public List<LZIdoveism> landPlants { get; set; } = [];
    public List<LZIdoveism> landHerbivores { get; set; } = [];
    public List<LZIdoveism> landCarnivores { get; set; } = [];
    public List<LZIdoveism> extinctSpecies { get; set; } = [];

    // What the organisms add, per game month.
    public double heatGrowthFromBiosphere { get; set; }
    public double oxygenGrowthFromBiosphere { get; set; }
    public double populationGrowthFromBiosphere { get; set; }
    public double moneyGrowthFromBiosphere { get; set; }
}
