using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>What only a paradise has, and what its player finds there for nothing, in every language.</summary>
[Collection("Languages")]
public sealed class ParadiseFitTests
{
    [Theory]
    [MemberData(nameof(LanguageFitTests.Languages), MemberType = typeof(LanguageFitTests))]
    public void Fleet_and_gifts_have_room_for_their_words(string language)
    {
        using var game = new OpenGameScreen(language, "bridge = http://127.0.0.1:1/");
        PlayedGame.MakeHabitable(game.Game);
        game.Wallet = 1_000_000;
        game.CloseNews();
        var fleet = new WorldFleet(game.Game);
        fleet.Join(FleetCamp.UNSA);
        foreach (var ship in WarshipRules.All) Assert.Equal(Purchase.Done, fleet.Buy(ship.Kind, Price.Credits(WarshipRule.Price)));
        game.CloseNews();
        game.StopDays();
        var faults = new List<string>();

        game.Stage.Open<SarShipScene>();
        game.Hand.Wait(1);
        var scene = game.Stage.First<SarShipScene>()!;
        foreach (var ship in WarshipRules.All)
        foreach (var entry in Enum.GetValues<FleetMenuEntry>())
        {
            scene.Shown = ship.Kind;
            scene.Open(entry);
            LookAt($"{entry}, {ship.Name}");
        }

        foreach (var one in game.Game.Surroundings.Fleet.FleetData.Events) one.IsNews = true;
        LookAtPopup("news", () => game.Stage.Show(fleet.News()!));
        LookAtPopup("check-in", () => CheckInPopup.Open(game.Stage));
        LookAtPopup("calendar", () => SignInPopup.Open(game.Stage));
        LookAtPopup("find", () => game.Stage.Show(game.App.Services.Finds.Result()));
        var strangers = new AdManager(game.Game, game.App.Services.Purchases);
        foreach (var reward in AdRewardRules.All)
            LookAtPopup($"{reward.Reward}", () => game.Stage.Show(strangers.Question(new(reward.Reward, 30), AdLocation.IncomingTransmission)));

        Assert.True(faults.Count == 0, string.Join('\n', faults));

        void LookAtPopup(string place, Action open)
        {
            open();
            LookAt(place);
            foreach (var popup in game.Stage.All<TRPopupView>().ToArray()) popup.DismissPopupAnimated(animated: false);
        }

        void LookAt(string place)
        {
            game.Hand.Wait(1);
            faults.AddRange(GalleryFaults.CutTexts(game.Stage).Select(fault => $"{place}: {fault}"));
        }
    }
}
