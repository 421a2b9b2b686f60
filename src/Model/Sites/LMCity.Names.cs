using Oravine.Core;

namespace Oravine.Model;

public enum SiteName { Allowed, Missing, Taken }

public partial class LMCity
{
    public static bool cityExistsWithName(LMGame game, string name) =>
        game.cities.Exists(city => city.name == name) || game.outposts.Exists(outpost => outpost.name == name);

    /// <summary>Whether a city or an outpost may be called so. Spaces around a name don't count.</summary>
    public static SiteName CheckName(LMGame game, string name)
    {
        name = name.Trim();
        if (name == "") return SiteName.Missing;
        return cityExistsWithName(game, name) ? SiteName.Taken : SiteName.Allowed;
    }

    /// <summary>A name in the player's language that is still free; none when all are taken.</summary>
    public static string? cityNameSuggestion(LMGame game) =>
        CityNames.For(game.planetName).ShuffledCopy(game.Surroundings.Chance)
            .Select(name => LMLocalization.stringForKey(name))
            .FirstOrDefault(name => !cityExistsWithName(game, name));
}
