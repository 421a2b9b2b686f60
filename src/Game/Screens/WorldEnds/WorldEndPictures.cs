using System.Collections.Immutable;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>What is seen, heard and read when a world has come to an end.</summary>
public sealed record WorldEndPicture(WorldEnd End, string Music, string Message, float SunAngle, bool HasSnow = false)
{
    public static readonly ImmutableArray<WorldEndPicture> All =
    [
        new(WorldEnd.Flood, "Music/Flood", "The planet has been completely submerged", SunAngle: -38),
        new(WorldEnd.Snow, "Music/SnowStorm", "The planet is completely covered with ice and snow", SunAngle: -66, HasSnow: true),
        new(WorldEnd.LavaScene, "Music/Lava", "The planet has been completely submerged in lava", SunAngle: -80),
    ];

    public static WorldEndPicture Of(WorldEnd end) => All[(int)end];
}
