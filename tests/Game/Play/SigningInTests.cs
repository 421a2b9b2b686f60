using System.Text;
using Oravine.Core;
using Oravine.Model;
using Oravine.StandIn;

namespace Oravine.Game.Tests;

/// <summary>A channel that wants to know who plays: a girl of sixteen signs in, and one evening her network is down.</summary>
public sealed class SigningInTests : PlayedStory, IDisposable
{
    private const string RealName = "安然", Number = "110101201311240017";

    private readonly StandInServer server = new();
    private readonly List<string> log = [];

    public SigningInTests() => Log.Written += Hear;

    [Theory]
    [MemberData(nameof(Languages))]
    public void Who_plays_is_known_before_the_game_and_told_to_nobody_else(string language) => Play(language);

    public void Dispose()
    {
        Log.Written -= Hear;
        server.Dispose();
    }

    protected override string Services => $"{server.Settings}channel = BaiDu";
    protected override bool ShowsSplash => true;

    private protected override void Play(PlayedGame game)
    {
        game.Leave(TimeSpan.FromHours(12)); // girls of her age don't play by night
        game.Tap("I have read and accept both texts.");
        Assert.Empty(server.Received.At("/login"));
        game.Tap("I Agree & Acknowledge");
        game.Photograph("Sign");
        game.WaitUntil(() => game.Shows("Log In"));
        game.Photograph("Login");
        game.Tap("Age Notice");
        game.Photograph("Age notice");
        game.Answer("Ok");
        game.Tap("Log In");
        game.WaitUntil(() => game.Shows("Real-Name Verification"));

        Tell(game, "查无", Number);
        game.WaitUntil(() => game.Hand.Shows(
            LMLocalization.CurrentLanguageIsLatinBased() ? "Verification failed. Please try again..." : "姓名与身份证号码不一致"));
        game.Photograph("Wrong name");
        game.Answer("Confirm");

        Tell(game, RealName, Number);
        ReachGame(game);
        var player = game.App.Services.Account.Player!;
        Assert.Equal(new KnownPlayer($"{player.UserID}", new DateOnly(2013, 11, 24), IsVisitor: false), game.App.Services.PlayTime.Player);
        game.WaitUntil(() => server.Received.At("/hearttick").Any());

        // From now on she is known, as long as the service can be asked.
        game.Leave(TimeSpan.FromHours(1));
        ReachGame(game);
        Assert.Equal($"{player.UserID}", game.App.Services.PlayTime.Player!.Id);

        server.Faults.Set("/login", Fault.Known["error 500"]);
        game.Leave(TimeSpan.FromHours(1));
        game.WaitUntil(() => game.Shows("Visitor"));
        game.Wait(1);
        game.Photograph("Visitor");
        game.Answer("Confirm");
        ReachGame(game);
        Assert.True(game.App.Services.PlayTime.Player!.IsVisitor);

        var login = game.App.Services.Device.Load("LoginCode")!;
        game.Leave(TimeSpan.Zero, folder => LookForSecrets(folder, login, [RealName, Number, player.Token]));
    }

    private static void Tell(PlayedGame game, string name, string number)
    {
        foreach (var (field, text) in game.Stage.All<Engine.InputField>().Zip([name, number]))
        {
            game.Hand.Tap(field.Node);
            field.Text = "";
            if (text == number) game.Photograph("Real name");
            game.Hand.Type(text);
        }

        game.Answer("Confirm");
        game.Photograph("Verifying");
    }

    /// <summary>No moment longer: the guide would lead on to another screen.</summary>
    private static void ReachGame(PlayedGame game) => game.Hand.WaitUntil(() => game.Screen == nameof(GameViewController));

    /// <summary>The login alone is kept, in the file of this computer.</summary>
    private void LookForSecrets(string folder, string login, string[] secrets)
    {
        var cipher = new Encryption();
        var files = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).ToDictionary(file => Path.GetRelativePath(folder, file), file =>
        {
            var bytes = File.ReadAllBytes(file);
            return $"{Encoding.UTF8.GetString(bytes)}{Encoding.UTF8.GetString(cipher.Decipher(bytes) ?? [])}";
        });
        Assert.DoesNotContain(files, file => secrets.Any(file.Value.Contains));
        Assert.All(files.Where(file => file.Value.Contains(login)), file => Assert.StartsWith("Device", file.Key));
        Assert.Contains(login, files[DeviceData.File]);

        lock (log) Assert.DoesNotContain(log, line => secrets.Append(login).Any(line.Contains));
    }

    private void Hear(string line)
    {
        lock (log) log.Add(line);
    }
}
