namespace Oravine.Model;

// A limited-time event as a configuration from outside would describe it. Events come as files, see EventDefinition; of these values
// only the kill switch is asked for.
public static partial class Tuning
{
    public sealed class LimitedTimeEvents : ResourceGroup
    {
        public bool LimitedTimeEventsEnabled { get; init; }
        public string EventId { get; init; } = "christmas_2020";

        /// <summary>Ids of events that end at once, joined by commas.</summary>
        public string Killswitch { get; init; } = "";

        // As year, month, day, hour, minute, second and the hours that clocks are ahead.
        public string StartDate { get; init; } = "2000_01_01_00_00_00+0";
        public string EndDate { get; init; } = "2000_01_01_00_00_00+0";

        public string Title { get; init; } = "Christmas Event";

        public string InvitationDescription { get; init; } =
            "Hello I am Duruv. I need your help to terraform Venus. The Sons of Hephasteaus are not making the job "
            + "easy for me. Do you think you can handle the challenge?";

        public string InGameDescription { get; init; } =
            "There are some important goals we need to meet in order to complete this challenge. Check it out.";

        public string TotalVictoryDescription { get; init; } =
            "You have successfully terraformed Venus! The daughters of Gaia are extremely pleased with these results. "
            + "Thank you for furthering our cause.";

        public string PurchasePlanetInvitationDescription { get; init; } = "Do you want to buy Venus for further play?";
        public string CompletedDescription { get; init; } = "You've beat this event! Great job.";
        public string LoadCurrentGameDescription { get; init; } = "You have a game in progress would you like to load it?";

        /// <summary>Translations of these texts.</summary>
        public string LteLocalization { get; init; } = "\"One\" = \"Uno\";\"Two\" = \"Dos\";";

        /// <summary>Ids of goods, joined by commas.</summary>
        public string TotalReward { get; init; } = "LP.500,credits.1000000";

        public string Milestones { get; init; } =
            "Under Pressure/Can you increase the pressure to 150,000?"
            + "/Great job! You've increased the pressure to the correct levels!"
            + "/ChangePressure_150000/credits.50000, LP.100/ + "
            + "Heat It Up/The surface of mars is barren, can you increase the temperature to 150,000?"
            + "/Congratulations! The planet is warmer now./ChangeTemperature_150000/LP.50";

        public string RandomEvents { get; init; } = "";

        /// <summary>The number of the governor who speaks, or -1 for the faction's character.</summary>
        public int GovernorHostId { get; init; } = -1;

        public int SpaceshipOverride { get; init; } = -1;

        // The world as the event's game finds it, in the units of LMGame.
        public string PlanetName { get; init; } = "Mars";
        public int PlanetSize { get; init; } = 3;
        public int Faction { get; init; }
        public int GameDifficulty { get; init; } = 2;
        public bool IsBiosphere { get; init; }
        public bool IsFastForwardAllowed { get; init; } = true;
        public bool AreSatellitesAllowed { get; init; } = true;
        public int StartTemperature { get; init; } = 118_000;
        public int StartPressure { get; init; } = 110;
        public int StartOxygen { get; init; } = 174_011;
        public int StartSeaLevel { get; init; } = 100_000;
        public int StartBiomass { get; init; }
        public int StartElevationRange { get; init; }
        public string HephaestianStats { get; init; } = "0,0,0,0,0";
    }
}
