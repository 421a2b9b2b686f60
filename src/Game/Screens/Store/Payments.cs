using System.Collections.Immutable;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>
/// Takes real money through the publisher's program. Whatever gets lost on the way, what was paid for arrives, and once: the account notes
/// each receipt with its goods, and only when that is on the disk does the publisher hear that the player has them.
/// </summary>
public sealed class Payments : Component
{
    /// <summary>Since when a payment may be under way, in UTC ticks.</summary>
    private const string BegunKey = "PaymentBegun";

    /// <summary>Whose. While there is one of this player, the publisher is asked again and again.</summary>
    private const string PayersKey = "PaymentPlayers";

    private const double Soon = 2, Minute = 60;

    private static readonly TimeSpan LongestPayment = TimeSpan.FromDays(1);

    /// <summary>As they are to be read, by the products' ids. None before the publisher has named them.</summary>
    public ImmutableDictionary<string, string>? Prices { get; private set; }

    /// <summary>The prices were asked for in vain.</summary>
    public bool IsOutOfReach { get; private set; }

    /// <summary>The publisher is being asked about payments. One question follows the other.</summary>
    public bool IsBusy { get; private set; }

    private static AppDelegate App => AppDelegate.Instance;
    private static PluginMercury Bridge => App.Services.Online.Bridge;
    private static SettingsStore Device => App.Services.Device;

    /// <summary>A payment may be under way, or its goods.</summary>
    private static bool IsOpen => App.Services.Askers.IsWaiting(PayersKey);

    /// <summary>The ids under which he may have paid.</summary>
    private static ImmutableArray<string> Payers => App.Services.Askers.Of(PayersKey, App.PlayerID);

    /// <summary>For the store, which shows them and what has arrived meanwhile.</summary>
    public void Refresh()
    {
        this.Await(Bridge.Prices(), prices => (Prices, IsOutOfReach) = (prices ?? Prices, prices is null));
        Collect();
    }

    public void Ask(PaidProduct product)
    {
        if (Prices?.GetValueOrDefault(product.Id) is not { } price) return;

        var goods = product.Contents();
        Stage.Show(new Popup(StringForKey("Are You Sure?"), product.Kind == PaidKind.MonthlyCard
                ? StringForKey("The monthly card costs %@ of real money, once. On each of %@ days on which you visit your planet, it brings you:\n\n%@",
                    price, NumberText.Of(PaidGoods.CardDays), goods)
                : StringForKey("This costs %@ of real money. You will get:\n\n%@", price, goods), product.Picture, null,
            new PopupButton(StringForKey("Buy for %@", price), () => Buy(product, price)), new PopupButton(StringForKey("Cancel"))));
    }

    protected override void OnStarted()
    {
        Repeat(nameof(CollectOpen), Soon, Minute, CollectOpen);
        Repeat(nameof(PayCardDay), Soon, Soon, PayCardDay);
    }

    private void PayCardDay()
    {
        if (Stage.Scenes is { Active: nameof(GameViewController), IsSwitching: false }) App.Services.Goods.PayCardDay();
    }

    private void Buy(PaidProduct product, string price)
    {
        var wait = new Popup(StringForKey("One Moment"), StringForKey("Your payment is under way..."), product.Picture);
        var isAnotherOpen = false;
        Stage.Show(wait);
        Run(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Until(() => !IsBusy);
            IsBusy = true;
            isAnotherOpen = IsOpen;
            App.Services.Askers.Note(PayersKey, App.PlayerID);
            Device.Save(Stage.Clock.UtcNow.Ticks, BegunKey);
            HashSet<string> received = [.. App.Services.Surroundings.Account.Receipts.Select(receipt => receipt.Id)];
            this.Await(Pay(product, price, isAnotherOpen, received, Payers), End,
                _ => End(new(PaymentEnd.Failed))); // the disk refuses, and nothing was asked
        }

        void End(Payment payment)
        {
            IsBusy = false;
            Stage.Dismiss(wait);
            Finish(payment, isAnotherOpen);
        }
    }

