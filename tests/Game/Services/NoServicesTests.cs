using Oravine.Engine;

namespace Oravine.Game.Tests;

public sealed class NoServicesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("oravine").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task Without_settings_a_start_a_way_through_the_game_and_an_end_open_no_socket()
    {
        using var sockets = new Sockets();
        using (var ui = new Headless())
        {
            var app = AppDelegate.Open(ui.Stage, AppDelegate.Prepare(ui.Stage, folder, "English"), showsSplash: true);
            ui.Hand.WaitUntil(() => app.CurrentGame is not null);
            ui.Hand.Tap("I have read and accept both texts.");
            ui.Hand.Tap("I Agree & Acknowledge");
            ui.Hand.Wait(8);
            Assert.Equal(nameof(GameViewController), ui.Stage.Scenes.Active);

            app.CurrentGame!.TutorialStep = Model.TutorialStep.Infinity;
            app.OnFocus(false);
            app.OnFocus(true);
            app.CurrentGame.Surroundings.Events.LogCustom("City Abandoned");
            ui.Stage.ShowControlPanel();
            ui.Hand.Wait(1);
            app.OfferSupportReport("Diagnostics");
            ui.Hand.Wait(1);
            ui.Stage.OpenHelp();
            ui.Hand.Wait(1);
            foreach (var screen in new[] { nameof(StorePageViewController), nameof(MainMenu), nameof(GameViewController) })
            {
                ui.Stage.Scenes.Load(screen);
                ui.Hand.Wait(3);
            }
        }

        Assert.Empty(sockets.Opened);

        // Whoever listens like this would have heard one.
        using var web = new Web();
        await web.Get("http://127.0.0.1:1/", TimeSpan.FromSeconds(20));
        Assert.NotEmpty(sockets.Opened);
    }
}
