using System.Numerics;
using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class SavedGamesTests : IDisposable
{
    private readonly OpenGameScreen ui = new();

    public void Dispose() => ui.Dispose();

    [Fact]
    public void Cards_load_and_delete_the_game_that_was_tapped()
    {
        var mars = ui.Game.GameID;
        var (europa, titan) = (Begin("Europa"), Begin("Titan"));
        ui.Game.Independence = 0.456;

        SwitchGamePopup.Open(ui.Stage);
        ui.Hand.Wait(1);
        Assert.False(ui.Shows("Titan, "));
        ui.Tap("Europa, ");
        ui.Answer("Load Game");
        ui.Hand.Wait(1);
        Assert.Equal((europa, nameof(GameViewController)), (ui.Game.GameID, ui.Screen));

        SwitchGamePopup.Open(ui.Stage);
        ui.Hand.Wait(1);
        Assert.True(ui.Shows("In Progress (46%)"));
        ui.Tap("Titan, ");
        ui.Answer("Delete");
        ui.Answer("Cancel");
        Assert.Equal(3, ui.App.Archive.CountGames());
        ui.Hand.Wait(1);
        ui.Tap("Titan, ");
        ui.Answer("Delete");
        ui.Answer("Confirm");
        ui.Hand.Wait(1.5);

        Assert.False(ui.Shows("Titan, "));
        Assert.True(ui.Shows("Mars, "));
        Assert.Equal([mars, europa], ui.App.Archive.LoadAll().GameIDEntries.Order().Reverse());
        Assert.DoesNotContain(ui.App.Services.Fleet.Records, record => record.GameID == titan);
    }

    /// <summary>Its file may be minutes old: what was collected since would be there again.</summary>
    [Fact]
    public void The_open_game_is_continued_as_it_is_and_stays_deleted()
    {
        var open = ui.Game;
        Assert.Equal(Purchase.Done, LMFacility.Build(open, ui.City, LMFacilityType.Habitations1HabUnit));
        var note = $"Build_{ui.City.Facilities.Single().FacilityID}";
        Assert.True(ui.App.Archive.Exists(note));
        open.Money = 500;
        open.SaveGame();
        open.Money = 0;
        Assert.True(ui.App.ContinueGame(open.GameID));
        Assert.Same(open, ui.Game);
        Assert.Equal(0, ui.Game.Money);

        ui.Stage.Open(() => new OrbitSelectionViewController(LMWorldBundle.Terrestrial));
        ui.Hand.Wait(1);
        Assert.True(ui.Shows("X"));
        ui.App.DeleteGame(open.GameID);
        ui.Hand.Wait(5);
        Assert.False(ui.Shows("X"));
        Assert.Null(ui.App.CurrentGame);
        Assert.Equal(0, ui.App.Archive.CountGames());
        ui.Hand.WaitUntil(() => !ui.App.Archive.Exists(note));
    }

    [Fact]
    public void A_game_that_cannot_be_read_leaves_the_open_one_alone()
    {
        var open = ui.Game;
        Assert.False(ui.App.ContinueGame("Venus-gone"));
        Assert.Same(open, ui.Game);
    }

    [Fact]
    public void The_game_of_an_event_bears_its_name()
    {
        Begin("Europa");
        (ui.Game.IsLTE, ui.Game.LimitedTimeEvent) = (true, new() { Title = "Europa Awakens", EndDate = new(DateTime.MaxValue) });
        Begin("Titan");

        SwitchGamePopup.Open(ui.Stage);
        ui.Hand.Wait(1);
        Assert.True(ui.Shows("Europa Awakens"));
    }

    /// <summary>The player has left its world before it ended.</summary>
    [Fact]
    public void What_the_world_of_an_event_has_earned_comes_home_before_it_goes()
    {
        var mars = ui.Game.GameID;
        Begin("Europa");
        (ui.Game.IsLTE, ui.Game.Money) = (true, 500);
        ui.Game.LimitedTimeEvent = new() { EndDate = new(ui.Game.LastIncrement), TotalRewardCollected = true };
        ui.Game.SaveGame();
        ui.App.ContinueGame(mars);
        ui.Hand.Wait(1);
        var wallet = ui.Wallet;

        SwitchGamePopup.Open(ui.Stage);
        ui.Hand.Wait(1);
        Assert.Equal((wallet + 500, 1), (ui.Wallet, ui.App.Archive.CountGames()));
        Assert.True(ui.Shows("Received in total: 500,000"));
    }

    [Fact]
    public void A_single_card_stands_in_the_middle_and_is_found_there()
    {
        Begin("Europa");
        SwitchGamePopup.Open(ui.Stage);
        ui.Hand.Wait(1);

        var card = ui.Stage.First<SwitchGamePopup>()!.Node.GetBelow<ListCell>()!.Frame.OnCanvas;
        Assert.Equal(360, card.Centre.X, 0.1);
        ui.Hand.Tap(new Vector2(card.Right - 2, card.Centre.Y));
        ui.Hand.Wait(1);
        Assert.True(ui.Shows("Load Game"));
    }

    private string Begin(string world)
    {
        ui.App.SetCurrentGame(new NewGame(world).Begin(ui.App.Services.Surroundings), savePreviousGame: true);
        ui.Return();
        ui.Game.SaveGame();
        return ui.Game.GameID;
    }
}
