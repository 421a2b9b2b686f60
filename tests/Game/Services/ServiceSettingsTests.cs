namespace Oravine.Game.Tests;

public class ServiceSettingsTests
{
    [Fact]
    public void An_address_gets_its_slash_and_nothing_else_is_needed()
    {
        var settings = ServiceSettings.Read("server = http://127.0.0.1:5080\ntrack_id = 7");

        Assert.Equal(("http://127.0.0.1:5080/", 7), (settings.Server!.ToString(), settings.TrackID));
        Assert.Equal(ServiceSettings.None, ServiceSettings.Read(""));
    }

    [Theory]
    [InlineData("server = http://help.example")]
    [InlineData("shop = help")]
    [InlineData("holiday_packs = 2030-01-06 2029-12-24")]
    [InlineData("srever = https://help.example")]
    public void A_slip_is_named(string line) => Assert.Throws<FormatException>(() => ServiceSettings.Read(line));

    /// <summary>The log tells of the slip, and may be sent to somebody.</summary>
    [Theory]
    [InlineData("signing_key = abc\nsecret")]
    [InlineData("singing_key = secret")]
    [InlineData("signing_key = abc\nsigning_key = secret")]
    public void A_slip_gives_no_key_away(string lines) =>
        Assert.DoesNotContain("secret", Assert.Throws<FormatException>(() => ServiceSettings.Read(lines)).Message);
}
