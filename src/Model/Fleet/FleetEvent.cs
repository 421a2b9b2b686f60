using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Only add at the end: the numbers stand in the fleet's file.</summary>
public enum FleetEventKind { Opened, Raids, CampChosen, Bought, UpgradeBegun, UpgradeDone, Repaired, SetOut, MissionDone, MissionFailed }

/// <summary>Something that happened to a fleet. Its words are found when somebody reads it, in the language of that day.</summary>
/// <param name="World">In English, to be looked up.</param>
/// <param name="Time">In UTC.</param>
public sealed record FleetEvent(FleetEventKind Kind, string GameID, string World, DateTime Time)
{
    public WarshipKind Ship { get; init; }
    public FleetCamp Camp { get; init; }
    public int Raids { get; init; }

    /// <summary>How many of the raids met the guard ship.</summary>
    public int Defended { get; init; }

    /// <summary>Thousands of credits that were lost or paid.</summary>
    public double Money { get; init; }

    /// <summary>In Lumora Points. The fleet got the whole ones.</summary>
    public double Energy { get; init; }

    /// <summary>In percent.</summary>
    public double Damage { get; init; }

    /// <summary>That the ship has reached.</summary>
    public int Level { get; init; }

    public int Hours { get; init; }

    /// <summary>The player hasn't been told of it yet.</summary>
    public bool IsNews { get; set; }

    private string ShipName => Ship.Rule().LocalizedName;

    /// <summary>As buttons and purse name the same sum.</summary>
    private string Credits => LMConstants.LMFormatCurrency(Money);

    /// <summary>None when the pirates have taken something.</summary>
    private string? EmptyHands => Money * LMConstants.LMCurrencyModifier >= 1
        ? null
        : StringForKey(Defended == Raids ? "They took nothing." : "They found nothing to take.");

    public string Title() => StringForKey(Kind switch
    {
        FleetEventKind.Opened => "A New Fleet",
        FleetEventKind.Raids => "Pirate Raid",
        FleetEventKind.CampChosen => "Camp Chosen",
        FleetEventKind.Bought => "New Warship",
        FleetEventKind.UpgradeBegun => "Upgrade Begun",
        FleetEventKind.UpgradeDone => "Upgrade Complete",
        FleetEventKind.Repaired => "Repair Complete",
        FleetEventKind.SetOut => "Setting Out",
        FleetEventKind.MissionDone => "Mission Complete",
        _ => "Mission Failed",
    });

    /// <summary>For the list of events.</summary>
    public string Text() => Kind switch
    {
        FleetEventKind.Opened => StringForKey("%@ has become a paradise, and a comet greets it from among the stars.", StringForKey(World)),
        FleetEventKind.Raids => EmptyHands ?? StringForKey(
            Raids == 1 ? "%@ raid, %@ taken from the planet's own purse" : "%@ raids, %@ taken from the planet's own purse",
            NumberText.Of(Raids), Credits),
        FleetEventKind.CampChosen => Camp.Rule() is { } camp ? StringForKey(camp.Joined) : "",
        FleetEventKind.Bought => ShipName,
        FleetEventKind.UpgradeBegun => StringForKey("%@: The upgrade has begun. It costs %@.", ShipName, Credits),
        FleetEventKind.UpgradeDone => StringForKey("%@: The upgrade is complete.", ShipName),
        FleetEventKind.Repaired => StringForKey("%@: The repair is complete. It cost %@.", ShipName, Credits),
        FleetEventKind.SetOut => StringForKey("%@: The ship has set out on a mission of %@ hours.", ShipName, NumberText.Of(Hours)),
        FleetEventKind.MissionDone => StringForKey("%@: The mission brought %@ and cost %@%% damage.", ShipName,
            StringForKey(Energy == 1 ? "%@ Lumora Point" : "%@ Lumora Points", Number(Energy)), Number(Damage)),
        _ => StringForKey("%@: The mission brought nothing and cost %@%% damage.", ShipName, Number(Damage)),
    };

    /// <summary>As it is told to who comes back; a line for each thing that happened.</summary>
    internal IEnumerable<string> Lines()
    {
        if (Kind != FleetEventKind.Raids)
        {
            yield return Kind == FleetEventKind.UpgradeDone
                ? StringForKey("%@ has been upgraded to level %@.", ShipName, NumberText.Of(Level))
                : Text();
            if (Kind == FleetEventKind.Opened) yield return StringForKey("Commander, you have a fleet of your own now. Where will it lead you?");
            yield break;
        }

        yield return Raids == 1
            ? StringForKey("Commander, pirates have raided %@ while you were away.", StringForKey(World))
            : StringForKey("Commander, pirates have raided %@ %@ times while you were away.", StringForKey(World), NumberText.Of(Raids));
        if (Defended > 0)
            yield return Defended == 1
                ? StringForKey("The Creator met them once.")
                : StringForKey("The Creator met them %@ times.", NumberText.Of(Defended));
        yield return EmptyHands ?? StringForKey("They took %@ from the planet's own purse.", Credits);
    }

    /// <summary>Halves come from a camp's share.</summary>
    private static string Number(double value) => NumberText.Of(value, value % 1 == 0 ? 0 : 1);
}
