using Oravine.Core;

namespace Oravine.Engine;

/// <summary>Music and short sounds by name. This one is silent: for tests, and where there is no sound device.</summary>
public class Sounds
{
    /// <summary>A piece that doesn't repeat has come to its end.</summary>
    public event Action? MusicEnded;

    public virtual void Play(string effect) { }

    /// <summary>The piece before it fades away.</summary>
    public virtual void PlayMusic(string piece, bool repeats = false) { }
    public virtual void StopMusic() { }

    /// <summary>Keeps streams filled. Once a frame.</summary>
    public virtual void Step() { }

    protected void TellMusicEnded() => Log.Guard("Music", () => MusicEnded?.Invoke());
}
