namespace Oravine.Game;

/// <summary>A comet greets whoever comes to Earth for the first time.</summary>
public sealed class EarthComet : ScreenPart
{
    private const string IsStillToCome = "ChooseEarthFirstTime";

    protected override void OnStarted()
    {
        var settings = Game.Surroundings.Settings;
        if (Game.PlanetName != "Earth" || settings.Exists(IsStillToCome)) return;

        settings.Save(false, IsStillToCome);
        Screen.AddToSky("Comet").Add(new Comet(AppDelegate.Instance.Sky));
    }
}
