using Oravine.Core;

namespace Oravine.Model;

public sealed partial class LMGame
{
    /// <summary>The game's event ended so long ago, during an absence: the time before that still passes.</summary>
    private TimeSpan stoodStill;

    /// <summary>Whether the player, his fleet's camp, or the end of its event holds the game still.</summary>
    public bool PausedBase
    {
        get => IsPaused || Surroundings.Fleet.HoldsStill(this)
            || IsLTE && stoodStill == default && LimitedTimeEvent?.IsActive(Surroundings.Epoch) == false;
        set
        {
            IsPaused = value;
            Log.Write($"Toggled Pause: {value}");
            SaveGame();
        }
    }

    /// <summary>Also true while the player writes to the support desk.</summary>
    public bool Paused
    {
        get => PausedBase || Surroundings.SolvanePauseOverride;
        set => PausedBase = value;
    }
}
