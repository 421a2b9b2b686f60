using System.Collections.Frozen;
using System.Globalization;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Oravine.Model;

/// <summary>
/// The tuning values of one subject: properties whose first values ship with the game. A configuration from outside knows
/// them by keys: <c>ExtraLabs</c> is "extra_labs", and a group in a group comes first, as in "pack1_ratio_rare".
/// </summary>
public abstract class ResourceGroup
{
    private FrozenDictionary<string, Value>? values;

    private FrozenDictionary<string, Value> Values => values ??= Find().ToFrozenDictionary();

    /// <summary>As <see cref="Set"/>, for keys and values that must fit.</summary>
    public object this[string key]
    {
        set
        {
            if (!Set(key, value)) throw new ArgumentException($"{key} can't be {value}");
        }
    }

    /// <summary>Replaces a value; texts may stand for numbers. An unknown key or a value of another kind changes nothing.</summary>
    public bool Set(string key, object value)
    {
        if (!Values.TryGetValue(key, out var known)) return false;

        try
        {
            var fitting = Convert.ChangeType(value, known.Property.PropertyType, CultureInfo.InvariantCulture);
            if (fitting is null or float.NaN or float.PositiveInfinity or float.NegativeInfinity) return false;

            known.Current = fitting;
            return true;
        }
        catch (Exception error) when (error is FormatException or InvalidCastException or OverflowException)
        {
            return false;
        }
    }

    /// <summary>The value in the fallback's type. The fallback is only for keys that no property has.</summary>
    public T Get<T>(string key, T fallback) where T : IConvertible => Values.TryGetValue(key, out var known)
        ? (T)Convert.ChangeType(known.Current, typeof(T), CultureInfo.InvariantCulture)
        : fallback;

    /// <summary>Forgets what was set by key.</summary>
    internal void Reset()
    {
        if (values is null) return;
        foreach (var value in values.Values) value.Current = value.BuiltIn;
    }

    private IEnumerable<KeyValuePair<string, Value>> Find()
    {
        foreach (var property in GetType().GetProperties(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
        {
            var key = property.GetCustomAttribute<JsonPropertyNameAttribute>()?.Name
                ?? JsonNamingPolicy.SnakeCaseLower.ConvertName(property.Name);
            if (property.GetValue(this) is not ResourceGroup part)
            {
                yield return new(key, new Value(this, property));
                continue;
            }

            foreach (var (inner, value) in part.Values) yield return new($"{key}_{inner}", value);
        }
    }

    private sealed class Value(ResourceGroup owner, PropertyInfo property)
    {
        public PropertyInfo Property => property;

        public object BuiltIn { get; } = property.GetValue(owner)!;

        public object Current
        {
            get => property.GetValue(owner)!;
            set => property.SetValue(owner, value);
        }
    }
}
