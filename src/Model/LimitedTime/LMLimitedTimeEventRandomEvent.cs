using System.Collections.Immutable;
using Oravine.Core;

namespace Oravine.Model;

/// <summary>Something that may happen out of the blue in an event's game only.</summary>
public sealed class LMLimitedTimeEventRandomEvent
{
    /// <summary>As the event's definition writes it; some handlers read more of it.</summary>
    public string OriginalData { get; set; } = "";

    public string Id { get; set; } = "";

    /// <summary>The handler that plays it.</summary>
    public string EventMethodName { get; set; } = "";

    public int PercentChance { get; set; }
    public int EffectMin { get; set; }
    public int EffectMax { get; set; }
    public string FlavorText { get; set; } = "";

    /// <summary>Several, parted by "+"; their parts by "/".</summary>
    public static ImmutableArray<LMLimitedTimeEventRandomEvent> ReadAll(string text) =>
        [.. text.Split('+', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(Read)];

    /// <summary>What it changes, if its handler wants to know that.</summary>
    public string Subject() => OriginalData.Split('/') is [_, _, _, _, _, var subject, ..] ? subject.Trim().ToLowerInvariant() : "";

    private static LMLimitedTimeEventRandomEvent Read(string text)
    {
        if (text.Split('/') is not [var name, var chance, var least, var most, var flavor, ..])
            throw new FormatException($"\"{text}\" has less than five parts");

        var read = new LMLimitedTimeEventRandomEvent
        {
            OriginalData = text, Id = $"{Guid.NewGuid()}", EventMethodName = name.Trim(), PercentChance = Amount(chance),
            EffectMin = Amount(least), EffectMax = Amount(most), FlavorText = flavor.Trim(),
        };
        if (read.EffectMin > read.EffectMax) throw new FormatException($"\"{text}\" begins above its end");
        return TimedEvents.CanPlay(read) ? read : throw new FormatException($"Nothing can play \"{text}\"");

        static int Amount(string part) => part.Trim() == "" ? 0 : KeyedLines.Whole(part);
    }
}
