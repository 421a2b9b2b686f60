using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What the button of a card says and does. Those that say the same are equal.</summary>
public abstract class CardButton
{
    public abstract string Caption { get; }
    public abstract void Tap(Stage stage);
}

/// <summary>For points. What costs nothing is handed over without a question.</summary>
internal sealed class OfferButton(Offer offer) : CardButton
{
    private readonly Price price = offer.Price();

    public override string Caption => price.Amount == 0 ? StringForKey("FREE") : Lettering.WithWhiteFigure(price.Amount);

    public override void Tap(Stage stage)
    {
        if (price.Amount == 0) offer.Accept(stage, price);
        else offer.Ask(stage);
    }

    public override bool Equals(object? other) => other is OfferButton button && button.price == price;
    public override int GetHashCode() => price.GetHashCode();
}

/// <summary>For what isn't paid with points: real money, a film, or nothing. Its caption holds no tags, for prices are somebody else's words.</summary>
internal sealed class PlainButton(string caption, Action tapped) : CardButton
{
    public override string Caption => caption;
    public override void Tap(Stage stage) => tapped();
    public override bool Equals(object? other) => other is PlainButton button && button.Caption == caption;
    public override int GetHashCode() => caption.GetHashCode();
}
