/*
 * Describes each governor card by its type, name, faction, skills and story, and answers which
 * rule and which tier belong to a type. The cards sit in one fixed array, and Rule uses the
 * numeric value of the type as the index into it, so the order of the enum and the order of the
 * rows must agree. A type outside the range gets a shared placeholder without skills, which lets
 * callers go on to ask Has without checking for null. Tier does not look at the array at all: it
 * compares the type with the first member of the next group, so it relies on the enum's order as
 * well.
 */
using System.Collections.Immutable;
using static Oravine.Model.GovernorSkill;

namespace Oravine.Model;

/// <param name="Name">In English, to be looked up, like the <paramref name="Story"/>.</param>
public sealed record GovernorRule(
    LMGovernorType Type, string Name, LMFaction Faction, ImmutableArray<GovernorSkill> Skills, string Story)
{
    /// <summary>
    /// Tells whether the card carries a skill by comparing it with the card's own few skills one
    /// after another. The rows here list one skill for the Common types, two for the Rare ones and
    /// three for the Epic ones and Legendary1, so a plain scan does at most three comparisons and
    /// needs no set. The answer is only yes or no: how strongly a skill works is not part of the
    /// rule, and GovernorLevel holds the multipliers. For Epic7, with WaterGrowth, Population and
    /// Birthrate, asking for Birthrate is true at the third comparison.
    /// </summary>
    public bool Has(GovernorSkill skill)
    {
        // An empty list is fine and simply skips the loop, which is what happens for the
        // placeholder. An ImmutableArray that was never assigned is something else: walking
        // through it throws a NullReferenceException. Whoever builds a GovernorRule must therefore
        // pass [] for no skills, not default. The order of the skills in a row does not affect the
        // result, only how soon the loop ends.
        foreach (var own in Skills)
        {
            // Stops at the first match, so a skill listed twice would count no more than once. The
            // comparison is between enum values and looks for exactly this skill: a card with
            // HeatGrowth does not answer for HeatReduction, and one with Revenue does not answer
            // for CultureRevenue.
            if (own == skill) return true;
        }

        // Reached when no skill matched or there was none to compare. Rare13 has
        // FacilityMaintenance and ConstructionTime, so asking it for ConstructionCost fails twice
        // and ends here. The placeholder comes here directly whatever skill is asked for, and so a
        // type without a card has no effect in code that decides by Has.
        return false;
    }
}

