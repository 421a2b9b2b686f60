/*
 * Exercises an archive that answers from memory and writes to its folder on Flush or when
 * disposed. Most tests save through one archive, close it and open a second on the same folder,
 * since only that proves what reached the disk. Failures are staged with real files: a directory
 * under a file's name makes writing refuse, and a deleted file forces a fallback to older copies.
 * Time comes from the inherited Clock and moves only when a test advances it.
 */
namespace Oravine.Core.Tests;

public class ArchiveTests : SaveTests
{
    [Fact]
    public void Settings_last_and_reading_writes_nothing()
    {
        using (var fresh = Open())
        {
            Assert.Null(fresh.Load("music"));
            Assert.Null(fresh.LoadGame("town"));
            // Looking up absent entries must not count as a change, so this flush leaves the
            // folder empty.
            fresh.Flush();
            Assert.Empty(Files());

            fresh.Save(true, "music");
            fresh.Save(0.25, "volume");
            // "music" is already set, so the default must leave it alone.
            fresh.SaveDefault("other", "music");
            fresh.SaveListEntry("Mars", "worlds");
            fresh.SaveListEntry("Mars", "worlds");
            // The same key holds a number and a dictionary side by side; both are read back below.
            fresh.Save(new LMDictionary("a", "b"), "volume");
            fresh.Save("gone", "gone");
            fresh.Delete("gone");
        }

        using var again = Open();
        Assert.Equal(("True", true, 0.25, 0), (again.Load("music"), again.LoadBool("music"), again.LoadDouble("volume"), again.LoadInt("none")));
        Assert.Equal(["Mars"], again.LoadList("worlds"));
        Assert.Equal("b", again.LoadDict("volume")!.ValueForKey("a"));
        Assert.False(again.Exists("gone"));
        Assert.Equal(["device"], again.LoadAll().DeviceIDs);
        Assert.Equal(Clock.UtcNow, again.LoadAll().LastSaved.Value);
    }

    [Fact]
    public void An_unchanged_index_is_not_written_again()
    {
        using var archive = Open();
        // Saves made inside the action are held back until it ends, so even an explicit Flush
        // within it writes nothing.
        archive.SaveTogether(() =>
        {
            archive.Save(1, "a");
            archive.Save(2, "b");
            archive.Flush();
            Assert.Empty(Files());
        });
        archive.Flush();
        var written = File.ReadAllBytes(In("data.dat"));

        // With the clock moved on, an index written anew would carry a later LastSaved, so equal
        // bytes show that the write was skipped.
        Clock.Advance(TimeSpan.FromMinutes(1));
        archive.Save(2, "b");
        archive.Flush();
        Assert.Equal(written, File.ReadAllBytes(In("data.dat")));

        // LoadAll hands out the live index: a change made directly on it is picked up with the
        // next save, though the value saved is the same.
        archive.LoadAll().FirstInstalled = 5;
        archive.Save(2, "b");
        archive.Flush();
        Assert.NotEqual(written, File.ReadAllBytes(In("data.dat")));
    }

    [Fact]
    public void Games_are_listed_by_their_last_save()
    {
        using var archive = Open();
        archive.Save(SavedTown.Of(1), "A");
        archive.Save(SavedTown.Of(2), "B");
        // Saving A again moves it behind B, hence the years 2, 3.
        archive.Save(SavedTown.Of(3), "A");

        Assert.Equal([2, 3], archive.AllGames().ConvertAll(town => town.Year));
        Assert.Equal([2, 3], archive.AllSummaries().ConvertAll(town => town.Year));
        archive.Flush();
        Assert.Equal([2, 3], archive.AllSummaries().ConvertAll(town => town.Year));
        // The same instance twice means that a summary is kept, not read again for each call.
        Assert.Same(archive.AllSummaries()[0], archive.AllSummaries()[0]);

        archive.DeleteGame("A");
        // A second deletion must neither fail nor list the id twice.
        archive.DeleteGame("A");
        archive.Flush();
        Assert.Equal(["A"], archive.LoadAll().DeletedGames);
        // Deleting takes the game off the lists but leaves its file; the index remembers the id,
        // so a later archive does not bring the game back.
        Assert.Contains("data_A.dat", Files());

        using var again = Open();
        Assert.Equal([2], again.AllSummaries().ConvertAll(town => town.Year));
    }

