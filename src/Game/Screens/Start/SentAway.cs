/*
 * Pairs each text on data leaving the computer with a condition on the service settings, and
 * builds the policy's opening from those pairs. Written tests the conditions in the order of All,
 * looks up the texts that apply by their English wording, and joins them into one list. The
 * English text is therefore also the lookup key, so a changed wording asks for another key. If no
 * condition holds, a single statement takes the place of introduction and list.
 */
using System.Collections.Immutable;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Something that leaves this computer, as the privacy policy tells it. Change a text and the program together.</summary>
/// <param name="Text">In English, to be looked up.</param>
/// <param name="IsSent">Whether there is a service that gets it.</param>
public sealed record SentAway(string Text, Func<ServiceSettings, bool> IsSent)
{
    /// <summary>
    /// Written only when the condition of each entry in All is false, so one entry that applies is
    /// enough to replace it. The pieces are joined before the lookup, which makes the whole
    /// sentence one key.
    /// </summary>
    private const string Nothing =
        "Nothing that you do in Oravine leaves your computer. The game needs no connection, and it sends nothing: no names, no worlds, no "
        + "statistics.";

    /// <summary>
    /// Stands above the list. Its closing words "nothing else" hold only as long as All names
    /// everything that is sent.
    /// </summary>
    private const string Something = "Oravine can reach its makers. This leaves your computer, and nothing else:";

    /// <summary>What a player has agreed to is stored by their places, so new ones stand at the end, and a place is never used again.</summary>
    public static readonly ImmutableArray<SentAway> All =
    [
        new("By itself, the game sends your player ID, a number made up by chance, and its tracking ID, the number of this edition. With them it "
            + "asks our server for small settings and for answers to your letters, and without them for the time.", to => to.Server is not null),
        new("By itself, the game also reports what happens in it, such as a city that you found or a technology that you research. With that go "
            + "your player ID, the name of the world, the version of the game, your system and your language.",
            to => to is { Server: not null, SendsEvents: true }),
        new("Only when you write to our support do we get what you write, the name that you give there and the pictures that you add. A report on "
            + "your worlds and the game's log go with it only if you want that, and you can read both before.", to => to.Server is not null),
        new("Only when you enter a gift code, or watch a film for a reward, does the publisher hear of it.", to => to.Bridge is not null),
        new("Only when you open the shop is it asked for its goods. You order and pay on its own page, in your browser.", to => to.Shop is not null),
        new("If you sign in and are a minor, the publisher keeps how long you have played today, for all your computers.",
            to => to is { ArchiveServer: not null, Channel: Channel.BaiDu or Channel.TapTap }),
        new("When you sign in, and at each start until you sign out, the publisher's account service gets your login and a number made up by chance "
            + "that tells this computer from others. Every few seconds it hears that you still play. The login stays on this computer until you sign "
            + "out.", to => to.HasAccounts),
        new("Only when you enter your real name and your identity number are they sent, so that they can be verified. The game stores neither.",
            to => to is { Channel: Channel.BaiDu, HasAccounts: true } or { AsksNationalService: true }),
        new("At each start the national service is asked whether it knows the player of this computer, and hears that he begins to play. It gets a "
            + "number made up by chance. Your date of birth stays on this computer, because minors may play only for a while.",
            to => to.AsksNationalService),
        new("Only when you open the store does the publisher get your player ID, and names the prices. What you buy there and the pictures that you "
            + "share go to the publisher, too.", to => to.Bridge is not null),
        new("Only when you sign in does the publisher learn who you are. From then on your account there keeps a copy of your worlds, of your "
            + "settings and of what you own in the game, so that they follow you to your other computers. It is renewed when you sign out and, "
            + "unless you switch that off, while you play and when you close the game.",
            to => to is { AccountServer: not null, ArchiveServer: not null }),
        new("With each letter to our support go your player ID, the number of your account if you are signed in, the version of the game, your "
            + "system and your language.", to => to.Server is not null),
    ];

    /// <summary>The first part of the policy, in the player's language.</summary>
    public static string Written(ServiceSettings services)
    {
        // Entries are filtered before the lookup, so only those that apply are translated. With a
        // Server set and all other settings null or false, the first, the third and the last entry
        // remain, which gives three items. The blank line after each item keeps them apart once
        // they are joined without a separator.
        string[] sent = [.. All.Where(one => one.IsSent(services)).Select(one => $"- {StringForKey(one.Text)}\n\n")];
        // An empty list means that nothing is sent, and then the introduction would have nothing
        // to introduce. Both results end with a blank line, so that further text can follow
        // directly.
        return sent.Length == 0 ? $"{StringForKey(Nothing)}\n\n" : $"{StringForKey(Something)}\n\n{string.Concat(sent)}";
    }
}
