namespace Oravine.Model;

/// <summary>Where the game reports what the player does. Values are numbers, bools and texts, never personal.</summary>
public interface IEvents
{
    void LogCustom(string title, Dictionary<string, object>? attributes = null);

    /// <summary>The same for a service that measures advertising.</summary>
    void AdjustTrackCustomEvent(string eventName, Dictionary<string, object>? parameters = null);
}
