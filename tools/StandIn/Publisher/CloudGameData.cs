using System.Globalization;
using System.Collections.Concurrent;

namespace Oravine.StandIn;

/// <summary>
/// The publisher's second store, with one text for each player. Its clients send forms without any escaping and cut its answers at the quotes,
/// so the order of the fields is part of the protocol. Who never uploaded gets the save from his archive.
/// </summary>
internal sealed class CloudGameData(Accounts accounts, Archives archives)
{
    private const string Start = "gamename=OravinePayVersion&unique_id=", Data = "&data=";

    private readonly ConcurrentDictionary<string, string> stored = [];

    public void Map(IEndpointRouteBuilder paths)
    {
        paths.MapPost("/uploadgamedata", async (HttpRequest request) =>
        {
            if (await Read(request) is not [var player, var data]) return Results.Text("upload refused:the form is incomplete:");

            stored[player] = data;
            return Results.Text("upload data success");
        });

        paths.MapPost("/downloadgamedata", async (HttpRequest request) => await Read(request) is [var player, ..]
            ? Wire.Json(new { code = "0", msg = "download data success", data = stored.GetValueOrDefault(player) ?? Archived(player) })
            : Results.Text("download refused:the form is incomplete:"));
    }

    /// <summary>The player, and the data if there are any.</summary>
    private static async Task<string[]> Read(HttpRequest request)
    {
        var body = await new StreamReader(request.Body).ReadToEndAsync();
        return body.StartsWith(Start, StringComparison.Ordinal) ? body[Start.Length..].Split(Data, 2) : [];
    }

    private string Archived(string player)
    {
        var user = accounts.All.FirstOrDefault(account => account.PlayerID == player)?.UserID.ToString(CultureInfo.InvariantCulture);
        return archives.ArchiveOf(user ?? player) is { Length: > 0 } save ? Wire.Text(new { Version = "1.0.1", ByteDate = save }) : "";
    }
}
