using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>What happens in the natives' villages, and on two worlds with a secret.</summary>
internal static class NativeEvents
{
    public static readonly ImmutableArray<RandomEvent> All =
    [
        new("nativesBoonAggressionDecrease", DeckPlace.Villages(), Peacemaker),
        new("nativesBoonPlagueEnds", DeckPlace.Villages(), Cure),
        new("nativesBoonTechLevelIncrease", DeckPlace.Villages(), Breakthrough),
        new("nativesChoosePunishHomicide", DeckPlace.Villages(), Homicide),
        new("nativesDisasterAggressionIncrease", DeckPlace.Villages(onExpert: 2), Warrior),
        new("nativesDisasterNaturalPlague", DeckPlace.Villages(onExpert: 2), Plague),
        new("nativesFlavorAccidentalFirstContact", DeckPlace.Villages(), Encounter),
        new("nativesFlavorGovernmentChange", DeckPlace.Villages(), Revolution),
        new("nativesFlavorNewVillage", DeckPlace.Villages(), FreshStart),
        new("nativesFlavorReligionChange", DeckPlace.Villages(), NewFaith),
        new("earthNativesDiscovered", DeckPlace.World("Earth", copies: 1, onExpert: 1), Discovery),
        new("lethePlagueStrike", DeckPlace.World("Lethe", copies: 2, onExpert: 4), Outbreak),
    ];

    /// <summary>Of strangers nobody can tell how their mood changes.</summary>
    private const float WellKnown = 0.3f;

    /// <summary>How well a planet must suit its natives for a new village.</summary>
    private const float LeastTolerance = 0.05f;

    /// <summary>Chances of healing and falling ill are sixths.</summary>
    private const double SharePerTechLevel = 100 / 6.0;

    private const int DaughtersTries = 15;

    private static Happening? Peacemaker(LMGame game, Chance chance)
    {
        if (AnyVillage(game, chance) is not { AggressionLevel: > NativeAggressionLevel.Pacifist } village) return null;
        if (village.Familiarity <= WellKnown || !chance.TRRandPercent(100.0 * Math.Min(0.95f, village.Happiness(game)))) return null;

        return new(StringForKey("The Way of the Peacemaker"),
            StringForKey("A new cultural icon has risen in popularity in the village of %@, and is spreading a message of peaceful cooperation and "
                + "harmony. The foreign policy for %@ has been decreased from %@ to %@.",
                village.Name, village.Name, village.AggressionLevel.Localized(), (village.AggressionLevel - 1).Localized()))
        {
            Effect = () => village.ChangeAggression(-1),
        };
    }

    private static Happening? Warrior(LMGame game, Chance chance)
    {
        if (AnyVillage(game, chance) is not { AggressionLevel: < NativeAggressionLevel.Hyperaggressive } village) return null;
        if (village.Familiarity <= WellKnown || !chance.TRRandPercent(100.0 * Math.Max(0.05f, 1 - village.Happiness(game)))) return null;

        return new(StringForKey("The Way of the Warrior"),
            StringForKey("A hawkish new leader has risen to power in the village of %@, and has begun militarizing their society much more than "
                + "before. The foreign policy for %@ has been increased from %@ to %@.",
                village.Name, village.Name, village.AggressionLevel.Localized(), (village.AggressionLevel + 1).Localized()))
        {
            Effect = () => village.ChangeAggression(1),
        };
    }

    private static Happening? Cure(LMGame game, Chance chance)
    {
        if (AnyVillage(game, chance) is not { HasPlague: true } village) return null;
        if (!chance.TRRandPercent((int)village.TechLevel * SharePerTechLevel)) return null;

        return new(StringForKey("Salvation"),
            StringForKey("The plague in %@ has ended! With nothing but their %@ infrastructure, and without a word of advice from us, the natives "
                + "have found a cure of their own. Doors that had been nailed shut are opening again, and somebody has begun to sing.",
                village.Name, village.TechLevel.Localized()))
        {
            Effect = () => village.HasPlague = false,
        };
    }

