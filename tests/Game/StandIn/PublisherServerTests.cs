using System.Globalization;
using System.Net.Http.Json;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Oravine.StandIn;

namespace Oravine.Game.Tests;

/// <summary>The publisher's services, asked as the game asks them.</summary>
public sealed class PublisherServerTests : StandInTest
{
    [Fact]
    public async Task A_code_belongs_to_whoever_was_first()
    {
        Assert.Equal("""{"answer":"Gift","bag":1}""", await Redeem("mars-7k2m-48dq", "ann"));
        Assert.Equal("""{"answer":"Gift","bag":1}""", await Redeem("MARS-7K2M-48DQ", "ann"));
        Assert.Equal("""{"answer":"TakenBySomebodyElse"}""", await Redeem("MARS-7K2M-48DQ", "bob"));
        Assert.Equal("""{"answer":"Unknown"}""", await Redeem("MARS", "ann"));
        Assert.Equal([1, 2, 3, 4], Bridge.Codes.Values.Order());

        Task<string> Redeem(string code, string player) => AskBridge("redeem", ("code", code), ("playerID", player));
    }

    [Fact]
    public async Task What_was_paid_for_is_told_until_it_is_delivered()
    {
        var paid = await AskBridge("pay", ("playerID", "ann"), ("product", "points_10"));

        Assert.Equal($$"""{"receipts":[{{paid}}]}""", await AskBridge("paid", ("playerID", "ann")));
        Assert.Equal("""{"receipts":[]}""", await AskBridge("paid", ("playerID", "bob")));

        await AskBridge("delivered", ("receipt", JsonNode.Parse(paid)!["receipt"]!.GetValue<string>()));
        Assert.Equal("""{"receipts":[]}""", await AskBridge("paid", ("playerID", "ann")));
    }

    [Fact]
    public async Task An_account_proves_who_it_is_and_can_be_logged_out()
    {
        var player = await LogIn();
        var (id, token) = (player["userid"]!.GetValue<int>(), player["token"]!.GetValue<string>());
        Assert.Null(player["pi"]);

        Assert.Equal("姓名与身份证号码不一致", $"{(await AuthID("安然", "1101"))["msg"]}");
        Assert.Equal("防沉迷系统繁忙", $"{(await AuthID("待审", "110101201311240017"))["msg"]}");
        Assert.Equal("待审", $"{(await LogIn())["realname"]}");
        Assert.Equal(38, $"{(await AuthID("安然", "110101201311240017"))["pi"]}".Length);

        Assert.Equal(0, (int)(await Ask("hearttick", ("game", "oravine"), ("id", id), ("token", token)))["error"]!);
        Server.Accounts.EndLogins("Ann");
        Assert.Equal(40004, (int)(await Ask("hearttick", ("game", "oravine"), ("id", id), ("token", token)))["error"]!);

        Task<JsonNode> AuthID(string name, string number) =>
            Ask("authid", ("game", "oravine"), ("id", id), ("token", token), ("realname", name), ("idnumber", number));
    }

    [Fact]
    public async Task Saves_are_kept_whole_and_records_by_name()
    {
        var save = new string('A', 31 << 20); // more than servers take unless they are told to
        await Ask("pusharchive", ("game", "oravine"), ("target", "7"), ("archive", save));
        Assert.True(Server.Archives.ArchiveOf("7") == save);
        await Ask("pusharchive", ("game", "oravine"), ("target", "7"), ("archive", "ab+/"));
        Assert.Equal("ab+/", $"{(await Ask("pullarchive", ("game", "oravine"), ("target", "7")))["archive"]}");

        await Ask("pushdata", ("game", "oravine"), ("target", "7"), ("root", "Day"), ("data", """{"a":"&=+热"}"""));
        Assert.Equal("""{"a":"&=+热"}""", await Record("7"));
        Assert.Equal("", await Record("8"));

        async Task<string> Record(string target) =>
            $"{(await Ask("pulldata", ("game", "oravine"), ("target", target), ("root", "Day"), ("data", "{}")))["data"]}";
    }

    [Fact]
    public async Task Only_signed_questions_are_heard()
    {
        using var unsigned = await Client.PostAsJsonAsync("pullarchive", new { game = "oravine", target = "7", sign = "" });
        Assert.Contains("40001", await unsigned.Content.ReadAsStringAsync());

        using var incomplete = await Client.PostAsJsonAsync("pullarchive", new { game = "oravine", sign = "" });
        Assert.Contains("game target sign", await incomplete.Content.ReadAsStringAsync());
    }

    [Fact]
    public async Task Letters_bring_their_attachments()
    {
        var mails = (await Ask("pullmail", ("game", "oravine"), ("target", "7")))["mails"]!.AsArray();

        var gift = mails.Single(mail => (int)mail!["flag"]! == 1)!;
        var opened = await Ask("getattachment", ("id", (int)gift["id"]!), ("game", "oravine"), ("target", "7"));
        Assert.Equal($"{gift["attachment"]}", $"{opened["attachment"]}");
        Assert.Equal(0, (int)(await Ask("pushitemlog", ("game", "oravine"), ("target", "7"), ("deviceid", "d"), ("logType", 1), ("itemType", 1),
            ("getMode", 1), ("useMode", 0), ("amount", -5), ("total", 10)))["error"]!);
    }

