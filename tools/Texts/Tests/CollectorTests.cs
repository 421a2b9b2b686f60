/*
 * Runs Collector.TextsIn over one piece of source, with telling and without, and expects the
 * player's texts without the icon names, keys, log and exception messages around them.
 */
namespace Oravine.Texts.Tests;

public class CollectorTests
{
    /// <summary>
    /// Four quotes enclose it because it holds a raw string of three. The two parts given to Ask
    /// must come back joined as one text, and "???" must turn up in neither list.
    /// </summary>
    private const string Source = """"
        var rows = new[] { new Row("Heat Pump", "Icon_Heat"), new Row("Carbon", "money"), new Row("TRAPPIST-1", "trappist-1") };
        Title = Text("orbit") + StringForKey(kind is "moon" ? "a moon" : "a city", "5") + StringForKey("%@%%", Text("???"));
        Ask("Are you sure? " + "It costs %@.");
        Log.Write("Could not read it"); throw new Exception("Not a row");
        if (name == "Old Name" || values["Some Key"] is "Any Case") Load("GameScreen");
        Run(() => Tell(StringForKey("It runs"), "Later, too")); breakfasts = SmallWords("toast", "black coffee");
        shader = """
            void main() { }
            """;
        """";

    [Fact]
    public void Finds_what_the_player_reads() =>
        Assert.Equal(["Heat Pump", "Carbon", "TRAPPIST-1", "orbit", "a moon", "a city", "%@%%", "Are you sure? It costs %@.", "It runs", "Later, too",
            "toast", "black coffee"], Collector.TextsIn(Source, telling: true));

    /// <summary>
    /// The rows and what Ask and Tell are given directly drop out here.
    /// </summary>
    [Fact]
    public void Elsewhere_only_what_is_looked_up() =>
        Assert.Equal(["orbit", "a moon", "a city", "%@%%", "It runs", "toast", "black coffee"], Collector.TextsIn(Source, telling: false));
}
