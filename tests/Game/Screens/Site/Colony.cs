using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>A young colony on Mars, past the tutorial, on which no days pass. The game screen is empty here.</summary>
internal sealed class Colony : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("oravine").FullName;
    public static string? Maps;
    private readonly IDisposable host;

    private Colony(IDisposable host, Stage stage, Hand hand, string language)
    {
        (this.host, Stage, Hand) = (host, stage, hand);
        if (Maps is not null) foreach (var d in new[] { "Textures", "Cache" }) { Directory.CreateDirectory(Path.Combine(folder, d)); if (Directory.Exists(Path.Combine(Maps, d))) foreach (var f in Directory.GetFiles(Path.Combine(Maps, d))) File.Copy(f, Path.Combine(folder, d, Path.GetFileName(f))); }
        App = AppDelegate.Open(stage, folder, language);
        if (!stage.Scenes.Knows("GameViewController")) stage.Scenes.Add("GameViewController", _ => { });
        hand.Wait(0.1);

        Game = new LMGame(App.Services.Surroundings, "Mars");
        Game.SetupPlanetSpecifics();
        Game.setFaction(LMFaction.Gaians);
        App.SetCurrentGame(Game, savePreviousGame: false);
        Fleet.TotalResources = 1_000_000;
        Game.Surroundings.Account.lumoraPoints = 20;

        City = Found("Dawnreach", 0.19, 0.42, population: 48_210);
        Found("Low Harbour", 0.6, 0.7, population: 85);
        Outpost = new LMOutpost { siteID = "gate", name = "Meridian Gate", x = 0.35, y = 0.55, elevation = 0.6 };
        Game.outposts.Add(Outpost);
    }

    public Stage Stage { get; }
    public Hand Hand { get; }
    public AppDelegate App { get; }
    public LMGame Game { get; }
    public LMCity City { get; }
    public LMOutpost Outpost { get; }
    public FleetData Fleet => App.Services.Surroundings.Fleet.fleetData;
    public string Screen => Stage.Scenes.Active;

    public static Colony Headless(string language = "English")
    {
        var ui = new Headless();
        return new Colony(ui, ui.Stage, ui.Hand, language);
    }

    public static Colony InWindow(WindowTest window, string language) => new(window, window.Stage, window.Hand, language);

    public LMFacility Build(LMFacilityType type, int level = 1) => City.addFacilityOfLevel(Game, type, level);

    public LMMine Dig(LMMineResource resource = LMMineResource.Carbon)
    {
        var mine = new LMMine(Game, Outpost, 0.5, -0.5)
        {
            resourceID = resource, resourceScarcity = 0.8, resourceQuantity = 800_000, initialResourceQuantity = 1_000_000,
        };
        Outpost.modules.Add(mine);
        return mine;
    }

    /// <summary>Shows the site once its panel rests.</summary>
    public void Visit(LMSite site) => Open("ExamineCityViewController", "ExamineCityViewController.site", site);

    /// <summary>As if the player had come from the city's own screen.</summary>
    public void ChooseFacility()
    {
        App.segueObjectValues["ExamineCityViewController.site"] = City;
        Open("NewFacilityViewController", "NewFacilityViewController.city", City);
    }

    /// <summary>Answers once the popup takes answers.</summary>
    public void Answer(string button)
    {
        Hand.Wait(0.6);
        Hand.Tap(button);
        Hand.Wait(0.4);
    }

    public void Dispose()
    {
        host.Dispose();
        if (Maps is not null && !(Directory.Exists(Path.Combine(Maps, "Cache")) && Directory.GetFiles(Path.Combine(Maps, "Cache")).Length >= 5)) { Thread.Sleep(3000); if (Directory.Exists(Maps)) Directory.Delete(Maps, true); Directory.CreateDirectory(Maps); foreach (var d in new[] { "Textures", "Cache" }) if (Directory.Exists(Path.Combine(folder, d))) Directory.Move(Path.Combine(folder, d), Path.Combine(Maps, d)); }
        Directory.Delete(folder, recursive: true);
    }

    private void Open(string screen, string key, LMSite site)
    {
        App.segueObjectValues[key] = site;
        Stage.Scenes.Load(screen);
        Hand.Wait(0.5);
    }

    private LMCity Found(string name, double x, double y, double population)
    {
        var city = new LMCity
        {
            siteID = name, name = name, x = x, y = y, elevation = 0.6, population = population, habitations = population * 1.25,
        };
        Game.cities.Add(city);
        return city;
    }
}
