namespace Oravine.Game.Tests;

/// <summary>
/// What a player lives through, in the two languages that most read. With ORAVINE_PICTURES set, and on the build server, also in
/// the real window: then a picture of every station lies in artifacts/play. ORAVINE_PICTURES=1920x1080 takes them in that size.
/// </summary>
[Collection("Languages")]
public abstract class PlayedStory
{
    public static TheoryData<string> Languages => ["ChineseSimplified", "English"];

    [Theory]
    [MemberData(nameof(Languages))]
    public void It_is_seen_in_its_window(string language)
    {
        PlayedGame.SkipWithoutPictures();
        Play(language, SizeIn(language));
    }

    protected void Play(string language, (int Width, int Height)? size = null)
    {
        using var game = new PlayedGame(language, size, Services, ShowsSplash);
        Play(game);
    }

    private protected abstract void Play(PlayedGame game);

    /// <summary>The lines of "services.txt".</summary>
    protected virtual string Services => "";

    /// <summary>It begins with all that comes before the game.</summary>
    protected virtual bool ShowsSplash => false;

    /// <summary>Of the window.</summary>
    protected virtual (int Width, int Height) SizeIn(string language) => (1280, 720);
}
