using System.Collections.Immutable;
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

    /// <summary>The lessons about research and culture wait for their panels, and end the tutorial until then.</summary>
    private void SkipStepsToCome()
    {
        if (Planet.TutorialStep == TutorialStep.TapResearch) Planet.TutorialStep = TutorialStep.Infinity;
    }

    /// <summary>For players who went back during the first lessons: they go on behind that hexagon.</summary>
    private void PointAtPopulation()
    {
        if (State != GameState.Rest || !Lessons.IsDueAgain(Planet, TutorialStep.WelcomeAndTapPopulation)) return;
        After(TransitionSpeed, () =>
        {
            if (State == GameState.Rest) TutorialHighlight.At(Stage, hexField.RestOf("centerButton"));
        }, nameof(PointAtPopulation));
    }

    /// <summary>The planet is seen first. Nothing answers until then, or the guide would point at what has moved.</summary>
    private void OfferWelcome()
    {
        PointAtPopulation();
        if (Planet.TutorialStep != TutorialStep.WelcomeAndTapPopulation) return;
        Hold(SecondsToWelcome);
        After(SecondsToWelcome, () => Stage.ShowTutorialStep(TutorialStep.WelcomeAndTapPopulation, "Welcome to Oravine",
        [
            .. Greetings.Skip((int)Game.FactionID).Take(1).Select(greeting => StringForKey(greeting, Planet.LocalizedPlanetName())),
            "With the development of science and technology and the increasing shortage of Earth's resources, human beings need "
                + "to build new homes on other planets, and that's exactly what your mission is.",
            "When the liberation of human civilization on this planet is completed, your mission is completed.",
            "The fire of human hope is in your hands now. Let's start!",
            "Please click on population to build your first city on this planet.",
        ], hexField.RestOf("centerButton")));
    }
}
