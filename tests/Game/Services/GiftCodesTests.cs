using Oravine.Engine;
using Oravine.Model;
using Oravine.StandIn;

namespace Oravine.Game.Tests;

/// <summary>A code against every kind of bad server, and a program that ends between the answer and the payment.</summary>
public sealed class GiftCodesTests
{
    private const string Code = "MARS-7K2M-48DQ";

    /// <summary>Side by side, for some of them take as long as the game has patience.</summary>
    [Fact]
    public async Task A_code_pays_once_whatever_the_server_does() =>
        await Task.WhenAll(Fault.Known.Keys.Select(fault => Task.Run(() => Redeem(fault))));

    private static async Task Redeem(string fault)
    {
        var folder = Directory.CreateTempSubdirectory("oravine").FullName;
        try
        {
            using var server = new StandInServer();
            File.WriteAllText(Path.Combine(folder, "services.txt"), server.Settings);
            server.Faults.Set("/bridge/redeem", Fault.Known[fault] with { Times = 1, Delay = TimeSpan.FromSeconds(fault == "slow" ? 1 : 0) });
            using (var first = new Run(folder))
            {
                // It ends before it has paid.
                var answer = await first.Ask();
                Assert.True(answer == new Redemption(fault == "slow" ? Redeemed.Gift : Redeemed.NoAnswer, answer.Bag), $"{fault}: {answer}");
            }

            using (var second = new Run(folder))
            {
                var before = second.Owned;
                Assert.Equal((true, false), (await second.Pay(), await second.Pay()));
                Assert.Equal((before.Points + 200, before.Credits + 10_000), second.Owned);
            }

            using var third = new Run(folder);
            var paid = third.Owned;
            Assert.False(await third.Pay());
            Assert.Equal(paid, third.Owned);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private sealed class Run : IDisposable
    {
        private readonly Headless ui = new();
        private readonly PlayerServices services;

        public Run(string folder)
        {
            services = AppDelegate.Prepare(ui.Stage, folder, "English");
            services.Online.IsAllowed = true;
        }

        public (int Points, double Credits) Owned => (services.Surroundings.Account.LumoraPoints, services.Fleet.FleetData.TotalResources);

        public Task<Redemption> Ask() => services.Online.Bridge.Redeem(Code, services.Ids.PlayerID());

        public async Task<bool> Pay()
        {
            Assert.Equal(new Redemption(Redeemed.Gift, 1), await Ask());
            return services.GiftCodes.Pay(Code, GiftBags.Of(1)!);
        }

        public void Dispose()
        {
            services.Dispose();
            ui.Dispose();
        }
    }
}
