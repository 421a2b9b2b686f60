using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>A mission against an asteroid as the player puts it together: an option for each of <see cref="RescueParts"/>.</summary>
/// <param name="Choices">Their numbers, −1 for what is still open.</param>
public sealed record RescuePlan(ImmutableArray<int> Choices)
{
    public static RescuePlan Usual { get; } = new([.. RescueParts.All.Select(part => part.Usual)]);

    public bool IsComplete => !Choices.Contains(-1);

    /// <summary>Of success, from 0 to 1.</summary>
    public float Chance => Math.Min(1, Product(option => option.Chance));

    public Price Price => Price.Credits(Product(option => option.Cost));

    public int Seconds => (int)Product(option => option.Seconds);

    public RescuePlan With(int part, int option) => new(Choices.SetItem(part, option));

    private float Product(Func<RescueOption, float> factor) =>
        Choices.Select((option, part) => factor(RescueParts.All[part].Options[option])).Aggregate((all, one) => all * one);
}
