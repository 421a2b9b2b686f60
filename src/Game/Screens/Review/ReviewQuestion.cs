using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Asks a player at his resting planet how he likes the game, and shows him where he can say so.</summary>
public sealed class ReviewQuestion : ScreenPart
{
    private const string Product = "Oravine", Picture = "Icon_Radio";
    private const float Width = 440, Height = 140;

    private static AppDelegate App => AppDelegate.Instance;
    private static BKRater Rater => App.Services.Rater;
    private static string SupportMail => App.Services.Online.Settings.SupportMail;

    private bool CanAnswer => Stage.HasSupport() || SupportMail != "";

    private bool IsAtRest =>
        Screen is { State: GameState.Rest, LetsPopupsWait: false } && Game.HasCompletedTutorial && WaitingPopups.IsIdle(Stage);

    public override void Refresh()
    {
        if (!IsAtRest || !Rater.ShouldShowRater) return;
        Rater.NoteAsked();
        Ask(StringForKey(Rater.HasRatedAnyVersion ? "Are you enjoying the new version of %@?" : "Are you enjoying %@?", Product),
            new(StringForKey("Yeah!"), AskForReview), new(StringForKey("Not Really"), AskForAdvice));
    }

    private void AskForReview() => Ask(
        StringForKey(Rater.HasRatedAnyVersion
            ? "Great! Could you refresh your review? It really helps."
            : "Great! Could you leave us a nice review? It really helps."),
        new(StringForKey("Leave a Review"), () =>
        {
            Thank(BKRaterResponse.HappyAccepted);
            Browser.Open(App.Services.Online.Settings.StorePage!.ToString());
        }),
        new(StringForKey("No Thanks"), () => Thank(BKRaterResponse.HappyDeclined)));

    private void AskForAdvice()
    {
        if (!CanAnswer)
        {
            Thank(BKRaterResponse.UnhappyDeclined);
            return;
        }

        Ask(StringForKey("Could you tell us how we can improve?"),
            new(StringForKey("Send Feedback"), SendFeedback), new(StringForKey("No Thanks"), () => Thank(BKRaterResponse.UnhappyDeclined)));
    }

    private void SendFeedback()
    {
        if (Stage.HasSupport())
        {
            Rater.RateCurrentVersion(BKRaterResponse.UnhappyAccepted);
            Stage.OpenLetter(IssueType.Suggestion);
            return;
        }

        var begun = BKAppDelegate.Email(SupportMail, $"Feedback for {Product} {App.Services.Surroundings.Version}", "");
        Thank(BKRaterResponse.UnhappyAccepted, begun ? null : StringForKey("Thank you! Please send your thoughts to %@", SupportMail));
    }

    private void Thank(BKRaterResponse response, string? words = null)
    {
        Rater.RateCurrentVersion(response);
        Ask(words ?? StringForKey("Thank you!"), new PopupButton(StringForKey("Ok")));
    }

    private void Ask(string question, params PopupButton[] answers) =>
        Stage.Show(new Popup(Product, question, Picture, null, [.. answers]) { Size = (Width, Height) }, LMColors.LMColorBlueGlow);
}
