using Oravine.Core;

namespace Oravine.Model;

// How time passes. A tick stands for two seconds, and an absence of years goes through the same rules in longer steps.
public sealed partial class LMGame
{
    private const double SecondsPerTick = LMConstants.LMGameIncrementTimeInterval;

    /// <summary>Steps of more than a minute are absences.</summary>
    private const int ShortestAbsence = 31;

    /// <summary>In parts per million.</summary>
    private const double MostOxygen = 1_000_000;

    /// <summary>For which the ground is being written, or was in vain. The next run of the program tries again.</summary>
    private double lavaUnderWay;

    /// <summary>Brings the game up to now. Time that was too short for a tick is lost, and a clock set back grants none.</summary>
    public void IncrementResourcesFromLast()
    {
        var absence = Surroundings.Clock.UtcNow - NotYetLived(LastIncrement);
        var sinceEvent = IsLTE ? LimitedTimeEvent?.SinceEnd(Surroundings.Epoch) ?? default : default;
        if (sinceEvent < absence) stoodStill = sinceEvent;
        var seconds = (absence - stoodStill).TotalSeconds;
        var ticks = (int)Math.Clamp(Math.Round(seconds / SecondsPerTick), 0, int.MaxValue / Math.Max(1, SpeedMultiplier));
        try
        {
            IncrementResources(ticks * SpeedMultiplier, ticks);
        }
        finally
        {
            stoodStill = default;
        }
    }

    /// <param name="iterationCount">Days that pass on the planet.</param>
    /// <param name="iterationsWithoutSpeedup">The same in ticks of the player's time, by which all countdowns run.</param>
    public void IncrementResources(int iterationCount, int iterationsWithoutSpeedup)
    {
        var (days, told) = (Increments, Told);
        isTicking = true;
        try
        {
            PassTime(iterationCount, iterationsWithoutSpeedup);
        }
        finally
        {
            isTicking = false;
            (timeMadeUp, happened) = (null, null);
        }

        if (wantsSaving || Told != told || Increments != days && IsSaveDue) SaveGame();
    }

    private void PassTime(int allDays, int allTicks)
    {
        TakeOverPoints();
        var lastTick = ComeToToday();
        TakeOverVersion();
        if (allDays < 1 || Paused)
        {
            RunBoostsDown(allDays);
            return;
        }

        var knewOfVapor = DeservesWaterWarning();
        if (allTicks < ShortestAbsence) TicksPlayed += allTicks;
        EndLostTradeRoutes();
        gathered ??= [];
        var secondsPerDay = SecondsPerTick * allTicks / allDays;
        BeginStep(allDays, 0, secondsPerDay);
        Orbit.CheckElevator(this);
        RunArtifacts(allTicks);

        var purse = Money;
        var lived = LiveThrough(allDays, allTicks, secondsPerDay);
        RemoveLostMines();
        this.WarnOfDeadlySpecies();
        TellOfLife(lived);
        if (!knewOfVapor && DeservesWaterWarning()) TellOfVapor();
        this.WarnOfHungryAnimals();
        UpdateMissions();
        TellTogether();
        WelcomeBack(lived.Earned, purse, allTicks, lastTick); // over all other news, and so read first
        foreach (var lost in lived.Extinctions.Chunk(Extinctions.ToldAtOnce(lived.Extinctions.Count)))
        {
            happened = lost[^1].Since;
            this.TellOfExtinctions([.. lost.Select(extinction => extinction.Species)]);
        }

        happened = null;
        if (IsLTE) LimitedTimeEvent?.Increment(this);
        Eris.Countdown.IncrementWithCount(allTicks);
        NoteLavaAndClock();
    }

    /// <summary>Step by step, so that whatever changes meanwhile counts from then on.</summary>
    private Lived LiveThrough(int allDays, int allTicks, double secondsPerDay)
    {
        homelessDead = 0;
        var (earned, daysPassed, ticksPassed) = (0.0, 0L, 0);
        var (flora, fauna) = ((Can: CouldSupportFlora, Since: default(Moment?)), (Can: CouldSupportFauna, Since: default(Moment?)));
        var collapse = default(Moment?);
        var (extinctSpecies, extinctions) = (Biosphere.ExtinctSpecies.Count, new List<(LZIdoveism Species, Moment Since)>());
        foreach (var days in Steps(allDays))
        {
            BeginStep((int)(allDays - daysPassed), days, secondsPerDay);
            daysPassed += days;
            Increments += days;
            var ticks = (int)(allTicks * daysPassed / allDays) - ticksPassed;
            ticksPassed += ticks;
            RunCountdowns(ticks);
            earned += GoOn(days, ticks);
            RunBoostsDown(days);
            extinctions.AddRange(Biosphere.ExtinctSpecies.Skip(extinctSpecies + extinctions.Count).Select(species => (species, Present)));
            if (CanSupportFlora() != flora.Can) flora = (!flora.Can, Present);
            if (CanSupportFauna() != fauna.Can) fauna = (!fauna.Can, Present);
            if (!fauna.Can) collapse ??= Present;
        }

        return new(earned, flora, fauna, collapse, extinctions);
    }

