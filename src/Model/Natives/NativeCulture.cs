/*
 * Numbers the traits of native peoples and turns them into words for the player. Each Localized
 * method makes a zero-based index of its enum value, and Word looks up the English text at that
 * place and has it translated. Lists and enums are tied by position alone, so a new value needs
 * its word at the same place.
 */
using System.Collections.Immutable;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// Saved by number.

public enum NativeSpeciesType { Mammalian, Reptilian, Insectoid, Avian, Unclassifiable, Count }

/// <summary>
/// Starts at 1, so Localized takes StoneAge off before it looks up the word.
/// </summary>
public enum NativeTechnologyLevel { StoneAge = 1, BronzeAge, IronAge, PreIndustrial, Industrial }

/// <summary>
/// Runs from -2 to 2 with Neutral at 0; Localized shifts that to 0 to 4.
/// </summary>
public enum NativeAggressionLevel { Pacifist = -2, Defensive, Neutral, Aggressive, Hyperaggressive }

public enum NativeReligionType { Athiesm, Animism, Polytheism, Monotheism, Philosophy, Shamanism, AncestorWorship, Dualism }

public enum NativeSocialStructure { Patriarchy, Matriarchy, Gerontocracy, Tribalism, Egalitarianism }

public enum NativeGovernmentStructure { Anarchy, Despotism, Monarchy, Republic, Democracy, Commune, Oligarchy, Theocracy, Plutocracy }

public enum NativeMissionType { Stealth, Diplomacy, Conquest, Count }

/// <summary>The words for a people's customs, in the player's language. A number beyond the list counts as its last.</summary>
public static class NativeWords
{
    private static readonly ImmutableArray<string> TechLevels = ["Stone Age", "Bronze Age", "Iron Age", "Pre-Industrial", "Industrial"];

    private static readonly ImmutableArray<string> AggressionLevels = ["Pacifist", "Defensive", "Neutral", "Aggressive", "Hyper-Aggressive"];

    private static readonly ImmutableArray<string> Religions =
        ["Atheism", "Animism", "Polytheism", "Monotheism", "Philosophy", "Shamanism", "Ancestor Worship", "Dualism"];

    private static readonly ImmutableArray<string> Societies =
        ["Patriarchy", "Matriarchy", "Gerontocracy", "Tribalism", "Egalitarianism"];

    private static readonly ImmutableArray<string> Governments =
        ["Anarchy", "Despotism", "Monarchy", "Republic", "Democracy", "Commune", "Oligarchy", "Theocracy", "Plutocracy"];

    /// <summary>
    /// Has no word for Count, whose index 5 therefore gives "Unclassifiable".
    /// </summary>
    private static readonly ImmutableArray<string> Species = ["Mammalian", "Reptilian", "Insectoid", "Avian", "Unclassifiable"];

    public static string Localized(this NativeTechnologyLevel level) => Word(TechLevels, level - NativeTechnologyLevel.StoneAge);
    public static string Localized(this NativeAggressionLevel level) => Word(AggressionLevels, level - NativeAggressionLevel.Pacifist);
    public static string Localized(this NativeReligionType religion) => Word(Religions, (int)religion);
    public static string Localized(this NativeSocialStructure society) => Word(Societies, (int)society);
    public static string Localized(this NativeGovernmentStructure government) => Word(Governments, (int)government);
    public static string Localized(this NativeSpeciesType species) => Word(Species, (int)species);

    /// <summary>
    /// Numbers below the list end at the last word as well: a technology level of 0 becomes index
    /// -1 and reads "Industrial".
    /// </summary>
    private static string Word(ImmutableArray<string> words, int index) =>
        StringForKey(index >= 0 && index < words.Length ? words[index] : words[^1]);
}
