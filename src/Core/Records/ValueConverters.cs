using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Oravine.Core;

/// <summary>The converters read a number where a text stood and the other way round: older files hold both.</summary>
internal sealed class TextConverter : JsonConverter<string>
{
    public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType == JsonTokenType.String) return reader.GetString();

        using var other = JsonDocument.ParseValue(ref reader);
        return other.RootElement.ValueKind switch
        {
            JsonValueKind.True => StoredText.Of(true),
            JsonValueKind.False => StoredText.Of(false),
            JsonValueKind.Null => null,
            _ => other.RootElement.GetRawText(),
        };
    }

    public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteStringValue(value);
}

internal sealed class FlagConverter : JsonConverter<bool>
{
    public override bool Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.TokenType switch
    {
        JsonTokenType.True => true,
        JsonTokenType.String => StoredText.ToBool(reader.GetString()),
        JsonTokenType.Number => reader.GetDouble() != 0,
        _ => Number.Skip(ref reader, false),
    };

    public override void Write(Utf8JsonWriter writer, bool value, JsonSerializerOptions options) => writer.WriteBooleanValue(value);
}

internal sealed class DoubleConverter : JsonConverter<double>
{
    public override double Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Number.Read(ref reader);

    public override void Write(Utf8JsonWriter writer, double value, JsonSerializerOptions options) =>
        writer.WriteNumberValue(Number.Finite(value));
}

internal sealed class FloatConverter : JsonConverter<float>
{
    public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        (float)Number.Read(ref reader);

    public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options) =>
        writer.WriteNumberValue((float)Number.Finite(value));
}

internal sealed class WholeConverter<T> : JsonConverter<T> where T : struct, IBinaryInteger<T>
{
    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        reader.TokenType == JsonTokenType.Number && reader.TryGetInt64(out var whole)
            ? T.CreateSaturating(whole)
            : T.CreateSaturating(Number.Read(ref reader));

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
        writer.WriteNumberValue(long.CreateChecked(value));
}

/// <summary>Enums are kept as numbers. One that no value has becomes the next lower that there is.</summary>
internal sealed class EnumConverter : JsonConverterFactory
{
    public override bool CanConvert(Type type) => type.IsEnum;

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Converter<>).MakeGenericType(type))!;

    private sealed class Converter<T> : JsonConverter<T> where T : struct, Enum
    {
        /// <summary>"Count" is none: it tells how many there are.</summary>
        private static readonly int[] Known =
            [.. Enum.GetNames<T>().Where(name => name != "Count").Select(name => ToInt(Enum.Parse<T>(name))).Order()];

        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var number = int.CreateSaturating(Number.Read(ref reader));
            if (number != 0 && !Known.Contains(number)) number = Known.LastOrDefault(known => known < number, Known[0]);
            return Unsafe.BitCast<int, T>(number);
        }

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => writer.WriteNumberValue(ToInt(value));

        private static int ToInt(T value) => Unsafe.BitCast<T, int>(value);
    }
}

/// <summary>For members that always have a value, also where a file has none.</summary>
internal sealed class StructConverter<T> : JsonConverter<T> where T : struct
{
    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        reader.TokenType == JsonTokenType.Null ? default : JsonSerializer.Deserialize<T>(ref reader, options);

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => JsonSerializer.Serialize(writer, value, options);
}

internal static class Number
{
    public static double Read(ref Utf8JsonReader reader) => reader.TokenType switch
    {
        JsonTokenType.Number => Finite(reader.GetDouble()),
        JsonTokenType.String => Finite(StoredText.ToDouble(reader.GetString())),
        JsonTokenType.True => 1,
        _ => Skip(ref reader, 0d),
    };

    /// <summary>
    /// JSON has no word for what isn't a number, and one such value must not keep a whole world from being saved. It
    /// becomes 0, as does what no float can hold: play can make up for that, but never for an endless sea.
    /// </summary>
    public static double Finite(double value)
    {
        if (float.IsFinite((float)value)) return value;

        Log.Once("A saved record held a number without a finite value.");
        return 0;
    }

    public static T Skip<T>(ref Utf8JsonReader reader, T instead)
    {
        reader.Skip();
        return instead;
    }
}