    [Fact]
    public void Older_copies_lie_half_a_minute_apart()
    {
        using var archive = Open();
        for (var second = 0; second <= 160; second += 10)
        {
            archive.Save(SavedTown.Of(second), "A");
            archive.Flush();
            Clock.Advance(TimeSpan.FromSeconds(10));
        }

        var folder = new SaveFolder(Folder, Clock, new Encryption());
        // Saves come every 10 seconds up to 160, which is in the main file. The older copies are
        // those of 120, 80, 40 and 0, with the newest as generation 0.
        Assert.Equal([120, 80, 40, 0], Enumerable.Range(0, 4).Select(g => folder.ReadFile<SavedTown>(folder.BackupPath("A", g))!.Year));
    }

    [Fact]
    public void Only_what_nobody_needs_is_cleared_away()
    {
        using var archive = Open();
        foreach (var game in new[] { "A", "B" })
        {
            for (var year = 1; year <= 2; year++)
            {
                archive.Save(SavedTown.Of(year), game);
                archive.Flush();
            }
        }

        File.WriteAllText(In("data_temp_A_running1.dat"), "");
        File.WriteAllText(In("data_temp_A_broken12.dat"), "");
        // Only this temporary file gets the test clock's present time, so it passes for a write
        // still under way and stays, while the other is cleared.
        File.SetLastWriteTimeUtc(In("data_temp_A_running1.dat"), Clock.UtcNow);
        archive.DeleteGame("A");
        archive.Flush();
        archive.RemoveLeftovers();

        // The deleted game A loses its older copy but keeps its main file; B keeps both.
        Assert.Equal(["data.dat", "data_A.dat", "data_B.dat", "data_B_backup.dat", "data_backup.dat", "data_temp_A_running1.dat"], Files());
    }

    [Fact]
    public void A_disk_that_refuses_is_reported_and_tried_again()
    {
        // A directory in the place of the file makes the write fail, as a full or locked disk
        // would.
        Directory.CreateDirectory(In("data_A.dat"));
        using var archive = Open();
        archive.Save(SavedTown.Of(1), "A");
        archive.Flush();

        Assert.Equal(ArchiveTrouble.DiskRefuses, archive.TakeTrouble());
        // Taking the trouble also clears it, so one failure is told once.
        Assert.Equal(ArchiveTrouble.None, archive.TakeTrouble());
        Assert.Equal(1, archive.LoadGame("A")!.Year);

        Directory.Delete(In("data_A.dat"));
        // No new save is needed: the refused record stays pending and goes out with the next
        // flush. The folder is then read directly, past the archive's memory.
        archive.Flush();
        Assert.Equal(1, new SaveFolder(Folder, Clock, new Encryption()).Read<SavedTown>("A")!.Year);
    }

    [Fact]
    public void A_full_disk_writes_one_line_into_the_log()
    {
        var lines = new List<string>();
        // A named function can be taken off the event again; the event belongs to the type, so a
        // listener left behind would hear other tests too.
        void Hear(string line) => lines.Add(line);

        Directory.CreateDirectory(In("data_A.dat"));
        Log.Written += Hear;
        using (var archive = Open())
        {
            archive.Save(SavedTown.Of(1), "A");
            // Each flush, and the closing after it, is refused again, yet only the first refusal
            // may be logged.
            for (var i = 0; i < 3; i++) archive.Flush();
        }

        Log.Written -= Hear;
        Assert.Single(lines, line => line.Contains("refused"));
    }

