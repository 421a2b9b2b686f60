using Oravine.Core;

namespace Oravine.Model;

/// <summary>A world that chance has made, as every new game finds it. Units are those of <see cref="LMGame"/>.</summary>
public sealed class LMGeneratedWorld
{
    private const double Cold = 240_000, Hot = 340_000;

    public string PlanetName { get; set; } = "";
    public LMPlanetSize PlanetSize { get; set; }
    public bool RetrogradeRotation { get; set; }
    public double ElevationRange { get; set; }
    public double IdealSeaLevel { get; set; }
    public double BaseHeat { get; set; }
    public double AirPressure { get; set; }
    public double OxygenContent { get; set; }
    public double BaseSeaLevel { get; set; }
    public double Biomass { get; set; }
    public List<LMMoon> Moons { get; set; } = [];

    /// <summary>Somebody lives there. Who it is shows when the first game begins.</summary>
    public bool HasNatives { get; set; }

    /// <summary>As the first game met them.</summary>
    public LMNatives Natives { get; set; } = new();

    // Whether some game has brought plants and animals here: the account earns that once for every world.
    public bool HasAchievedFlora { get; set; }
    public bool HasAchievedFauna { get; set; }

    public double Heat() => BaseHeat + LMGame.NaturalHeatFromPressure(AirPressure);

    /// <summary>Of what water there is, that which is liquid.</summary>
    public double SeaLevel() => LMGame.SeaLevelHeatModifier(Heat()) * BaseSeaLevel;

    /// <summary>As it looks before anybody lands.</summary>
    public PlanetLevels Levels()
    {
        var game = new LMGame();
        TakeFigures(game);
        return new PlanetLevels(
            SeaLevel() / ElevationRange, Biomass / LMConstants.LMGameMaximumBiomass((int)PlanetSize), game.BiomassSpread(),
            1 - game.IceLevel(), game.AirPressureRatio(), game.OxygenRatio(), game.LavaRatio());
    }

    /// <summary>Lays this world under a new game, in place of <see cref="LMGame.SetupPlanetSpecifics"/>. With its first game the account gets to know it.</summary>
    public void Settle(LMGame game)
    {
        TakeFigures(game);
        game.SetupPlanetSpecifics();
        game.Orbit.Moons = Moons.ConvertAll(moon => new LMMoon(game, moon.Name, moon.Size));
        game.ResearchLog.AddIfAbsent(LMFacilityType.Habitations1HabUnit);
        if (Heat() < Cold) game.ResearchLog.AddIfAbsent(LMFacilityType.HeatIncrease1HeatingCluster);
        if (Heat() > Hot) game.ResearchLog.AddIfAbsent(LMFacilityType.HeatDecrease1CoolingPlant);

        var (account, chance) = (game.Surroundings.Account, game.Surroundings.Chance);
        if (account.ContainsWorldKey(PlanetName))
        {
            game.Natives = Natives.FreshCopy(chance);
            game.StartedWithNatives = Natives.OriginalVillageCount > 0;
            return;
        }

        if (HasNatives) game.Natives.PopulateNatives(game, shouldAddVillages: true);
        Natives = game.Natives.FreshCopy(chance);
        account.Add(PlanetName, this);
    }

    private void TakeFigures(LMGame game)
    {
        (game.PlanetSize, game.ElevationRange, game.IdealSeaLevel) = (PlanetSize, ElevationRange, IdealSeaLevel);
        (game.BaseHeat, game.AirPressure, game.OxygenContent) = (BaseHeat, AirPressure, OxygenContent);
        (game.BaseSeaLevel, game.Biomass, game.RetrogradeRotation) = (BaseSeaLevel, Biomass, RetrogradeRotation);
    }
}
