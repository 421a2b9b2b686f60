using System.Collections.Immutable;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What a player may have to read before the game.</summary>
internal static class FrontDoorNotices
{
    public const float ButtonWidth = 290;

    private const float FirstSize = 16, GapSize = 7, SecondSize = 12;

    /// <summary>The second line says what he can do about it.</summary>
    private static readonly ImmutableDictionary<VisitorReason, string> Reasons = new Dictionary<VisitorReason, string>
    {
        [VisitorReason.NoLogin] = "The network is weak, and your login could not be read. You are playing as a visitor this time.\n"
            + "To leave visitor mode, restart the game where the network is better.",
        [VisitorReason.LoginRefused] = "The account service has not accepted your login. You are playing as a visitor this time.\n"
            + "To leave visitor mode, restart the game and log in again.",
        [VisitorReason.NoNameCheck] = "The network is weak, and your real name could not be verified. You are playing as a visitor this time.\n"
            + "To leave visitor mode, restart the game where the network is better.",
        [VisitorReason.NameUnderWay] = "Your real name is being verified, which can take up to 48 hours. Until then you are playing as a visitor.",
        [VisitorReason.NameRefusedTooOften] = "The verification has failed three times. You are playing as a visitor this time.\n"
            + "To leave visitor mode, restart the game and log in again.",
    }.ToImmutableDictionary();

    public static void TellVisitor(this Stage stage, VisitorReason reason, Action confirmed)
    {
        var popup = new Popup(StringForKey("Visitor"), "", "Icon_Radio", Buttons: new PopupButton(StringForKey("Confirm"), confirmed))
        {
            ClosesBeside = false,
        };
        var text = stage.ShowFilled(popup, ButtonWidth, out _).ScrollView;
        text.Size = FirstSize;
        var lines = StringForKey(Reasons[reason]).Split('\n');
        text.Label.Text = $"{lines[0]}\n{VisitorsHour()}";
        if (lines is [_, var advice])
            text.Label.Text += FormattableString.Invariant($"\n<size={GapSize}>\n</size><size={SecondSize}>{Lettering.Glowing(advice)}</size>");
    }

    public static string VisitorsHour() => StringForKey("Visitors can play for one hour a day.");

    public static void ShowAgeNotice(this Stage stage, Action quit) => stage.Show(new Popup(StringForKey("Age Notice"), StringForKey(
            "Oravine is made for players who are 12 or older. Players under 18 can play for 90 minutes a day, between 8:00 and 22:00."),
        "Question", null, new PopupButton(StringForKey("Ok")), new PopupButton(StringForKey("Quit Game"), quit)));

    public static void AskToQuit(this Stage stage, Action quit) => stage.Show(new Popup(StringForKey("Quit Game"), StringForKey(
            "Do you want to leave the game?"),
        "Question", null, new PopupButton(StringForKey("Quit Game"), quit), new PopupButton(StringForKey("Cancel"))));
}
