using Oravine.Core;

namespace Oravine.Model;

public sealed partial class LMResearchProject
{
    public LMResearchProject() { }

    public LMResearchProject(LMFacilityType type, int incrementsRemaining) =>
        (this.type, incrementsTotal, this.incrementsRemaining) = (type, incrementsRemaining, incrementsRemaining);

    public int SecondsRemaining() => Seconds(incrementsRemaining);

    public DateTime EndDate(Clock clock) => clock.LocalNow.AddSeconds(SecondsRemaining());
    public DateTime StartDate(Clock clock) => EndDate(clock).AddSeconds(-Seconds(incrementsTotal));

    public int HurryCost(LMGame game) => Work(game).HurryCost(game);

    public bool canHurryResearch(LMGame game) => Work(game).CanHurry(game);

    public void hurryResearch(LMGame game)
    {
        if (game.research.projects.Contains(this) && Work(game).PayToHurry(game)) FinishResearch(game);
    }

    public void FinishResearch(LMGame game) => game.research.finishResearchOfType(game, type);

    public void cancelResearch(LMGame game) => game.research.cancelResearch(game, this);

    internal PaidTimer Work(LMGame game) =>
        new(LMFacility.infoForType(game, type).ResearchPrice, SecondsRemaining(), Seconds(incrementsTotal));

    private static int Seconds(int increments) => LMConstants.LMGameIncrementTimeInterval * increments;
}
