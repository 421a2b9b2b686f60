using System.Collections.Immutable;
using Oravine.Core;

namespace Oravine.Model;

/// <summary>The numbers stand in the fleet's file.</summary>
public enum FleetMissionKind { Planet = 1, Pirates = 2 }

/// <param name="Energy">In Lumora Points. Only whole ones are paid.</param>
/// <param name="Damage">In percent; only whole ones count.</param>
public readonly record struct MissionResult(bool IsSuccess, double Energy, double Damage);

/// <summary>What the ships bring home, and what it costs them.</summary>
public static class FleetMissionRules
{
    /// <summary>One roll up to <c>UpTo</c> finds the bracket, a second one the number in it.</summary>
    private readonly record struct Bracket(int UpTo, int Least, int Most);

    // By level.
    private static readonly Bracket[][]
        PlanetEnergy =
        [
            [new(40, 1, 5), new(52, 6, 10), new(58, 11, 15), new(63, 16, 20), new(67, 21, 25), new(100, 26, 30)],
            [new(33, 1, 10), new(56, 10, 20), new(62, 21, 30), new(95, 31, 40), new(99, 41, 50), new(100, 51, 60)],
            [
                new(5, 1, 10), new(11, 10, 20), new(41, 21, 30), new(46, 31, 40), new(52, 41, 50), new(66, 51, 60), new(68, 61, 70),
                new(78, 71, 80), new(88, 81, 90), new(100, 91, 100),
            ],
        ],
        PlanetDamage =
        [
            [new(40, 1, 10), new(66, 11, 20), new(75, 21, 30), new(83, 31, 40), new(91, 41, 50), new(100, 51, 60)],
            [new(45, 1, 10), new(80, 10, 20), new(85, 21, 30), new(90, 31, 40), new(95, 41, 50), new(100, 51, 60)],
            [new(50, 1, 10), new(90, 10, 20), new(95, 21, 30), new(100, 31, 40)],
        ],
        PirateEnergy =
        [
            [new(5, 1, 2), new(20, 3, 4), new(40, 5, 6), new(70, 7, 8), new(90, 9, 10), new(100, 11, 12)],
            [new(6, 1, 4), new(26, 5, 8), new(66, 9, 12), new(86, 13, 16), new(100, 16, 20)],
            [
                new(1, 1, 5), new(4, 6, 10), new(9, 11, 15), new(29, 16, 20), new(54, 21, 25), new(78, 26, 29), new(88, 31, 35),
                new(98, 36, 40), new(99, 41, 45), new(100, 46, 50),
            ],
        ],
        PirateDamage =
        [
            [new(60, 1, 10), new(95, 10, 20), new(97, 21, 30), new(98, 31, 40), new(99, 41, 50), new(100, 51, 60)],
            [new(80, 1, 10), new(95, 10, 20), new(97, 21, 30), new(98, 31, 40), new(99, 41, 50)],
            [new(80, 1, 10), new(95, 10, 20), new(100, 21, 30)],
        ];

    // Energy and damage of the Watcher, by level. Every other time it comes home with nothing.
    private static readonly ImmutableArray<(int Energy, int Damage)>
        Discoveries = [(20, 20), (30, 15), (60, 10)],
        Skirmishes = [(2, 10), (3, 8), (6, 5)];

    public static int Hours(this FleetMissionKind mission) => mission == FleetMissionKind.Planet ? 23 : 8;

    /// <summary>From S, the best, to C.</summary>
    public static char Risk(WarshipKind ship, FleetMissionKind mission) =>
        mission == FleetMissionKind.Pirates ? 'C' : ship == WarshipKind.Watcher ? 'A' : 'B';

    public static char Overall(WarshipKind ship, FleetMissionKind mission) =>
        ship == WarshipKind.Watcher && mission == FleetMissionKind.Pirates ? 'C' : 'B';

    /// <summary>The least and the most points that a mission may bring.</summary>
    public static (int Least, int Most) Promise(Warship ship, FleetMissionKind mission, FleetCamp camp)
    {
        if (ship.Rule.Kind == WarshipKind.Watcher) return (0, Found(ship, mission).Energy);

        var energy = EnergyOf(mission)[ship.Level - 1];
        return (Points(energy[0].Least), Points(energy[^1].Most));

        int Points(int drawn) => (int)InCamp(camp, mission, drawn, damage: 0).Energy;
    }

    /// <param name="isWatched">The player sees the ship come home. Then its camp also has a say in what the Watcher takes from pirates.</param>
    internal static MissionResult Draw(Warship ship, FleetMissionKind mission, FleetCamp camp, bool isWatched, Chance chance)
    {
        if (ship.Rule.Kind == WarshipKind.Watcher)
        {
            var (found, wear) = Found(ship, mission);
            var share = isWatched && mission == FleetMissionKind.Pirates ? WatchersShare(camp) : 1;
            return chance.Integer(0, 2) == 0 ? new(true, found * share, wear) : new(false, 0, wear);
        }

        var energy = Roll(EnergyOf(mission)[ship.Level - 1]);
        var damage = Roll((mission == FleetMissionKind.Planet ? PlanetDamage : PirateDamage)[ship.Level - 1]);
        return InCamp(camp, mission, Pick(energy), Pick(damage));

        Bracket Roll(Bracket[] table)
        {
            var roll = chance.Integer(1, table[^1].UpTo + 1);
            return table.First(bracket => roll <= bracket.UpTo);
        }

        int Pick(Bracket bracket) => chance.Integer(bracket.Least, bracket.Most + 1);
    }

    /// <summary>Gaians are careful and thorough, the space agency is neither. From pirates only whole halves are taken.</summary>
    private static MissionResult InCamp(FleetCamp camp, FleetMissionKind mission, int energy, int damage)
    {
        var sign = camp switch { FleetCamp.Gaians => 1, FleetCamp.UNSA => -1, _ => 0 };
        return new(true, energy + sign * Half(energy), damage - sign * Half(damage));

        double Half(int drawn) => mission == FleetMissionKind.Planet ? drawn / 2.0 : drawn / 2;
    }

    private static double WatchersShare(FleetCamp camp) => camp switch { FleetCamp.Gaians => 0.5, FleetCamp.UNSA => 2, _ => 1 };

    private static Bracket[][] EnergyOf(FleetMissionKind mission) => mission == FleetMissionKind.Planet ? PlanetEnergy : PirateEnergy;

    private static (int Energy, int Damage) Found(Warship ship, FleetMissionKind mission) =>
        (mission == FleetMissionKind.Planet ? Discoveries : Skirmishes)[ship.Level - 1];
}
