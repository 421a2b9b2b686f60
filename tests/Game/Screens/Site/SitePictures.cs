using Oravine.Engine;
using Oravine.Model;
using Xunit;

namespace Oravine.Game.Tests;

public class SitePictures
{
    [Theory]
    [InlineData("English", 1280, 720)]
    [InlineData("ChineseSimplified", 2560, 1440)]
    public void Scratch(string language, int width, int height)
    {
        Colony.Maps = "/tmp/site/maps";
        var window = new WindowTest(_ => { }, width, height);
        using var colony = Colony.InWindow(window, language);
        colony.Build(LMFacilityType.HeatIncrease1HeatingCluster, 2);
        var suite = colony.Build(LMFacilityType.PressureIncrease2AtmoGenSuite, 3);
        colony.Build(LMFacilityType.Habitations2HabComplex, 2);
        LMFacility.Build(colony.Game, colony.City, LMFacilityType.OxygenIncrease3KelpFarm);
        var folder = $"/tmp/site/{language}-{width}";
        Directory.CreateDirectory(folder);
        void Shot(string name) => window.Capture($"{folder}/{name}.png");
        string Text(string key) => Oravine.Core.LMLocalization.stringForKey(key);
        colony.Visit(colony.City);
        for (var i = 0; i < 1200 && (colony.App.Sky.Globe.World is null || colony.App.Sky.Globe.Art.Shared is null); i++) { Thread.Sleep(100); colony.Hand.Wait(0.02); }
        colony.Hand.Wait(1);
        Shot("1-site");
        colony.Hand.Tap(LMFacility.NameOf(colony.Game, suite.type));
        colony.Hand.Wait(0.6);
        Shot("2-facility");
        colony.Hand.Tap(Text("Upgrade"));
        colony.Hand.Wait(0.7);
        Shot("3-upgrade");
        colony.Hand.Tap(Text("Upgrade All"));
        colony.Hand.Wait(0.7);
        Shot("4-upgrade-all");
        colony.Hand.Tap(Text("Confirm"));
        colony.Hand.Wait(0.7);
        Shot("5-upgrading");
        colony.Hand.Tap(Text("Hurry"));
        colony.Hand.Wait(0.7);
        Shot("6-hurry");
        colony.Hand.Tap(Text("Confirm"));
        colony.Hand.Wait(0.7);
        Shot("7-hurried");
        colony.Visit(colony.City);
        colony.Hand.Tap(Text("Rename"));
        colony.Hand.Wait(0.7);
        Shot("8-rename");
        colony.Dig();
        colony.Dig(LMMineResource.Rhodium);
        colony.Visit(colony.Outpost);
        Shot("9-outpost");
        colony.Hand.Tap(colony.Outpost.modules[1].name(colony.Game));
        colony.Hand.Wait(0.7);
        Shot("10-mine");
        colony.ChooseFacility();
        Shot("11-zones");
        colony.Hand.Tap(Text("Temperature"));
        colony.Hand.Wait(0.7);
        Shot("12-types");
        colony.Hand.Tap(LMFacility.NameOf(colony.Game, LMFacilityType.HeatIncrease1HeatingCluster));
        colony.Hand.Wait(0.7);
        Shot("13-build");
        colony.Hand.Tap(Text("Build Multiple"));
        colony.Hand.Wait(0.7);
        Shot("14-several");
        var e = new Oravine.Core.LMDictionary("name", "Trade Route with Northgate"); e.Add("year", "2150"); e.Add("money", "2"); e.Add("biomass", "12");
        colony.City.effects.effects.Add(e);
        colony.Visit(colony.City);
        Shot("15-culture");
        var moon = new LMMoon { siteID = "phobos", name = "Phobos", size = LMPlanetSize.Tiny };
        colony.Game.orbit.moons.Clear();
        colony.Game.orbit.moons.Add(moon);
        colony.Visit(moon);
        Shot("16-moon");
        colony.Game.tutorialStep = TutorialStep.CityScreen;
        colony.Visit(colony.City);
        colony.Hand.Wait(1);
        Shot("17-guide");
        while (colony.Stage.First<LMMultipleMessagePopup>() is { IsFinished: false } guide) { guide.messageTapped(); colony.Hand.Wait(0.1); }
        colony.Hand.Wait(0.4);
        Shot("18-highlight");
    }
}
