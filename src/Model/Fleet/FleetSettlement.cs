using System.Collections.Immutable;
using Oravine.Core;

namespace Oravine.Model;

/// <summary>What time has brought to a world's fleet: it changes the record, and tells what else has to change.</summary>
/// <param name="Fleet">Only its own state is changed here.</param>
/// <param name="Purse">What the world has earned and nobody has fetched, in thousands of credits.</param>
/// <param name="Wallet">That of all worlds. Pirates can't reach it, but by it they guess what there is to take.</param>
/// <param name="UtcNow">Whatever lies before it is over.</param>
public sealed record FleetSettlement(FleetRecord Fleet, string World, double Purse, double Wallet, DateTime UtcNow, Chance Chance)
{
    /// <summary>What pirates take, by a roll from 0 to 100.</summary>
    private static readonly ImmutableArray<(int UpTo, double Share)> Plunder = [(50, 0.3), (64, 0.65), (79, 0.1), (99, 0.25), (100, 0.5)];

    /// <summary>By the guard ship's level: its damage in a raid, in percent, and what it saves of the plunder if it is careful.</summary>
    private static readonly ImmutableArray<(int Aggressive, int Moderate, double Saved)> Guard = [(90, 10, 0.9), (30, 5, 0.94), (24, 1, 0.99)];

    private Warship Creator => Fleet.Ship(WarshipKind.Creator);

    /// <summary>The raids since the last ones, at such a distance.</summary>
    public FleetEvent? Raids(int hoursBetween)
    {
        var from = Fleet.RaidsFrom < UtcNow ? Fleet.RaidsFrom.Value : UtcNow;
        Fleet.RaidsFrom = from;
        var raids = (int)((UtcNow - from).TotalHours / hoursBetween);
        if (raids < 1) return null;

        var (purse, defended) = (Math.Max(0, Purse), 0);
        for (var raid = 0; raid < raids; raid++)
        {
            var isMet = Creator is { IsOwned: true, IsWrecked: false };
            if (isMet) defended++;
            purse -= isMet ? Defend(purse) : Math.Min(purse, Wallet * Share());
        }

        Fleet.RaidsFrom = from.AddHours(raids * hoursBetween);
        return Event(FleetEventKind.Raids) with { Raids = raids, Defended = defended, Money = Math.Max(0, Purse) - purse };
    }

    public FleetEvent? Upgrade(Warship ship)
    {
        if (ship.UpgradeEnd is not { } end) return null;

        ship.UpgradeEnd = Due(end, WarshipRules.UpgradeTime(ship.Level));
        if (ship.UpgradeEnd > UtcNow) return null;

        ship.FinishUpgrade();
        return Event(FleetEventKind.UpgradeDone) with { Ship = ship.Rule.Kind, Level = ship.Level };
    }

    /// <param name="isWatched">The player sees the ship come home.</param>
    public FleetEvent? Mission(Warship ship, bool isWatched)
    {
        if (ship.Mission is not { } mission) return null;

        ship.Mission = mission with { End = Due(mission.End, TimeSpan.FromHours(mission.Kind.Hours())) };
        if (ship.Mission.End > UtcNow) return null;

        var result = FleetMissionRules.Draw(ship, mission.Kind, Fleet.Camp, isWatched, Chance);
        ship.Mission = null;
        ship.TakeDamage((int)result.Damage);
        return Event(result.IsSuccess ? FleetEventKind.MissionDone : FleetEventKind.MissionFailed) with
        {
            Ship = ship.Rule.Kind, Energy = result.Energy, Damage = result.Damage,
        };
    }

    /// <summary>When something ends that takes so long: it may have begun while the computer's date was a year ahead.</summary>
    private DateTime Due(DateTime end, TimeSpan duration) => end - UtcNow > duration ? UtcNow + duration : end;

    /// <returns>What is lost all the same.</returns>
    private double Defend(double purse)
    {
        var (aggressive, moderate, saved) = Guard[Creator.Level - 1];
        var isAggressive = Fleet.Style == DefenseStyle.Aggressive;
        var damage = isAggressive ? aggressive : moderate;
        Creator.TakeDamage(Fleet.Camp is FleetCamp.Gaians or FleetCamp.UNSA ? damage - damage / 2 : damage);
        return isAggressive ? 0 : purse * Share() * (1 - saved);
    }

    private double Share()
    {
        var roll = Chance.Integer(0, 101);
        return Plunder.First(row => roll <= row.UpTo).Share;
    }

    private FleetEvent Event(FleetEventKind kind) => new(kind, Fleet.GameID, World, UtcNow) { IsNews = true };
}
