using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>What the labs answer to the wish for a technology.</summary>
public enum ResearchAnswer
{
    /// <summary>It is known, or being researched: there is nothing to ask.</summary>
    None,

    Research,

    /// <summary>All labs are engaged. Another one can be hired for points, and begins at once.</summary>
    HireLab,

    NotEnoughCredits, NoLab, Locked,
}

/// <summary>A technology as the player is asked about it. He may read all of it; what can't be had says why.</summary>
public sealed class ResearchOffer
{
    private readonly LMGame game;
    private readonly Technology technology;

    private ResearchOffer(LMGame game, Technology technology)
    {
        (this.game, this.technology) = (game, technology);
        State = technology.State(game);
        Answer = AnswerNow();
        Price = Answer == ResearchAnswer.HireLab ? LMResearch.LabPrice : technology.Price(game);
    }

    public static ResearchOffer For(LMGame game, Technology technology)
    {
        game.Research.CullSlots(game);
        return new ResearchOffer(game, technology);
    }

    public ResearchState State { get; }
    public ResearchAnswer Answer { get; }

    /// <summary>Of the answer: points for the lab, or else the technology's credits, which <see cref="Text"/> always names.</summary>
    public Price Price { get; }

    public string Picture => "Icon_Science";

    public string Title => State switch
    {
        ResearchState.Known => StringForKey("Research Complete"),
        ResearchState.Running => StringForKey("Labs Already Engaged"),
        _ => StringForKey("Research %@", technology.Name(game)),
    };

    public string Text => State switch
    {
        ResearchState.Known => technology.Use(game),
        ResearchState.Running => StringForKey(
            "You're already researching %@.\n\nTo finish the research faster, tap \"Hurry\" on the research progress box.", technology.Name(game)),
        _ => technology.Description(game),
    };

    /// <summary>On the button that accepts, also while it can't; empty when there is nothing to accept.</summary>
    public string Caption => Answer switch
    {
        ResearchAnswer.Research => StringForKey("Research (button)"),
        ResearchAnswer.HireLab => StringForKey("Hire Extra Lab (%@, %@ LP)", LMResearch.LabDuration, NumberText.Of(Price.Amount)),
        ResearchAnswer.NotEnoughCredits => StringForKey("Not Enough Credits"),
        ResearchAnswer.NoLab => StringForKey("Labs Already Engaged"),
        ResearchAnswer.Locked => StringForKey("Requires %@", technology.Basis!.Name(game)),
        _ => "",
    };

    public bool CanAccept => Answer == ResearchAnswer.Research || Answer == ResearchAnswer.HireLab && Price.CanBePaid(game);

    /// <summary>Hires the lab, if it takes one, and begins: both or neither. Decides anew, since the labs worked on while the player read.</summary>
    public Purchase Accept()
    {
        var now = For(game, technology);
        if (game.Paused || now.Answer is ResearchAnswer.None or ResearchAnswer.NoLab or ResearchAnswer.Locked) return Purchase.NotPossible;
        if (now.Answer == ResearchAnswer.NotEnoughCredits) return Purchase.TooExpensive;

        // A lab that became free saves the player its price; one that was taken would cost him what he hasn't read.
        if (now.Answer == ResearchAnswer.HireLab)
        {
            if (Answer != ResearchAnswer.HireLab) return Purchase.PriceChanged;

            var hired = game.Research.HireLab(game, Price);
            if (hired != Purchase.Done) return hired;
        }

        return technology.Begin(game);
    }

    private ResearchAnswer AnswerNow()
    {
        if (State is ResearchState.Known or ResearchState.Running) return ResearchAnswer.None;
        if (State == ResearchState.Locked) return ResearchAnswer.Locked;
        if (!technology.Price(game).CanBePaid(game) && !technology.IsLesson(game)) return ResearchAnswer.NotEnoughCredits;
        if (game.Research.AvailableLabs() > 0) return ResearchAnswer.Research;
        return game.Research.CanHireLab ? ResearchAnswer.HireLab : ResearchAnswer.NoLab;
    }
}
