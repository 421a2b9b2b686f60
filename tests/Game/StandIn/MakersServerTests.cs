using System.Net;
using System.Net.Http.Json;
using System.Text;
using System.Text.Json;

namespace Oravine.Game.Tests;

/// <summary>The makers' services, asked as the game asks them.</summary>
public sealed class MakersServerTests : StandInTest
{
    [Fact]
    public async Task A_ticket_goes_to_and_fro()
    {
        var (picture, log) = (new byte[] { 0xFF, 0xD8, 0, 13, 10 }, Encoding.UTF8.GetBytes("热\r\n--x\n"));
        var opened = await Write(0, "My harbour is dry", picture, log);
        var id = opened.GetProperty("threadID").GetInt32();
        var first = Assert.Single(opened.GetProperty("messages").EnumerateArray()).GetProperty("messageID").GetInt32();
        Assert.Equal($"{id},{first};", await Poll("ann"));

        // What the player doesn't see isn't news for him.
        await Write(id, "All figures of this world", isHidden: true);
        Assert.Equal($"{id},{first};", await Poll("ann"));

        Server.Support.Answer(id, "Dig.\nDeeper.");
        var read = JsonSerializer.Deserialize<JsonElement>(await Post($"server_solvaneThread.php?threadid={id}&playerid=ann"));
        var messages = read.GetProperty("messages").EnumerateArray().ToArray();
        Assert.Equal(["My harbour is dry", "Dig.\\nDeeper."], messages.Select(message => message.GetProperty("body").GetString()));
        Assert.Equal([true, false], messages.Select(message => message.GetProperty("isFromPlayer").GetBoolean()));
        Assert.Equal($"{id},{messages[1].GetProperty("messageID")};", await Poll("ann"));

        var kept = Server.Support.Tickets.Single().Messages[0];
        Assert.Equal(picture, kept.Screenshot);
        Assert.Contains("harbour", await Client.GetStringAsync("/"));
        Assert.Equal(log, await Client.GetByteArrayAsync($"/staff/messages/{first}/log"));

        Assert.Equal("", await Poll("bob"));
        using var stranger = await Client.PostAsync($"server_solvaneThread.php?threadid={id}&playerid=bob", null);
        Assert.Equal(HttpStatusCode.NotFound, stranger.StatusCode);
    }

    [Fact]
    public void The_program_asks_nobody_before_its_player_agrees()
    {
        using var game = new PlayedGame("English", services: Server.Settings);
        game.App.OnFocus(true);
        game.Wait(5);
        Assert.Empty(Server.Received.All);

        game.App.Services.Online.IsAllowed = true;
        game.App.OnFocus(true);
        Assert.True(SpinWait.SpinUntil(() => Server.Received.At("/AppSupport/timestamp.php").Any(), TimeSpan.FromSeconds(20)));
    }

    [Fact]
    public async Task The_game_finds_its_way_by_the_settings()
    {
        using var online = new OnlineServices(ServiceSettings.Read(Server.Settings)) { IsAllowed = true };

        var now = DateTimeOffset.UtcNow.ToUnixTimeSeconds();
        Assert.InRange(long.Parse((await online.Time())!), now, now + 60);

        await online.Post("server_quilletNewField.php", [new("trackID", "1"), new("key", "days"), new("value", "3")]);
        var strings = await online.Post("server_quilletVariables.php", [new("trackID", "1"), new("playerID", "ann")]);
        Assert.Equal("""{"version":"1","entries":[{"name":"days","value":"3"}]}""", strings.Text);

        const string batch = """{"entries":[{"entries":[{"key":"title","value":"New Session"},{"key":"Platform","value":"Linux & 热"}]}]}""";
        await online.Post("server_lanternisUpload.php", [new("json", batch)]);
        Assert.Equal("Linux & 热", Assert.Single(Server.Events.All)["Platform"]);
        Assert.Equal("json=" + WebUtility.UrlEncode(batch), Server.Received.At("/server_lanternisUpload.php").Single().Text);
    }

    [Fact]
    public async Task The_shop_sells()
    {
        using var locked = await Client.GetAsync("shop/collections");
        Assert.Equal(HttpStatusCode.Unauthorized, locked.StatusCode);

        Client.DefaultRequestHeaders.Add("X-Shop-Token", Server.Shop.Token);
        var collections = (await Client.GetFromJsonAsync<JsonElement>("shop/collections")).GetProperty("collections").EnumerateArray();
        var featured = collections.Single(collection => collection.GetProperty("id").GetString() == "featured").GetProperty("products");

        Client.DefaultRequestHeaders.Add("Accept-Language", "zh-CN");
        var products = (await Client.GetFromJsonAsync<JsonElement>($"shop/products?ids={string.Join(',', featured.EnumerateArray())}"))
            .GetProperty("products").EnumerateArray().ToArray();
        Assert.Equal("“初融”马克杯", products[1].GetProperty("title").GetString());

        var variant = products[1].GetProperty("variants")[0];
        var picture = await Client.GetByteArrayAsync($"{variant.GetProperty("image")}?width=160");
        using (var drawn = SkiaSharp.SKBitmap.Decode(picture)) Assert.Equal(160, drawn.Width);

        var lines = new[] { new { variant = variant.GetProperty("id").GetString(), quantity = 3 } };
        using var ordered = await Client.PostAsJsonAsync("shop/orders", lines);
        var order = await ordered.Content.ReadFromJsonAsync<JsonElement>();
        Assert.Equal("48.00", order.GetProperty("total").GetString());
        using (await Client.PostAsync(order.GetProperty("page").GetString(), new FormUrlEncodedContent([new("as", "Paid")])))
            Assert.Contains("\"Paid\"", await Client.GetStringAsync($"shop/orders/{order.GetProperty("id")}"));
    }

    private async Task<JsonElement> Write(int thread, string body, byte[]? picture = null, byte[]? log = null, bool isHidden = false)
    {
        using var form = new MultipartFormDataContent();
        foreach (var (name, value) in new[]
        {
            ("trackID", "1"), ("playerID", "ann"), ("threadID", $"{thread}"), ("body", body), ("requiresTranslation", "0"),
            ("hiddenFromPlayer", isHidden ? "1" : "0"), ("AppVersion", "1.0"), ("DeviceType", "PC"), ("OSVersion", "7"), ("Platform", "Linux"),
            ("Language", "English"), ("IssueCategory", "Bug"), ("Subject", "Sea"), ("Nickname", "Ann"),
        }) form.Add(new StringContent(value), name);
        if (picture is not null) form.Add(new ByteArrayContent(picture), "screenshot", "upload.jpg");
        if (log is not null) form.Add(new ByteArrayContent(log), "logs", "log.txt");

        using var answer = await Client.PostAsync("server_newSolvaneMessage.php", form);
        return await answer.Content.ReadFromJsonAsync<JsonElement>();
    }

    private Task<string> Poll(string player) => Post($"server_solvaneLastMessage.php?trackid=1&playerid={player}");

    private async Task<string> Post(string path)
    {
        using var answer = await Client.PostAsync(path, new FormUrlEncodedContent([]));
        return await answer.Content.ReadAsStringAsync();
    }
}
