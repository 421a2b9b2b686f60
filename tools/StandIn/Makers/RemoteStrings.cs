using System.Collections.Concurrent;

namespace Oravine.StandIn;

/// <summary>Small settings of all games out there. The server learns their names from the games that ask for them.</summary>
public sealed class RemoteStrings
{
    private readonly ConcurrentDictionary<string, string> values = [];

    public IEnumerable<KeyValuePair<string, string>> All => values.OrderBy(value => value.Key, StringComparer.Ordinal);

    public string this[string name]
    {
        get => values[name];
        set => values[name] = value;
    }

    internal void Map(IEndpointRouteBuilder paths)
    {
        paths.MapPost("/server_quilletVariables.php", () => Wire.Json(new
        {
            version = "1",
            entries = All.Select(entry => new { name = entry.Key, value = entry.Value }),
        }));

        paths.MapPost("/server_quilletNewField.php", (HttpRequest request) =>
            values.TryAdd(request.Form["key"]!, request.Form["value"]!) ? "added" : "known");
    }
}
