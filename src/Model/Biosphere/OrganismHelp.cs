/*
 * Supplies the explanatory paragraphs behind a worksheet's question marks, which the section
 * builders in Worksheet fetch while they lay out their rows. Most of these methods take nothing
 * and return fixed text, while Predation fills in the amounts of the habitat it is given. The
 * texts are looked up anew at each call, with nothing kept in between. The English text itself is
 * the lookup key, so a changed letter here is also a changed key. Several paragraphs describe rows
 * and rules that live in Worksheet, Support and SpeciesEffects, and have to change along with
 * them.
 */
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>What stands behind the question marks of a worksheet, paragraph by paragraph.</summary>
internal static class OrganismHelp
{
    /// <summary>
    /// The four factors are the four range rows of Worksheet.Environment: heat, pressure, oxygen
    /// and water. The Tolerance Score named last is read from the forecast there and shown again as
    /// the first factor in Worksheet.Health.
    /// </summary>
    public static ImmutableArray<string> Environment() =>
    [
        StringForKey("A species's relationship to its environment is the first step in introducing it into the biosphere."),
        StringForKey("The species must be able to at least tolerate the conditions on your planet, or it will die out at once. How close "
            + "they come to its ideal decides how well it thrives."),
        StringForKey("Each of the four terraforming factors is represented by a bar. In its middle the species scores a perfect 1.0, at "
            + "either end 0.0, which nothing survives."),
        StringForKey("These four values are then averaged to define the Tolerance Score, which returns in the Health section below."),
    ];

    /// <summary>
    /// The three kinds match the Micro, Plant and Animal amounts of Support, so a fourth kind would
    /// need a new text here too.
    /// </summary>
    public static ImmutableArray<string> SupportReceived() =>
    [
        StringForKey("Every organism depends on other organisms to exist."),
        StringForKey("Sometimes it's for food (such as wolves eating deer), sometimes for shelter (such as birds nesting in trees), and "
            + "sometimes others have to make life possible in the first place, as microbes do for every plant."),
        StringForKey("In Oravine, these relationships are represented as one of three kinds of Support: Microbe (Blue), Plant (Green) "
            + "and Animal (Red)."),
        StringForKey("This section shows the Support requirements for the species, and scores how much of them your biosphere can meet."),
        StringForKey("Only microorganisms require no Support at all, so they will form the base of your ecosystem."),
    ];

    /// <summary>
    /// The percent sign of the +15% stands single because this text is passed without arguments;
    /// Predation passes some and has to double it.
    /// </summary>
    public static ImmutableArray<string> Modifiers() =>
    [
        StringForKey("Modifiers are factors that can influence a species's health from outside, for better or for worse."),
        StringForKey("For example, a species might experience a +15% boost to its health as a popular pet, or a penalty once poachers "
            + "take an interest in it."),
        StringForKey("These modifiers cannot be created or removed by you. They come about through random events alone."),
        StringForKey("Instead, you must react to them when necessary: by protecting the species, by culling it, or by designing an "
            + "organism that restores the balance."),
    ];

    /// <param name="predation">What it adds to the health, as a share.</param>
    public static ImmutableArray<string> Predation(LZIdoveismTier tier, in Habitat habitat, double predation)
    {
        // The nouns name the species's own tier and the one that lives on it. The last case takes
        // in carnivores, who have no tier above them and are therefore hunted by their own kind.
        var (prey, hunters) = tier switch
        {
            LZIdoveismTier.Micro => (StringForKey("microbes"), StringForKey("plants")),
            LZIdoveismTier.Plant => (StringForKey("plants"), StringForKey("herbivores")),
            LZIdoveismTier.Herbivore => (StringForKey("herbivores"), StringForKey("carnivores")),
            _ => (StringForKey("carnivores"), StringForKey("other carnivores")),
        };
        // The seven arguments fill the placeholders strictly in order, with prey used twice, so a
        // reworded text must keep that order. Support.Of counts herbivores and carnivores both as
        // Animal, so for these two tiers the amounts are the same and just the nouns differ. The
        // share is turned into percent: 0.15 gives "+" and 15, while a negative share gets no
        // prefix of its own.
        return
        [
            StringForKey("A species's health has to factor in its predators as well as its prey, since each keeps the other in check."),
            StringForKey("Too many wolves will devastate a herd of deer, but without any wolves the deer will graze until nothing is "
                + "left for them."),
            StringForKey("In this specific case, your %@ are providing %.1f Support while your %@ require %.1f Support, resulting in a "
                + "Predation Bonus for your %@ of %@%.0f%%.",
                prey, NumberText.Of(habitat.SupportOffered.Of(tier), 1), hunters, NumberText.Of(habitat.SupportRequired.Of(tier), 1), prey,
                predation >= 0 ? "+" : "", NumberText.Of(predation * 100)),
        ];
    }

