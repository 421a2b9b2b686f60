using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Something that costs credits. The planet lives on while the player reads, so price and purse are asked anew.</summary>
/// <param name="Question">Gets the price as it is written.</param>
/// <param name="Price">In thousands.</param>
/// <param name="Buy">Pays and does it, or changes nothing and says why.</param>
public sealed record Offer(
    string Title, string Picture, Func<string, string> Question, Func<double> Price, Func<Purse> Purse, Func<Purchase> Buy)
{
    /// <summary>Gets price and balance as they are written.</summary>
    public Func<string, string, string> TooExpensive { get; init; } =
        (price, balance) => StringForKey("This would cost %@, while you currently only have %@.", price, balance);

    /// <summary>Asks the player, or tells him that he can't afford it.</summary>
    public void Ask(Stage stage)
    {
        var price = Price();
        if (!Purse().CanPay(price))
        {
            Refuse(stage, price);
            return;
        }

        stage.Show(new Popup(Title, Question(LMConstants.LMFormatCurrency(price)), Picture, null,
            new PopupButton(StringForKey("Confirm"), () => Confirm(stage, price)), new PopupButton(StringForKey("Cancel"))));
    }

    private void Confirm(Stage stage, double agreed)
    {
        // What has become cheaper may be bought without another word.
        if (Price() > agreed)
        {
            Ask(stage);
            return;
        }

        switch (Buy())
        {
            case Purchase.TooExpensive:
                Refuse(stage, Price());
                break;
            case Purchase.NotPossible:
                stage.Show(new Popup(Title, StringForKey("This is no longer possible."), Picture));
                break;
        }
    }

    private void Refuse(Stage stage, double price) => stage.InsufficientMoneyPopupWithSummaryAndIcon(
        TooExpensive(LMConstants.LMFormatCurrency(price), LMConstants.LMFormatCurrency(Purse().Balance)), Picture);
}
