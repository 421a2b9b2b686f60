namespace Oravine.Game.Tests;

public class AnalyticsControllerTests
{
    [Fact]
    public void Sound_events_are_reported_and_others_left_out()
    {
        var analytics = new AnalyticsController();
        var reported = new List<string>();
        analytics.Reported += (name, parameters) => reported.Add($"{name} {string.Join(' ', parameters)}");

        analytics.LogCustom("New Session");
        analytics.LogCustom("Asteroid Impact", new() { ["Cities Lost"] = 2, ["People Lost"] = 1e6 });
        analytics.AdjustTrackCustomEvent("orva.update", new() { ["action"] = "cancel_research" });

        analytics.LogCustom(" ");
        analytics.LogCustom("No key", new() { [""] = 1 });
        analytics.LogCustom("No number", new() { ["Heat"] = double.NaN });
        analytics.AdjustTrackCustomEvent("A whole record", new() { ["Game"] = new object() });

        Assert.Equal(["New Session ", "Asteroid Impact [Cities Lost, 2] [People Lost, 1000000]"], reported);
    }
}
