using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>Walks the whole catalogue in Chinese, where every English word stands out.</summary>
[Collection(nameof(Languages))]
public sealed class NativeMissionRulesTests : IDisposable
{
    private const int Riches = 100_000;

    private static readonly float[] Moods = [0, 0.11f, 0.5f, 0.76f, 1];

    private readonly Valley valley = new(villages: 0);

    public NativeMissionRulesTests() => LMLocalization.Open(TextsFolder(), () => Language.ChineseSimplified.Name, _ => { });

    public void Dispose() => LMLocalization.Open("", () => Language.English.Name, _ => { });

    [Fact]
    public void Every_mission_ends_well_or_badly_within_all_bounds_and_in_the_players_language()
    {
        var seen = new HashSet<string>();
        valley.Game.ResearchLog.Add(LMFacilityType.Habitations3HabDome);
        valley.Game.Increments = (11 - valley.Game.CurrentYear() % 11) * 365;
        for (var level = 0; level < 5; level++)
        foreach (var happiness in Moods)
        foreach (var familiarity in Moods)
        foreach (var isTroubled in new[] { false, true })
        foreach (var hasNeighbours in new[] { false, true })
        {
            var count = Offered(Settle()).Count;
            for (var number = 0; number < 2 * count; number++)
            {
                var village = Settle();
                var mission = valley.Send(Offered(village)[number / 2], succeeds: number % 2 == 0);
                Check(mission, village);
                seen.Add(mission.Title);
            }

            LMVillage Settle()
            {
                valley.World.Popups.Clear();
                valley.Game.Natives.Villages.Clear();
                valley.Game.Cities[0].Population = 1000;
                valley.Wallet = valley.World.Surroundings.Account.LumoraPoints = Riches;
                var village = valley.Add("甲");
                if (hasNeighbours) valley.Add("乙");
                (village.TechLevel, village.AggressionLevel) = ((NativeTechnologyLevel)(level + 1), (NativeAggressionLevel)(level - 2));
                (village.BaseHappiness, village.Familiarity, village.Population) = (happiness, familiarity, 20 * Math.Pow(10, level + 1));
                village.HasBeenContacted = familiarity > 0;
                village.HasBeenScouted = familiarity > 0 || isTroubled;
                village.HasDome = village.HasPlague = isTroubled;
                village.HasPeaceTreaty = isTroubled && hasNeighbours;
                return village;
            }
        }

        Assert.Equal(NativeMissionRules.All.Select(rule => rule.Title).Order(), seen.Order());
    }

    private List<LMNativeMission> Offered(LMVillage village) =>
        [.. new NativeMissionOffer(valley.Game, village).Sections().SelectMany(section => section.Missions)];

    private void Check(LMNativeMission mission, LMVillage village)
    {
        Assert.All(valley.Game.Natives.Villages, living =>
        {
            Assert.InRange(living.BaseHappiness, 0, 1);
            Assert.InRange(living.Familiarity, 0, 1);
            Assert.InRange(living.Population, 0, 1e9);
            Assert.True(Enum.IsDefined(living.TechLevel) && Enum.IsDefined(living.AggressionLevel), mission.Title);
        });
        Assert.InRange(valley.Wallet, 0, 2 * Riches);
        Assert.True(valley.Game.Cities[0].Population >= 0);
        Assert.Contains(mission, village.Missions);

        var told = string.Join('\n', mission.LocalizedTitle, mission.FullDescription(valley.Game, shouldIncludeDescription: true),
            mission.SuccessResult(valley.Game), mission.FailureResult(valley.Game), valley.Game.NotificationHistory[^1].ValueForKey("message"));
        Assert.DoesNotMatch("[A-Za-z]|%@|%%|“”", told);
    }

    private static string TextsFolder()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Oravine.slnx"))) folder = Path.GetDirectoryName(folder)!;
        return Path.Combine(folder, "assets", "texts");
    }
}
