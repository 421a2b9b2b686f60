using System.Collections.Immutable;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>A panel of the game screen. It is opened, remembered and asked for by its name, whatever leads to it.</summary>
/// <param name="Make">A panel for each visit.</param>
public sealed record PanelRule(string Name, Func<PlanetPanel> Make)
{
    /// <summary>The first stored step of the tutorial at which it opens.</summary>
    public TutorialStep FromStep { get; init; } = TutorialStep.WelcomeAndTapPopulation;

    /// <summary>What becomes of the screen round it.</summary>
    public GameState State { get; init; } = GameState.Panel;

    /// <summary>What the player reads in place of the panel while it can't open.</summary>
    public Func<LMGame, Popup?> WhyNot { get; init; } = _ => null;

    /// <summary>Its hexagon is grey while there is such a reason. The fleet's has more to tell, and sees to it itself.</summary>
    public bool GreysOut { get; init; }

    public Popup? WhyNotNow(LMGame game) => game.TutorialStep >= FromStep
        ? WhyNot(game)
        : new Popup(StringForKey("Not Yet"), StringForKey("First things first! Your guide will lead you there soon."), game.FactionIcon());
}

public static class PanelRules
{
    public static readonly ImmutableArray<PanelRule> All =
    [
        new("Research", () => new ResearchPanel()) { FromStep = Tutorial.ResearchFrom },
        new("Sites", () => new SitesPanel()),
        new("Culture", () => new CulturePanel()) { FromStep = Tutorial.CultureFrom },
        new("Missions", () => new MissionsPanel()),
        new("Achievements", () => new AchievementsPanel()) { FromStep = TutorialStep.GoodLuck, State = GameState.WholeScreen },
        new("Collect", () => new CollectPanel()) { FromStep = TutorialStep.GovernorWelcome, State = GameState.InMenusPlace },
        new("Fleet", () => new FleetPassage()) { State = GameState.InMenusPlace, WhyNot = FleetWatch.WhyNot },
        new("Satellites", () => new OrbitPanel()) { FromStep = TutorialStep.GoodLuck + 1, WhyNot = LMOrbit.WhyNot, GreysOut = true },
        new("Governors", () => new GovernorsPanel()) { FromStep = TutorialStep.GovernorWelcome },
        new("Biosphere", () => new BiospherePanel()) { WhyNot = BiospherePanel.WhyNot, GreysOut = true },
        new("Planet View", () => new PlanetViewPanel()) { State = GameState.PlanetView },
        new("Photo", () => new PhotoPanel()) { State = GameState.Photo },
    ];

    public static PanelRule? Of(string name) => All.FirstOrDefault(rule => rule.Name == name);
}
