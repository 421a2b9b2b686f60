using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>What becomes of a design. Whatever isn't <see cref="Done"/> has changed nothing.</summary>
public enum DesignAnswer { Done, Incomplete, NoSlots, GenesTaken, CannotSurvive, NameMissing, NameTaken, NameRefused }

/// <summary>
/// A species that the player puts together: its terrain and tier are given, a phylum and three attributes follow one by one.
/// </summary>
public sealed class OrganismDesign
{
    private const int FirstChoice = 1, LastChoice = 4;

    private readonly LMGame game;
    private readonly LZIdoveismTerrainType terrain;
    private string suggestedName = "";

    public OrganismDesign(LMGame game, LZIdoveismTerrainType terrain, LZIdoveismTier tier)
    {
        this.game = game;
        this.terrain = terrain;
        Organism = new LZIdoveism { Tier = tier, Kingdom = GeneFamilies.KingdomFor(terrain, tier) };
    }

    public LZIdoveism Organism { get; }

    /// <summary>The place to be filled next, as <see cref="LZIdoveism.GeneAtIndex"/> counts them.</summary>
    public int GeneIndex { get; private set; } = FirstChoice;

    public bool IsComplete => GeneIndex > LastChoice;

    /// <summary>What fits in the next place. An attribute may be taken more than once.</summary>
    public ImmutableArray<LZIdoveismGeneType> AvailableGenes() => GeneIndex switch
    {
        FirstChoice => [.. GeneFamilies.PhylaOf(Organism.Kingdom)],
        <= LastChoice => [.. GeneFamilies.AttributeGenesForTier(Organism.Tier)],
        _ => [],
    };

    /// <summary>Fills the next place, unless the gene doesn't fit there.</summary>
    public void AddGene(LZIdoveismGeneType gene)
    {
        if (!AvailableGenes().Contains(gene)) return;

        switch (GeneIndex++)
        {
            case FirstChoice: Organism.Phylum = gene; break;
            case 2: Organism.Attribute1 = gene; break;
            case 3: Organism.Attribute2 = gene; break;
            default: Organism.Attribute3 = gene; break;
        }

        Organism.UpdateTolerances(game);
        LogCustom("BIO: Gene Selected", new() { ["Gene"] = $"{gene}" });
    }

    /// <summary>Begins anew with the phylum.</summary>
    public void Reset()
    {
        GeneIndex = FirstChoice;
        Organism.Phylum = Organism.Attribute1 = Organism.Attribute2 = Organism.Attribute3 = LZIdoveismGeneType.Empty;
        Organism.UpdateTolerances(game);
    }

    /// <summary>Everything that the planet, as it is now, makes of the design.</summary>
    public Worksheet Worksheet() => Model.Worksheet.Of(game, Organism);

    /// <summary>A name that nobody has heard before.</summary>
    public string OrganismName() => suggestedName = WordGenerator.ScientificName(game.Surroundings.Chance);

    /// <summary>Whether the species could live here, whatever it is called.</summary>
    public DesignAnswer Check()
    {
        if (!IsComplete) return DesignAnswer.Incomplete;
        if (game.Biosphere.SlotsAvailableForTerrain(game, terrain) == 0) return DesignAnswer.NoSlots;
        if (game.Biosphere.OrganismExists(Organism)) return DesignAnswer.GenesTaken;
        return Organism.Forecast(game).Projected > 0 ? DesignAnswer.Done : DesignAnswer.CannotSurvive;
    }

    /// <summary>Puts the species on the planet, under the name as it was typed, or says why not. The planet has lived on meanwhile.</summary>
    public DesignAnswer Confirm(string name)
    {
        if (Check() is var answer and not DesignAnswer.Done) return answer;
        if (name == "") return DesignAnswer.NameMissing;
        if (game.Surroundings.Thesaurus.Value.IsSensitiveWords(name.Trim())) return DesignAnswer.NameRefused;
        if (game.Biosphere.OrganismExistsWithName(name)) return DesignAnswer.NameTaken;

        Organism.Name = name;
        Organism.CreatedTimestamp = game.Surroundings.Clock.UtcNow.ToFileTimeUtc();
        game.Biosphere.AddOrganism(Organism);
        Organism.Report(game, "organism_created");
        LogCustom("BIO: New Organism", new()
        {
            ["Kingdom"] = $"{Organism.Kingdom}",
            ["Phylum"] = $"{Organism.Phylum}",
            ["Terrain"] = $"{terrain}",
            ["Tier"] = $"{Organism.Tier}",
            ["Default Name"] = name == suggestedName ? "YES" : "NO",
            ["Prior Games"] = game.Surroundings.Account.GameIDEntries.Count,
        });
        game.Surroundings.Achievements.Report("organism", 100);
        game.SaveChange();
        return DesignAnswer.Done;
    }

    /// <summary>What to tell the player, in his language.</summary>
    public static (string Title, string Text) Explanation(DesignAnswer answer) => answer switch
    {
        DesignAnswer.NoSlots => (StringForKey("No Slots Available"), StringForKey(
            "You do not have enough slots to add a new species to this biosphere. Build more Biomass facilities to open up more species "
            + "slots.")),
        DesignAnswer.GenesTaken => (StringForKey("Organism Already Exists"),
            StringForKey("An organism with this genetic code already exists on your planet.")),
        DesignAnswer.CannotSurvive => (StringForKey("Organism Cannot Survive"),
            StringForKey("This organism cannot survive on your world under its current conditions (Projected Health 0%).")),
        DesignAnswer.NameMissing => (StringForKey("Name Required"), StringForKey("Please provide a name for the new organism.")),
        DesignAnswer.NameTaken => (StringForKey("Name Already Taken"), StringForKey("One of your organisms already has that name.")),
        DesignAnswer.NameRefused => (StringForKey("Prompt"), StringForKey("Sensitive words included, please re-enter the name!")),
        _ => ("", ""),
    };

    private void LogCustom(string title, Dictionary<string, object> attributes)
    {
        attributes["Planet Name"] = game.PlanetName;
        attributes["Faction"] = game.FactionName();
        attributes["Language"] = LMLocalization.Language.Name;
        game.Surroundings.Events.LogCustom(title, attributes);
    }
}