    /// <summary>The second store's answers are cut at their quotes: the save is piece 18, and piece 11 tells that there is none.</summary>
    [Fact]
    public async Task Cloud_data_stand_where_they_are_looked_for()
    {
        const string who = "gamename=OravinePayVersion&unique_id=";
        Assert.Equal("", (await Send("downloadgamedata", who + "ann"))[11]);

        var uploaded = await Send("uploadgamedata", who + """ann&data={"Version":"1.0.1","ByteDate":"ab+/&data=="}""");
        Assert.Equal("upload data success", uploaded[0]);
        Assert.Equal(@"ab+/&data==\", (await Send("downloadgamedata", who + "ann"))[18]);

        // Who never uploaded gets the save from his account's archive.
        var (account, _) = Server.Accounts.SignIn("Ann");
        await Ask("pusharchive", ("game", "oravine"), ("target", $"{account.UserID}"), ("archive", "c2F2ZQ=="));
        Assert.Equal(@"c2F2ZQ==\", (await Send("downloadgamedata", who + account.PlayerID))[18]);

        async Task<string[]> Send(string path, string body)
        {
            using var answer = await Client.PostAsync(path, new StringContent(body, Encoding.UTF8, "application/x-www-form-urlencoded"));
            return (await answer.Content.ReadAsStringAsync()).Split('"');
        }
    }

    [Fact]
    public async Task The_national_service_knows_whom_it_has_checked()
    {
        Assert.Contains("\"status\":2", await National(HttpMethod.Get, "query", "ai", "device-1"));

        var data = Seal("""{"ai":"device-1","name":"安然","idNum":"110101201311240017"}""");
        var answer = await National(HttpMethod.Post, "check", body: $$"""{"data":"{{data}}"}""");

        Assert.StartsWith("\"status\":0,\"pi\":\"", answer.Split('{')[3]);
        Assert.Equal(answer, await National(HttpMethod.Get, "query", "ai", "device-1"));
    }

    private async Task<string> National(HttpMethod method, string path, string name = "", string value = "", string body = "")
    {
        var service = Server.RealNames;
        var now = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds().ToString(CultureInfo.InvariantCulture);
        var signed = $"{service.SecretKey}{name}{value}appId{service.AppID}bizId{service.BizID}timestamps{now}{body}";
        using var request = new HttpRequestMessage(method, $"idcard/authentication/{path}{(name == "" ? "" : $"?{name}={value}")}");
        if (body != "") request.Content = new StringContent(body);
        request.Headers.Add("appId", service.AppID);
        request.Headers.Add("bizId", service.BizID);
        request.Headers.Add("timestamps", now);
        request.Headers.Add("sign", Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(signed))).ToLowerInvariant());
        using var answer = await Client.SendAsync(request);
        return await answer.Content.ReadAsStringAsync();
    }

    private string Seal(string text)
    {
        var (nonce, plain, tag) = (RandomNumberGenerator.GetBytes(12), Encoding.UTF8.GetBytes(text), new byte[16]);
        var sealedText = new byte[plain.Length];
        using var cipher = new AesGcm(Convert.FromHexString(Server.RealNames.SecretKey), tag.Length);
        cipher.Encrypt(nonce, plain, sealedText, tag);
        return Convert.ToBase64String([.. nonce, .. sealedText, .. tag]);
    }

    private async Task<JsonNode> LogIn()
    {
        var code = JsonNode.Parse(await AskBridge("login"))!["loginCode"]!.GetValue<string>();
        return await Ask("login", ("game", "oravine"), ("usertype", "BaiDu"), ("logincode", code), ("deviceid", "d"));
    }

    private async Task<string> AskBridge(string path, params (string Name, string Value)[] form)
    {
        using var content = new FormUrlEncodedContent(form.Select(field => KeyValuePair.Create(field.Name, field.Value)));
        using var answer = await Client.PostAsync($"bridge/{path}", content);
        return await answer.Content.ReadAsStringAsync();
    }

    /// <summary>Signs the fields and sends them in this order.</summary>
    private async Task<JsonNode> Ask(string path, params (string Name, object Value)[] fields)
    {
        var pairs = fields.OrderBy(field => field.Name, StringComparer.Ordinal).Select(field => $"{field.Name}={field.Value}");
        var sign = Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes($"{string.Join('&', pairs)}&key={Server.SigningKey}")));
        var request = new JsonObject(fields.Append((Name: "sign", Value: sign))
            .Select(field => KeyValuePair.Create(field.Name, (JsonNode?)JsonValue.Create(field.Value))));
        using var answer = await Client.PostAsync(path, new StringContent(request.ToJsonString(), Encoding.UTF8, "application/json"));
        return JsonNode.Parse(await answer.Content.ReadAsStringAsync())!;
    }
}
