using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

public sealed partial class LMGame
{
    private static readonly TimeSpan ShortestWait = TimeSpan.FromSeconds(30), WaitForEachEntry = TimeSpan.FromSeconds(0.08);

    private bool isTicking, wantsSaving;
    private TimeSpan? lastSave;
    private Figures lastFigures;

    private readonly record struct Figures(double Heat, double Air, double Oxygen, double Water, double Life, double Money, double Unclaimed);

    /// <summary>Grows with every popup and every line of the log: what the player was told must not happen differently again.</summary>
    private int Told => Surroundings.PopupsShown + History.Count + NotificationHistory.Count;

    /// <summary>The event log makes the file long. What is written in an hour stays the same, for a long file is written less often.</summary>
    private TimeSpan LongestWait => ShortestWait + WaitForEachEntry * (History.Count + NotificationHistory.Count);

    /// <summary>Days in which nothing happened may wait, for the next start makes them up. Whatever the player does is saved at once.</summary>
    private bool IsSaveDue => lastSave is not { } last || Surroundings.Clock.Running - last >= LongestWait;

    /// <summary>
    /// Writes the game, once it has started, and what the fleet's file holds of it. A tick does so at its end: a file that has
    /// today's date but not yet what an absence brought would lose it.
    /// </summary>
    public void SaveGame()
    {
        SaveID = Surroundings.Chance.TRRand(99_999);
        wantsSaving = isTicking;
        if (!HasStarted || isTicking) return;

        KeepFinite();
        lastSave = Surroundings.Clock.Running;
        LastSavedDate = Surroundings.Clock.UtcNow;
        Surroundings.SaveGame(new LMSavedGame
        {
            Game = this,
            SavedDate = LastSavedDate,
            GameID = GameID,
            PlanetName = PlanetName,
            LocalizedPlanetName = LocalizedPlanetName(),
            AtmosphereLevel = AirPressureRatio(),
            AtmosphereColor = OxygenRatio(),
            BiosphereLevel = Math.Min(BiomassRatio(), 1),
            BioSpraed = BiomassSpread(),
            CivilizationLevel = PopulationRatio(),
            CloudLevel = CloudLevel(),
            HeatLevel = IceLevel(),
            LavaLevel = LavaRatio(),
            OceanLevel = OceanTotalRatio(),
            ScienceLevel = ScienceLevel(),
            PlanetDesc = Summary(),
            Habitability = HabitabilityDesc(),
            FactionID = FactionID,
            Independence = Independence,
            IsPaused = IsPaused,
            IsLimitedTimeEventGame = IsLTE,
            EventTitle = LimitedTimeEvent?.Title ?? "",
            RetrogradeRotation = RetrogradeRotation,
            Money = Money,
            MoneyFetched = MoneyFetched,
        });
        Surroundings.Fleet.FleetData.MoneyFetched.TryAdd(GameID, MoneyFetched);
        Surroundings.Fleet.SaveByJson();
        UpdateScore();
    }

    /// <summary>For what the player can change in a pause, too. Otherwise the copy that lacks it would seem as far.</summary>
    public void SaveChange()
    {
        TicksPlayed++;
        SaveGame();
    }

    /// <summary>Keys in the settings that mean nothing without this game. Research and satellites share theirs with all worlds.</summary>
    public IEnumerable<string> Notes() =>
    [
        .. CitiesAndMoons.SelectMany(city => city.Facilities).SelectMany(facility => facility.Notes),
        .. Natives.Villages.Select(village => village.CurrentMission?.Reminder).OfType<string>(),
    ];

    /// <summary>A formula that fails may cost the time since the last save, but not the planet.</summary>
    private void KeepFinite()
    {
        BaseHeat = Finite(BaseHeat, lastFigures.Heat);
        AirPressure = Finite(AirPressure, lastFigures.Air);
        OxygenContent = Finite(OxygenContent, lastFigures.Oxygen);
        BaseSeaLevel = Finite(BaseSeaLevel, lastFigures.Water);
        Biomass = Finite(Biomass, lastFigures.Life);
        Money = Finite(Money, lastFigures.Money);
        UnclaimedWelcomeBackMoney = Finite(UnclaimedWelcomeBackMoney, lastFigures.Unclaimed);
        lastFigures = new(BaseHeat, AirPressure, OxygenContent, BaseSeaLevel, Biomass, Money, UnclaimedWelcomeBackMoney);

        static double Finite(double now, double last) => float.IsFinite((float)now) ? now : last;
    }

    /// <summary>The score of the inner worlds: free people.</summary>
    public void UpdateScore()
    {
        if (WorldBundles.IsPlanetInBundle(PlanetName, LMWorldBundle.Terrestrial))
            Surroundings.Achievements.ReportScore(PlanetName, (long)(Population() * Independence));
    }

    /// <summary>
    /// Of a saved game that isn't ready to run. Since then its purse may have been emptied, and the player may have chosen another language.
    /// </summary>
    public string SummaryNow(Surroundings surroundings)
    {
        Surroundings = surroundings;
        Surroundings.Fleet.Settle(this);
        Money = Math.Max(0, Money);
        return Summary();
    }

    private string Summary()
    {
        ReadOnlySpan<string> figures =
        [
            NumberText.Of(Heat()), NumberText.Of(AirPressure), NumberText.Of(OxygenContent), NumberText.Of(SeaLevel()),
            NumberText.Of(IsUsingBiospheres ? Biosphere.AllOrganisms().Count : Biomass),
            NumberText.Of(Population()), NumberText.Of(Money * LMConstants.LMCurrencyModifier),
            StringForKey(Difficulty.ToString()), VictoryTerm(PlanetName, Independence), NumberText.Of(Independence * 100),
            StringForKey(HasBeenVictorious ? "Achieved" : "Not Yet Achieved"),
        ];
        var text = IsUsingBiospheres
            ? StringForKey("Temp: %@ mK\nPressure: %@ Pa\nOxygen: %@ ppm\nWater: %@ cm\nBiosphere: %@ species\nPopulation: %@\n\n"
                + "Credits: %@\nDifficulty: %@\n%@: %.0f%%\nVictory: %@", figures)
            : StringForKey("Temp: %@ mK\nPressure: %@ Pa\nOxygen: %@ ppm\nWater: %@ cm\nBiomass: %@ Mt\nPopulation: %@\n\n"
                + "Credits: %@\nDifficulty: %@\n%@: %.0f%%\nVictory: %@", figures);
        return IsPaused ? $"{text}\n{StringForKey("(Game Paused)")}" : text;
    }
}
