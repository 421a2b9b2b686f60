using System.Diagnostics;
using System.Globalization;
using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>
/// Two computers play, begin worlds, delete them, buy, collect, upload and join their saves in any order, and are killed in between. Ann and Ben
/// use both, each with an account. The cloud sometimes gives back what is cut, damaged or old, or forgets its note. ORAVINE_HUNTS=1000 hunts
/// longer.
/// </summary>
public sealed class TwoComputersTests
{
    private const int Steps = 60;

    private static readonly int Hunts =
        int.TryParse(Environment.GetEnvironmentVariable("ORAVINE_HUNTS"), CultureInfo.InvariantCulture, out var hunts) ? hunts : 8;

    [Fact]
    public void No_world_is_lost_and_no_sum_comes_twice() => Parallel.For(0, Hunts, new ParallelOptions { MaxDegreeOfParallelism = 4 }, seed =>
    {
        using var hunt = new Hunt(seed);
        try
        {
            for (var step = 0; step < Steps; step++) hunt.Step();
            hunt.Converge();
        }
        catch (Exception error)
        {
            throw new UnreachableException($"Seed {seed}: {string.Join(", ", hunt.Story)}\n{error.Message}", error);
        }
    });

    private sealed class Hunt : IDisposable
    {
        private static readonly string[] Places = ["Mercury", "Venus", "Earth", "Moon", "Mars"];
        private static readonly TimeSpan UntilNoUploadIsOnItsWay = TimeSpan.FromMinutes(20);

        private readonly ManualClock clock = new();
        private readonly Chance chance;
        private readonly Computer[] computers;

        /// <summary>By game, the most that any copy of it has ever earned.</summary>
        private readonly Dictionary<string, double> earned = [];
        private readonly Dictionary<string, Cloud> clouds = new() { ["Ann"] = new(), ["Ben"] = new() };

        /// <summary>What a crash leaves at least of the computer whose turn it is.</summary>
        private Dictionary<string, byte[]> onDisk = [];
        private int orders;

        public Hunt(int seed)
        {
            chance = new Chance(seed);
            computers = [new(clock, chance), new(clock, chance)];
        }

        public List<string> Story { get; } = [];

        public void Step()
        {
            var at = chance.Integer(0, 2);
            var computer = computers[at];
            onDisk = computer.Files();
            var worlds = computer.Worlds;
            var world = worlds.Count == 0 ? "" : worlds[chance.Integer(0, worlds.Count)];
            var (mayBeKilled, isSignedIn) = (true, computer.Device.Data.CloudAccount != "");
            switch (chance.Integer(0, 11))
            {
                case 0 or 1 or 2 when world != "":
                    Tell("plays");
                    computer.Play(world, earned: chance.Integer(1, 500), ticks: chance.Integer(1, 30));
                    break;
                case 3 when worlds.Count < 4:
                    Tell("begins");
                    computer.Begin(Places[chance.Integer(0, Places.Length)], money: 10);
                    break;
                case 4 when worlds.Count > 1:
                    Tell("deletes");
                    computer.Delete(world);
                    mayBeKilled = false; // its files are written in a certain order
                    break;
                case 5:
                    Tell("buys");
                    var buyer = computer.Device.Data.CloudAccount == "" ? "anybody" : computer.Device.Data.CloudAccount;
                    computer.Receive(new LMReceipt($"order {++orders} of {buyer}", "LP.50,credits.3000000,fastforward.2") { Product = "pack" });
                    computer.Receive(new LMReceipt($"code {orders}", "LP.7"));
                    computer.Receive(AchievementRules.All[chance.Integer(0, AchievementRules.All.Length)]);
                    break;
                case 6:
                    Tell("collects");
                    computer.Purses.Collect();
                    break;
                case 7 when isSignedIn:
                    Tell("uploads");
                    CloudOf(computer).ForgetsNote = chance.Integer(0, 4) == 0;
                    mayBeKilled = MayUpload(computer); // else it joins first
                    Upload(computer, arrives: chance.Integer(0, 4) > 0);
                    break;
                case 8 when isSignedIn:
                    Tell("joins");
                    Join(computer);
                    mayBeKilled = false; // an exchange is all or nothing
                    break;
                case 9:
                    var next = clouds.Keys.Order().ElementAt(chance.Integer(0, 2));
                    Tell($"signs in as {next}");
                    SignIn(computer, next);
                    break;
                default:
                    Tell("waits");
                    clock.Advance(TimeSpan.FromMinutes(chance.Integer(1, 40)));
                    break;
            }

            NoteEarnings(computer);
            if (mayBeKilled && chance.Integer(0, 3) == 0)
            {
                Tell("is killed");
                computer.Crash(onDisk);
            }

            Check(computer);

            void Tell(string what) => Story.Add($"{at} {what}");
        }

