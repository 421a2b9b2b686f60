using Oravine.Core;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// Takes every report of the game: the titles stand in the log, and whoever listens to <see cref="Reported"/> gets the rest.
/// </summary>
public sealed class AnalyticsController : IEvents
{
    public static AnalyticsController Instance { get; } = new();

    public event Action<string, IReadOnlyDictionary<string, object>>? Reported;

    public void LogCustom(string title, Dictionary<string, object>? attributes = null)
    {
        Log.Write($"TRACKING EVENT: {title}");
        if (IsSound(title, attributes ??= [])) Reported?.Invoke(title, attributes);
    }

    /// <summary>For a service that measures advertising. There is none, so nobody hears of it.</summary>
    public void AdjustTrackCustomEvent(string eventName, Dictionary<string, object>? parameters = null) => IsSound(eventName, parameters ?? []);

    /// <summary>A report with a fault is left out, since no game should end for one.</summary>
    private static bool IsSound(string name, Dictionary<string, object> parameters)
    {
        var fault = string.IsNullOrWhiteSpace(name)
            ? "an event without a name"
            : parameters.Where(p => !IsSound(p.Key, p.Value)).Select(p => $"\"{p.Key}\" of \"{name}\"").FirstOrDefault();

        if (fault is not null) Log.Once($"Not reported: {fault}");
        return fault is null;
    }

    private static bool IsSound(string key, object value) => !string.IsNullOrWhiteSpace(key) && value switch
    {
        string or bool or int or long => true,
        float number => float.IsFinite(number),
        double number => double.IsFinite(number),
        _ => false,
    };
}
