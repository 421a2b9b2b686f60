using System.Globalization;

namespace Oravine.Model;

/// <summary>Tuning values by key. A reader names its fallback, which holds while the key is undefined.</summary>
public sealed class ResourceGroup
{
    private readonly Dictionary<string, object> values = [];

    public IReadOnlyDictionary<string, object> Values => values;

    /// <summary>Takes an int, a float, a bool or a text.</summary>
    public object this[string key]
    {
        set => values[key] = value is int or float or bool or string
            ? value
            : throw new ArgumentException($"{key} cannot be a {value.GetType().Name}");
    }

    /// <summary>The value in the fallback's type: "-1" can be read as a number, 10000 as a float.</summary>
    public T Get<T>(string key, T fallback) where T : IConvertible
    {
        if (!values.TryGetValue(key, out var value)) return fallback;
        return value is T typed ? typed : (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture);
    }
}
