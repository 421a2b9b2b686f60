using Oravine.Core;

namespace Oravine.Game.Tests;

public sealed class LocalCultureTests : IDisposable
{
    private readonly Colony colony = new();

    public void Dispose() => colony.Dispose();

    [Theory]
    [InlineData("money", 0, "+2,000\u00A0Credits/min")]
    [InlineData("money", 60, "+3,000\u00A0Credits/min")]
    [InlineData("habitations", 60, "+2 habitations")]
    [InlineData("biomass", 0, "+2 biomass/min")]
    public void An_entry_tells_its_year_its_name_and_what_it_yields(string zone, int boostSeconds, string yield)
    {
        (colony.Game.CultureBoostFactor, colony.Game.CultureBoostSecondsRemaining) = (1.5, boostSeconds);
        var entry = new LMDictionary("name", "Trade Route with Northgate");
        entry.Add("year", "2150");
        entry.Add(zone, "2");
        colony.City.Effects.Effects.Add(entry);

        Assert.Equal($"{Lettering.Glowing("2150 - TRADE ROUTE WITH NORTHGATE")}\n{yield}", LocalCulture.Of(colony.Game, colony.City));
    }
}
