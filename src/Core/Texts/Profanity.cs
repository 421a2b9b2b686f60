namespace Oravine.Core;

/// <summary>Keeps offensive words out of generated names.</summary>
public static class Profanity
{
    private static readonly string[] Words =
    [
        "anal", "anus", "arse", "asshat", "asshole", "ballsack", "bastard", "biatch", "bitch", "b1tch", "blowjob",
        "bollock", "boner", "boob", "bugger", "bullshit", "bumhole", "butthead", "buttplug", "clitoris", "cock",
        "coon", "crap", "cunt", "dick", "dildo", "dipshit", "douche", "dumbass", "dyke", "fag", "feck", "fellate",
        "fuck", "handjob", "hitler", "homo", "hooker", "jackass", "jerkoff", "jizz", "kike", "knobend", "labia",
        "moron", "muff", "nazi", "nigger", "nigga", "nipple", "orgasm", "penis", "piss", "porn", "prick", "pube",
        "pussy", "rape", "rectum", "retard", "scrotum", "sex", "shit", "slut", "spunk", "testicle", "turd", "twat",
        "vagina", "wank", "whore", "wetback",
    ];

    /// <summary>Invents names until one offends nobody.</summary>
    public static string Decent(Func<string> invent)
    {
        string name;
        do name = invent();
        while (name.ContainsProfanity());

        return name;
    }

    /// <summary>Also inside longer words, whatever the case and the spaces.</summary>
    public static bool ContainsProfanity(this string word)
    {
        var plain = word.Replace(" ", "").ToLowerInvariant();
        return Words.Any(plain.Contains);
    }
}
