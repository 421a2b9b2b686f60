using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>What befalls single species, where there are any.</summary>
internal static class BiosphereEvents
{
    private const int NamesToTry = 50;

    public static readonly ImmutableArray<RandomEvent> All =
    [
        new("biosphereExtinctSpeciesRevived", WhereLifeIs(copies: 1, moreOnCambria: 1), Survivors),
        new("biosphereNewEffect", WhereLifeIs(copies: 1), Turn),
        new("biosphereNewInfluence", WhereLifeIs(copies: 2), Season),
        new("biosphereSpeciesMutated", WhereLifeIs(copies: 1, moreOnCambria: 3), Mutation),
    ];

    /// <summary>What stays with a species for good.</summary>
    private static readonly ImmutableArray<Influence> Turns =
    [
        new("Popular Pet", IsGood: true,
            "After a popular celebrity started raving about their new %@, people all across your world have started getting their own, resulting "
            + "in a %d%% boost to its health."),
        new("New Disease", IsGood: false, "A new disease has struck the %@ species, reducing its health by %d%%."),
        new("Poaching", IsGood: false,
            "Poachers have begun aggressively targeting %@ specimens, resulting in a permanent reduction of the species's health by %d%%."),
        new("New Niche", IsGood: true,
            "Specimens of the %@ species have found a new niche in their local ecosystem. Our scientists are predicting that it will result in a "
            + "%d%% boost to the species's overall health!"),
        new("Pests", IsGood: false,
            "People on %@ have begun to think of the %@ species as a pest, and many people are killing them wherever they can. This has resulted "
            + "in a %d%% penalty to the species's health.") { NamesPlanet = true },
        new("Anthropocentric Adaptation", IsGood: true,
            "Several %@ specimens have begun exhibiting anthropocentric behaviors, benefiting from nearby human populations to boost their own "
            + "wellbeing by as much as %d%%."),
    ];

    /// <summary>From these a species recovers by itself.</summary>
    private static readonly ImmutableArray<Influence> Seasons =
    [
        new("Favorable Summer", IsGood: true,
            "A particularly favorable summer has temporarily boosted the health of the %@ species by %d%%!"),
        new("Harsh Winter", IsGood: false,
            "A particularly harsh winter has temporarily reduced the health of the %@ species by %d%%."),
        new("Rough Weather", IsGood: false, "A terrible storm has temporarily reduced the health of the %@ species by %d%%."),
    ];

    private static readonly ImmutableArray<string> Prefixes =
        Fate.SmallWords("Altered", "Mutant", "Mutated", "Native", "Neo", "New", "Variant");

    /// <param name="Text">Gets the species and the percentage.</param>
    private sealed record Influence(string Title, bool IsGood, string Text)
    {
        /// <summary>Before the species.</summary>
        public bool NamesPlanet { get; init; }
    }

    /// <summary>On Cambria life is still trying everything out.</summary>
    private static DeckPlace WhereLifeIs(int copies, int moreOnCambria = 0) =>
        new(game => !game.IsUsingBiospheres ? 0 : game.PlanetName == "Cambria" ? copies + moreOnCambria : copies);

    private static Happening? Survivors(LMGame game, Chance chance)
    {
        if (game.Biosphere.RandomExtinctOrganism(chance) is not { } species || !chance.TRRandPercent(10) || !CanSettle(game, species)) return null;

        return new(StringForKey("Resurrection"),
            StringForKey("A wild %@ has been discovered surviving on the surface of %@! Previously thought to be extinct, our scientists are "
                + "thrilled to announce that the %@ has not completely died out after all!", species.Name, game.LocalizedPlanetName(), species.Name))
        {
            Effect = () =>
            {
                game.Biosphere.ExtinctSpecies.Remove(species);
                game.Biosphere.AddOrganism(species);
            },
        };
    }

    private static Happening? Turn(LMGame game, Chance chance)
    {
        if (game.Biosphere.RandozIdoveism(chance) is not { Tier: not LZIdoveismTier.Micro } species || !chance.TRRandPercent(50)) return null;

        var (turn, percent) = (Turns.RandomObject(chance)!, chance.TRRandBetween(10, 35));
        var (title, amount) = (StringForKey(turn.Title), NumberText.Of(percent));
        return new(title, turn.NamesPlanet
            ? StringForKey(turn.Text, game.LocalizedPlanetName(), species.Name, amount)
            : StringForKey(turn.Text, species.Name, amount))
        {
            Effect = () => species.Effects.Leave(game, title, "health", (turn.IsGood ? percent : -percent) / 100.0),
        };
    }

    private static Happening? Season(LMGame game, Chance chance)
    {
        if (game.Biosphere.RandozIdoveism(chance) is not { } species) return null;

        var (season, points) = (Seasons.RandomObject(chance)!, chance.TRRandBetween(15, 50));
        return new(StringForKey(season.Title), StringForKey(season.Text, species.Name, NumberText.Of(points)))
        {
            Effect = () => species.ChangeCurrentHealth(season.IsGood ? points : -points),
        };
    }

    private static Happening? Mutation(LMGame game, Chance chance)
    {
        if (game.Biosphere.RandozIdoveism(chance) is not { } parent || !chance.TRRandPercent(30)) return null;
        if (NameOfSister(game, parent, chance) is not { } name || Sister(game, parent, name, chance) is not { } sister) return null;

        return new(StringForKey("Mutation"),
            StringForKey("Scientists have discovered a very unusual %@ during a routine conservation sweep. Further investigation has revealed that "
                + "the species has mutated, spawning a sister species that is being called '%@.'", parent.Name, name))
        {
            Effect = () => game.Biosphere.AddOrganism(sister),
        };
    }

    private static string? NameOfSister(LMGame game, LZIdoveism parent, Chance chance)
    {
        for (var tries = 0; tries < NamesToTry; tries++)
        {
            var name = StringForKey(Prefixes.RandomObject(chance)) + parent.Name;
            if (!game.Biosphere.OrganismExistsWithName(name)) return name;
        }

        return null;
    }

    /// <summary>Differs by as many attributes as it takes to be new; none if it couldn't live.</summary>
    private static LZIdoveism? Sister(LMGame game, LZIdoveism parent, string name, Chance chance)
    {
        var sister = new LZIdoveism(
            game, name, parent.TerrainType(), parent.Tier, parent.Phylum, parent.Attribute1, parent.Attribute2, parent.Attribute3);
        if (parent.IsAlienOrganism) sister.BecomeNative(game);

        var genes = GeneFamilies.AttributeGenesForTier(parent.Tier);
        while (game.Biosphere.OrganismExists(sister))
        {
            var gene = genes.RandomObject(chance);
            switch (chance.TRRandBetween(1, 3))
            {
                case 1: sister.Attribute1 = gene; break;
                case 2: sister.Attribute2 = gene; break;
                default: sister.Attribute3 = gene; break;
            }
        }

        sister.UpdateTolerances(game);
        return sister.Forecast(game).Projected > 0 ? sister : null;
    }

    private static bool CanSettle(LMGame game, LZIdoveism species) =>
        species.Forecast(game).Projected > 0 && !game.Biosphere.OrganismExists(species) && !game.Biosphere.OrganismExistsWithName(species.Name);
}
