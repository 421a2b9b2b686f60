using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>
/// As an event's definition writes it: title, description, what is said when it is reached, goals and rewards, parted by "/". Its
/// texts are English, to be looked up.
/// </summary>
public sealed record EventMilestone(
    string Title, string Description, string CompletedDescription, ImmutableArray<EventGoal> Goals, string Rewards)
{
    private const StringSplitOptions Parts = StringSplitOptions.RemoveEmptyEntries;

    public static ImmutableArray<EventMilestone> ReadAll(string text) =>
        text.Split('+', Parts).Select(Read).ToImmutableArray() is { Length: > 0 } milestones
            ? milestones
            : throw new FormatException("An event needs a milestone");

    public LMLimitedTimeEventMilestone Begin(LMGame game) => new()
    {
        Id = game.Surroundings.Chance.StringOfLength(32),
        Title = Title,
        Description = Description,
        CompletedDescription = CompletedDescription,
        AllRewards = Rewards,
        SubGoals = [.. Goals.Select(goal => goal.Begin(game))],
    };

    private static EventMilestone Read(string text)
    {
        if (text.Split('/', Parts) is not [var title, var description, var completed, var goals, var rewards, ..])
            throw new FormatException($"\"{text.Trim()}\" has less than five parts");

        ImmutableArray<EventGoal> all = [.. goals.Replace(" ", "").Split(',', Parts).Select(EventGoal.Read)];
        return all.Length > 0
            ? new(title.Trim(), description.Trim(), completed.Trim(), all, EventRewards.Read(rewards))
            : throw new FormatException($"\"{title.Trim()}\" has no goal");
    }
}
