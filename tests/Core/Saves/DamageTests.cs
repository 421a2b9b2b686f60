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
        foreach (var (file, year) in new[] { ("data_A.dat", 2), ("data_A_backup.dat", 1) })
        {
            damage(In(file));
            using var archive = Open();
            Assert.Equal(year, archive.LoadGame("A")!.Year);
            Assert.Equal(year, archive.AllSummaries().Single().Year);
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
    public void A_damaged_file_does_not_push_sound_copies_out()
    {
        Save(years: 3);
        File.WriteAllBytes(In("data_A.dat"), new byte[640]);

        using (var archive = Open()) archive.Save(SavedTown.Of(9), "A");

        var folder = new SaveFolder(Folder, Clock, new Encryption());
        Assert.Equal((9, 2), (folder.Read<SavedTown>("A")!.Year, folder.ReadFile<SavedTown>(folder.BackupPath("A", 0))!.Year));
    }

    private void Save(int years)
    {
        using var archive = Open();
        for (var year = 1; year <= years; year++)
        {
            archive.Save(SavedTown.Of(year), "A");
            archive.Flush();
            Clock.Advance(TimeSpan.FromMinutes(1));
        }
    }
}
