using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class MusicPlayerTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("oravine").FullName;
    private readonly LMArchiver settings;
    private readonly Recorder sounds = new();

    public MusicPlayerTests()
    {
        var clock = new ManualClock();
        settings = new LMArchiver(new SaveFolder(folder, clock, new Encryption()), clock, () => "this one");
        settings.Save(true, LMConstants.LMMusicPreferenceUDKey);
    }

    public void Dispose()
    {
        settings.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_pieces_follow_each_other_without_end_and_over_restarts()
    {
        using (var player = new MusicPlayer(settings, sounds))
        {
            player.PlayNextSong();
            for (var i = 0; i < 5; i++) sounds.End();
        }

        using (var nextStart = new MusicPlayer(settings, sounds)) nextStart.PlayNextSong();

        Assert.Equal(5, sounds.Played.Distinct().Count());
        Assert.Equal(sounds.Played[..2], sounds.Played[5..]);
    }

    [Fact]
    public void Without_music_the_list_waits()
    {
        using var player = new MusicPlayer(settings, sounds);
        settings.Save(false, LMConstants.LMMusicPreferenceUDKey);

        player.PlayNextSong();

        Assert.Empty(sounds.Played);
        Assert.Equal(0, settings.LoadInt(LMConstants.LMMusicPlaybackIndex));
    }

    private sealed class Recorder : Sounds
    {
        public List<string> Played { get; } = [];

        public override void PlayMusic(string piece, bool repeats = false) => Played.Add(piece);
        public void End() => TellMusicEnded();
    }
}
