using System.Collections;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Oravine.Core;

/// <summary>Chooses the members of a record that are saved, and makes those readable whose setter is private.</summary>
internal static class SavedMembers
{
    private const BindingFlags AnyOfInstance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static void Choose(JsonTypeInfo info)
    {
        if (info.Kind == JsonTypeInfoKind.Enumerable) LeaveOutHoles(info);
        if (info.Kind != JsonTypeInfoKind.Object) return;

        foreach (var member in info.Properties.ToArray())
        {
            var field = FieldOf(member.AttributeProvider);
            if (field is null || typeof(Delegate).IsAssignableFrom(field.FieldType)) info.Properties.Remove(member);
            else Prepare(member, field);
        }

        if (info.Type.GetConstructor(AnyOfInstance, []) is { IsPublic: false } maker) info.CreateObject = () => maker.Invoke([]);
        if (typeof(IBeforeSave).IsAssignableFrom(info.Type)) info.OnSerializing = record => ((IBeforeSave)record).BeforeSave();
        if (typeof(IAfterLoad).IsAssignableFrom(info.Type)) info.OnDeserialized = record => ((IAfterLoad)record).AfterLoad();
    }

    /// <summary>Whether the text tells of such a record at all: one that knows none of its members is another's.</summary>
    public static bool AreIn(ReadOnlySpan<byte> json, JsonTypeInfo record)
    {
        var reader = new Utf8JsonReader(json, new JsonReaderOptions { AllowTrailingCommas = true });
        var isEmpty = true;
        for (reader.Read(); reader.Read() && reader.TokenType == JsonTokenType.PropertyName; reader.Skip())
        {
            isEmpty = false;
            foreach (var member in record.Properties)
            {
                if (reader.ValueTextEquals(member.Name)) return true;
            }
        }

        return isEmpty || record.Properties.Count == 0;
    }

    /// <summary>What only a constructor sets has no other value to fall back on.</summary>
    public static IEnumerable<JsonPropertyInfo> NeededIn(JsonTypeInfo info) =>
        info.Properties.Where(member => member.AssociatedParameter is { IsNullable: false });

    /// <summary>Damaged lists may hold nothing in some places, or an entry without its key or its value.</summary>
    private static void LeaveOutHoles(JsonTypeInfo info)
    {
        if (info.Type.GetGenericArguments() is not [{ IsValueType: false } type]) return;

        var needed = new Lazy<JsonPropertyInfo[]>(() => [.. NeededIn(info.Options.GetTypeInfo(type))]);
        info.OnDeserialized = read =>
        {
            if (read is not IList { IsFixedSize: false } list) return;

            for (var i = list.Count - 1; i >= 0; i--)
            {
                if (list[i] is not { } entry || needed.Value.Any(member => member.Get!(entry) is null)) list.RemoveAt(i);
            }
        };
    }

    private static void Prepare(JsonPropertyInfo member, FieldInfo field)
    {
        member.IsRequired = false;
        if (!member.AttributeProvider!.IsDefined(typeof(JsonPropertyNameAttribute), inherit: false)) member.Name = NameInFile(member.Name);
        member.Order = Depth(field.DeclaringType!);
        if (member.Get is null) return; // [JsonIgnore]

        if (member.PropertyType is { IsValueType: true, IsPrimitive: false, IsEnum: false } type && Nullable.GetUnderlyingType(type) is null)
            member.CustomConverter = (JsonConverter)Activator.CreateInstance(typeof(StructConverter<>).MakeGenericType(type))!;

        var set = member.Set ?? field.SetValue;
        if (member.PropertyType.IsValueType || member.IsSetNullable) member.Set = set;
        else
        {
            member.Set = (record, value) =>
            {
                if (value is not null) set(record, value);
            };
        }
    }

    /// <summary>Files of every version begin names with a small letter; [JsonPropertyName] tells the exceptions.</summary>
    private static string NameInFile(string name) => char.ToLowerInvariant(name[0]) + name[1..];

    private static FieldInfo? FieldOf(ICustomAttributeProvider? member) => member switch
    {
        FieldInfo field => field,
        PropertyInfo property => property.DeclaringType!.GetField(
            $"<{property.Name}>k__BackingField", AnyOfInstance),
        _ => null,
    };

    /// <summary>A base record's members come first.</summary>
    private static int Depth(Type type) => type.BaseType is { } parent ? 1 + Depth(parent) : 0;
}
