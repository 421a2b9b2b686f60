using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>The first start of a player who reads no Chinese. With ORAVINE_PICTURES set also in the real window.</summary>
[Collection("Languages")]
public sealed class FirstLanguageTests
{
    [Fact]
    public void A_sign_beside_the_guide_leads_out_of_chinese() => Play(size: null);

    [Fact]
    public void The_sign_is_seen_in_its_window()
    {
        PlayedGame.SkipWithoutPictures();
        Play((1280, 720));
    }

    private static void Play((int, int)? size)
    {
        using var game = new PlayedGame("ChineseSimplified", size);
        Assert.True(game.Hand.WaitFor(() => game.Hand.Shows("欢迎来到火星"), 5));
        game.Photograph("Guide");

        // Looking costs nothing: the guide waits.
        TapSign(game);
        game.Photograph("Languages");
        game.Answer("Cancel");
        Assert.True(game.Hand.Shows("欢迎来到火星"));

        Choose(game, "English", "Confirm");
        Assert.True(game.Hand.WaitFor(() => game.Hand.Shows("Welcome to Mars!"), 5));
        game.Photograph("Guide in English");
        Assert.Equal(["Phobos", "Deimos"], game.World.Orbit.Moons.Select(moon => moon.Name));
        game.Listen();
        game.Tap("Population");
        Assert.True(game.Hand.WaitFor(() => game.Stage.First<LMMultipleMessagePopup>() is { IsFinished: false }, 3));

        // Also within a later lesson, after its last word.
        game.Listen();
        var (step, words) = (game.World.TutorialStep, game.Stage.First<LMMultipleMessagePopup>()!.Messages.Count);
        Choose(game, "Deutsch", "Bestätigen");
        Assert.True(game.Hand.WaitFor(() => game.Stage.First<LMMultipleMessagePopup>() is not null, 5));
        Assert.Equal((step, words), (game.World.TutorialStep, game.Stage.First<LMMultipleMessagePopup>()!.Messages.Count));
    }

    private static void Choose(PlayedGame game, string language, string confirm)
    {
        TapSign(game);
        game.Hand.Tap(language);
        game.Wait(1);
        game.Hand.Tap(confirm);
        game.Wait(1);
    }

    private static void TapSign(PlayedGame game)
    {
        game.Wait(1);
        game.Hand.Tap(game.Stage.Find("LanguageSign")!);
        game.Wait(1);
    }
}