    private static Happening? Plague(LMGame game, Chance chance)
    {
        if (AnyVillage(game, chance) is not { HasPlague: false } village) return null;
        if (!chance.TRRandPercent(100 - (int)village.TechLevel * SharePerTechLevel)) return null;

        return new(StringForKey("Pestilence"),
            StringForKey("A plague has broken out in the village of %@! The local natives are already dying en masse, and their %@ infrastructure "
                + "isn't enough to stop it on their own. They can only hope it ends soon!", village.Name, village.TechLevel.Localized()))
        {
            Effect = () => village.HasPlague = true,
        };
    }

    private static Happening? Breakthrough(LMGame game, Chance chance)
    {
        if (AnyVillage(game, chance) is not { TechLevel: < NativeTechnologyLevel.Industrial } village || !chance.TRRandPercent(20)) return null;

        return new(StringForKey("One Giant Leap"),
            StringForKey("The villagers of %@ have made a technological breakthrough! Seizing upon the power of this new discovery, they have "
                + "already begun improving their infrastructure from %@ levels to %@.",
                village.Name, village.TechLevel.Localized(), (village.TechLevel + 1).Localized()))
        {
            Effect = () => village.ChangeTechLevel(1),
        };
    }

    private static Happening? Homicide(LMGame game, Chance chance)
    {
        if (AnyVillage(game, chance) is not { } village || !chance.TRRandPercent(50)) return null;

        var title = StringForKey("Xenocide");
        return new(title,
            StringForKey("A villager from %@ has gotten into an argument with one of our settlers, and the argument became a fight. The settler is "
                + "dead. The villager sits in our custody and says nothing.\n\nA punishment will make the whole village unhappy. If we let the "
                + "villager go, some may conclude that a settler's life is cheap, and grow more aggressive.\n\nWhat should we do?", village.Name))
        {
            Target = village,
            Answers =
            [
                new(StringForKey("Punish the Villager"), StringForKey("You chose to punish the villager."))
                {
                    Effect = () => village.ChangeHappiness(-0.1f),
                },
                new(StringForKey("Release the Villager")) { Aftermath = Release },
            ],
        };

        Aftermath Release()
        {
            var before = village.AggressionLevel;
            if (chance.TRRandPercent(30)) village.ChangeAggression(1);
            return new(title, village.AggressionLevel == before
                ? StringForKey("You chose to release the villager, but the village's aggression rating didn't change.")
                : StringForKey("You chose to release the villager, and the village's aggression rating increased to %@.",
                    village.AggressionLevel.Localized()));
        }
    }

    private static Happening? Encounter(LMGame game, Chance chance)
    {
        if (AnyVillage(game, chance) is not { HasBeenContacted: false } village || !chance.TRRandPercent(50)) return null;

        var endsBadly = chance.TRRandPercent(50);
        return new(StringForKey("First Contact"),
            StringForKey("A native villager from %@ has stumbled across one of your teams in the field, precipitating an unexpected first contact "
                + "scenario.\n\n%@", village.Name, endsBadly
                ? StringForKey("Unfortunately, the surprised workers reacted without thinking, and the villager was killed. This has set a very "
                    + "bad precedent for our future relations with %@.", village.Name)
                : StringForKey("Luckily, the workers responded better than we could have hoped. They put down their tools, shared their lunch, and "
                    + "made a friend, who took them home to meet the whole village. No diplomat could have done better.")))
        {
            IsLarge = true,
            Effect = () =>
            {
                village.ChangeHappiness(endsBadly ? -0.2f : 0.2f);
                village.FirstContact(game, waits: true);
            },
        };
    }

    private static Happening? Revolution(LMGame game, Chance chance)
    {
        if (AnyVillage(game, chance) is not { } village || !chance.TRRandPercent(30)) return null;

        var isFriend = village.Happiness(game) > 0.9f;
        var government = !isFriend ? Other(village.GovernmentStructure, () => (NativeGovernmentStructure)chance.TRRandBetween(0, 8))
            : game.Politics <= 0 ? NativeGovernmentStructure.Democracy : NativeGovernmentStructure.Plutocracy;
        if (government == village.GovernmentStructure) return null;

        return new(StringForKey("Revolution"),
            StringForKey("A political revolution has erupted in %@! The natives are demanding immediate change, and calling for a new style of "
                + "government.\n\n%@", village.Name, (isFriend, government) switch
            {
                (false, _) => StringForKey("Preparations are already being made for the new %@ society.", government.Localized()),
                (_, NativeGovernmentStructure.Democracy) => StringForKey("Due to their overwhelmingly favorable attitude toward you, they are "
                    + "adopting a Democratic government very similar to your own."),
                _ => StringForKey("Due to their overwhelmingly favorable attitude toward you, they are adopting a Plutocratic government very "
                    + "similar to your own."),
            }))
        {
            IsLarge = true,
            Effect = () => village.GovernmentStructure = government,
        };
    }

