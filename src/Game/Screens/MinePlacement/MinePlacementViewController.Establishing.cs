using System.Collections.Immutable;
using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// Founding the mine: for credits or, when they are short, for Lumora Points.
public sealed partial class MinePlacementViewController
{
    private void EstablishTapped()
    {
        // Read now: the scanner may be moved while the question is open.
        var (answer, deposit) = scanner.Survey();
        if (deposit is null) Refuse(answer);
        else Offer(deposit);
    }

    private void Offer(Deposit deposit)
    {
        var price = outpost.MinePrice(deposit.Resource);
        var (points, owned) = (LMOutpost.MinePriceInPoints(deposit.Resource), Game.Surroundings.Account.LumoraPoints);
        var unit = StringForKey(points == 1 ? "Lumora Point" : "Lumora Points");
        if (Purse.Shared(Game).CanPay(price))
        {
            Ask("Confirm Mine Placement", StringForKey("Constructing a %@ mine here will cost %@. Are you sure you want to proceed?",
                LMMine.LowercaseNameForResource(deposit.Resource), LMConstants.LMFormatCurrency(price)), () => Establish(deposit, withLumoraPoints: false));
        }
        else if (owned >= points)
        {
            Ask("Not Enough Credits", StringForKey(
                "You do not have enough credits to begin construction. Adding an extra mine immediately will cost %d %@.\n\nAre you sure you want to continue?",
                NumberText.Of(points), unit), () => Establish(deposit, withLumoraPoints: true));
        }
        else
        {
            Tell("Not Enough Lumora Points", StringForKey(
                "Adding an extra mine now would cost %@ or %d %@, while you currently only have %d.",
                LMConstants.LMFormatCurrency(price), NumberText.Of(points), unit, NumberText.Of(owned)));
        }
    }

    private void Ask(string title, string question, Action confirmed) => Tell(title, question,
        new PopupButton(StringForKey("Confirm"), confirmed), new PopupButton(StringForKey("Cancel")));

    private void Tell(string title, string text, params ImmutableArray<PopupButton> buttons) =>
        Stage.Show(new Popup(StringForKey(title), text, "Icon_Outpost", null, buttons), LMColors.LMColorBlueGlow);

    private void Establish(Deposit deposit, bool withLumoraPoints)
    {
        switch (outpost.EstablishMine(Game, deposit, withLumoraPoints))
        {
            case Purchase.Done: GoBack(); break;
            case Purchase.TooExpensive: Offer(deposit); break;
            default: Refuse(outpost.CanPlaceMine(Game, deposit)); break;
        }
    }

    private void Refuse(MinePlacement reason)
    {
        var (title, text) = reason switch
        {
            MinePlacement.Unclear => ("Mine Placement Unclear",
                "In order to establish a new mine, you must focus your scans tightly. Pull the Focus slider down to its tightest level, and then choose a location for your new mine."),
            MinePlacement.UnderWater => ("Invalid Location",
                "Mines can't be built underwater. Choose a location for your mine that is above the current sea level."),
            MinePlacement.UnderLava => ("Invalid Location",
                "Mines can't be built under lava. Choose a location for your mine that is above the current lava level."),
            _ => ("Invalid Location",
                "Mines can't be built too close together. Choose a location for your new mine that isn't so close to any existing mine."),
        };
        Tell(title, StringForKey(text));
    }
}
