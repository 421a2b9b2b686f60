using System.Collections.Frozen;
using System.Collections.Immutable;
using System.Globalization;
using Oravine.Core;

namespace Oravine.Model;

/// <summary>
/// A limited-time event as its maker wrote it: a world for some days, its host, its goals and rewards. Its texts are English, to be
/// looked up.
/// </summary>
public sealed record EventDefinition
{
    /// <summary>All of it, as it was read.</summary>
    public required string Source { get; init; }

    public required string Id { get; init; }
    public bool IsEnabled { get; init; }

    // In UTC.
    public required DateTime StartDate { get; init; }
    public required DateTime EndDate { get; init; }

    /// <summary>The number of the governor who speaks, or -1 for the faction's character.</summary>
    public int HostID { get; init; }

    public required string Title { get; init; }
    public required string Invitation { get; init; }
    public required string Description { get; init; }
    public required string VictoryDescription { get; init; }
    public required string CompletedDescription { get; init; }
    public required string PurchaseInvitation { get; init; }
    public required string LoadDescription { get; init; }

    public required ImmutableArray<EventMilestone> Milestones { get; init; }
    public required string TotalRewards { get; init; }
    public required ImmutableArray<LMLimitedTimeEventRandomEvent> RandomEvents { get; init; }

    /// <summary>Translations for players of all languages but English. The game's own tables come first.</summary>
    public required FrozenDictionary<string, string> Translations { get; init; }

    /// <summary>Ids of events that end at once, joined by commas.</summary>
    public required string Killswitch { get; init; }

    public required EventWorld World { get; init; }
    public bool IsFastForwardAllowed { get; init; }
    public bool AreSatellitesAllowed { get; init; }

    /// <summary>What a player reads of it.</summary>
    public IEnumerable<string> Texts => new[]
    {
        Title, Invitation, Description, VictoryDescription, CompletedDescription, PurchaseInvitation, LoadDescription,
    }.Concat(Milestones.SelectMany(milestone => new[] { milestone.Title, milestone.Description, milestone.CompletedDescription }))
        .Concat(RandomEvents.Select(happening => happening.FlavorText)).Where(text => text != "");

    /// <param name="year">For an event that comes back every year: it fills the places in its id and its dates.</param>
    /// <exception cref="FormatException">Says in which line the slip is.</exception>
    public static EventDefinition Read(string text, int year = 2026)
    {
        text = text.Replace("{year}", $"{year}");
        var lines = new KeyedLines(text);
        var definition = new EventDefinition
        {
            Source = text,
            Id = lines.Take("event_id", id => id != "" ? id : throw new FormatException("is empty")),
            IsEnabled = lines.Flag("limited_time_events_enabled", true),
            StartDate = lines.Take("start_date", Date),
            EndDate = lines.Take("end_date", Date),
            HostID = lines.Take("governor_host_id", number => number == "-1" ? -1 : (int)KeyedLines.Choice<LMGovernorType>(number), () => -1),
            Title = lines.Written("title"),
            Invitation = lines.Written("invitation_description"),
            Description = lines.Written("in_game_description"),
            VictoryDescription = lines.Written("total_victory_description"),
            CompletedDescription = lines.Written("completed_description"),
            PurchaseInvitation = lines.Written("purchase_planet_invitation_description"),
            LoadDescription = lines.Written("load_current_game_description"),
            Milestones = lines.Take("milestones", EventMilestone.ReadAll),
            TotalRewards = lines.Take("total_reward", TotalReward, () => ""),
            RandomEvents = lines.Take("random_events", LMLimitedTimeEventRandomEvent.ReadAll, () => []),
            Translations = lines.Take("lte_localization", EventTexts.Read, () => FrozenDictionary<string, string>.Empty),
            Killswitch = lines.Written("killswitch"),
            World = EventWorld.Read(lines),
            IsFastForwardAllowed = lines.Flag("is_fast_forward_allowed", true),
            AreSatellitesAllowed = lines.Flag("are_satellites_allowed", true),
        };
        lines.End();
        return definition.EndDate > definition.StartDate ? definition : throw new FormatException("It ends before it begins");
    }

    public bool IsOffered(Epoch epoch) =>
        IsEnabled && epoch.UtcNow() is var now && StartDate <= now && now <= EndDate && !LMLimitedTimeEvent.IsKillswitched(Id);

    /// <summary>A game on the event's world. It measures its goals from there.</summary>
    public LMGame Begin(Surroundings surroundings)
    {
        var game = World.Begin(surroundings);
        game.LimitedTimeEvent = new LMLimitedTimeEvent
        {
            Definition = Source,
            ParentGameId = game.GameID,
            LeanplumEventId = Id,
            HostID = HostID,
            FactionID = (int)World.Faction,
            Title = Title,
            StartDate = new(StartDate),
            EndDate = new(EndDate),
            TotalRewards = TotalRewards,
            Invitation = Invitation,
            Description = Description,
            CompletedDescription = VictoryDescription,
            PurchaseInvitation = PurchaseInvitation,
            LoadDescription = LoadDescription,
            Milestones = [.. Milestones.Select(milestone => milestone.Begin(game))],
            RandomEvents = [.. RandomEvents],
        };

        surroundings.Settings.SaveListEntry(Id, LMConstants.StartedLimitedTimeEvents);
        surroundings.Events.LogCustom("LTE: Event Started", new() { ["EventID"] = Id });
        surroundings.Events.AdjustTrackCustomEvent("lte.event_started", new() { ["event_id"] = Id });
        return game;
    }

    /// <summary>Year, month, day, hour, minute and second in UTC; "+0" behind them may be left out.</summary>
    private static DateTime Date(string text) => DateTime.ParseExact(
        text.EndsWith("+0") ? text[..^2] : text, "yyyy_MM_dd_HH_mm_ss", CultureInfo.InvariantCulture,
        DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal);

    private static string TotalReward(string text) => EventRewards.Read(text) is var goods && !EventRewards.StaysInGame(goods)
        ? goods
        : throw new FormatException("culture points would be gone with the event's game");
}