    /// <summary>One step, in which everything that lives and works here acts on the planet and on each other.</summary>
    /// <returns>What the world earned. Losses count in full, even if its purse was empty.</returns>
    private double GoOn(int days, int ticks)
    {
        var moneyBefore = Money;
        Orbit.IncrementSolettaWithCount(this, days / 2); // all the while it works against the others, so half of it comes first
        Apply(Effects, days);
        Purse.Shared(this).Earn(PerMonth(Effects.TotalEffectForZone(this, "money"), days));

        var sites = AllCitiesAndMoons(onlySettledMoons: false);
        WorkCities(sites, days, ticks);
        Biomass += PerMonth(NaturalBiomassGrowthRate(), days);
        Orbit.IncrementSolettaWithCount(this, days - days / 2);
        if (IsUsingBiospheres) Biosphere.IncrementWithCount(this, days);

        SeaLevel(forceRefresh: true); // Only now has acted both what warms the planet and what cools it. Before, a steady sea would seem to rise.
        WorkOutposts(days);
        if (Natives.Villages.Count > 0) Natives.IncrementWithCount(this, days);
        Research.IncrementWithCount(this, days);
        MovePeople(sites, days);
        var earned = Money - moneyBefore;

        if (AirPressure <= 0) OxygenContent = 0;
        if (!CanSupportFlora()) Biomass = 0;
        HouseOrAbandon(AllCitiesAndMoons(onlySettledMoons: false), CanSupportFauna()); // anew: some may just have been lost
        KeepWithinLimits();
        SpareBeginners();
        return earned;
    }

    /// <summary>What a rate per game month makes in so many days.</summary>
    private static double PerMonth(double rate, int days) => rate / LMConstants.LMGameIncrementCountPerMin * days;

    /// <summary>Older games kept their own premium points. Another copy of the game, here or on another computer, may still hold them.</summary>
    private void TakeOverPoints()
    {
        if (LumoraPoints < 1) return;

        if (Surroundings.Account.Take(new LMReceipt($"points of {GameID}", $"LP.{LumoraPoints}")))
            Surroundings.Account.ChangeLumoraPoints(LumoraPoints, Surroundings.Clock);
        Surroundings.Settings.SaveIndex();
        LumoraPoints = 0;
        SaveGame();
    }

    /// <summary>A new version may advise something else.</summary>
    private void TakeOverVersion()
    {
        if (LatestVersion == Surroundings.Version) return;

        CurrentMissions.Clear();
        Log.Write($"========== APP UPDATE ({LatestVersion} -> {Surroundings.Version}) ==========");
        LatestVersion = Surroundings.Version;
    }

    private void RunBoostsDown(int ticks)
    {
        MineBoostSecondsRemaining = Left(MineBoostSecondsRemaining);
        CultureBoostSecondsRemaining = Left(CultureBoostSecondsRemaining);
        BirthrateBoostSecondsRemaining = Left(BirthrateBoostSecondsRemaining);

        int Left(int seconds) => (int)Math.Max(0, seconds - SecondsPerTick * ticks);
    }

    private void KeepWithinLimits()
    {
        BaseHeat = Math.Max(BaseHeat, -NaturalHeatFromPressure());
        AirPressure = Math.Max(0, AirPressure);
        OxygenContent = Math.Clamp(OxygenContent, 0, MostOxygen);
        BaseSeaLevel = Math.Max(0, BaseSeaLevel);
        Biomass = Math.Clamp(Biomass, 0, LMConstants.LMGameMaximumBiomass((int)PlanetSize));
        Money = Math.Max(0, Money);
    }

    /// <summary>A flood takes a beginner's cities, but never the whole world: where no land is left, a tenth of it comes out of the sea again.</summary>
    private void SpareBeginners()
    {
        if (Difficulty != LMGameDifficulty.Beginner || Cities.Count > 0) return;

        SeaLevel(forceRefresh: true);
        if (HasDryGround()) return;

        var heights = GroundHeights();
        BaseSeaLevel = heights[heights.Length * 9 / 10] / SeaLevelHeatModifier();
        SeaLevel(forceRefresh: true);
    }

    private void NoteLavaAndClock()
    {
        if (LavaRatio() > Math.Max(HighestLavaPercentage, lavaUnderWay) + 0.05f)
        {
            lavaUnderWay = LavaRatio();
            Surroundings.Ground.LavaChanged(this);
        }

        var offset = Surroundings.Epoch.OffsetFromServerTimestamp;
        if (offset != 0 && Math.Abs(offset) > Math.Abs(Surroundings.Settings.LoadLong(LMConstants.LMHighestEpochOffset)))
            Surroundings.Settings.Save(offset, LMConstants.LMHighestEpochOffset);
    }
}
