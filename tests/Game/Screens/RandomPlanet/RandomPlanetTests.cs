using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class RandomPlanetTests : IDisposable
{
    private readonly OpenGameScreen ui = new();

    public void Dispose() => ui.Dispose();

    [Fact]
    public void A_world_is_invented_leaves_no_files_until_it_is_played_and_goes_with_its_last_game()
    {
        // Else it would report its news meanwhile.
        ui.App.ReturnToMainMenu();
        var maps = new DirectoryInfo(ui.App.Services.Textures);
        RandomPlanetViewController.PlanetNameOverride = "Itisar";
        ui.Stage.Open<RandomPlanetViewController>();
        Assert.True(HasWorld("ITISAR"));
        Assert.Empty(maps.Exists ? maps.GetFiles("*Itisar*") : []);

        ui.Tap("RELOAD");
        Assert.True(HasWorld(""));
        Assert.False(ui.Shows("ITISAR"));
        var name = ui.Stage.All<WorldSphere>().Single(globe => globe.IsOnlyGlanced).PlanetName;

        ui.Tap("NEW GAME");
        ui.Hand.Wait(1);
        ui.Hand.Tap(ui.Stage.Find("Faction_0")!);
        ui.Hand.Wait(1.5);
        ui.Tap("Choose the Gaians");
        ui.Tap("Begin Game");
        Assert.True(SpinWait.SpinUntil(() =>
        {
            ui.Hand.Wait(0.05);
            return ui.App.CurrentGame is not null;
        }, TimeSpan.FromSeconds(60)));
        Assert.Equal((name, 0), (ui.Game.PlanetName, ui.Game.Money));

        ui.Stage.Open<RandomPlanetViewController>();
        ui.Hand.Wait(0.5);
        Assert.True(ui.Shows(name));
        ui.Tap("In Progress (0%)");
        ui.Answer("Delete");
        ui.Answer("Confirm");
        ui.Hand.Wait(1.5);

        Assert.False(ui.Shows(name));
        Assert.Null(ui.App.CurrentGame);
        Assert.Null(ui.App.Archive.LoadWorld(name));
    }

    /// <summary>Workers make it in their own time.</summary>
    private bool HasWorld(string title) => SpinWait.SpinUntil(() =>
    {
        ui.Hand.Wait(0.05);
        return ui.Shows("Class ") && ui.Shows(title);
    }, TimeSpan.FromSeconds(60));
}
