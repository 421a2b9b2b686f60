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

        var oldName = Name;
        Name = newName.Trim();
        var routes = Language.All.Select(language => LMLocalization.StringForKeyAndLanguage(TradeRoute, language.Name)).Distinct();
        foreach (var route in routes)
        {
            foreach (var city in game.Cities)
                city.Effects.EntryWithName(Placeholders.Fill(route, oldName))?.Add("name", Placeholders.Fill(route, Name));
        }

        game.SaveChange();
        return answer;
    }
}
