using Oravine.Core;

namespace Oravine.Model;

public partial class LMSite
{
    private const string TradeRoute = "Trade Route with %@";

    /// <summary>Gives the place another name, also in the trade routes of the cities, or changes nothing and says why.</summary>
    public SiteName Rename(LMGame game, string newName)
    {
        var answer = LMCity.CheckName(game, newName);
        if (answer != SiteName.Allowed) return answer;

        var oldName = name;
        name = newName.Trim();
        foreach (var city in game.cities.Where(city => city.effects.countOfEffects() > 0))
        {
            foreach (var language in Language.All)
            {
                var route = LMLocalization.stringForKeyAndLanguage(TradeRoute, language.Name);
                city.effects.entryWithName(Placeholders.Fill(route, oldName))?.Add("name", Placeholders.Fill(route, name));
            }
        }

        return answer;
    }
}
