using Oravine.Core;

namespace Oravine.Model;

/// <summary>One effect on a zone. Money counts as it is paid, with a running culture boost.</summary>
public sealed record BackgroundEffect(string Name, long Year, double Amount);

/// <summary>Named effects that a game, a site or an organism carries for good, each told per game month.</summary>
public sealed partial class LMBackgroundEffects
{
    // Every tick asks for every sum. Entries come and go, but their numbers stay as they are.
    private readonly Dictionary<string, double> sums = [];
    private (int Count, LMDictionary? Last) summed;

    /// <summary>Each with its "name" and "year", and a number for every zone it acts on, such as "heat" or "money".</summary>
    public List<LMDictionary> Effects { get; set; } = [];

    public int CountOfEffects() => Effects.Count;

    public LMDictionary? EntryWithName(string name) => Effects.Find(entry => entry.ValueForKey("name") == name);

    /// <summary>Names are stored as the player read them then, in whatever language that was.</summary>
    /// <param name="words">In its placeholders, to be looked up as well.</param>
    public LMDictionary? EntryWithNameInAnyLanguage(string key, params string[] words)
    {
        if (Effects.Count == 0) return null;

        var names = Language.All.Select(language => Placeholders.Fill(
            LMLocalization.StringForKeyAndLanguage(key, language.Name),
            [.. words.Select(word => LMLocalization.StringForKeyAndLanguage(word, language.Name))])).ToHashSet();
        return Effects.Find(entry => names.Contains(entry.ValueForKey("name") ?? ""));
    }

    public void AddEntryWithEffects(LMGame game, string name, LMDictionary entry) =>
        AddEntryWithEffectsIsExclusive(game, name, entry, exclusive: false);

    /// <param name="exclusive">Refuses a second entry of the same name.</param>
    public bool AddEntryWithEffectsIsExclusive(LMGame game, string name, LMDictionary entry, bool exclusive)
    {
        if (exclusive && EntryWithName(name) is not null) return false;

        entry.Add("name", name);
        entry.Add("year", StoredText.Of(game.CurrentYear()));
        Effects.Add(entry);
        game.Surroundings.Screens.PostNotification(LMConstants.LMNotificationBackgroundEffectAdded);
        return true;
    }

    public double TotalEffectForZone(LMGame game, string zoneName) =>
        Effects.Count == 0 ? 0 : Sum(zoneName) * Boost(game, zoneName);

    public List<BackgroundEffect> EntriesForZone(LMGame game, string zoneName) =>
    [
        .. from entry in Effects
           let amount = Amount(entry, zoneName) * Boost(game, zoneName)
           where amount != 0
           select new BackgroundEffect(entry.ValueForKey("name") ?? "", StoredText.ToLong(entry.ValueForKey("year")), amount),
    ];

    public List<BackgroundEffect> EntriesForZoneAndIsPositive(LMGame game, string zoneName, bool positive) =>
        EntriesForZone(game, zoneName).FindAll(effect => effect.Amount > 0 == positive);

    private double Sum(string zoneName)
    {
        var entries = (Effects.Count, Effects[^1]);
        if (entries != summed) sums.Clear();
        summed = entries;

        if (sums.TryGetValue(zoneName, out var sum)) return sum;

        foreach (var entry in Effects) sum += Amount(entry, zoneName);
        return sums[zoneName] = sum;
    }

    private static double Amount(LMDictionary entry, string zoneName) =>
        entry.ValueForKey(zoneName) is { } text ? StoredText.ToDouble(text) : 0;

    private static double Boost(LMGame game, string zoneName) =>
        zoneName == "money" && game.CultureBoostSecondsRemaining >= 1 ? game.CultureBoostFactor : 1;
}
