using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMConstants;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What history, trade and the space elevator bring to a site, told as one white text with glowing titles.</summary>
public static class LocalCulture
{
    /// <summary>Empty while nothing has happened there.</summary>
    public static string Of(LMGame game, LMSite site)
    {
        List<string> entries = [.. site.Effects.Effects.Select(entry => Describe(game, site, entry))];
        if (game.Orbit.HasBuiltSpaceElevator && site is LMCity and not LMMoon) entries.Insert(0, Elevator(game, site));
        return string.Join("\n\n", entries.Select(entry => Lettering.WithGlowingTitle(Lettering.Literal(entry))));
    }

    private static string Elevator(LMGame game, LMSite site) => site.SiteID == game.Orbit.ElevatorBase
        ? StringForKey("SPACE ELEVATOR SOCKET\n%@ pop/min\n%@/min",
            LMAddPlusIfNecessary(LMOrbitSpaceElevatorBasePopulationBonus, 0), LMFormatCurrencyWithPlus(50))
        : StringForKey("SPACE ELEVATOR\n%@ pop/min", LMAddPlusIfNecessary(LMOrbitSpaceElevatorOtherPopulationBonus, 0));

    private static string Describe(LMGame game, LMSite site, LMDictionary entry)
    {
        var (year, name) = (entry.ValueForKey("year"), entry.ValueForKey("name") ?? "");

        // What villages remember has its year in its name.
        var title = LMLocalization.Language.Upper(string.IsNullOrEmpty(year) || site is LMVillage ? name : $"{year} - {name}");
        var yields = from part in entry.Entries
                     where part.Key is not ("name" or "year")
                     select Yield(game, site, part.Key, StoredText.ToDouble(part.Value));
        return string.Join("\n", yields.Prepend(title));
    }

    private static string Yield(LMGame game, LMSite site, string zone, double amount) => zone switch
    {
        "money" => LMFormatCurrencyWithPlus(amount * MoneyFactor(game, site)) + StringForKey("/min"),
        "habitations" => $"{LMAddPlusIfNecessary(amount, 0)} {StringForKey("habitations")}",
        _ => $"{LMAddPlusIfNecessary(amount, 0)} {LMLocalization.Language.Lower(StringForKey(zone.CapitalizedString()))}{StringForKey("/min")}",
    };

    private static double MoneyFactor(LMGame game, LMSite site)
    {
        var boost = game.CultureBoostSecondsRemaining >= 1 ? game.CultureBoostFactor : 1;
        return site is LMCity city ? boost * city.Governor(game).CultureRevModifier(game) : boost;
    }
}
