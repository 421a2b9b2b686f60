/*
 * One running research with its countdown, kept in ticks and shown in seconds. Cost and permission
 * to hurry come from a PaidTimer that Work builds afresh from the current state, while finishing
 * and canceling go back to the game's LMResearch, which owns the list of projects.
 */
using Oravine.Core;

namespace Oravine.Model;

public sealed partial class LMResearchProject
{
    public LMResearchProject() { }

    public LMResearchProject(LMFacilityType type, int incrementsRemaining) =>
        (Type, IncrementsTotal, IncrementsRemaining) = (type, incrementsRemaining, incrementsRemaining);

    public int SecondsRemaining() => Seconds(IncrementsRemaining);
    public int SecondsTotal() => Seconds(IncrementsTotal);

    public int HurryCost(LMGame game) => Work(game).HurryCost(game);

    public bool CanHurryResearch(LMGame game) => Work(game).CanHurry(game);

    /// <summary>Pays and finishes, or changes nothing and says why.</summary>
    /// <param name="agreed">What the player has read.</param>
    public Purchase HurryResearch(LMGame game, Price? agreed = null)
    {
        // A project that has finished or been canceled is no longer in the list, so a late tap on
        // an old object can't charge for it.
        if (game.Paused || !game.Research.Projects.Contains(this)) return Purchase.NotPossible;

        var price = Price.Points(HurryCost(game));
        var result = price.Pay(game, agreed);
        if (result != Purchase.Done) return result;

        game.ReportDeal("hurry_research", Type, price);
        // Comes after the payment has gone through, since finishing logs the type, drops this
        // project and saves the game.
        FinishResearch(game);
        return Purchase.Done;
    }

    public void FinishResearch(LMGame game) => game.Research.FinishResearchOfType(game, Type);

    public void CancelResearch(LMGame game) => game.Research.CancelResearch(game, this);

    /// <summary>
    /// Where Paid is null, the type's present research price stands in for it.
    /// </summary>
    internal PaidTimer Work(LMGame game) =>
        new(Paid ?? LMFacility.InfoForType(game, Type).ResearchPrice, SecondsRemaining(), SecondsTotal());

    private static int Seconds(int increments) => LMConstants.LMGameIncrementTimeInterval * increments;
}