        /// <summary>In the end both have all worlds that anybody still had, and each player what he has paid for.</summary>
        public void Converge()
        {
            Story.Add("the end");
            foreach (var computer in computers.Where(computer => computer.Device.Data.CloudAccount != "")) Settle(computer);
            CloudSet[] sets =
            [
                .. computers.Select(computer => computer.Set()),
                .. clouds.Values.SelectMany(cloud => cloud.Uploads.TakeLast(1)).Select(zip => computers[0].Fetch(zip)!),
            ];
            LMData[] accounts =
            [
                .. sets.Select(set => set.Account),
                .. computers.SelectMany(computer => computer.Device.Data.Kept.Values).Select(kept => kept.Account),
            ];
            var deleted = accounts.SelectMany(account => account.DeletedGames).ToHashSet();
            var codes = accounts.SelectMany(account => account.Receipts).Where(receipt => receipt.Product == "").Select(receipt => receipt.Id).ToHashSet();
            var orders = sets.SelectMany(set => Bought(set.Account.Receipts))
                .Concat(computers.SelectMany(computer => computer.Device.Data.Purchases.Values).SelectMany(Bought)).ToHashSet();
            var furthest = sets.SelectMany(set => set.Games).Where(game => !deleted.Contains(game.GameId))
                .GroupBy(game => game.GameId).ToDictionary(copies => copies.Key, copies => copies.Max(copy => copy.Progress));

            var delivered = new List<string>();
            foreach (var player in clouds.Keys.Order())
            {
                foreach (var computer in new[] { computers[0], computers[1], computers[0], computers[1] })
                {
                    SignIn(computer, player);
                    Settle(computer);
                }

                Assert.All(Bought(computers[0].Account.Receipts), order => Assert.Matches($"of ({player}|anybody)$", order));
                delivered.AddRange(Bought(computers[0].Account.Receipts));
                codes.ExceptWith(computers[0].Account.Receipts.Select(receipt => receipt.Id));
            }

            Assert.Equal(orders.Order(), delivered.Order()); // each to one of them
            Assert.Empty(codes);
            foreach (var computer in computers)
            {
                Check(computer);
                Assert.Equal(furthest.OrderBy(world => world.Key), computer.Set().Games.Where(game => furthest.ContainsKey(game.GameId))
                    .ToDictionary(game => game.GameId, game => game.Progress).OrderBy(world => world.Key));
            }

            Assert.Equal(Owned(computers[0]), Owned(computers[1]));
        }

        public void Dispose()
        {
            foreach (var computer in computers) computer.Dispose();
        }

        private Cloud CloudOf(Computer computer) => clouds[computer.Device.Data.CloudAccount];

        private bool MayUpload(Computer computer)
        {
            var cloud = CloudOf(computer);
            var note = !cloud.ForgetsNote ? cloud.Note : cloud.Uploads.Count == 0 ? null : UploadNote.Of(computer.Fetch(cloud.Uploads[^1])!);
            return UploadNote.Next(note, computer.Device.Data, isTapped: true) == UploadStep.Upload;
        }

        private static void SignIn(Computer computer, string player)
        {
            computer.Device.Data.Join(player, computer.Account, computer.Surroundings.Fleet.FleetData);
            computer.Device.SaveIndex();
        }

        private void Settle(Computer computer)
        {
            clock.Advance(UntilNoUploadIsOnItsWay);
            Join(computer, isSound: true);
            Upload(computer, arrives: true);
        }

        private void Upload(Computer computer, bool arrives)
        {
            var cloud = CloudOf(computer);
            if (!MayUpload(computer) && !Join(computer)) return;

            var note = cloud.Note = UploadNote.After(cloud.Note, "1.0.0", chance, clock);
            computer.Device.Data.Announce(note.UploadId);
            computer.Device.SaveIndex();
            onDisk = computer.Files(); // it waits for that
            var packed = computer.Pack(note.UploadId);
            if (!arrives) return;

            // Nobody replaces what he hasn't got, unless the cloud has told him that there is no more.
            foreach (var zip in cloud.HasGivenOld ? [] : cloud.Uploads.TakeLast(1))
            {
                Assert.All(computer.Fetch(zip)!.Games.Where(game => !packed.Set.Account.DeletedGames.Contains(game.GameId)), game =>
                    Assert.Contains(packed.Set.Games, own => own.GameId == game.GameId && own.Progress >= game.Progress));
            }

            cloud.Uploads.Add(packed.Zip);
            cloud.HasGivenOld = false;
            computer.Device.Data.Agree(packed);
            computer.Device.SaveIndex();
        }

