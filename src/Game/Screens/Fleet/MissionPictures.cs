using System.Collections.Immutable;
using System.Numerics;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>What the cards of missions and defence show.</summary>
public static class MissionPictures
{
    // Asked for again and again: a new list would be another picture.
    private static readonly ImmutableArray<(Vector2 At, float Length)>
        Scout = [(new(0.42f, 0.56f), 0.55f)], Climber = [(new(0.72f, 0.62f), 0.34f)], Guard = [(new(0.75f, 0.19f), 0.4f)],
        Away = [(new(0.12f, 0.77f), 0.08f), (new(0.13f, 0.88f), 0.085f), (new(0.24f, 0.83f), 0.13f)],
        Three = [(new(0.5f, 0.2f), 0.2f), (new(0.43f, 0.5f), 0.19f), (new(0.66f, 0.37f), 0.32f)],
        Five =
        [
            (new(0.2f, 0.54f), 0.13f), (new(0.18f, 0.29f), 0.15f), (new(0.44f, 0.43f), 0.19f), (new(0.4f, 0.12f), 0.19f),
            (new(0.7f, 0.31f), 0.33f),
        ],
        Risers =
        [
            (new(1.32f, 0.62f), 0.12f), (new(0.82f, 0.22f), 0.15f), (new(1.32f, 0.42f), 0.18f), (new(1, 0.2f), 0.2f),
            (new(1.28f, 0.22f), 0.32f),
        ];

    private static readonly Quaternion Diving = ShipLook.Posed(-12, 76, 14, climb: -14), Level = ShipLook.Posed(8, 84, 10),
        Rising = ShipLook.Posed(24, 74, -8, climb: 18);

    public static SkyScene Of(WarshipKind ship, FleetMissionKind mission) => (ship, mission) switch
    {
        (WarshipKind.Vanguard, FleetMissionKind.Planet) =>
            Flight(ship, Three, Diving) with { World = "Mercury", Globe = new(1.3f, 1.2f), Radius = 0.82f },
        (WarshipKind.Vanguard, _) =>
            Flight(ship, Five, Diving) with { World = "Io", Globe = new(1.2f, 1.08f), Radius = 0.68f, Sun = GlobeLook.SunFrom(-105, 30) },
        (_, FleetMissionKind.Planet) =>
            Flight(ship, Scout, Level) with { World = "Venus", Globe = new(1.18f, 0.45f), Radius = 0.23f },
        _ => Flight(ship, Climber, Rising) with { World = "Europa", Globe = new(0.26f, 1.14f), Radius = 0.46f },
    };

    /// <summary>Over the planet that is defended.</summary>
    public static SkyScene Of(DefenseStyle style, string world, PlanetLevels levels) => (style == DefenseStyle.Aggressive
        ? Flight(WarshipKind.Creator, Risers, Rising) with { Globe = new(0.6f, 1.22f), Radius = 0.84f }
        : Flight(WarshipKind.Creator, Guard, Level) with { Globe = new(0.75f, 1.17f), Radius = 0.74f }) with
        {
            World = world, Levels = levels,
        };

    /// <summary>Behind the clock, along the foot.</summary>
    public static SkyScene Running(WarshipKind ship, FleetMissionKind mission) =>
        Flight(ship, Away, Diving) with
        {
            World = mission == FleetMissionKind.Planet ? "Mercury" : "Io", Globe = new(0.98f, 1), Radius = 0.64f,
            Sun = GlobeLook.SunFrom(-165, 15), Stars = 0,
        };

    private static SkyScene Flight(WarshipKind ship, ImmutableArray<(Vector2 At, float Length)> ships, Quaternion turn) => new()
    {
        Ship = ShipCarousel.ModelOf(ship), Ships = ships, Trail = 0.9f, Stars = 45, Look = new ShipLook(turn),
    };
}
