using System.Collections.Immutable;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// What the guide says when the screen opens.
public sealed partial class GameViewController
{
    private const float SecondsToWelcome = 1;

    /// <summary>By faction. Each guide introduces himself; the fifth comes straight to the point.</summary>
    private static readonly ImmutableArray<string> Greetings =
    [
        "Welcome to %@! I am Duruv Zez, and I will be your guide as you bring life to this world.",
        "Welcome to %@! I'm Zodo Dudurud, and I'm here to help you settle this pristine world and preserve its natural beauty.",
        "Welcome to %@! My name is Dozov al-Redarod, and I'm here to show you the ropes on this new frontier.",
        "So, you've made it to %@. I am Vudoda Vorodo, founder and CEO of the Horizon Corporation, and it's my job to train you "
            + "on the proper settlement and terraforming protocols.",
    ];

    /// <summary>The screen grows dark: whatever is told now would vanish with it.</summary>
    private bool isParting;

    /// <summary>The hexagon behind which the lessons go on for a player who left them.</summary>
    private string? HexagonOfLesson =>
        Lessons.IsDueAgain(Planet, TutorialStep.WelcomeAndTapPopulation) ? "centerButton"
        : Lessons.IsDueAgain(Planet, TutorialStep.TapResearch) ? "leftButton"
        : Lessons.IsDueAgain(Planet, TutorialStep.ResearchBegun) ? "rightButton"
        : null;

    /// <summary>Once the hexagons are seen: from the planet alone the player comes back first.</summary>
    private void PointTheWay()
    {
        if (HexagonOfLesson is null || State is not (GameState.Rest or GameState.Panel)) return;
        var open = App.LastPanel;
        After(TransitionSpeed, () =>
        {
            if (App.LastPanel == open && HexagonOfLesson is { } hexagon) TutorialHighlight.At(Stage, PlaceOf(hexagon));
        }, nameof(PointTheWay));
    }

    /// <summary>The planet is seen first. Nothing answers until then, or the guide would point at what has moved.</summary>
    private void OfferLessons()
    {
        PointTheWay();
        if (Planet.TutorialStep is not (TutorialStep.WelcomeAndTapPopulation or TutorialStep.TapResearch or TutorialStep.GoodLuck)) return;
        Hold(SecondsToWelcome);
        After(SecondsToWelcome, () =>
        {
            Welcome();
            Stage.ShowTutorialStep(TutorialStep.TapResearch, "Research & Culture",
            [
                "In order to settle down and geochemically transform the whole planet, we need to develop new industries, and this process needs "
                    + "to start with the research of science and technology. Please go to the list of studies.",
            ], PlaceOf("leftButton"));
            if (Stage.First<LMMultipleMessagePopup>() is null) SayGoodLuck();
        });
    }

    /// <summary>The guide's last words. Then the view opens to all the other worlds.</summary>
    private void SayGoodLuck()
    {
        if (Stage.ShowTutorialStep(TutorialStep.GoodLuck, "New Beginnings", [.. Farewell()]) is not { } dialog) return;

        isParting = true;
        dialog.CompletionBlock = () => Run(Part());

        IEnumerator<Wait> Part()
        {
            yield return Wait.Until(() => Stage.All<LMContentPopup>().All(popup => popup == dialog)); // what was told before is read first
            App.StartLoadScene();
        }
    }

    private IEnumerable<string> Farewell()
    {
        if (Planet.Difficulty != LMGameDifficulty.Beginner)
            yield return "From now on your facilities cost money every minute, for as long as they run. That is paid from the "
                + "planet's own purse, not from your credits.";
        yield return "What your world earns waits there until you fetch it: tap your credits at the top left.";
        yield return "Your world goes on while the game is closed. The double arrow beside your planet shows how it will be tomorrow, free of "
            + "charge.";
        yield return "If you don't like what you see there, pause before you leave: tap the small planet at the top right, then the sign at the "
            + "bottom left.";
        yield return StringForKey(
            "I'll show you the other worlds now. They are open to you, too, and \"X\" leads back to %@.", Planet.LocalizedPlanetName());
        yield return "Now let's really start!";
    }

    private void Welcome() => Stage.ShowTutorialStep(TutorialStep.WelcomeAndTapPopulation, "Welcome to Oravine",
    [
        .. Greetings.Skip((int)Game.FactionID).Take(1).Select(greeting => StringForKey(greeting, Planet.LocalizedPlanetName())),
        "With the development of science and technology and the increasing shortage of Earth's resources, human beings need "
            + "to build new homes on other planets, and that's exactly what your mission is.",
        "When the liberation of human civilization on this planet is completed, your mission is completed.",
        "The fire of human hope is in your hands now. Let's start!",
        "Please click on population to build your first city on this planet.",
    ], PlaceOf("centerButton"));
}
