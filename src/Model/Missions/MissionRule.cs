namespace Oravine.Model;

/// <param name="Icon">The name of a picture.</param>
/// <param name="Title">When one thing is to be built, or a figure is to rise.</param>
/// <param name="OtherTitle">When several are to be built, or the figure is to fall; if missing, the same.</param>
/// <param name="Goal">The word behind the figures.</param>
/// <param name="Value">Where the game stands; missions without it can't be reached.</param>
public sealed record MissionRule(
    LMMissionType Type, string Icon, string Title = "", string? OtherTitle = null, string Goal = "",
    Func<LMGame, LMMission, double>? Value = null)
{
    /// <summary>From the game's units to those of the mission.</summary>
    public int Scale { get; init; } = 1;
}
