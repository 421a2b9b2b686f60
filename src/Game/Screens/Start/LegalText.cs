using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What the player agrees to. All in English, to be looked up; change a text and the program together.</summary>
/// <param name="Line">What it is about, in a few words.</param>
public sealed record LegalText(string Title, string Line, string Text)
{
    public static readonly LegalText TermsOfService = new("Terms of Service", "what we ask of you",
        "The game, its pictures, its music and its texts belong to their makers. Please don't sell them or pass them off as your own. The "
        + "worlds that you shape, the names that you give and the pictures that you take are yours: show them to whomever you want.\n\n"
        + "We test the game with care, but we can't promise that it never fails. It keeps backups of your worlds on the same disk. If they are "
        + "dear to you, copy them to another one now and then.\n\n"
        + "You may stop at any time: close the game, delete it, and nothing remains to be cancelled.")
    {
        Beginning = services => $"{StringForKey(services.Bridge is null ? WithoutMoney : WithMoney)}\n\n",
    };

    public static readonly LegalText PrivacyPolicy = new("Privacy Policy", "what is stored and sent",
        "This is stored on your computer: your worlds with their backups, your settings, what you have earned and bought in the game, the "
        + "maps of the planets, and a number made up by chance that tells your games from those of another player. There is also a log of what "
        + "the program did last, which helps to find faults. It stays where it is unless you send it to somebody yourself.\n\n"
        + "All this lies in one folder:\n%@\n\n"
        + "Pictures that you take in the game lie in your own picture folder.\n\n"
        + "Some texts hold links. Only when you open one does your own browser or mail program start, and then the rules of that page hold.\n\n"
        + "To remove everything, delete the folder while the game is closed.")
    {
        Beginning = SentAway.Written,
    };

    private const string WithoutMoney =
        "Oravine is yours to play, alone and for as long as you like. You need no account, and nothing in it costs real money. Everything you "
        + "buy in the game is paid with what you have earned there. Credits and points have no value outside it, and nobody can exchange them "
        + "for money.";

    private const string WithMoney =
        "Oravine is yours to play, and nothing in it has to be bought. If you buy points or packs for real money, the publisher takes the "
        + "payment, and the publisher's terms hold for it. You read the price before you pay, and get the goods at once. Credits and points "
        + "have no value outside the game, and nobody can exchange them for money.";

    /// <summary>What depends on the services that there are, in the player's language.</summary>
    private Func<ServiceSettings, string> Beginning { get; init; } = _ => "";

    /// <summary>In the player's language.</summary>
    /// <param name="folder">Where all is stored.</param>
    public string Written(string folder, ServiceSettings services) => Beginning(services) + StringForKey(Text, folder);
}