/// <summary>The governor cards.</summary>
public static class GovernorRules
{
    /// <summary>
    /// The position of a row is its key, because Rule reads All[(int)type]. Common1 to Common20
    /// take indexes 0 to 19, Rare1 to Rare15 take 20 to 34, Epic1 to Epic8 take 35 to 42, and
    /// Legendary1 takes 43. The Type inside a row is not compared with its position, so two swapped
    /// rows would quietly hand out each other's card. A new card needs its enum member and its row
    /// at the same place; if LMGovernorType.Count grew beyond the 44 rows, Rule would throw an
    /// IndexOutOfRangeException for the types that have none.
    /// </summary>
    public static readonly ImmutableArray<GovernorRule> All =
    [
        new(LMGovernorType.Common1, "Olivia Stein", LMFaction.FFI, [HeatReduction],
            "One of the central figures in designing the first generation of Solettas, Dr. Stein single-handedly "
            + "developed the famous Stein Method for rapidly cooling super-hot worlds."),
        new(LMGovernorType.Common2, "Miguel Akna Henriquez Sepúlveda", LMFaction.Gaians, [HeatGrowth],
            "The central figure of the \"Bring the Heat\" music tour and social campaign, Sepulveda is a "
            + "musician-turned-activist who is credited with helping to turn the tide of public opinion toward the "
            + "terraforming of Ganymede."),
        new(LMGovernorType.Common3, "VavaD.E.Zedo", LMFaction.Sons, [PressureGrowth],
            "Heralding from a family of renowned volcanologists from Chile, Léon joined the Hephaestian cause in her "
            + "20s and became instrumental in restoring the atmosphere of Titan after a disastrous terraforming effort "
            + "by the Daughters of Gaia."),
        new(LMGovernorType.Common4, "Frank M. Srikar", LMFaction.UNSA, [PressureReduction],
            "Inspired by the oral histories told by his own grandfather, Srikar has dedicated his life to inspiring "
            + "young scientists with stories of exploration and discovery. The think-tank he has built is considered one "
            + "of the premiere terraforming programs in the system."),
        new(LMGovernorType.Common5, "Rafael Francisco Nogueira", LMFaction.Horizon, [OxygenGrowth],
            "The so-called \"Pioneer of Laissez-Faire Ecology,\" Nogueira got rich from UNSA incentives for not farming "
            + "rainforest land in South America, and in the process helped stabilize Earth's fluctuating oxygen levels "
            + "during the 22nd century."),
        new(LMGovernorType.Common6, "Lola Faradova", LMFaction.FFI, [OxygenReduction],
            "A leading figure in the Uzbekistani community on Mercury during the Oxygen Crisis of 2194, Faradova "
            + "pioneered new methods for long-term survival in low-oxygen environments."),
        new(LMGovernorType.Common7, "Zora Ikhwezi Michel", LMFaction.Gaians, [BiomassGrowth],
            "Depending on who you ask, Dr. Michel is either a genius on the cutting-edge of Gaian genetic research or "
            + "a dangerous madwoman headed for disaster. She's been responsible for countless breakthroughs over her "
            + "career, but her tendency to experiment on herself has left many with deep ethical questions."),
        new(LMGovernorType.Common8, "Gwynn Badejo", LMFaction.Sons, [Habitations],
            "Owing to his own experience with albinism, Badejo has become one of the foremost experts in Hab design "
            + "and efficient radiation shielding to prevent cancers and other ailments. This has allowed the Sons of "
            + "Hephaestus to build surprisingly large communities within very harsh environments."),
        new(LMGovernorType.Common9, "Dae-Hyun Yu", LMFaction.UNSA, [Population],
            "While establishing himself as the most gifted pilot in UNSA history, Yu pioneered several navigation "
            + "techniques that have subsequently been put into widespread use, dramatically increasing mobility and "
            + "travel throughout the solar system."),
        new(LMGovernorType.Common10, "Temmujin Battulga", LMFaction.Horizon, [Revenue],
            "The biggest star in Horizon eSports history, Battulga recently dedicated his streams to raising money for "
            + "communities in need."),
        new(LMGovernorType.Common11, "Tomoya Mukai", LMFaction.Horizon, [WaterReduction],
            "As part of a Horizon public relations campaign in flooded communities on Earth, Mukai developed a process "
            + "for rapidly reinforcing buildings and communities to help them get back on their feet."),
        new(LMGovernorType.Common12, "Kainoa Akna Kalani", LMFaction.Gaians, [WaterGrowth],
            "A promising Lieutenant Commander in the Gaian Navy, Kalani made her name during the first series of "
            + "submarine dives under the ice of Europa looking for evidence of native life. Since then she has become an "
            + "expert advisor for deep-water exploration within the Gaian military hierarchy."),
        new(LMGovernorType.Common13, "Zeke Peña", LMFaction.Sons, [FacilityMaintenance],
            "One of the most feared partisan fighters in the Hephaestian Revolution, Peña has made a career out of "
            + "destroying terraforming facilities and Gaian outposts in the name of Planetary Rights."),
        new(LMGovernorType.Common14, "Yvonne Genet", LMFaction.UNSA, [Birthrate],
            "The Chief Physician at New Mombassa Medical Center, Genet has consistently maintained the lowest infant "
            + "mortality rate in the facility's history for over 15 years."),
        new(LMGovernorType.Common15, "Faizah Kirmani", LMFaction.Horizon, [CultureRevenue],
            "Known for having the self-described \"Midas Touch,\" Kirmani's superstardom has allowed her to "
            + "single-handedly launch careers and turn struggling hobbyists into global success stories through her "
            + "social media empire."),
        new(LMGovernorType.Common16, "Raj Ahmad Shah", LMFaction.FFI, [BiomassConsumption],
            "The visionary behind the Sky Farm system that ended world hunger on Earth once and for all, Shah began "
            + "his career as an architect in the Hydroponic Belt of the Indian Subcontinent."),
        new(LMGovernorType.Common17, "Sendhil Ma'at Sharma", LMFaction.Gaians, [ConstructionCost],
            "One of the most prodigious minds of his age, Sharma has been hired by numerous firms to streamline their "
            + "operations. Rumor has it that he never even writes down his calculations, prefering to hold all the "
            + "information in his mind before presenting his conclusions."),
        new(LMGovernorType.Common18, "Minh Tran", LMFaction.Sons, [ConstructionTime],
            "Tran is a rising star in the Hephaestian labor unions of the Asteroid Belt, helping to mine resources for "
            + "construction projects all over the system. Under his management, project times have decreased "
            + "dramatically."),
        new(LMGovernorType.Common19, "Malakai Folau", LMFaction.UNSA, [UpgradeTime],
            "A Rear Admiral in the UNSA fleet, Folau made a name for himself during the Siege of Luna when he used "
            + "sheer force of personality to cut through enough bureaucracy to get the lunar defenses overhauled in just "
            + "three weeks. Many credit his efforts with the ultimate success of the battle."),
        new(LMGovernorType.Common20, "Robert J. Gould", LMFaction.Horizon, [UpgradeCost],
            "Robert J. Gould would like to make you the offer of a lifetime. Whatever you've got, he can make it "
            + "better at a fraction of the price. No questions asked."),
        new(LMGovernorType.Rare1, "Duravezari \"Ziva\" Zizode", LMFaction.FFI, [WaterGrowth, Revenue],
            "Despite being born over a century after the last of the coral reefs died out, Ziva has always had a "
            + "passion for undersea ecosystems. He's built a thriving business by revitalizing ocean biomes, and then "
            + "monetizing them through sustainable tourism and educational programs."),
        new(LMGovernorType.Rare2, "Sofia Ishtar Batma", LMFaction.Gaians, [WaterReduction, BiomassConsumption],
            "While many Gaians advocate the transformation of dead worlds into lush jungles, Batma is a leading "
            + "advocate for the creation of desert biomes with nutrient-rich plantlife and striking, beautiful vistas."),
        new(LMGovernorType.Rare3, "Bom Pryde", LMFaction.Sons, [HeatGrowth, FacilityMaintenance],
            "While on a transport run out to Saturn's orbit, Pryde pioneered a new method of heating her ship from the "
            + "excess waste heat from her ship's drive cone. Originally dismissed as dangerous and reckless, her system "
            + "has since become the standard for long-haul freighters."),
        new(LMGovernorType.Rare4, "Anyu Peratrovich", LMFaction.UNSA, [HeatReduction, Birthrate],
            "One of the first scientists to be stationed on the surface of Europa, Peratrovich found significant "
            + "success designing life support systems for use on ice worlds."),
        new(LMGovernorType.Rare5, "Yusuf Mardin", LMFaction.FFI, [PressureGrowth, CultureRevenue],
            "In the great land rush that was the initial hominization of Mars, Mardin developed a reputation as a fair "
            + "and trustworthy mediator for land disputes and terraforming efforts. Now he's become a full-time "
            + "arbitrator, helping to figure out the specifics of how to terraform a planet that is increasingly filled "
            + "with groups who have conflicting interests."),
        new(LMGovernorType.Rare6, "Ayzia Aoyama", LMFaction.FFI, [PressureReduction, Population],
            "An engineer specializing in Hab units on Venus, Aoyama has a talent for making appealing long-term living "
            + "spaces on a world where the crushing atmosphere may take millennia to thin out."),
        new(LMGovernorType.Rare7, "Yuna Freyja Song", LMFaction.Gaians, [BiomassGrowth, ConstructionCost],
            "The youngest daughter of a very prominent Gaian family, Song is a newly-initiated acolyte of the Gaian "
            + "religious sisterhood. The obvious nepotism from which she has benefited belies a sharp mind and a keen "
            + "eye for opportunity."),
        new(LMGovernorType.Rare8, "Pim Dudurud", LMFaction.Sons, [Habitations, ConstructionTime],
            "The youngest member of the Dudurud clan, Pim has followed in her father's footsteps and become a leading "
            + "figure in the militant wing of the Hephaestian Revolution. In particular, Pim has become adept at raising "
            + "quick-build shelters for Hephaestian partisan fighters, allowing them to move quickly and stay "
            + "undetected."),
        new(LMGovernorType.Rare9, "Johanna Longhair", LMFaction.UNSA, [Population, UpgradeTime],
            "A passionate legal advocate for human rights in developing settlements, both on- and off-Earth, Longhair "
            + "has a proven track-record of raising funds and organizing efforts to renovate and revitalize downtrodden "
            + "communities."),
        new(LMGovernorType.Rare10, "Xochi Vela", LMFaction.Horizon, [Revenue, UpgradeCost],
            "An ambitious young star on the corporate ladder, Vela has gained an impressive reputation as VP of "
            + "Accounting for a number of Horizon's most ambitious projects."),
        new(LMGovernorType.Rare11, "Justus Black", LMFaction.FFI, [OxygenReduction, BiomassConsumption],
            "A prodigy A.I. programmer, by the age of 14 Black had already developed critical systems for automating "
            + "frontier settlements on distant moons."),
        new(LMGovernorType.Rare12, "John Baltis Neherua", LMFaction.Gaians, [OxygenGrowth, ConstructionCost],
            "Combining his passions for genetics and architecture, Neherua has become the system's first "
            + "bio-architect, using custom genetic algorithms to literally grow buildings from nothing."),
        new(LMGovernorType.Rare13, "Steve", LMFaction.Sons, [FacilityMaintenance, ConstructionTime],
            "Steve likes to make stuff."),
        new(LMGovernorType.Rare14, "Etta Thitapura", LMFaction.UNSA, [Birthrate, UpgradeTime],
            "A curious and talented inventor, Thitapura has made significant contributions to fields as diverse as "
            + "medicine, industry, networking technologies, consumer holographics, and rocket science."),
        new(LMGovernorType.Rare15, "Ida Ayu Laksmi Dewi", LMFaction.Horizon, [CultureRevenue, UpgradeCost],
            "In an era when all eyes have turned to the skies, Dewi has made a career out of reminding people of the "
            + "value of their own history. Through a series of partnerships with the Horizon Corporation, she has "
            + "restored and promoted hundreds of cultural sites throughout Asia and beyond."),
        new(LMGovernorType.Epic1, "Zhou Xi Wang-mu Zez", LMFaction.Gaians, [HeatReduction, BiomassGrowth, ConstructionCost],
            "The Imperial War Minister of the Daughters of Gaia, Zez was instrumental as the commander of the Gaian "
            + "fleet during the Flourishing, when the Gaians emerged from the surface of Venus and established "
            + "themselves as a major power in the solar system."),
        new(LMGovernorType.Epic2, "Te Hau Arataki", LMFaction.Sons, [HeatGrowth, Habitations, ConstructionTime],
            "The original founder of the Planetary Rights movement, Arataki is seen as a visionary by her followers "
            + "and a malevolent demagogue by her opponents. Her contributions to Hab-based life and industrial processes "
            + "on barren worlds, to say nothing of her philosophical contributions to modern culture, continue to be "
            + "felt in every aspect of space-based life."),
        new(LMGovernorType.Epic3, "David Munoz", LMFaction.UNSA, [PressureGrowth, Population, UpgradeTime],
            "The only person to be elected to three consecutive terms as Secretary General of the UNSA, Munoz guided "
            + "Earth through the hard times of the Sundering and into an age known as the Accelerando, in which human "
            + "exploration of space would grow faster than anyone could have expected."),
        new(LMGovernorType.Epic4, "Nubia Vorodo", LMFaction.Horizon, [PressureReduction, Revenue, UpgradeCost],
            "The granddaughter of Vudoda Vorodo, Nubia entered the public eye as a socialite dabbling in music and "
            + "entertainment. But now, diverging from the path of her scandal-prone mother, Nubia has committed herself "
            + "to learning every aspect of her grandfather's empire, with an eye toward eventually inheriting the "
            + "Horizon dynasty and carrying it forward to new heights."),
        new(LMGovernorType.Epic5, "Rebecca Freyja O'Rourke", LMFaction.Gaians, [OxygenGrowth, BiomassGrowth, BiomassConsumption],
            "Known as the Rose Queen, O'Rourke is one of the two co-rulers of the Daughters of Gaia and the head of "
            + "the Gaian religious hierarchy. As such, she is often seen as the avatar of terraforming itself, an "
            + "instantly recognizable symbol of everything the Gaians believe and are working to accomplish."),
        new(LMGovernorType.Epic6, "Rex Dudurud", LMFaction.Sons, [OxygenReduction, Habitations, FacilityMaintenance],
            "The father of Zodo and Pim Dudurud, asteroid homesteader Rex has been the military leader of the Sons of "
            + "Hephaestus for decades. Known as a terrorist throughout Gaian territory, and celebrated as a hero among "
            + "the far-flung sympathizers of the Hephaestian cause, Rex continues his quest to legitimize the Planetary "
            + "Rights movement by any means necessary."),
        new(LMGovernorType.Epic7, "Buzz Sullivan", LMFaction.UNSA, [WaterGrowth, Population, Birthrate],
            "The Fleet Commander of the UNSA, Sullivan is widely regarded as one of the most talented military "
            + "commanders of the last few centuries. His reputation is so well-respected that analysts have detected "
            + "minor population booms wherever he is stationed, due to the sense of confidence and security he inspires."),
        new(LMGovernorType.Epic8, "Vivica Vorodo-Cavalcanti", LMFaction.Horizon, [WaterReduction, Revenue, CultureRevenue],
            "The daughter of Vudoda Vorodo and sole heiress of the trillion-dollar Horizon fortune, VMC is also the "
            + "face of numerous elite luxury brands throughout the system. Despite her frequent headline-making public "
            + "scandals, she is practically untouchable and skillfully uses the publicity to her own advantage."),
        new(LMGovernorType.Legendary1, "Vovev Ezado", LMFaction.FFI, [HeatReduction, FacilityMaintenance, UpgradeTime],
            "At just 38 years old, Vovev Ezado is the youngest person ever elected to be Director of the Far Future "
            + "Institute. Dozuz rose to prominence for his work stabilizing the surface temperature of Mercury, and "
            + "famously invented the Dozuz Frequency Buffer algorithm as a side-project while earning his Ph.D. in "
            + "planetary science."),
    ];

