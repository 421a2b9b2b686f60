using System.Collections.Immutable;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>For whom the player will settle the world. Each faction presents itself before a planet that tells what it wants.</summary>
/// <param name="newGame">What is chosen so far.</param>
public sealed class NewGameFactionSelectionViewController(NewGame newGame) : MenuViewController
{
    private const float IconTop = 50, IconWidth = 40, IconHeight = 44, IconStep = 62, IconSize = 17;

    /// <summary>Before anybody speaks, the chosen world stands in the middle.</summary>
    private static readonly GlobePlace Alone = new(new(0, -0.2f), 1, Latitude: 8, SunHeight: 20);

    private static readonly GlobePlace BehindGuide = new(new(0.91f, -0.51f), 1.82f, Latitude: 12, SunHeight: 34, Spin: 0.5f);

    /// <summary>In the factions' order: a world, what the faction sees in its future if it shall change, and how it asks.</summary>
    private static readonly ImmutableArray<(string World, PlanetLevels? Future, string Choose)> Stages =
    [
        ("Venus", WorldPreset.Of("Venus")!.AtPercentOfIdeal(1) with { WaterLevel = 0.173 }, "Choose the Gaians"),
        ("Mars", null, "Choose the Hephaestians"), ("Earth", null, "Choose the UNSA"),
        ("Venus", null, "Choose Horizon"), ("Mercury", null, "Choose the FFI"),
    ];

    private readonly Dictionary<LMFaction, LMHexButton> icons = [];
    private FactionView? view;

    public NewGame NewGame => newGame;

    /// <summary>Nothing exists of the game yet, so going back costs nothing.</summary>
    public override void GoBack()
    {
        if (newGame.MadeUp is not null) Stage.Open<RandomPlanetViewController>();
        else if (GalaxyRules.OfWorld(newGame.World) is { } galaxy) Stage.Open(() => new OrbitSelectionViewController(galaxy.Id));
        else Stage.Open<BundleListViewController>();
    }

    public void FactionTapped(LMFaction faction)
    {
        foreach (var (other, icon) in icons) icon.IsChosen = other == faction;
        view?.Node.DestroyNow();

        var stage = Stages[(int)faction];
        Backdrop.Sky.ShowWorld(stage.World, stage.Future ?? WorldPreset.StartOf(stage.World), WorldPreset.Of(stage.World)!.RetrogradeRotation);
        Backdrop.Sky.MoveTo(BehindGuide);

        view = SafeArea.AddChild(faction.ToString()).Add(new FactionView(faction, newGame.World, StringForKey(stage.Choose), () => Choose(faction)));
        view.Node.SendToBack();
    }

    protected override void OnStarted()
    {
        ShowWorld(Backdrop.Sky, newGame);
        Backdrop.Sky.MoveTo(Alone);

        // Each faction shows another world. Meanwhile the chosen one is painted to its end, so that the game finds it ready.
        _ = App.Services.Planets.Maps.Of(newGame.World).Maps;

        AddTitle("SELECT FACTION");
        AddBackSign();

        // In the past of the Earth nobody prays and nobody forges.
        var isPast = WorldBundles.IsPlanetInBundle(newGame.World, LMWorldBundle.HistoricalEarths);
        LMFaction[] offered = [.. FactionRules.All.Select(rule => rule.Id).Where(id => !isPast || id >= LMFaction.UNSA)];
        for (var i = 0; i < offered.Length; i++)
        {
            AddIcon(offered[i], SafeArea.Width() / 2 + (i - (offered.Length - 1) / 2f) * IconStep);
            FactionGuide.Prepare($"FactionCharacter_{(int)offered[i]}", FactionView.GuideWidth, FactionView.GuideHeight, SafeArea);
        }
    }

    /// <summary>The world that the player is about to settle, as it is found.</summary>
    internal static void ShowWorld(PlanetView sky, NewGame newGame)
    {
        var levels = newGame.MadeUp is { } made ? GameLook.LevelsOf(made) : WorldPreset.StartOf(newGame.World);
        sky.ShowWorld(newGame.World, levels, newGame.MadeUp?.RetrogradeRotation ?? WorldPreset.Of(newGame.World)?.RetrogradeRotation == true);
    }

    private void AddIcon(LMFaction faction, float middle)
    {
        var icon = SafeArea.AddChild($"Faction_{(int)faction}").Add<LMHexButton>();
        UIKit.SetToRect(middle - IconWidth / 2, IconTop, IconWidth, IconHeight, icon.Node);
        UIKit.SetToRect((IconWidth - IconSize) / 2, (IconHeight - IconSize) / 2, IconSize, IconSize, icon.Icon.Node);
        icon.Icon.PictureName = $"Faction_{(int)faction}";
        icon.Clicked += () => FactionTapped(faction);
        icons[faction] = icon;
    }

    private void Choose(LMFaction faction)
    {
        if (faction != LMFaction.Sons)
        {
            GoOn();
            return;
        }

        Stage.Show(new Popup(StringForKey("Planetary Purity"), StringForKey(
                "The Sons of Hephaestus do not believe in terraforming.\n\nIf you choose this faction, your mission will be to prevent changes to the planet, "
                + "rather than to cause them.\n\nAre you sure you want to proceed?"), "Faction_1", null,
            new PopupButton(StringForKey("Confirm"), GoOn),
            new PopupButton(StringForKey("Cancel"))));

        void GoOn() => Stage.Open(() => new NewGameDetailsViewController(newGame with { Faction = faction }));
    }
}
