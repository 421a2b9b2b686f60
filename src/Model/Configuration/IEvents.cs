namespace Oravine.Model;

/// <summary>Where the game reports what the player does. Values are numbers, bools and texts, never personal.</summary>
public interface IEvents
{
    void LogCustom(string title, Dictionary<string, object>? attributes = null);

    /// <summary>Like <see cref="LogCustom"/>, completed with figures of the player and the open game.</summary>
    void AdjustTrackCustomEvent(string eventName, Dictionary<string, object>? parameters = null);
}
