using Oravine.Core;
using static Oravine.Model.LZIdoveismGeneType;
using static Oravine.Model.LZIdoveismTerrainType;
using static Oravine.Model.LZIdoveismTier;

namespace Oravine.Model.Tests;

public class WorksheetTests
{
    [Fact]
    public void It_tells_everything_that_counts_and_adds_up()
    {
        var world = LivingWorld.MadeUp(difficulty: LMGameDifficulty.Expert);
        world.Biosphere.RemoveAllOrganisms();
        world.Add("Grass", Land, Plant, PhylumLandPlantGrass);
        var deer = world.Add("Deer", Land, Herbivore, PhylumLandAnimalMammal, health: 80);
        deer.Effects.AddEntryWithEffects(world.Game, "Popular Pet", new LMDictionary("health", "0.15"));
        deer.Conservation = 0.2;

        var sheet = Worksheet.Of(world.Game, deer);

        Assert.Equal(("Deer", "80%", "Bio_Mammal"), (sheet.Name, sheet.CurrentHealth, sheet.Icon));
        Assert.Equal("ATT TCG --- --- ---", string.Join(' ', sheet.GeneStrings));
        Assert.Equal((new Support(0, 1, 0), new Support(0, 0, 0.96)), (sheet.Received, sheet.Offered));
        Assert.Equal(
            ["ENVIRONMENT", "SUPPORT RECEIVED", "MODIFIERS", "CONSERVATION", "HEALTH", "SUPPORT OFFERED", "EFFECTS", "GENES"],
            sheet.Sections.Select(section => section.Title));
        Assert.All(sheet.Sections, section => Assert.InRange(section.Help.Length, 2, 5));

        // An event doesn't hide that nobody hunts the deer.
        var modifiers = sheet.Sections[2].Rows.Cast<ModifierRow>().ToList();
        Assert.Equal([("Popular Pet", "+15% health"), ("Underpredation", "+75% health")], modifiers.Select(row => (row.Name, row.Effect)));
        Assert.Contains("your herbivores are providing 1.0 Support while your carnivores require 0.0 Support", modifiers[1].Help[^1]);

        var health = sheet.Sections[4].Rows;
        Assert.Equal("1.90", ((FiguresRow)health[0]).Figures[2].Text); // 1 + 0.15 + 0.75
        Assert.Equal(deer.Forecast(world.Game).Projected, ((HealthScaleRow)health[3]).Projected);
    }

    [Fact]
    public void A_new_design_has_no_ranges_yet()
    {
        var design = new OrganismDesign(LivingWorld.MadeUp().Game, Sea, Micro);
        var empty = design.Worksheet();
        Assert.Equal(("NEW ORGANISM", "(Empty) - (Empty) - (Empty)", "Icon_Genetics"), (empty.Name, empty.Attributes, empty.Icon));
        Assert.All(empty.Sections[0].Rows.OfType<RangeRow>(), row => Assert.Equal((null, 0), (row.Marker, row.Score)));
        Assert.Equal("(none)", ((ModifierRow)empty.Sections[2].Rows.Single()).Name);

        design.AddGene(PhylumSeaMicroArchaea);
        Assert.All(design.Worksheet().Sections[0].Rows.OfType<RangeRow>(), row => Assert.InRange(row.Marker!.Value, 0.2, 0.8));
    }
}