    private static Happening? NewFaith(LMGame game, Chance chance)
    {
        if (AnyVillage(game, chance) is not { } village || !chance.TRRandPercent(30)) return null;

        var religion = Other(village.ReligionType, () => (NativeReligionType)chance.TRRandBetween(0, 7));
        return new(StringForKey("A Leap of Faith"),
            StringForKey("A new religious movement has begun in %@, and every evening more people gather to listen. Those who came to mock the "
                + "teachings of %@ have stayed to discuss them, and soon the shrines, the songs and the festivals of %@ will no longer be what "
                + "they were.",
                village.Name, religion.Localized(), village.Name))
        {
            IsLarge = true,
            Effect = () => village.ReligionType = religion,
        };
    }

    private static Happening? FreshStart(LMGame game, Chance chance)
    {
        if (game.Natives.TotalToleranceScore(game) < LeastTolerance) return null;
        if (AnyVillage(game, chance) is not { } parent || !chance.TRRandPercent(20)) return null;
        if (LMNatives.FindGround(game, DaughtersTries) is not { } ground) return null;

        var name = LMSite.InventedName(chance);
        return new(StringForKey("A Fresh Start"),
            StringForKey("A group of natives from the village of %@ have packed up their tools, their seeds and their grandparents, and founded a "
                + "new village called %@. For now they live and pray as they did at home, but it won't be long until %@ goes its own way.",
                parent.Name, name, name))
        {
            IsLarge = true,
            Effect = () => parent.FoundChildVillage(game, ground, name),
        };
    }

    /// <summary>Whether the planet suits them can't be told before there is a species. It stays only if the event happens.</summary>
    private static Happening? Discovery(LMGame game, Chance chance)
    {
        if (!chance.TRRandPercent(5)) return null;

        var natives = game.Natives;
        var species = natives.HasPopulated ? natives : LMNatives.DrawSpecies(game);
        if (species.TotalToleranceScore(game) < LeastTolerance || LMNatives.FindGround(game) is not { } ground) return null;

        var name = LMSite.InventedName(chance);
        return new(StringForKey("Village Discovered"),
            StringForKey("A previously-uncontacted tribe has been discovered in a remote corner of the Earth, in a village that its people call "
                + "%@. They have watched our satellites cross their sky for generations, and never asked whose they are.\n\nShould we introduce "
                + "ourselves, or leave them in peace?", name))
        {
            Picture = "Icon_Natives",
            Effect = () =>
            {
                natives.TakeSpecies(species);
                (natives.SpeciesType, natives.SpeciesName, natives.SpeciesScientificName) = (NativeSpeciesType.Mammalian, "Human", "Homo sapiens");
                natives.AddVillage(game, ground, name);
            },
        };
    }

    private static Happening? Outbreak(LMGame game, Chance chance)
    {
        if (game.Independence is <= 0.33 or >= 0.99 || !chance.TRRandPercent(100 * game.Independence)) return null;
        if (game.RandomCity(includeMoons: true) is not { } city) return null;

        var killed = Math.Min(Math.Round(city.Population), chance.People(0.5 * city.Population, 1.2 * city.Population));
        return new(StringForKey("Lethe Plague"),
            StringForKey("An outbreak of the Lethe Plague has hit %@! Officials are rushing in to minimize the damage, but reports indicate that "
                + "%@ people have already been lost.", city.Name, NumberText.Of(killed)))
        {
            Effect = () => city.ChangePopulation(-killed),
        };
    }

    private static LMVillage? AnyVillage(LMGame game, Chance chance) => game.Natives.Villages.RandomObject(chance);

    private static T Other<T>(T old, Func<T> draw) where T : struct, Enum
    {
        T drawn;
        do drawn = draw();
        while (drawn.Equals(old));

        return drawn;
    }
}