    /// <summary>
    /// Right and left are the sign of Conservation: Worksheet.Health labels a value below 0 as
    /// culling. Both directions cost credits, since ConservationCost takes the absolute value, so
    /// -0.2 costs as much as 0.2.
    /// </summary>
    public static ImmutableArray<string> Conservation() =>
    [
        StringForKey("When a species becomes endangered or threatens to overrun everything else, you can step in yourself."),
        StringForKey("Through the spending of credits, you can influence its health in either direction: to the right the slider "
            + "protects the species, to the left it has it culled."),
        StringForKey("These changes will not be immediate, but they shift the projected health, and the species will follow it for as "
            + "long as you keep up the effort."),
    ];

    /// <summary>
    /// Follows the rows of Worksheet.Health from top to bottom: three factors, conservation, the
    /// projected goal, then birthrate times culture. If a row moves there, this text has to move
    /// with it.
    /// </summary>
    public static ImmutableArray<string> Health() =>
    [
        StringForKey("The health of your species is determined by multiplying its Tolerance Score, its Support Score and its Modifiers."),
        StringForKey("This is then influenced by any conservation efforts, which gives the Projected Health: the goal that the species "
            + "is moving towards."),
        StringForKey("Your species's birthrate is then multiplied by any cultural bonuses to the growth of life. The result is the Total "
            + "Growth Rate, which tells how many percent closer to its goal the species comes each minute."),
        StringForKey("Note: An imperfect health score is not necessarily a problem. Few species on Earth ever had a world exactly to "
            + "their taste, and most of them did very well for millions of years."),
        StringForKey("This is just a measure of your species's success compared to what it could achieve under more favorable conditions."),
    ];

    /// <summary>
    /// The halving in the example is what Support's multiplication yields: 2 Plant times 0.5 leaves
    /// 1 Plant and the other kinds at 0.
    /// </summary>
    public static ImmutableArray<string> SupportOffered() =>
    [
        StringForKey("Just as every organism requires support from the tier below, it offers support to the one above. This is how life "
            + "builds on life."),
        StringForKey("For example, a gazelle receives Plant Support from the grass it eats, and offers Animal Support to the lion."),
        StringForKey("This is influenced by the species's current health, so a species that offers 2 Support at full health only offers "
            + "1 once its health has dropped to 50%."),
    ];

    /// <summary>
    /// EffectsOnPlanet scales by CurrentHealth / 100, hence 2 mK at full health and 2 × 0.5 = 1 at
    /// 50%. The last paragraph rests on Worksheet.Effect, which tests the unrounded amount for 0:
    /// 0.001 counts as an effect although two decimals show none of it.
    /// </summary>
    public static ImmutableArray<string> Effects() =>
    [
        StringForKey("This section allows you to see what effects the species has on your planet: on its temperature, oxygen, population "
            + "and economy."),
        StringForKey("Many species will have no effect at all, only certain genes enable these effects."),
        StringForKey("Note: These effects are influenced by an organism's current health. A species that warms the planet by 2 mK/min at "
            + "full health only adds 1 mK/min at 50%."),
        StringForKey("If the icon is lit up but the effect is 0, the species does have an effect, but one that is still too "
            + "small to be listed here."),
    ];

    /// <summary>
    /// It calls itself the final section, which holds as long as Worksheet.Of puts the genes last.
    /// </summary>
    public static ImmutableArray<string> Genes() =>
    [
        StringForKey("This final section is simply reference, a way to look up which genes the species is made of."),
        StringForKey("Tapping each row will show you the details for that particular gene."),
    ];
}
