using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What lies on the store's page of Lumora Points, for real money.</summary>
internal static class PointShelf
{
    private const float LightOfCheapest = 0.1f, LightPerPoint = 0.003f, Brightest = 0.5f;

    private static AppDelegate App => AppDelegate.Instance;
    private static PaidGoods Goods => App.Services.Goods;

    /// <summary>Without a price nothing is sold.</summary>
    public static IEnumerable<StoreCard> Cards() =>
        from product in Goods.OnOffer()
        let button = ButtonOf(product)
        where button is not null
        select new StoreCard(Title(product), Line(product), product.Picture, button)
        {
            Note = () => Note(product),
            Ends = Goods.LastDay(product)?.AddDays(1).ToDateTime(default, DateTimeKind.Local),
            Light = Math.Min(Brightest, LightOfCheapest + LightPerPoint * product.Rewards[0].Amount),
        };

    private static PlainButton? ButtonOf(PaidProduct product) =>
        product.Kind == PaidKind.Gift ? new(StringForKey("FREE"), () => Goods.TakeGift(product))
        : App.Payments.Prices?.GetValueOrDefault(product.Id) is { } price ? new(price, () => App.Payments.Ask(product))
        : null;

    private static string Title(PaidProduct product) =>
        product.Kind == PaidKind.MonthlyCard ? LMLocalization.Language.Upper(StringForKey("Monthly card")) : $"+{product.Rewards[0]}";

    private static string Line(PaidProduct product) => product.Kind == PaidKind.MonthlyCard
        ? StringForKey("For %@ days", NumberText.Of(PaidGoods.CardDays))
        : string.Join(" ", product.Rewards.Skip(1).Select(reward => $"+{reward}"));

    private static string Note(PaidProduct product)
    {
        var (step, steps) = Goods.StepOf(product);
        var place = StringForKey("Pack %@ of %@", NumberText.Of(step), NumberText.Of(steps));
        return product.Kind switch
        {
            PaidKind.Gift => $"{StringForKey("A gift, once a day")}\n{place}",
            PaidKind.MonthlyCard => StringForKey("Every day: %@", product.InShort()),
            PaidKind.Holiday => StringForKey("Limited time, once"),
            PaidKind.Daily => StringForKey("Once a day"),
            _ => place,
        };
    }
}
