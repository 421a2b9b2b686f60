using Oravine.Core;
using Raylib_cs;

namespace Oravine.Engine;

/// <summary>Plays through the computer's sound device. Used by the window's thread.</summary>
public sealed class DeviceSounds : Sounds, IDisposable
{
    // A third of a second: music outlives a frame that hangs for a moment.
    private const int StreamFrames = 16384;

    private readonly Assets assets;
    private readonly Dictionary<string, Sound?> effects = new(StringComparer.OrdinalIgnoreCase);
    private readonly Player[] players = [new(), new()];

    private DeviceSounds(Assets assets) => this.assets = assets;

    /// <summary>Silent ones where nothing can sound.</summary>
    public static Sounds Open(Assets assets)
    {
        if (HasSoundSystem())
        {
            Raylib.SetAudioStreamBufferSizeDefault(StreamFrames);
            Raylib.InitAudioDevice();
            if (Raylib.IsAudioDeviceReady()) return new DeviceSounds(assets);
        }

        Log.Write("There is no sound device; the game stays silent.");
        return new Sounds();
    }

    public override void Play(string effect)
    {
        if (!effects.TryGetValue(effect, out var sound)) effects[effect] = sound = Load(effect);
        if (sound is not { } found) return;
        Raylib.SetSoundVolume(found, EffectVolume);
        Raylib.PlaySound(found);
    }

    public override void PlayMusic(int player, string piece, bool repeats = false)
    {
        StopMusic(player);
        if (assets.PathOf("sounds", piece) is not { } path) return;
        var music = Raylib.LoadMusicStream(path);
        if (!Raylib.IsMusicValid(music))
        {
            Log.Once($"The music \"{piece}\" can't be read.");
            return;
        }

        music.Looping = repeats;
        players[player].Music = music;
        Raylib.PlayMusicStream(music);
    }

    public override void StopMusic(int player)
    {
        if (players[player].Music is { } music) Raylib.UnloadMusicStream(music);
        players[player].Music = null;
    }

    public override void SetMusicVolume(int player, float volume) => players[player].Volume = volume;
    public override bool IsMusicPlaying(int player) => players[player].Music is not null;

    public override void Step()
    {
        for (var i = 0; i < players.Length; i++)
        {
            if (players[i].Music is not { } music) continue;
            Raylib.SetMusicVolume(music, players[i].Volume * MusicVolume);
            Raylib.UpdateMusicStream(music);
            if (Raylib.IsMusicStreamPlaying(music)) continue;
            StopMusic(i);
            TellMusicEnded(i);
        }
    }

    public void Dispose()
    {
        for (var i = 0; i < players.Length; i++) StopMusic(i);
        foreach (var effect in effects.Values)
            if (effect is { } sound) Raylib.UnloadSound(sound);
        Raylib.CloseAudioDevice();
    }

    private Sound? Load(string effect)
    {
        if (assets.PathOf("sounds", effect) is not { } path) return null;
        var sound = Raylib.LoadSound(path);
        if (Raylib.IsSoundValid(sound)) return sound;
        Log.Once($"The sound \"{effect}\" can't be read.");
        return null;
    }

    /// <summary>Asking for a device that can't be there fills the console with the system's complaints.</summary>
    private static bool HasSoundSystem()
    {
        if (!OperatingSystem.IsLinux()) return true;
        var session = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "";
        return Directory.Exists("/dev/snd") || File.Exists(Path.Combine(session, "pulse", "native"))
            || Environment.GetEnvironmentVariable("PULSE_SERVER") is not null;
    }

    private sealed class Player
    {
        public Music? Music { get; set; }
        public float Volume { get; set; } = 1;
    }
}
