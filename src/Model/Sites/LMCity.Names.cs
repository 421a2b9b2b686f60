using Oravine.Core;

namespace Oravine.Model;

public enum SiteName { Allowed, Missing, Taken, Refused }

public partial class LMCity
{
    public static bool CityExistsWithName(LMGame game, string name) =>
        game.Cities.Exists(city => city.Name == name) || game.Outposts.Exists(outpost => outpost.Name == name);

    /// <summary>Whether a city or an outpost may be called so. Spaces around a name don't count.</summary>
    public static SiteName CheckName(LMGame game, string name)
    {
        name = name.Trim();
        if (name == "") return SiteName.Missing;
        if (game.Surroundings.Thesaurus.Value.IsSensitiveWords(name)) return SiteName.Refused;
        return CityExistsWithName(game, name) ? SiteName.Taken : SiteName.Allowed;
    }

    /// <summary>A name in the player's language that is still free; none when all are taken.</summary>
    public static string? CityNameSuggestion(LMGame game) =>
        CityNames.For(game.PlanetName).ShuffledCopy(game.Surroundings.Chance)
            .Select(name => LMLocalization.StringForKey(name))
            .FirstOrDefault(name => !CityExistsWithName(game, name));
}
