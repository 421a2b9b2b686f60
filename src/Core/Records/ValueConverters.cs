using System.Numerics;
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
        writer.WriteNumberValue(double.IsFinite(value) ? value : Number.Finite(value));
}

internal sealed class FloatConverter : JsonConverter<float>
{
    public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        Number.ToFloat(Number.Read(ref reader));

    public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options) =>
        writer.WriteNumberValue(float.IsFinite(value) ? value : Number.ToFloat(Number.Finite(value)));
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

internal static class Number
{
    public static double Read(ref Utf8JsonReader reader) => reader.TokenType switch
    {
        JsonTokenType.Number => Finite(reader.GetDouble()),
        JsonTokenType.String => StoredText.ToDouble(reader.GetString()),
        JsonTokenType.True => 1,
        _ => Skip(ref reader, 0d),
    };

    /// <summary>JSON has no word for what isn't a number, and one such value must not keep a whole world from being saved.</summary>
    public static double Finite(double value)
    {
        if (double.IsFinite(value)) return value;

        Log.Once("A saved record held a number without a finite value.");
        return double.IsNaN(value) ? 0 : value > 0 ? double.MaxValue : double.MinValue;
    }

    public static float ToFloat(double value) => (float)Math.Clamp(value, float.MinValue, float.MaxValue);

    public static T Skip<T>(ref Utf8JsonReader reader, T instead)
    {
        reader.Skip();
        return instead;
    }
}
