using System.Text.Json;
using System.Text.Json.Serialization;

namespace Oravine.Core;

/// <summary>A date as saved records hold it: ticks and kind. Comparisons look at the ticks alone, whatever the kind.</summary>
[JsonConverter(typeof(DateConverter))]
public sealed class BKDateTime(DateTime value) : IEquatable<BKDateTime>
{
    public BKDateTime() : this(default(DateTime)) { }

    public BKDateTime(long ticks, DateTimeKind kind) : this(new DateTime(ticks, kind)) { }

    public DateTime value { get; } = value;
    public long ticks => value.Ticks;
    public DateTimeKind dateTimeKind => value.Kind;

    public static BKDateTime MinValue => new();

    public static BKDateTime Now(Clock clock) => new(clock.LocalNow);

    public static BKDateTime UtcNow(Clock clock) => new(clock.UtcNow);

    public BKDateTime AddSeconds(float seconds) => new(value.AddSeconds(seconds));

    public TimeSpan Subtract(BKDateTime comparison) => value - comparison.value;

    /// <summary>Positive for a date yet to come; now is read in this date's own kind.</summary>
    public double TimeIntervalSinceNow(Clock clock) =>
        (value - (value.Kind == DateTimeKind.Utc ? clock.UtcNow : clock.LocalNow)).TotalSeconds;

    public bool Equals(BKDateTime? other) => other is not null && other.ticks == ticks;

    public override bool Equals(object? obj) => Equals(obj as BKDateTime);

    public override int GetHashCode() => ticks.GetHashCode();

    public override string ToString() => value.ToString("O");

    public static bool operator ==(BKDateTime? a, BKDateTime? b) => a is null ? b is null : a.Equals(b);
    public static bool operator !=(BKDateTime? a, BKDateTime? b) => !(a == b);
    public static bool operator <(BKDateTime a, BKDateTime b) => a.ticks < b.ticks;
    public static bool operator >(BKDateTime a, BKDateTime b) => a.ticks > b.ticks;
    public static bool operator <=(BKDateTime a, BKDateTime b) => a.ticks <= b.ticks;
    public static bool operator >=(BKDateTime a, BKDateTime b) => a.ticks >= b.ticks;

    /// <summary>Impossible ticks or kinds in a file give the minimum date, not a record that can't be read.</summary>
    private sealed class DateConverter : JsonConverter<BKDateTime>
    {
        private sealed record Saved(long ticks, int dateTimeKind);

        public override BKDateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var saved = JsonSerializer.Deserialize<Saved>(ref reader, options);
            if (saved is null || saved.ticks < 0 || saved.ticks > DateTime.MaxValue.Ticks) return new();

            return new(saved.ticks, saved.dateTimeKind is 1 or 2 ? (DateTimeKind)saved.dateTimeKind : DateTimeKind.Unspecified);
        }

        public override void Write(Utf8JsonWriter writer, BKDateTime date, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            writer.WriteNumber("ticks", date.ticks);
            writer.WriteNumber("dateTimeKind", (int)date.dateTimeKind);
            writer.WriteEndObject();
        }
    }
}
