using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public class EventPicturesTests
{
    [Theory]
    [InlineData("Mars")]
    [InlineData("Vaalbara")]
    public void No_picture_of_an_event_is_missing(string planet)
    {
        using var screen = new OpenGameScreen();
        var game = new LMGame(screen.Game.Surroundings, planet) { Cities = screen.Game.Cities, Independence = 0.5 };
        game.SetFaction(LMFaction.UNSA);
        var pictures = from card in RandomEvents.All
                       from happening in Enumerable.Range(0, 30).Select(_ => card.Draw(game, game.Surroundings.Chance))
                       where happening is not null
                       select happening.Picture ?? game.FactionIcon();

        Assert.All(pictures.Distinct().Where(picture => picture != ""), picture => Assert.NotNull(screen.Stage.Pictures.SizeOf(picture)));
    }
}
