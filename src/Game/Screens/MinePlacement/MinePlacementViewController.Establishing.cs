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
        else AskFor(deposit);
    }

    /// <summary>For credits or, when they are short, for points.</summary>
    private void AskFor(Deposit deposit) => new Offer(
        StringForKey(outpost.MinePrice(Game, deposit.Resource).IsInPoints ? "Not Enough Credits" : "Confirm Mine Placement"), "Icon_Outpost",
        () => outpost.MinePrice(Game, deposit.Resource),
        price => price.IsInPoints
            ? StringForKey("You do not have enough credits to begin construction. Adding an extra mine immediately will cost %d %@.\n\n"
                + "Are you sure you want to continue?", NumberText.Of(price.Amount), Offer.PointsWord(price))
            : StringForKey("Constructing a %@ mine here will cost %@. Are you sure you want to proceed?",
                LMMine.LowercaseNameForResource(deposit.Resource), price.ToString()),
        agreed => outpost.EstablishMine(Game, deposit, agreed))
    {
        IsLesson = Lessons.IsMine(Game),
        TooExpensive = (price, balance) => StringForKey("Adding an extra mine now would cost %@ or %d %@, while you currently only have %d.",
            outpost.MineCredits(deposit.Resource).ToString(), NumberText.Of(price.Amount), Offer.PointsWord(price), NumberText.Of(balance)),
        Done = GoBack,
    }.Ask(Stage);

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
        Stage.Show(new Popup(StringForKey(title), StringForKey(text), "Icon_Outpost"));
    }
}
