using System.Collections.Immutable;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>What is seen, heard and read when a world has come to an end.</summary>
/// <param name="SunHeight">In degrees. Where it is low the ground is darker, and white flakes are seen before it.</param>
public sealed record WorldEndPicture(WorldEnd End, string Music, string Message, float SunAngle, float SunHeight = 48, bool HasSnow = false)
{
    /// <summary>In the order of <see cref="WorldEnd"/>.</summary>
    public static readonly ImmutableArray<WorldEndPicture> All =
    [
        new(WorldEnd.Flood, "Music/Flood", "The planet has been completely submerged", SunAngle: -38),
        new(WorldEnd.Snow, "Music/SnowStorm", "The planet is completely covered with ice and snow", SunAngle: -66, SunHeight: 12, HasSnow: true),
        new(WorldEnd.LavaScene, "Music/Lava", "The planet has been completely submerged in lava", SunAngle: -80),
    ];

    public static WorldEndPicture Of(WorldEnd end) => All[(int)end];
}
