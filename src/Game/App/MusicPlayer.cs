using System.Collections.Immutable;
using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Plays five pieces in turn without end. The next start of the program goes on with the piece after the last.</summary>
public sealed class MusicPlayer : IDisposable
{
    private static readonly ImmutableArray<string> Playlist =
        ["Music/Kasei", "Music/Nirgal", "Music/Main interface music1", "Music/Main interface music2", "Music/Harmakhis"];

    private readonly SettingsStore settings;
    private readonly Sounds sounds;

    public MusicPlayer(SettingsStore settings, Sounds sounds)
    {
        (this.settings, this.sounds) = (settings, sounds);
        sounds.MusicEnded += PlayNextSong;
    }

    /// <summary>Also after the player has switched music on or off.</summary>
    public void PlayNextSong()
    {
        if (!settings.LoadBool(LMConstants.LMMusicPreferenceUDKey))
        {
            sounds.StopMusic();
            return;
        }

        var next = settings.LoadInt(LMConstants.LMMusicPlaybackIndex);
        if (next < 0 || next >= Playlist.Length) next = 0;
        sounds.PlayMusic(Playlist[next]);
        settings.Save((next + 1) % Playlist.Length, LMConstants.LMMusicPlaybackIndex);
    }

    /// <summary>Until the next song.</summary>
    public void PlayAgainAndAgain(string piece)
    {
        if (settings.LoadBool(LMConstants.LMMusicPreferenceUDKey)) sounds.PlayMusic(piece, repeats: true);
    }

    public void Dispose() => sounds.MusicEnded -= PlayNextSong;
}
