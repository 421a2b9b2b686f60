using System.Diagnostics;
using Oravine.Core;
using Raylib_cs;

namespace Oravine.Engine;

/// <summary>Plays through the computer's sound device, and is silent until there is one. Used by the window's thread.</summary>
public sealed class DeviceSounds : Sounds, IDisposable
{
    // A third of a second: music outlives a frame that hangs for a moment.
    private const int StreamFrames = 16384;
    private const double SecondsToFade = 0.8;

    private readonly Assets assets;
    private readonly Dictionary<string, Sound?> effects = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<(Music Music, long Since)> fading = [];
    private Music? music;

    public DeviceSounds(Assets assets)
    {
        this.assets = assets;
        FindDevice();
    }

    public override void Play(string effect)
    {
        if (!Raylib.IsAudioDeviceReady()) return;
        if (!effects.TryGetValue(effect, out var sound)) effects[effect] = sound = Load(effect);
        if (sound is { } found) Raylib.PlaySound(found);
    }

    public override void PlayMusic(string piece, bool repeats = false)
    {
        StopMusic();
        if (!FindDevice() || assets.PathOf("sounds", piece) is not { } path) return;
        var found = Raylib.LoadMusicStream(path);
        if (!Raylib.IsMusicValid(found))
        {
            Log.Once($"The music \"{piece}\" can't be read.");
            return;
        }

        found.Looping = repeats;
        music = found;
        Raylib.PlayMusicStream(found);
    }

    public override void StopMusic()
    {
        if (music is { } leaving) fading.Add((leaving, Stopwatch.GetTimestamp()));
        music = null;
    }

    public override void Step()
    {
        fading.RemoveAll(HasFaded);
        if (music is not { } playing) return;
        Raylib.UpdateMusicStream(playing);
        if (Raylib.IsMusicStreamPlaying(playing)) return;
        Raylib.UnloadMusicStream(playing);
        music = null;
        TellMusicEnded();
    }

    public void Dispose()
    {
        if (!Raylib.IsAudioDeviceReady()) return;
        if (music is { } playing) Raylib.UnloadMusicStream(playing);
        foreach (var (leaving, _) in fading) Raylib.UnloadMusicStream(leaving);
        foreach (var effect in effects.Values)
            if (effect is { } sound) Raylib.UnloadSound(sound);

        // A sound server that has gone never lets go of its device; the program's end does.
        Task.Run(Raylib.CloseAudioDevice).Wait(TimeSpan.FromSeconds(1));
    }

    /// <summary>Asks anew with every piece of music: headphones and sound servers come when they like.</summary>
    private static bool FindDevice()
    {
        if (Raylib.IsAudioDeviceReady()) return true;
        if (HasSoundSystem())
        {
            Raylib.SetAudioStreamBufferSizeDefault(StreamFrames);
            Raylib.InitAudioDevice();
        }

        if (!Raylib.IsAudioDeviceReady()) Log.Once("There is no sound device; the game stays silent.");
        return Raylib.IsAudioDeviceReady();
    }

    private static bool HasFaded((Music Music, long Since) leaving)
    {
        var volume = 1 - Stopwatch.GetElapsedTime(leaving.Since).TotalSeconds / SecondsToFade;
        if (volume <= 0)
        {
            Raylib.UnloadMusicStream(leaving.Music);
            return true;
        }

        Raylib.SetMusicVolume(leaving.Music, (float)(volume * volume));
        Raylib.UpdateMusicStream(leaving.Music);
        return false;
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
}
