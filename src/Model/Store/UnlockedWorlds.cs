using Oravine.Core;

namespace Oravine.Model;

/// <summary>The worlds that may be played in any game, and the popups that greet a new one.</summary>
public sealed class UnlockedWorlds(ICustomer customer, IScreens screens, SettingsStore settings)
{
    public const string HasBoughtAllKey = "LMHasBoughtAllPlanetsUDKey";

    /// <summary>A new world is seen there by itself.</summary>
    private bool ShowsWorlds => screens.Place is PlayersPlace.Planet or PlayersPlace.Title or PlayersPlace.Worlds;

    public bool HasPurchasedPlanet(string planetName) =>
        settings.LoadList(LMConstants.LMAvailablePlanetsUDKey)?.Contains(planetName) == true;

    public bool HasPurchasedBundleAtIndex(int index) =>
        WorldBundles.PlanetsInBundleAtIndex(index)?.All(HasPurchasedPlanet) == true;

    public void AddPlanet(string planetName) => AddPlanetAndShowPopup(planetName, showPopup: true, alwaysShowPopup: false);

    public void AddPlanetAndShowPopup(string planetName, bool showPopup, bool alwaysShowPopup)
    {
        Log.Write($"Adding Planet: {planetName}");
        settings.SaveListEntry(planetName, LMConstants.LMAvailablePlanetsUDKey);

        var isWelcome = showPopup && !screens.IsInformationOpen && !ShowsWorlds;
        if (!isWelcome && !alwaysShowPopup && !customer.HasEventGame(planetName)) return;

        screens.Show(new Popup(
            LMLocalization.StringForKey("Planet Unlocked"),
            LMLocalization.StringForKey(
                "Congratulations! You have successfully unlocked %@ as a playable world.", LMLocalization.StringForKey(planetName)),
            $"Planet_{planetName}_Icon"));
    }

    public void AddPlanetsFromBundleAtIndex(int index)
    {
        if (WorldBundles.PlanetsInBundleAtIndex(index) is not { } worlds) return;

        settings.SaveTogether(() =>
        {
            foreach (var world in worlds) AddPlanetAndShowPopup(world, showPopup: false, alwaysShowPopup: false);
        });
        Celebrate("Planets Unlocked", "Congratulations! You have successfully unlocked all playable worlds within this bundle!");
    }

    public void AddAllPlanets()
    {
        settings.SaveTogether(() =>
        {
            settings.Save([.. WorldBundles.AllPlanets], LMConstants.LMAvailablePlanetsUDKey);
            settings.Save(true, HasBoughtAllKey);
        });
        Celebrate("All Planets Unlocked", "Congratulations! You have successfully unlocked all playable worlds within Oravine!");
    }

    private void Celebrate(string title, string text)
    {
        if (screens.Place == PlayersPlace.Title || screens.IsInformationOpen) return;
        screens.Show(new Popup(LMLocalization.StringForKey(title), LMLocalization.StringForKey(text)));
    }
}
