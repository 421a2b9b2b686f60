using System.Reflection;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Oravine.Core;

/// <summary>Chooses the members of a record that are saved, and makes those readable whose setter is private.</summary>
internal static class SavedMembers
{
    private const BindingFlags AnyOfInstance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static void Choose(JsonTypeInfo info)
    {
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

    private static void Prepare(JsonPropertyInfo member, FieldInfo field)
    {
        member.IsRequired = false;
        if (!member.AttributeProvider!.IsDefined(typeof(JsonPropertyNameAttribute), inherit: false)) member.Name = NameInFile(member.Name);
        member.Order = Depth(field.DeclaringType!);
        if (member.Get is null) return; // [JsonIgnore]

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
