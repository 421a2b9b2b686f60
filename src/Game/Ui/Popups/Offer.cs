using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>
/// Something that the player may have for credits or points, or just agree to. The planet lives on while he reads: the
/// model gets the price that he has read and decides anew.
/// </summary>
/// <param name="Title">In the current language, like all its texts.</param>
/// <param name="Price">Asked before the question and again with the answer; <see cref="Model.Price.Free"/> for what costs nothing.</param>
/// <param name="Buy">Pays and does it, or changes nothing and says why.</param>
public sealed record Offer(string Title, string Picture, Func<Price> Price, Func<Price, string> Question, Func<Price, Purchase> Buy)
{
    /// <summary>Rather small letters than a price that must be scrolled to.</summary>
    private const float SmallestQuestion = 11;

    public string Yes { get; init; } = StringForKey("Confirm");
    public string No { get; init; } = StringForKey("Cancel");

    /// <summary>A further answer between the two, such as "Upgrade All".</summary>
    public PopupButton? Other { get; init; }

    /// <summary>Gets price and balance.</summary>
    public Func<Price, double, string> TooExpensive { get; init; } = (price, balance) =>
        StringForKey("This would cost %@, while you currently only have %@.", price.ToString(), price.TextOf(balance));

    /// <summary>What the guide asks for is offered to the poor, too.</summary>
    public bool IsLesson { get; init; }

    /// <summary>Otherwise nothing changes while the game stands still, and the player is told so.</summary>
    public bool IsForPausedGames { get; init; }

    /// <summary>After it was bought.</summary>
    public Action? Done { get; init; }

    /// <summary>For questions in which the number stands apart from its unit.</summary>
    public static string PointsWord(Price points) => StringForKey(points.Amount == 1 ? "Lumora point" : "Lumora points");

    /// <summary>Tells what something would cost in points, and what the player has.</summary>
    /// <param name="key">With places for a number, its unit, and the other number.</param>
    public static Func<Price, double, string> PointsRefusal(string key) =>
        (price, balance) => StringForKey(key, NumberText.Of(price.Amount), PointsWord(price), NumberText.Of(balance));

    /// <summary>Asks the player, or tells him that he can't afford it.</summary>
    public void Ask(Stage stage)
    {
        if (MustWait(stage))
        {
            stage.ShowPausedPopup();
            return;
        }

        var price = Price();
        if (!IsLesson && price.Amount > Balance(price))
        {
            Refuse(stage);
            return;
        }

        var (yes, no) = (new PopupButton(Yes, () => Confirm(stage, price)), new PopupButton(No));
        var popup = stage.Show(new Popup(Title, Question(price), Picture, null, Other is null ? [yes, no] : [yes, Other, no]));
        popup.ScrollView.SmallestSize = SmallestQuestion;
    }

    /// <summary>For buttons that tell their price: the tap is the answer. The question only comes when it has become dearer.</summary>
    public void Accept(Stage stage, Price read)
    {
        if (MustWait(stage)) stage.ShowPausedPopup();
        else Confirm(stage, read);
    }

    private static double Balance(Price price) => price.Balance(AppDelegate.Instance.Services.Surroundings);

    private bool MustWait(Stage stage) => !IsForPausedGames && stage.OpenGame() is { Paused: true };

    private void Confirm(Stage stage, Price agreed)
    {
        switch (Buy(agreed))
        {
            case Purchase.Done: Done?.Invoke(); break;
            case Purchase.PriceChanged: Ask(stage); break;
            case Purchase.TooExpensive: Refuse(stage); break;
            default: stage.Show(new Popup(Title, StringForKey("This is no longer possible."), Picture)); break;
        }
    }

    private void Refuse(Stage stage)
    {
        var price = Price();
        var balance = Balance(price);
        var text = price.Amount > balance ? TooExpensive(price, balance) : StringForKey("This would take all that you have, and something must be left.");
        if (price.IsInPoints) stage.InsufficientPointsPopup(text, Picture);
        else stage.InsufficientMoneyPopupWithSummaryAndIcon(text, Picture);
    }
}
