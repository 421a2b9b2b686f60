namespace Oravine.Core.Tests;

public class DamageTests : SaveTests
{
    public static readonly TheoryData<string, Action<string>> Damages = new()
    {
        { "deleted", File.Delete },
        { "emptied", file => File.WriteAllBytes(file, []) },
        { "zeroed", file => File.WriteAllBytes(file, new byte[new FileInfo(file).Length]) },
        { "cut", file => File.WriteAllBytes(file, File.ReadAllBytes(file)[..^64]) },
        { "cut within a block", file => File.WriteAllBytes(file, File.ReadAllBytes(file)[..^7]) },
        { "in plain text", file => File.WriteAllText(file, "{\"name\":\"Oravine\"}") },
    };

    [Theory]
    [MemberData(nameof(Damages))]
    public void The_newest_sound_copy_is_opened(string _, Action<string> damage)
    {
        Save(years: 3);
        foreach (var (files, year) in new[] { (1, 2), (2, 1) })
        {
            foreach (var file in new[] { "data_A.dat", "data_A_backup.dat" }.Take(files)) damage(In(file));
            using var archive = Open();
            Assert.Equal(year, archive.LoadGame("A")!.Year);
            Assert.Equal(year, archive.AllSummaries().Single().Year);
            Assert.Equal(ArchiveTrouble.OlderCopy, archive.TakeTrouble());

            using var again = Open();
            Assert.Equal(year, again.LoadGame("A")!.Year);
            Assert.Equal(ArchiveTrouble.None, again.TakeTrouble());
        }
    }

    [Theory]
    [MemberData(nameof(Damages))]
    public void A_lost_index_is_rebuilt_from_the_games(string _, Action<string> damage)
    {
        Save(years: 2);
        foreach (var file in Directory.GetFiles(Folder, "data.dat").Concat(Directory.GetFiles(Folder, "data_backup*"))) damage(file);

        using (var archive = Open())
        {
            Assert.Equal(2, archive.AllGames().Single().Year);
            Assert.Equal(ArchiveTrouble.IndexRebuilt, archive.TakeTrouble());
            archive.Save("en", "language");
        }

        using var again = Open();
        Assert.Equal((1, "en"), (again.CountGames(), again.Load("language")));
        Assert.Equal(ArchiveTrouble.None, again.TakeTrouble());
    }

    [Fact]
    public void Flipped_bits_never_pass_for_a_save()
    {
        Save(years: 2);
        var sound = File.ReadAllBytes(In("data_A.dat"));
        var chance = new Chance(1);
        for (var i = 0; i < 500; i++)
        {
            var flipped = sound.ToArray();
            flipped[chance.Integer(0, sound.Length)] ^= (byte)(1 << chance.Integer(0, 8));
            File.WriteAllBytes(In("data_A.dat"), flipped);

            var town = new SaveFolder(Folder, Clock, new Encryption()).Read<SavedTown>("A")!;
            Assert.Equal((1, true), (town.Year, town.IsWhole));
        }
    }

    [Fact]
    public void A_damaged_file_is_put_aside_and_pushes_no_sound_copy_out()
    {
        Save(years: 3);
        for (var time = 1; time <= 2; time++)
        {
            File.WriteAllBytes(In("data_A.dat"), new byte[640]);
            using var archive = Open();
            archive.Save(SavedTown.Of(9), "A");
        }

        var folder = new SaveFolder(Folder, Clock, new Encryption());
        Assert.Equal((9, 2), (folder.Read<SavedTown>("A")!.Year, folder.ReadFile<SavedTown>(folder.BackupPath("A", 0))!.Year));
        Assert.Equal(2, Files().Count(file => file.Contains("damaged") && new FileInfo(In(file)).Length == 640));
    }

    [Theory]
    [InlineData("data_A.dat", "data_B.dat")]
    [InlineData("data_A.dat", "data.dat")]
    [InlineData("data.dat", "data_A.dat")]
    [InlineData("data.dat", "Wallet.json")]
    [InlineData("Wallet.json", "data.dat")]
    public void Swapped_files_cost_nothing_but_the_last_minute(string one, string other)
    {
        Save(years: 2, "A", "B");
        var (first, second) = (File.ReadAllBytes(In(one)), File.ReadAllBytes(In(other)));
        File.WriteAllBytes(In(one), second);
        File.WriteAllBytes(In(other), first);

        using (var archive = Open())
        {
            var wallet = archive.LoadRecord<Wallet>("Wallet.json")!.Credits;
            Assert.Equal((2, true, true), (archive.CountGames(), archive.LoadInt("year") >= 1, wallet >= 1));
            Assert.Equal(["A", "B"], archive.AllGames().Select(town => town.GameID).Order());
            Assert.Equal(ArchiveTrouble.OlderCopy, archive.TakeTrouble());
            archive.Save(SavedTown.Of(3), "A");
        }

        Assert.Equal(2, Files().Count(file => file.Contains("damaged")));
    }

    private sealed class Wallet
    {
        public int Credits;
    }

    private void Save(int years, params string[] towns)
    {
        using var archive = Open();
        for (var year = 1; year <= years; year++)
        {
            foreach (var town in towns.DefaultIfEmpty("A")) archive.Save(SavedTown.Of(year), town);
            archive.Save(year, "year");
            archive.SaveRecord(new Wallet { Credits = year }, "Wallet.json");
            archive.Flush();
            Clock.Advance(TimeSpan.FromMinutes(1));
        }
    }
}