    [Fact]
    public void A_refusal_is_tried_again_even_while_closing()
    {
        Directory.CreateDirectory(In("data_A.dat"));
        // Clears the way at the moment the refusal is logged. As nothing is flushed before
        // closing, only a second attempt made during closing can still succeed.
        void MakeRoom(string line)
        {
            if (line.Contains("refused") && Directory.Exists(In("data_A.dat"))) Directory.Delete(In("data_A.dat"));
        }

        Log.Written += MakeRoom;
        using (var archive = Open()) archive.Save(SavedTown.Of(1), "A");
        Log.Written -= MakeRoom;

        using var again = Open();
        Assert.Equal(1, again.LoadGame("A")!.Year);
    }

    [Fact]
    public void Where_no_older_copy_can_be_kept_the_newest_still_is()
    {
        // Here the older copy's place is blocked, not the main file's. The second save has to set
        // the first aside, fails at that, and must still write year 2 without reporting trouble.
        Directory.CreateDirectory(In("data_A_backup.dat"));
        using (var archive = Open())
        {
            for (var year = 1; year <= 2; year++)
            {
                archive.Save(SavedTown.Of(year), "A");
                archive.Flush();
            }

            Assert.Equal(ArchiveTrouble.None, archive.TakeTrouble());
        }

        using var again = Open();
        Assert.Equal(2, again.LoadGame("A")!.Year);
    }

    /// <summary>
    /// Each of these characters takes three bytes in UTF-8, so the name hits a limit counted in
    /// bytes long before one counted in characters.
    /// </summary>
    private const string Long = "海海海海海海海海海海海海海海海海海海海海海海海海海海海海海海海海海海海海海海海海海海海海海"
        + "山山山山山山山山山山山山山山山山山山山山山山山山山山山山山山山山山山山山山山山山山山山山山";

    /// <summary>
    /// An id is the world's name, a dash and 32 random characters; a test below relies on that
    /// length to find the part used in file names.
    /// </summary>
    private static string IdOf(string world) => $"{world}-{Chance.Fresh().StringOfLength(32)}";

    /// <summary>
    /// Fails while being prepared for saving, so the fault lies in the record and not in the disk.
    /// </summary>
    private sealed class Faulty : IBeforeSave
    {
        public void BeforeSave() => throw new InvalidOperationException("A fault in a record");
    }

    [Fact]
    public void A_record_with_a_fault_is_reported_once_and_harms_no_other()
    {
        using var archive = Open();
        archive.SaveRecord(new Faulty(), "Faulty.json");
        archive.Save(SavedTown.Of(1), "A");

        // The fault is reported without a Flush; saving the same record once more stays silent,
        // and the game saved in between is unharmed.
        Assert.Equal(ArchiveTrouble.DiskRefuses, archive.TakeTrouble());
        archive.SaveRecord(new Faulty(), "Faulty.json");
        Assert.Equal(ArchiveTrouble.None, archive.TakeTrouble());
        Assert.Equal(1, archive.LoadGame("A")!.Year);
    }

    /// <summary>
    /// Besides characters that file names forbid, the cases imitate the archive's own "_backup" and
    /// "temp_" names, which must not make a game pass for an older copy or a leftover.
    /// </summary>
    [Theory]
    [InlineData("St. Mary: 2")]
    [InlineData("a/b")]
    [InlineData("x_backup")]
    [InlineData("temp_x")]
    [InlineData("backup_1")]
    [InlineData(Long)]
    public void A_world_may_have_a_name_that_no_file_can_have(string world)
    {
        var id = IdOf(world);
        using (var archive = Open())
        {
            for (var year = 1; year <= 2; year++)
            {
                archive.Save(SavedTown.Of(year), id);
                archive.Flush();
            }
        }

        // Without the index and its copy, the archive has to rebuild its list from the game files,
        // full id included.
        File.Delete(In("data.dat"));
        File.Delete(In("data_backup.dat"));
        using var again = Open();
        again.RemoveLeftovers();
        Assert.Equal([id], again.LoadAll().GameIDEntries);
        Assert.Equal([2], again.AllGames().ConvertAll(town => town.Year));
        // Two files, the newest and one older copy, show that clearing leftovers took neither.
        Assert.Equal(2, again.FilesOf(id).Count());
    }

