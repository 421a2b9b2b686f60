using System.Text.Json;
using System.Text.Json.Serialization;

namespace Oravine.Core;

/// <summary>A date as saved records hold it: ticks and kind. Comparisons look at the ticks alone, whatever the kind.</summary>
[JsonConverter(typeof(DateConverter))]
public sealed class BKDateTime(DateTime value) : IEquatable<BKDateTime>
{
    public BKDateTime() : this(default(DateTime)) { }

    public BKDateTime(long ticks, DateTimeKind kind) : this(new DateTime(ticks, kind)) { }

    public DateTime Value { get; } = value;
    public long Ticks => Value.Ticks;
    public DateTimeKind DateTimeKind => Value.Kind;

    public static BKDateTime MinValue => new();

    public static BKDateTime Now(Clock clock) => new(clock.LocalNow);

    public static BKDateTime UtcNow(Clock clock) => new(clock.UtcNow);

    public BKDateTime AddSeconds(float seconds) => new(Value.AddSeconds(seconds));

    public TimeSpan Subtract(BKDateTime comparison) => Value - comparison.Value;

    /// <summary>Positive for a date yet to come; now is read in this date's own kind.</summary>
    public double TimeIntervalSinceNow(Clock clock) =>
        (Value - (Value.Kind == DateTimeKind.Utc ? clock.UtcNow : clock.LocalNow)).TotalSeconds;

    public bool Equals(BKDateTime? other) => other is not null && other.Ticks == Ticks;

    public override bool Equals(object? obj) => Equals(obj as BKDateTime);

    public override int GetHashCode() => Ticks.GetHashCode();

    public override string ToString() => Value.ToString("O");

    public static bool operator ==(BKDateTime? a, BKDateTime? b) => a is null ? b is null : a.Equals(b);
    public static bool operator !=(BKDateTime? a, BKDateTime? b) => !(a == b);
    public static bool operator <(BKDateTime a, BKDateTime b) => a.Ticks < b.Ticks;
    public static bool operator >(BKDateTime a, BKDateTime b) => a.Ticks > b.Ticks;
    public static bool operator <=(BKDateTime a, BKDateTime b) => a.Ticks <= b.Ticks;
    public static bool operator >=(BKDateTime a, BKDateTime b) => a.Ticks >= b.Ticks;

    /// <summary>Impossible ticks or kinds in a file give the minimum date, not a record that can't be read.</summary>
    private sealed class DateConverter : JsonConverter<BKDateTime>
    {
        private sealed record Saved(long Ticks, int DateTimeKind);

        public override BKDateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var saved = JsonSerializer.Deserialize<Saved>(ref reader, options);
            if (saved is null || saved.Ticks < 0 || saved.Ticks > DateTime.MaxValue.Ticks) return new();

            return new(saved.Ticks, saved.DateTimeKind is 1 or 2 ? (DateTimeKind)saved.DateTimeKind : DateTimeKind.Unspecified);
        }

        public override void Write(Utf8JsonWriter writer, BKDateTime date, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            writer.WriteNumber("ticks", date.Ticks);
            writer.WriteNumber("dateTimeKind", (int)date.DateTimeKind);
            writer.WriteEndObject();
        }
    }
}