    /// <summary>On a worker. Should the program end now, the next start knows that there may be something to collect.</summary>
    /// <param name="isAnotherOpen">An earlier payment may have gone through after all.</param>
    /// <param name="received">The receipts whose goods the player has, though the publisher may not have heard of that.</param>
    private static async Task<Payment> Pay(
        PaidProduct product, string price, bool isAnotherOpen, HashSet<string> received, ImmutableArray<string> payers)
    {
        await App.Archive.Written().ConfigureAwait(false);

        // What was paid for and never arrived comes first, or the player would pay for it again.
        if (isAnotherOpen && await Missing().ConfigureAwait(false) is var earlier and not []) return Owed(earlier);

        var payment = await Bridge.Pay(product.Id, price).ConfigureAwait(false);
        return payment.End == PaymentEnd.NoAnswer ? Owed(await Missing().ConfigureAwait(false)) : payment;

        // For what only a later version can hand over he may have to wait long, but not with all else that he wants to buy.
        async Task<ImmutableArray<PaidReceipt>?> Missing() => (await PaidBy(payers).ConfigureAwait(false))?.RemoveAll(
            paid => received.Contains(paid.Receipt) || PaidProducts.Of(paid.Product) is null);
    }

    /// <summary>What the publisher owes to any of them. None unless he has answered for all.</summary>
    private static async Task<ImmutableArray<PaidReceipt>?> PaidBy(ImmutableArray<string> payers)
    {
        var answers = await Task.WhenAll(payers.Select(Bridge.Paid)).ConfigureAwait(false);
        return answers.Contains(null) ? null : [.. answers.SelectMany(answer => answer!.Value)];
    }

    /// <summary>When nothing is owed, the publisher may still be working on it.</summary>
    private static Payment Owed(ImmutableArray<PaidReceipt>? receipts) =>
        receipts is { Length: > 0 } paid ? new(PaymentEnd.Paid, paid) : new(PaymentEnd.NoAnswer);

    private void CollectOpen()
    {
        if (IsOpen) Collect();
    }

    private void Collect()
    {
        if (IsBusy) return;

        IsBusy = true;
        var player = App.PlayerID;
        this.Await(PaidBy(Payers), owed =>
        {
            IsBusy = false;
            if (player != App.PlayerID || owed is not { } receipts) return; // another has signed in, or without an answer nothing is sure
            if (receipts.Length > 0) HandOver(receipts);
            else if (IsOpen && Stage.Clock.UtcNow.Ticks - Device.LoadLong(BegunKey) > LongestPayment.Ticks) Forget();
        }, failed: error =>
        {
            IsBusy = false; // the next purchase waits for it
            Log.Error(nameof(Collect), error);
        });
    }

    /// <param name="isAnotherOpen">An earlier payment may still be under way: it isn't forgotten with this one.</param>
    private void Finish(Payment payment, bool isAnotherOpen)
    {
        switch (payment.End)
        {
            case PaymentEnd.Paid:
                HandOver(payment.Receipts, isAnotherOpen);
                return;
            case PaymentEnd.CalledOff:
                Tell("Payment Cancelled", "You have cancelled the payment. Nothing was charged.");
                break;
            case PaymentEnd.PriceChanged:
                Tell("Payment Cancelled", "The price has changed meanwhile. Nothing was charged.");
                Refresh();
                break;
            case PaymentEnd.Failed:
                Tell("Payment Failed", "The payment has failed. Nothing was charged.");
                break;
            default:
                Tell("Payment Failed", "The store doesn't answer. Should you be charged all the same, you will get what you have paid for by itself, "
                    + "at the next start at the latest.");
                return;
        }

        if (!isAnotherOpen) Forget();
    }

    private void HandOver(ImmutableArray<PaidReceipt> receipts, bool isAnotherOpen = false)
    {
        ImmutableArray<PaidReceipt> delivered = [.. receipts.Where(paid => App.Services.Goods.Deliver(paid.Receipt, paid.Product))];
        var begun = Device.LoadLong(BegunKey);
        this.Await(Acknowledge(delivered), isHeard =>
        {
            // Another payment may have begun meanwhile.
            var isAll = delivered.Length == receipts.Length;
            if (isHeard && isAll && !isAnotherOpen && Device.LoadLong(BegunKey) == begun) Forget();
        });
    }

    /// <summary>On a worker. What isn't on the disk yet could still be lost, so until then it is owed.</summary>
    private static async Task<bool> Acknowledge(ImmutableArray<PaidReceipt> delivered)
    {
        await App.Archive.Written().ConfigureAwait(false);
        var heard = await Task.WhenAll(delivered.Select(paid => Bridge.Delivered(paid.Receipt))).ConfigureAwait(false);
        return heard.All(isHeard => isHeard);
    }

    private static void Forget() => Device.SaveTogether(() =>
    {
        if (App.Services.Askers.Forget(PayersKey)) Device.Delete(BegunKey);
    });

    private void Tell(string title, string text) =>
        Stage.Show(new Popup(StringForKey(title), StringForKey(text), App.CurrentGame?.FactionIcon() ?? ""));
}
