using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Oravine.Core;

/// <summary>
/// How records are written and read. Saved is every public field and every public property with a field behind it,
/// whoever may set it; computed properties and actions are not. Put [JsonIgnore] on what is only a cache or points back.
/// </summary>
public static class Json
{
    public static readonly JsonSerializerOptions Options = Make(indented: false);

    private static readonly JsonSerializerOptions Indented = Make(indented: true);

    public static string Write<T>(T record, bool prettyPrint = false) =>
        JsonSerializer.Serialize(record, prettyPrint ? Indented : Options);

    public static byte[] WriteBytes<T>(T record) => JsonSerializer.SerializeToUtf8Bytes(record, Options);

    public static void WriteTo<T>(IBufferWriter<byte> target, T record)
    {
        using var writer = new Utf8JsonWriter(target, new() { Encoder = Options.Encoder, SkipValidation = true });
        JsonSerializer.Serialize(writer, record, Options);
    }

    /// <summary>
    /// None when the text holds no such record. Missing members keep what the constructor gave them, holes in lists are
    /// left out, and impossible values brought into range.
    /// </summary>
    public static T? Read<T>(string text) where T : class => Read<T>(Encoding.UTF8.GetBytes(text));

    public static T? Read<T>(ReadOnlySpan<byte> utf8) where T : class
    {
        if (utf8.IsEmpty) return null;

        try
        {
            var members = Options.GetTypeInfo(typeof(T));
            if (!SavedMembers.AreIn(utf8, members) || JsonSerializer.Deserialize<T>(utf8, Options) is not { } record) return null;
            return SavedMembers.NeededIn(members).All(member => member.Get!(record) is not null) ? record : null;
        }
        catch (Exception error) // whatever a damaged file does to a record's own callbacks, an older copy may still serve
        {
            Log.Error($"Reading {typeof(T).Name}", error);
            return null;
        }
    }

    private static JsonSerializerOptions Make(bool indented) => new()
    {
        IncludeFields = true,
        WriteIndented = indented,
        AllowTrailingCommas = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { SavedMembers.Choose } },
        Converters =
        {
            new TextConverter(), new FlagConverter(), new DoubleConverter(), new FloatConverter(),
            new WholeConverter<int>(), new WholeConverter<long>(), new EnumConverter(), new SerializableDictionaryConverter(),
        },
    };
}
