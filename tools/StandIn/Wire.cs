using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Oravine.StandIn;

/// <summary>How answers are written and forms are read.</summary>
internal static class Wire
{
    // What isn't known is left out, and a text stands there as it is but for quotes: some readers of the game cut answers at these.
    private static readonly JsonSerializerOptions Plain = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
    };

    public static string Text(object answer) => JsonSerializer.Serialize(answer, Plain);
    public static IResult Json(object answer) => Results.Json(answer, Plain);
    public static IResult BadRequest(string reason) => Results.Text(reason, statusCode: StatusCodes.Status400BadRequest);

    /// <summary>Empty when there is none.</summary>
    public static byte[] File(IFormCollection form, string name)
    {
        var content = new MemoryStream();
        form.Files[name]?.CopyTo(content);
        return content.ToArray();
    }
}