        private bool Join(Computer computer, bool isSound = false)
        {
            var (uploads, note) = (CloudOf(computer).Uploads, CloudOf(computer).Note);
            if (uploads.Count == 0)
            {
                if (computer.Device.Data.HasOthersWorlds)
                    return computer.Take(CloudSet.Empty(computer.Saves.Beside(Path.Combine(computer.Folder, "Fetched"))), CloudOption.CombineData, note);

                computer.Device.Data.Claim();
                return true;
            }

            var files = computer.Files();
            if (!isSound && chance.Integer(0, 3) == 0)
            {
                Assert.Null(computer.Fetch(Damaged(uploads[^1])));
                Assert.Equal(files, computer.Files());
            }

            var zip = !isSound && chance.Integer(0, 5) == 0 ? uploads[chance.Integer(0, uploads.Count)] : uploads[^1];
            CloudOf(computer).HasGivenOld |= zip != uploads[^1];
            var cloud = computer.Fetch(zip)!;
            if (note!.IsOnItsWay(cloud, clock)) return false;

            var local = computer.Set();
            Assert.True(computer.Take(cloud, CloudOption.CombineData, note));
            var joined = computer.Set();
            var deleted = joined.Account.DeletedGames;
            foreach (var game in local.Games.Concat(cloud.Games).Where(game => !deleted.Contains(game.GameId)))
            {
                Assert.True(joined.Games.Single(other => other.GameId == game.GameId).Progress >= game.Progress);
                computer.Load(game.GameId);
            }

            return true;
        }

        private byte[] Damaged(byte[] zip)
        {
            if (chance.Integer(0, 2) == 0) return zip[..chance.Integer(0, zip.Length - 1)];

            byte[] changed = [.. zip];
            changed[chance.Integer(100, 400)] ^= 0x10; // within the index: some bytes between two files mean nothing
            return changed;
        }

        private void NoteEarnings(Computer computer)
        {
            foreach (var saved in computer.Archive.AllGames())
                earned[saved.GameID] = Math.Max(earned.GetValueOrDefault(saved.GameID), saved.Game.Money + saved.Game.MoneyFetched);
        }

        /// <summary>Nothing is ever spent here. So points and hours are just what was received, and credits no more than that and what worlds have earned.</summary>
        private void Check(Computer computer)
        {
            var account = computer.Account;
            var received = AchievementRules.All.Where(rule => account.AchievementsReceived.Contains(rule.Number)).SelectMany(rule => rule.Rewards)
                .Concat(account.Receipts.SelectMany(receipt => receipt.Rewards())).ToArray();
            Assert.Equal((100 + Sum(RewardKind.LumoraPoints), Sum(RewardKind.FastForwardHours), Sum(RewardKind.Credits) / 1000),
                (account.LumoraPoints, computer.Archive.LoadInt(LMConstants.LMFastForwardTokens), account.CreditsBought ?? 0));
            Assert.InRange(computer.Purses.Total(), 0, 10_000 + Sum(RewardKind.Credits) / 1000 + earned.Values.Sum() + 0.01);

            int Sum(RewardKind kind) => received.Where(reward => reward.Kind == kind).Sum(reward => reward.Amount);
        }

        private static IEnumerable<string> Bought(IEnumerable<LMReceipt> receipts) =>
            receipts.Where(receipt => receipt.Product != "").Select(receipt => receipt.Id);

        private static (int, int, double) Owned(Computer computer) => (computer.Account.LumoraPoints, computer.Account.Receipts.Count,
            Math.Round(computer.Surroundings.Fleet.FleetData.TotalResources, 3));

        private sealed class Cloud
        {
            public List<byte[]> Uploads { get; } = [];
            public UploadNote? Note { get; set; }

            /// <summary>It answers as if there had never been any.</summary>
            public bool ForgetsNote { get; set; }

            /// <summary>An older save in the place of the last one.</summary>
            public bool HasGivenOld { get; set; }
        }
    }
}
