using Oravine.Core;

namespace Oravine.Model;

// How time passes. A tick stands for two seconds, and an absence of years is one long step through the same rules.
public sealed partial class LMGame
{
    private const double SecondsPerTick = LMConstants.LMGameIncrementTimeInterval;

    /// <summary>Steps of more than a minute are absences.</summary>
    private const int ShortestAbsence = 31;

    /// <summary>Brings the game up to now. Time that was too short for a tick is lost, and a clock set back grants none.</summary>
    public void incrementResourcesFromLast()
    {
        var seconds = (Surroundings.Clock.UtcNow - lastIncrement).TotalSeconds;
        var ticks = (int)Math.Clamp(Math.Round(seconds / SecondsPerTick), 0, int.MaxValue / Math.Max(1, speedMultiplier));
        incrementResources(ticks * speedMultiplier, ticks);
    }

    /// <param name="iterationCount">Days that pass on the planet.</param>
    /// <param name="iterationsWithoutSpeedup">The same in ticks of the player's time, by which all countdowns run.</param>
    public void incrementResources(int iterationCount, int iterationsWithoutSpeedup)
    {
        TakeOverPoints();
        lastIncrement = Surroundings.Clock.UtcNow;
        TakeOverVersion();
        RunBoostsDown(iterationCount);
        if (iterationCount < 1 || paused) return;

        var moneyBefore = money;
        var knewOfVapor = deservesWaterWarning();
        increments += iterationCount;
        EndLostTradeRoutes();
        RunCountdowns(iterationsWithoutSpeedup);

        Apply(effects, iterationCount);
        new Purse(this, IsShared: hasCompletedTutorial).Refund(PerMonth(effects.totalEffectForZone(this, "money"), iterationCount));

        var sites = allCitiesAndMoons(onlySettledMoons: false);
        WorkOutposts(iterationCount);
        WorkCities(sites, iterationCount, iterationsWithoutSpeedup);
        biomass += PerMonth(naturalBiomassGrowthRate(), iterationCount);
        if (orbit.hasBuiltSoletta) orbit.incrementSolettaWithCount(this, iterationCount);
        research.IncrementWithCount(this, iterationCount);
        MovePeople(sites, iterationCount);
        CheckElevator();

        var (flora, fauna) = (canSupportFlora(), canSupportFauna());
        TellOfHabitability(flora, fauna);
        if (!knewOfVapor && deservesWaterWarning()) TellOfVapor();
        WelcomeBack(money - moneyBefore, iterationsWithoutSpeedup);
        UpdateMissions();
        eris.countdown.incrementWithCount(iterationsWithoutSpeedup);

        if (airPressure <= 0) oxygenContent = 0;
        if (!flora) biomass = 0;
        HouseOrAbandon(sites, fauna);
        KeepWithinLimits();
        SpareBeginners();
        (couldSupportFlora, couldSupportFauna) = (flora, fauna);
        NoteLavaAndClock();

        // Not before: a file that has today's date but not yet what an absence brought would lose it.
        saveGame();
    }

    /// <summary>What a rate per game month makes in so many days.</summary>
    private static double PerMonth(double rate, int days) => rate / LMConstants.LMGameIncrementCountPerMin * days;

    /// <summary>Older games kept their own premium points.</summary>
    private void TakeOverPoints()
    {
        if (lumoraPoints < 1) return;

        Surroundings.Account.ChangeLumoraPoints(lumoraPoints, Surroundings.Clock);
        Surroundings.Settings.SaveIndex();
        lumoraPoints = 0;
    }

    /// <summary>A new version may advise something else.</summary>
    private void TakeOverVersion()
    {
        if (latestVersion == Surroundings.Version) return;

        currentMissions.Clear();
        Log.Write($"========== APP UPDATE ({latestVersion} -> {Surroundings.Version}) ==========");
        latestVersion = Surroundings.Version;
    }

    private void RunBoostsDown(int ticks)
    {
        mineBoostSecondsRemaining = Left(mineBoostSecondsRemaining);
        cultureBoostSecondsRemaining = Left(cultureBoostSecondsRemaining);
        birthrateBoostSecondsRemaining = Left(birthrateBoostSecondsRemaining);

        int Left(int seconds) => (int)Math.Max(0, seconds - SecondsPerTick * ticks);
    }

    private void EndLostTradeRoutes()
    {
        while (removeCitiesFromTradeRoutes.TryDequeue(out var lost))
        {
            foreach (var city in cities) city.tradeRoutes.Remove(lost);
        }
    }

    private void KeepWithinLimits()
    {
        baseHeat = Math.Max(baseHeat, -naturalHeatFromPressure());
        airPressure = Math.Max(0, airPressure);
        oxygenContent = Math.Clamp(oxygenContent, 0, 1_000_000);
        baseSeaLevel = Math.Max(0, baseSeaLevel);
        biomass = Math.Clamp(biomass, 0, LMConstants.LMGameMaximumBiomass((int)planetSize));
        money = Math.Max(0, money);
    }

    /// <summary>A flood takes a beginner's cities, but never the whole world.</summary>
    private void SpareBeginners()
    {
        if (difficulty != LMGameDifficulty.Beginner || seaLevel() <= elevationRange * 0.95f) return;

        cities.Clear();
        baseSeaLevel = elevationRange * 0.9f / seaLevelHeatModifier();
        seaLevel(forceRefresh: true);
    }

    private void NoteLavaAndClock()
    {
        const string largestOffset = "LMHighestEpochOffset";

        if (lavaRatio() > highestLavaPercentage + 0.05f)
        {
            highestLavaPercentage = lavaRatio();
            Surroundings.Ground.LavaChanged(this);
        }

        var offset = Surroundings.Epoch.offsetFromServerTimestamp;
        if (offset != 0 && Math.Abs(offset) > Math.Abs(Surroundings.Settings.LoadLong(largestOffset)))
            Surroundings.Settings.Save(offset, largestOffset);
    }
}
