using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

internal static class HorizonEvents
{
    public static readonly ImmutableArray<RandomEvent> All =
    [
        new("factionHorizonAvoidStrikeAtMine", DeckPlace.Of(LMFaction.Horizon), Strike),
        new("factionHorizonBoonSuccessfulSubsidiary", DeckPlace.Of(LMFaction.Horizon), Craze),
        new("factionHorizonChooseCompanyAcquisition", DeckPlace.Of(LMFaction.Horizon), Acquisition),
        new("factionHorizonFlavorCorporateCampus", DeckPlace.Of(LMFaction.Horizon), Campus),
    ];

    private static readonly ImmutableArray<string> Buildings = ["corporate campus", "company building", "local branch office"];

    private static Happening? Strike(LMGame game, Chance chance)
    {
        if (!chance.TRRandPercent(50) || game.RandomMine() is not { } mine || mine.Outpost(game) is not { } outpost) return null;

        var price = Price.Credits(chance.TRRandBetween(5, 20) * ((int)mine.ResourceID + 1));
        return new(StringForKey("Picket Line"),
            StringForKey("Miners in %@ are striking! The Horizon negotiator has gotten them to commit to a settlement of %@, otherwise we may lose "
                + "our Level %@ %@ mine entirely.\n\nWhat should we do?",
                outpost.Name, $"{price}", TRConstants.StringWithRomanNumeral(mine.Level), LMMine.NameForResource(mine.ResourceID)))
        {
            Target = mine,
            Answers =
            [
                new(StringForKey("Pay the Miners"), StringForKey("You chose to pay the miners.")) { Price = price },
                new(StringForKey("Refuse"), StringForKey("You refused.")) { Effect = () => outpost.Modules.Remove(mine) },
            ],
        };
    }

    private static Happening? Craze(LMGame game, Chance chance)
    {
        if (FactionEvents.CityHalfTheTime(game, chance) is not { } city) return null;

        var revenue = chance.TRRandBetween(5, 30);
        return new(StringForKey("The Latest Craze"),
            StringForKey("A local subsidiary of the Horizon Corporation in %@ has made something that nobody needs and everybody wants. Its "
                + "advertisement went viral overnight, the shelves are empty, and the local economy is soaring.", city.Name))
        {
            Effect = () => city.Effects.Leave(game, StringForKey("Successful Horizon Subsidiary"), "money", revenue),
        };
    }

    private static Happening? Acquisition(LMGame game, Chance chance)
    {
        if (FactionEvents.CityHalfTheTime(game, chance) is not { } city) return null;

        Price share = Price.Credits(chance.TRRandBetween(200, 800)), company = Price.Credits(chance.TRRandBetween(5000, 20_000));
        int dividend = chance.TRRandBetween(1, 3), profit = chance.TRRandBetween(10, 30);
        return new(StringForKey("Corporate Acquisition"),
            StringForKey("The Horizon Acquisitions department has identified a promising startup in %@. We could invest in a tenth of it for %@ and "
                + "earn %@ per minute, or purchase the whole company for %@ and earn %@ per minute.\n\nWhat should we do?",
                city.Name, $"{share}", LMConstants.LMFormatCurrency(dividend), $"{company}", LMConstants.LMFormatCurrency(profit)))
        {
            Target = city,
            Answers =
            [
                new(StringForKey("Purchase Company"), StringForKey("You chose to purchase the company."))
                {
                    Price = company,
                    Effect = () => city.Effects.Leave(game, StringForKey("Purchased Company"), "money", profit),
                },
                new(StringForKey("10% Investment"), StringForKey("You chose the 10% investment."))
                {
                    Price = share,
                    Effect = () => city.Effects.Leave(game, StringForKey("Local Investment"), "money", dividend),
                },
                new(StringForKey("Pass Altogether")),
            ],
        };
    }

    private static Happening? Campus(LMGame game, Chance chance)
    {
        if (FactionEvents.CityHalfTheTime(game, chance) is not { } city) return null;

        var building = FactionEvents.Landmark(chance, Buildings);
        return new(StringForKey("Master of Scale"),
            StringForKey("A brand-new, state-of-the-art %@ has been built in %@, creating new jobs in the local economy and granting Horizon "
                + "employees new opportunities to advance through our organization.", building, city.Name))
        {
            Effect = () => city.Effects.Leave(game, StringForKey("Horizon %@", building)),
        };
    }
}
