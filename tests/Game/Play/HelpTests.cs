using Oravine.Engine;
using Oravine.StandIn;
using SkiaSharp;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game.Tests;

/// <summary>A player whose harbour is under water finds an answer, doesn't believe it, and asks somebody.</summary>
public sealed class HelpTests : PlayedStory, IDisposable
{
    private const string Question = "Will rising water flood my city?";

    private readonly StandInServer server = new();

    protected override string Services => server.Settings;

    public void Dispose() => server.Dispose();

    [Theory]
    [MemberData(nameof(Languages))]
    public void A_question_finds_its_answer_and_then_a_person(string language) => Play(language);

    private protected override void Play(PlayedGame game)
    {
        game.Terraform();
        game.App.Services.Online.IsAllowed = true;
        OpenHelp(game);
        game.Photograph("Questions");
        game.Tap("Cities and Outposts");
        game.Photograph("Group");

        game.TapSign("Search");
        game.Hand.Type(StringForKey(Question) == Question ? "city water" : "城市 水");
        game.Wait(0.5);
        game.Photograph("Found");
        game.Tap(Question);
        Assert.True(game.Hand.Shows(StringForKey("Build facilities that take water away, and stop those that bring more. Warming a cold planet also raises "
            + "its sea, because the ice melts.")));
        game.Photograph("Answer");

        game.Tap("Contact Customer Support");
        WriteLetter(game);
        game.WaitUntil(() => server.Support.Tickets is [{ Messages.Length: 4 }]);
        var ticket = server.Support.Tickets[0];
        Assert.Equal(("Bug", "Mira"), (ticket.Category, ticket.Nickname));
        Assert.Single(ticket.Messages, message => message.Screenshot.Length > 0);
        Assert.Single(ticket.Messages, message => message.IsHidden && message.Body.Contains("PLANET STATS"));

        // The next evening.
        game.Tap("<"); // from the conversation to the tickets, to the questions, to the planet
        game.Tap("<");
        game.Tap("<");
        Assert.Equal(nameof(GameViewController), game.Screen);
        server.Support.Answer(ticket.ID, "It is on your map now.");
        OpenHelp(game);
        game.WaitUntil(() =>
        {
            // A poll that was under way doesn't know of it yet.
            game.App.Services.Online.Support!.UpdateSupport();
            return game.App.Services.Online.Support.NumberOfUnseenThreads == 1;
        });
        game.Wait(0.5);
        game.Photograph("Somebody has answered");
        game.TapSign("Chat");
        game.Photograph("Tickets");
        game.Tap("New Reply");
        game.WaitUntil(() => game.Hand.Shows("It is on your map now."));
        game.Photograph("Reply");
        game.Tap("<");
        Assert.True(game.Hand.Shows(StringForKey("Read")));

        game.Tap("<");
        game.Tap("<");
        SendDiagnostics(game);
        game.WaitUntil(() => server.Support.Tickets is [_, { Messages.Length: 3 }]);
    }

    /// <summary>Whoever answers has told him where.</summary>
    private static void SendDiagnostics(PlayedGame game)
    {
        OpenControlPanel(game);
        for (var corner = 1; corner <= 4; corner++) game.TapSign($"SecretButton{corner}");
        game.Photograph("Diagnostics");
        game.Answer("Send Diagnostics");
        game.WaitUntil(() => game.Hand.Shows("PLAYER STATS"));
        game.Photograph("Report");
        game.Answer("Send");
    }

    private static void OpenControlPanel(PlayedGame game)
    {
        game.Stage.First<GameViewController>()!.OpenPanel("Planet View");
        game.Wait(1);
        game.TapSign("Icon_Gear");
    }

    private static void OpenHelp(PlayedGame game)
    {
        OpenControlPanel(game);
        game.Photograph("Control Panel");
        game.TapSign(nameof(SupportRoads.OpenHelp));
        Assert.Equal(nameof(SolvaneViewController), game.Screen);
    }

    private static void WriteLetter(PlayedGame game)
    {
        // Without a window nothing was seen.
        var support = game.App.Services.Online.Support!;
        using var picture = SKImage.Create(new SKImageInfo(8, 8));
        if (!GameWindow.IsHere) support.LastView = Task.FromResult<byte[]?>(SupportPicture.Encode(picture));

        game.TapSign("Bug");
        game.Answer("Confirm");
        game.Hand.Type("Mira");
        game.Hand.Tap(game.Stage.First<WritingField>()!.Node);
        game.Hand.Type("The map still shows my harbour dry.");
        game.Hand.Tap(game.Stage.All<Image>().Last(image => image.PictureName == "PaperClip").Node);
        game.WaitUntil(() => game.Stage.Find("Cell") is not null);
        game.TapSign("Cell");
        game.WaitUntil(() => game.Hand.Shows(StringForKey("File Attached")));
        game.Photograph("Letter");
        game.Answer("View Report");
        game.WaitUntil(() => game.Hand.Shows("PLAYER STATS"));
        game.Answer("Done");
        game.Answer("Submit");
    }

}
