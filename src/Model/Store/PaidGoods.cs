using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>
/// What can be had for money today, and what of it the player has. All of that stands in the account's receipts, so it follows him to his
/// other computers.
/// </summary>
public sealed class PaidGoods(Surroundings surroundings, RewardDesk desk, PurchaseController purchases, params ImmutableArray<OfferWindow> windows)
{
    public const int CardDays = 30;

    private const int MostGifts = 5;

    /// <summary>Receipts for what a later version hands over. The player has read that once.</summary>
    private readonly HashSet<string> later = [];

    private List<LMReceipt> Receipts => surroundings.Account.Receipts;
    private string Today => surroundings.Epoch.CurrentDateString();

    /// <summary>Of several, the one bought first.</summary>
    private LMReceipt? RunningCard => Receipts.Find(receipt => IsCard(receipt) && DaysPaid(receipt) < CardDays);

    public bool HasGift => PaidProducts.All.Any(product => product.Kind == PaidKind.Gift && IsOnOffer(product));

    public IEnumerable<PaidProduct> OnOffer() => PaidProducts.All.Where(IsOnOffer);

    /// <summary>The last day of its window, if it has one that is open.</summary>
    public DateOnly? LastDay(PaidProduct product) => WindowOf(product)?.Last;

    /// <summary>From 1 on, of a pack that has others before or behind it.</summary>
    public (int Step, int Steps) StepOf(PaidProduct product)
    {
        if (product.Kind == PaidKind.Gift && WindowOf(product) is { } window) return (HadOf(product, window.Holds) + 1, MostGifts);

        var steps = PaidProducts.All.Where(other => other.Kind == product.Kind).ToList();
        return (steps.IndexOf(product) + 1, steps.Count);
    }

    /// <summary>Hands over what was paid for, once for each receipt.</summary>
    /// <returns>Whether the player has it now. He hasn't when only a later version of the game knows it.</returns>
    public bool Deliver(string receipt, string productID)
    {
        if (PaidProducts.Of(productID) is not { } product)
        {
            if (later.Add(receipt)) TellOfLater(productID);
            return false;
        }

        if (!Take(receipt, product)) return true;

        Tell("Purchase Complete", product.Kind == PaidKind.MonthlyCard
            ? StringForKey("Thank you! On each of %@ days on which you visit your planet, your card brings you:\n\n%@",
                NumberText.Of(CardDays), product.Contents())
            : StringForKey("Thank you! You have received:\n\n%@", product.Contents()), product);
        return true;
    }

    /// <summary>For nothing, if it is still there.</summary>
    public void TakeGift(PaidProduct gift)
    {
        if (gift.Kind != PaidKind.Gift || !IsOnOffer(gift) || !Take($"{gift.Id}/{Today}", gift)) return;

        Tell("Gift Pack", StringForKey("Congratulations! You have received:\n\n%@", gift.Contents()), gift);
    }

    /// <summary>To be asked again and again, for a game may stay open over midnight.</summary>
    public void PayCardDay()
    {
        if (RunningCard is not { } card || HasCardPaid(Today)) return;

        var product = PaidProducts.All.First(product => product.Kind == PaidKind.MonthlyCard);
        var day = LMReceipt.For($"{card.Id}/{Today}", product.Rewards) with { Product = card.Id, Day = Today };
        if (!desk.Pay(() => surroundings.Account.Take(day), product.Rewards, isTold: true, isPurchase: true)) return;

        var left = CardDays - DaysPaid(card);
        var end = left switch
        {
            0 => StringForKey("That was its last day."),
            1 => StringForKey("It has one more day."),
            _ => StringForKey("It has %@ more days.", NumberText.Of(left)),
        };
        var text = StringForKey("Welcome back, explorer! Today your card brings you:\n\n%@", product.InShort());
        Tell("Monthly card", $"{text}\n\n{end}", product, waits: true);
    }

    /// <summary>At once where he has just paid for it.</summary>
    private void TellOfLater(string productID)
    {
        Log.Write($"{productID} was paid for, and only a later version knows it.");
        surroundings.Screens.Show(new Popup(StringForKey("Purchase Complete"),
            StringForKey("What you have paid for needs a newer version of the game. It stays yours, and arrives by itself once the game is up to date."),
            "PointPack_Gift", Buttons: new PopupButton(StringForKey("Ok"))) { Waits = surroundings.Screens.Place != PlayersPlace.Store });
    }

    private void Tell(string title, string text, PaidProduct product, bool waits = false) =>
        surroundings.Screens.Show(new Popup(StringForKey(title), text, product.Picture) { Waits = waits, IsGoodNews = true });

    private static bool IsCard(LMReceipt receipt) =>
        PaidProducts.All.Any(product => product.Kind == PaidKind.MonthlyCard && product.Id == receipt.Product);

    private int DaysPaid(LMReceipt card) => Receipts.Count(receipt => receipt.Product == card.Id);

    private bool HasCardPaid(string day) =>
        Receipts.Exists(card => IsCard(card) && Receipts.Exists(paid => paid.Product == card.Id && paid.Day == day));

    private bool Take(string receipt, PaidProduct product)
    {
        var (isCard, isPurchase) = (product.Kind == PaidKind.MonthlyCard, product.Kind != PaidKind.Gift);
        var rewards = isCard ? [] : product.Rewards;
        return desk.Pay(() =>
        {
            if (!surroundings.Account.Take(LMReceipt.For(receipt, rewards) with { Product = product.Id, Day = Today })) return false;

            if (isPurchase) purchases.Record(product.Id);
            return true;
        }, rewards, isTold: true, isPurchase);
    }

    private OfferWindow? WindowOf(PaidProduct product) => windows.FirstOrDefault(window => window.Kind == product.Kind && window.Holds(Today));

    private bool IsOnOffer(PaidProduct product) => product.Kind switch
    {
        PaidKind.Gift => WindowOf(product) is { } window && HadOf(product, window.Holds) < MostGifts && HadOf(product, Today.Equals) == 0,
        PaidKind.MonthlyCard => RunningCard is null && !HasCardPaid(Today),
        PaidKind.Holiday => WindowOf(product) is { } window && HadOf(product, window.Holds) == 0,
        PaidKind.Daily => HadOf(product, Today.Equals) == 0,
        _ => PaidProducts.All.FirstOrDefault(other => other.Kind == product.Kind && HadOf(other) == 0) == product,
    };

    private int HadOf(PaidProduct product, Func<string, bool>? on = null) =>
        Receipts.Count(receipt => receipt.Product == product.Id && on?.Invoke(receipt.Day) != false);
}
