using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>How the player hears of species that have died out.</summary>
internal static class Extinctions
{
    private const int MostPopups = 3;

    /// <summary>A few are mourned one by one, and many together.</summary>
    public static int ToldAtOnce(int lost) => lost > MostPopups ? lost : 1;

    public static void TellOfExtinctions(this LMGame game, List<LZIdoveism> lost)
    {
        foreach (var species in lost) species.Report(game, "organism_extinct");
        if (lost.Count > MostPopups)
        {
            Tell(game, GeneRule.UsualIcon, StringForKey(
                "%@ species on %@ have died out: %@.\n\nThe remaining species are already adapting to their absence, but ecologists warn "
                + "that now is the time to pay extra-close attention, to avoid any further damage to the biosphere.",
                NumberText.Of(lost.Count), game.LocalizedPlanetName(), LMLocalization.Language.List(lost.Select(species => species.Name))));
            return;
        }

        foreach (var species in lost)
        {
            Tell(game, species.Phylum.Rule().Icon, StringForKey(
                "The last known %@ on %@ has died. Scientists are now classifying the entire %@ species as extinct.\n\nThe remaining "
                + "species are already adapting to its absence, but ecologists warn that now is the time to pay extra-close attention, "
                + "to avoid any further damage to the biosphere.", species.Name, game.LocalizedPlanetName(), species.Name));
        }
    }

    /// <summary>For the log of events: a species came or went.</summary>
    public static void Report(this LZIdoveism species, LMGame game, string action) =>
        game.Surroundings.Events.AdjustTrackCustomEvent("organism.update", new()
        {
            ["action"] = action,
            ["kingdom"] = $"{species.Kingdom}",
            ["phylum"] = $"{species.Phylum}",
            ["attribute1"] = $"{species.Attribute1}",
            ["attribute2"] = $"{species.Attribute2}",
            ["attribute3"] = $"{species.Attribute3}",
            ["terrain_type"] = $"{species.TerrainType()}",
            ["species_tier"] = $"{species.Tier}",
        });

    private static void Tell(LMGame game, string icon, string text) => game.AddNotificationPopup(
        StringForKey("Extinction"), text, icon, shouldShowFlare: false, shouldTintIcon: false, shouldShowPopup: true, waits: true);
}
