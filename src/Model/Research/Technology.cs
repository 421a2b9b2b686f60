/*
 * Gives facilities and minerals one common face, so that an offer can show, price and begin either
 * without knowing which it has. State is worked out here from IsRunning, IsKnown and Basis, which
 * the two records answer from the game's projects and logs. A technology holds no progress of its
 * own, only its type or resource, so it can be created wherever it is needed. Begin hands over to
 * LMResearch, which does the paying.
 */
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

public enum ResearchState { Known, Running, Possible, Locked }

/// <summary>Something to find out: how to build a facility, or how to dig for a mineral. Equal when it is the same thing.</summary>
public abstract record Technology
{
    /// <summary>What must be known before, if anything.</summary>
    public abstract Technology? Basis { get; }

    public abstract string Name(LMGame game);

    /// <summary>What it is good for, in one line.</summary>
    public abstract string Effects(LMGame game);

    public abstract Price Price(LMGame game);

    /// <summary>
    /// Running is tested first, then Known. A Basis of null makes the comparison null != false,
    /// which is true, so a technology without one is Possible; Locked is left for a Basis that
    /// exists and isn't known.
    /// </summary>
    public ResearchState State(LMGame game) =>
        IsRunning(game) ? ResearchState.Running
        : IsKnown(game) ? ResearchState.Known
        : Basis?.IsKnown(game) != false ? ResearchState.Possible
        : ResearchState.Locked;

    public abstract bool IsKnown(LMGame game);

    protected virtual bool IsRunning(LMGame game) => false;

    /// <summary>All that speaks for it, with price and time.</summary>
    internal abstract string Description(LMGame game);

    /// <summary>What to do with it once it is known.</summary>
    internal abstract string Use(LMGame game);

    /// <summary>What the guide asks for is begun whatever is in the wallet.</summary>
    internal virtual bool IsLesson(LMGame game) => false;

    /// <summary>Pays and begins, or changes nothing and says why.</summary>
    internal abstract Purchase Begin(LMGame game);
}

public sealed record FacilityTechnology(LMFacilityType Type) : Technology
{
    /// <summary>
    /// Facilities come in threes by number, each needing the one before it: 4 has no basis, 5 needs
    /// 4, 6 needs 5, and 7 starts anew. Inserting a type in the enum would shift these groups.
    /// </summary>
    public override Technology? Basis => ((int)Type - 1) % 3 == 0 ? null : new FacilityTechnology(Type - 1);

    public override string Name(LMGame game) => LMFacility.NameOf(game, Type);

    public override string Effects(LMGame game) => LMFacility.EffectsForType(
        game, Type, LMLocalization.Language.ListComma, governor: null, level: 1, addPerMin: false, isMoon: false, isUpgrading: false);

    /// <summary>
    /// The prefix Model is needed because the plain name Price means this method inside the record.
    /// </summary>
    public override Price Price(LMGame game) => Model.Price.Credits(LMFacility.InfoForType(game, Type).ResearchPrice);

    public override bool IsKnown(LMGame game) => LMResearch.HasResearchedType(game, Type);

    protected override bool IsRunning(LMGame game) => game.Research.IsResearching(Type);

    internal override string Description(LMGame game) => StringForKey("%@\n\n%@\n\nCost: %@\nTime: %@",
        StringForKey(LMFacility.InfoForType(game, Type).Summary), Effects(game), Price(game).ToString(), Duration(game));

    internal override string Use(LMGame game) => StringForKey(
        "You've already researched %@.\n\nTo begin construction, go to one of your cities and select \"Build New Facility\".", Name(game));

    /// <summary>
    /// BeginResearchOfType passes the same test to the purse, so what is offered as a lesson is
    /// also charged as one.
    /// </summary>
    internal override bool IsLesson(LMGame game) => Lessons.IsResearch(game, Type);

    /// <summary>
    /// Rounds to whole seconds, while BeginResearchOfType rounds to whole ticks, so the time shown
    /// can differ a little from the time it runs.
    /// </summary>
    private string Duration(LMGame game)
    {
        var seconds = (long)Math.Round(LMResearch.ResearchTimeForType(game, Type));
        return TRConstants.StringWithDurationAndStyle(seconds, TRDurationStringStyle.Abbreviated, hideZeroes: false);
    }

    internal override Purchase Begin(LMGame game) => game.Research.BeginResearchOfType(game, Type);
}

public sealed record MineralTechnology(LMMineResource Resource) : Technology
{
    /// <summary>
    /// Minerals form a single chain in the order of the enum, starting at Carbon: each needs the
    /// resource numbered one below it.
    /// </summary>
    public override Technology? Basis => Resource == LMMineResource.Carbon ? null : new MineralTechnology(Resource - 1);

    public override string Name(LMGame game) => LMMine.NameForResource(Resource);

    public override string Effects(LMGame game) => LMMine.TagForResource(Resource).Replace("\n", LMLocalization.Language.ListComma);

    public override Price Price(LMGame game) => Model.Price.Credits(LMMine.ResearchPriceforResource(Resource));

    public override bool IsKnown(LMGame game) => game.ResourceLog.Contains(Resource);

    /// <summary>
    /// The tag's line break becomes the label of the next line: a tag of "Rare\nHigh" reads
    /// "Availability: Rare" and below it "Value: High". The time is fixed text, as minerals don't
    /// override IsRunning and have no duration.
    /// </summary>
    internal override string Description(LMGame game) => StringForKey("Availability: %@\nRevenue: %@ per kg\n\nCost: %@\nTime: Instantaneous",
        LMMine.TagForResource(Resource).Replace("\n", StringForKey("\nValue: ")),
        LMConstants.LMFormatCurrency(LMMine.PriceForResource(game, Resource)), Price(game).ToString());

    internal override string Use(LMGame game) => StringForKey(
        "You've already researched %@ mining.\n\nTo create a new mine, go to one of your outposts and tap \"Build New Mine\", then select the "
        + "resource type at the top left of the screen.", Name(game));

    internal override Purchase Begin(LMGame game) => game.Research.ResearchResourceType(game, Resource);
}
