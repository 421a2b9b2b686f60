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
        AwaitWorld("ITISAR");
        Assert.Empty(maps.Exists ? maps.GetFiles("*Itisar*") : []);

        ui.Tap("RELOAD");
        AwaitWorld("");
        Assert.False(ui.Shows("ITISAR"));
        var name = ui.Stage.All<WorldSphere>().Single(globe => globe.IsOnlyGlanced).PlanetName;

        ui.Tap("NEW GAME");
        ui.Hand.Wait(1);
        ui.Hand.Tap(ui.Stage.Find("Faction_0")!);
        ui.Hand.Wait(1.5);
        ui.Tap("Choose the Gaians");
        ui.Tap("Begin Game");
        ui.Hand.WaitUntil(() => ui.App.CurrentGame is not null);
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

    private void AwaitWorld(string title) => ui.Hand.WaitUntil(() => ui.Shows("Class ") && ui.Shows(title), title);
}
