using System.Collections.Immutable;
using System.Text.Json;

namespace Oravine.StandIn;

/// <summary>What players did, as their games report it in batches.</summary>
public sealed class PlayedEvents
{
    private ImmutableList<ImmutableDictionary<string, string>> events = [];

    public IReadOnlyList<IReadOnlyDictionary<string, string>> All => events;

    internal void Map(IEndpointRouteBuilder paths) => paths.MapPost("/server_lanternisUpload.php", (HttpRequest request) =>
    {
        try
        {
            var batch = JsonSerializer.Deserialize<Batch>(request.Form["json"]!)!;
            var read = batch.entries.Select(record => record.entries.ToImmutableDictionary(field => field.key, field => field.value)).ToArray();
            ImmutableInterlocked.Update(ref events, old => old.AddRange(read));
            return Results.Text($"{read.Length} events");
        }
        catch (Exception error) when (error is JsonException or ArgumentException or NullReferenceException)
        {
            return Wire.BadRequest("json isn't a list of events");
        }
    });

    // Named as on the wire.
    private sealed record Batch(Record[] entries);
    private sealed record Record(Field[] entries);
    private sealed record Field(string key, string value);
}