    [Fact]
    public void Files_named_after_the_whole_id_are_still_found()
    {
        string[] ids = [IdOf("Mars"), IdOf("x_backup")];
        using (var archive = Open())
        {
            for (var year = 1; year <= 2; year++)
            {
                foreach (var id in ids) archive.Save(SavedTown.Of(year), id);
                archive.Flush();
            }
        }

        foreach (var id in ids)
        {
            // Renames the files from the last 32 characters of the id to the whole id, so that the
            // archive meets both worlds under the longer names only.
            foreach (var end in new[] { ".dat", "_backup.dat" }) File.Move(In($"data_{id[^32..]}{end}"), In($"data_{id}{end}"));
        }

        using (var again = Open())
        {
            Assert.Equal([2, 2], again.AllSummaries().ConvertAll(town => town.Year));
            Assert.Equal(ArchiveTrouble.None, again.TakeTrouble());
            Clock.Advance(TimeSpan.FromMinutes(1));
            again.Save(SavedTown.Of(3), ids[0]);
        }

        // The save of year 3 went to the short name. With that file gone, the first world must
        // fall back to year 2, and the second still reads from its long name.
        File.Delete(In($"data_{ids[0][^32..]}.dat"));
        using var last = Open();
        Assert.Equal([2, 2], last.AllGames().ConvertAll(town => town.Year));
    }

    [Fact]
    public void Other_records_are_kept_as_safely_and_are_no_games()
    {
        using (var archive = Open())
        {
            archive.SaveRecord(SavedTown.Of(1), "Fleet.json");
            // Flushing between the saves puts year 1 on disk, so that year 2, written on closing,
            // can push it into the older copy.
            archive.Flush();
            archive.SaveRecord(SavedTown.Of(2), "Fleet.json");
        }

        File.Delete(In("Fleet.json"));
        using var again = Open();
        Assert.Equal(1, again.LoadRecord<SavedTown>("Fleet.json")!.Year);
        Assert.Empty(again.AllGames());
        // Fleet.json is back although it was deleted above: loading from the older copy restores
        // it. No index appears, as no setting or game was saved.
        Assert.Equal(["Fleet.json", "Fleet_backup.json"], Files());
    }

    [Fact]
    public void An_id_never_leads_out_of_the_folder()
    {
        var folder = new SaveFolder(Folder, Clock, new Encryption());

        // Separators and dots in an id must not act as a path, or a game could be written outside
        // the folder.
        Assert.Equal(Folder, Path.GetDirectoryName(folder.DataPath("../../x/y")));
    }

    [Fact]
    public async Task A_copy_holds_all_that_was_saved_before_and_nothing_that_came_after()
    {
        using var archive = Open();
        for (var year = 1; year < 20; year++)
        {
            archive.SaveRecord(SavedTown.Of(year), "Wallet.json");
            archive.Save(SavedTown.Of(year), "town");
            // The copy is not awaited before the next saves, so its content must be fixed at the
            // time of the call, including what has not been flushed yet. Nineteen rounds give a
            // mix-up between copying and saving more chances to show.
            var copy = archive.CopyTo(In($"{year}"), "Wallet.json");
            archive.Save(SavedTown.Of(year + 1), "town");
            archive.SaveRecord(SavedTown.Of(year + 1), "Wallet.json");

            await copy;
            // The copy is opened as an archive of its own, which shows that it is complete enough
            // to be used in place of the first.
            using var copied = new TownArchive(In($"{year}"), Clock);
            Assert.Equal((year, year), (copied.LoadGame("town")!.Year, copied.LoadRecord<SavedTown>("Wallet.json")!.Year));
        }
    }
}
