namespace Oravine.Model.Tests;

public class ProductNamesTests
{
    [Theory]
    [InlineData("credits.5000999", "5,000,000\u00A0Credits")]
    [InlineData("LP.1350", "1,350 LP")]
    [InlineData("fastforward.1", "1 Fast-Forward Hour")]
    [InlineData("fastforward.168", "168 Fast-Forward Hours")]
    [InlineData("CulturePoints.2", "2 Culture Points")]
    [InlineData("Planets.PLUTO", "Pluto")]
    [InlineData("Bundle.historicalearths", "Vozudivare Ruzuza")]
    [InlineData("governor.7.1", "1 card for Governor 7")]
    [InlineData("governor.7.20", "20 cards for Governor 7")]
    [InlineData("governorcards.epic.1", "1 Epic Governor Card")]
    [InlineData("governorcards.mythic.1", "")]
    [InlineData("pack.governor.3", "Gold Governor Pack")]
    [InlineData("pack.governor.4", "")]
    [InlineData("generator", "")]
    [InlineData(null, "")]
    public void Products_have_names(string? productID, string name) =>
        Assert.Equal(name, ProductNames.NameForProductID(productID, type => $"Governor {type}"));
}