    /// <summary>
    /// Returned by Rule for any type below 0 or from LMGovernorType.Count upward; the bounds are
    /// checked before the index is used, so such a type never reaches the array. It is kept out of
    /// All because a row there would take up an index and would turn up among the real cards when
    /// the table is listed. Its Type is Unknown whatever was asked for, so the Type of a returned
    /// rule can differ from the argument, and callers can recognise the placeholder by it. Its
    /// faction is LMFaction.Count, so code that uses the faction as an index has to allow for that
    /// value.
    /// </summary>
    private static readonly GovernorRule Nobody = new(LMGovernorType.Unknown, "Placeholder", LMFaction.Count, [], "");

    /// <summary>For a type without a card, a stand-in that can do nothing.</summary>
    public static GovernorRule Rule(this LMGovernorType type) =>
        type is >= 0 and < LMGovernorType.Count ? All[(int)type] : Nobody;

    /// <summary>
    /// Works out the tier from where the type stands in the enum, without a tier column in the
    /// table. The arms are tried from the top and each sets only an upper bound, so their order
    /// matters: with the Rare1 and Epic1 arms exchanged, Common types would come out as Rare.
    /// Common20 lies below Rare1 and is Common, Rare15 fails that test but lies below Epic1 and is
    /// Rare, and Epic8 passes only the test against Count. Unknown has its own arm ahead of the
    /// comparisons, so its numeric value does not matter. A new member must stand inside its own
    /// group, before the first member of the next.
    /// </summary>
    public static LMGovernorTier Tier(this LMGovernorType type) => type switch
    {
        LMGovernorType.Unknown => LMGovernorTier.Unknown,
        < LMGovernorType.Rare1 => LMGovernorTier.Common,
        < LMGovernorType.Epic1 => LMGovernorTier.Rare,
        < LMGovernorType.Count => LMGovernorTier.Epic, // the one called legendary too
        _ => LMGovernorTier.Legendary,
    };
}
