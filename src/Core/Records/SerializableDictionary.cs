using System.Text.Json;
using System.Text.Json.Serialization;

namespace Oravine.Core;

/// <summary>A dictionary that is saved as two lists, of keys and of values.</summary>
public class SerializableDictionary<TKey, TValue> : Dictionary<TKey, TValue> where TKey : notnull;

public sealed class IntDictionary : SerializableDictionary<string, int>;

public sealed class IntIntDictionary : SerializableDictionary<int, int>;

public sealed class LongLongDictionary : SerializableDictionary<long, long>;

public sealed class FloatDictionary : SerializableDictionary<string, float>;

public sealed class StringDictionary : SerializableDictionary<string, string>;

internal sealed class SerializableDictionaryConverter : JsonConverterFactory
{
    public override bool CanConvert(Type type) => PairsOf(type) is not null;

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Converter<,,>).MakeGenericType([type, .. PairsOf(type)!.GetGenericArguments()]))!;

    private static Type? PairsOf(Type? type)
    {
        while (type is not null && !(type.IsGenericType && type.GetGenericTypeDefinition() == typeof(SerializableDictionary<,>))) type = type.BaseType;
        return type;
    }

    private sealed class Converter<TDictionary, TKey, TValue> : JsonConverter<TDictionary>
        where TDictionary : SerializableDictionary<TKey, TValue>, new()
        where TKey : notnull
    {
        private sealed record Lists(TKey?[]? Keys, TValue?[]? Values);

        public override TDictionary Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var (keys, values) = JsonSerializer.Deserialize<Lists>(ref reader, options)!;
            var read = new TDictionary();
            foreach (var (key, value) in (keys ?? []).Zip(values ?? []))
            {
                if (key is not null && value is not null) read.TryAdd(key, value);
            }

            if (keys?.Length != values?.Length || keys?.Length != read.Count)
            {
                Log.Write($"A saved dictionary held {keys?.Length ?? 0} keys and {values?.Length ?? 0} values; {read.Count} pairs were kept.");
            }

            return read;
        }

        public override void Write(Utf8JsonWriter writer, TDictionary value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, new Lists([.. value.Keys], [.. value.Values]), options);
    }
}
