using System.Collections.Immutable;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What the labs ask before they begin, hurry or give up.</summary>
internal sealed class ResearchQuestions(Stage stage, LMGame game)
{
    private const string Picture = "Icon_Science";

    public void AskFor(Technology technology)
    {
        if (game.Paused)
        {
            stage.ShowPausedPopup();
            return;
        }

        var offer = ResearchOffer.For(game, technology);
        var label = stage.Show(new Popup(offer.Title, offer.Text, offer.Picture, null, Answers(offer, technology)), LMColors.LMColorBlueGlow)
            .SummaryLabel;

        // What it does glows, as in the list.
        var effects = Lettering.WithGlowingUnits(technology.Effects(game));
        label.Text = label.Text.Replace(effects, Lettering.Glowing(effects));
    }

    public void AskToHireLab() => new Offer(
        StringForKey("Hire Extra Lab"), Picture, () => LMResearch.LabPrice,
        price => StringForKey("Adding an extra lab will cost %d %@, and will last for %@ (or until the last research is done). Until then you'll "
            + "be able to research an additional technology simultaneously.\n\nAre you sure you want to hire them?",
            NumberText.Of(price.Amount), Offer.PointsWord(price), LMResearch.LabDuration),
        agreed => game.Research.HireLab(game, agreed))
    {
        Yes = StringForKey("Ok"),
        TooExpensive = Offer.PointsRefusal("Adding an extra lab would cost %d %@, while you currently only have %d."),
    }.Ask(stage);

    public void AskToHurry(LMResearchProject project) => new Offer(
        StringForKey("Hurry Research"), Picture, () => Price.Points(project.HurryCost(game)),
        price => StringForKey("Completing your research into %@ immediately will cost %d %@.\n\nAre you sure you want to continue?",
            LMFacility.NameOf(game, project.Type), NumberText.Of(price.Amount), Offer.PointsWord(price)),
        agreed => project.HurryResearch(game, agreed))
    {
        TooExpensive = Offer.PointsRefusal("Hurrying this research would cost %d %@, while you currently only have %d."),
    }.Ask(stage);

    public void AskToCancel(LMResearchProject project) => new Offer(
        StringForKey("Cancel Research"), Picture, () => Price.Free,
        _ => StringForKey("Are you sure you want to cancel your research into %@?\n\nWe will be able to recover some of the research costs, but "
            + "the amount already spent will be lost.", LMFacility.NameOf(game, project.Type)),
        _ =>
        {
            project.CancelResearch(game);
            return Purchase.Done;
        }) { No = StringForKey("Nevermind") }.Ask(stage);

    private ImmutableArray<PopupButton> Answers(ResearchOffer offer, Technology technology)
    {
        if (offer.Answer == ResearchAnswer.None) return [];

        var leadsToStore = offer.Answer == ResearchAnswer.NotEnoughCredits;
        var accept = leadsToStore ? () => stage.ShowStore(StorePage.Credits) : (Action)Accept;
        var answer = new PopupButton(offer.Caption, accept)
        {
            IsOff = !offer.CanAccept && !leadsToStore,
            Line = offer.Answer == ResearchAnswer.HireLab ? StringForKey("Labs Already Engaged") : "",
        };
        return [answer, new PopupButton(StringForKey("Cancel"))];

        // What has changed while the player read stands in a new question.
        void Accept()
        {
            if (offer.Accept() != Purchase.Done) AskFor(technology);
        }
    }
}
