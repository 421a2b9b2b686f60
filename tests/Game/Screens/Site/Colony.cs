using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>A young colony on Mars, past the tutorial, on which no days pass. The game screen is empty here.</summary>
internal sealed class Colony : IDisposable
{
    private readonly string folder = SmallMars.InNewFolder();
    private readonly Headless ui = new();

    public Colony()
    {
        App = AppDelegate.Open(Stage, folder, language: "English");
        Stage.Scenes.StandIn("GameViewController", _ => { });
        Hand.Wait(0.1);

        Game = new LMGame(App.Services.Surroundings, "Mars");
        Game.SetupPlanetSpecifics();
        Game.SetFaction(LMFaction.Gaians);
        App.SetCurrentGame(Game, savePreviousGame: false);
        Fleet.TotalResources = 1_000_000;
        Game.Surroundings.Account.LumoraPoints = 20;

        City = Found("Dawnreach", 0.19, 0.42, population: 48_210);
        Found("Low Harbour", 0.6, 0.7, population: 85);
        Outpost = new LMOutpost { SiteID = "gate", Name = "Meridian Gate", X = 0.35, Y = 0.55, Elevation = 0.6 };
        Game.Outposts.Add(Outpost);
    }

    public Stage Stage => ui.Stage;
    public Hand Hand => ui.Hand;
    public AppDelegate App { get; }
    public LMGame Game { get; }
    public LMCity City { get; }
    public LMOutpost Outpost { get; }
    public FleetData Fleet => App.Services.Surroundings.Fleet.FleetData;
    public string Screen => Stage.Scenes.Active;

    public LMFacility Build(LMFacilityType type, int level = 1) => City.AddFacilityOfLevel(Game, type, level);

    public LMMine Dig(LMMineResource resource = LMMineResource.Carbon)
    {
        var mine = new LMMine(Game, Outpost, 0.5, -0.5)
        {
            ResourceID = resource, ResourceScarcity = 0.8, ResourceQuantity = 800_000, InitialResourceQuantity = 1_000_000,
        };
        Outpost.Modules.Add(mine);
        return mine;
    }

    /// <summary>Shows the site once its panel rests.</summary>
    public void Visit(LMSite site) => Open(() => new ExamineCityViewController(site));

    /// <summary>As if the player had come from the city's own screen.</summary>
    public void ChooseFacility(int lumoraPointsSpent = 0) => Open(() => new NewFacilityViewController(City, lumoraPointsSpent));

    /// <summary>Answers once the popup takes answers.</summary>
    public void Answer(string button)
    {
        Hand.Wait(0.6);
        Hand.Tap(button);
        Hand.Wait(0.4);
    }

    public void Dispose()
    {
        ui.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private void Open<T>(Func<T> make) where T : ViewController
    {
        Stage.Open(make);
        Hand.Wait(0.5);
    }

    private LMCity Found(string name, double x, double y, double population)
    {
        var city = new LMCity
        {
            SiteID = name, Name = name, X = x, Y = y, Elevation = 0.6, Population = population, Habitations = population * 1.25,
        };
        Game.Cities.Add(city);
        return city;
    }
}
