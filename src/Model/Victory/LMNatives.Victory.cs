using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

public sealed partial class LMNatives
{
    private const float PeacefulHappiness = 0.5f;

    /// <summary>What the report on a victory says of them. Nothing on a world that had no villages when the colonists came.</summary>
    public string VictoryPassage(LMGame game)
    {
        if (OriginalVillageCount < 1) return "";

        var planet = game.LocalizedPlanetName();
        if (Villages.Count == 0)
        {
            return StringForKey("Unfortunately, the native civilization of %@ did not live to see this day. Their villages are gone, and "
                + "with them the songs, the prayers, and the name that they had for this place before we gave it ours. Our children will "
                + "learn in school that somebody lived here before them. They will ask what became of those people, and one of us will "
                + "have to answer.", planet);
        }

        if (OriginalNativePopulation > TotalPopulation())
        {
            return StringForKey("It has been a rough time for the natives of %@. There are fewer of them today than on the day our first "
                + "ship landed, and some families live on only in the stories of their neighbors. But they are still here, and they have "
                + "not forgotten anything.", planet);
        }

        if (AverageHappiness(game) <= PeacefulHappiness)
        {
            return StringForKey("Our efforts to establish peaceful relations with the natives of %@ have not come to much so far. They "
                + "live behind their fences and we behind ours, and when we meet on the road, both sides fall silent. But every spring a "
                + "few more children play by the river, and they no longer seem to need a translator.", planet);
        }

        return StringForKey("In a triumph for our species, you have shown that two peoples can share a world. The natives of %@ have kept "
            + "their homes, their songs and their say, and their elders sat in the first row when independence was declared. Nothing of "
            + "this was in our orders. Whoever sets out for another world from now on will be asked whether it will be done as it was done "
            + "here.", planet);
    }
}
