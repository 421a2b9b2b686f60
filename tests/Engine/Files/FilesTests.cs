/*
 * Checks what the engine does outside its window: the player's folder with its lock and photos,
 * the addresses it may open, and work on other threads. Each test gets a temporary folder of its
 * own, deleted afterwards. The tests on threads drive a headless stage frame by frame, since
 * results and continuations arrive between frames.
 */
using System.Runtime.Versioning;
using Oravine.Engine;

namespace Oravine.EngineTests;

public sealed class FilesTests : IDisposable
{
    private readonly string path = Directory.CreateTempSubdirectory("oravine").FullName;

    public void Dispose() => Directory.Delete(path, recursive: true);

    [Fact]
    public void One_game_runs_in_a_folder()
    {
        // The folder stays taken until first is disposed at the end of this block; after that the
        // same path opens again.
        using (var first = PlayerFolder.Open(out _, path))
        {
            Assert.NotNull(first);
            Assert.Null(PlayerFolder.Open(out var trouble, path));
            Assert.Equal(FolderTrouble.InUse, trouble);
        }

        using var next = PlayerFolder.Open(out _, path);
        Assert.NotNull(next);
    }

    [Fact, UnsupportedOSPlatform("windows")]
    public void Other_users_cannot_look_into_the_folder_unless_the_player_has_made_it_himself()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Windows keeps rights in another way.");

        const string placeOfData = "XDG_DATA_HOME";
        const UnixFileMode onlyOwner = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        const UnixFileMode open = onlyOwner | UnixFileMode.GroupRead | UnixFileMode.GroupExecute | UnixFileMode.OtherRead | UnixFileMode.OtherExecute;
        // With the data home set to path, path/Oravine is the game's usual folder. It is narrowed
        // to its owner although it existed before, whereas shared, a folder of the player's own
        // choice, keeps its rights.
        var (made, shared, usual) = (Path.Combine(path, "made"), Path.Combine(path, "shared"), Path.Combine(path, "Oravine"));
        foreach (var folder in new[] { shared, usual })
        {
            Directory.CreateDirectory(folder);
            File.SetUnixFileMode(folder, open);
        }

        // The variable belongs to the whole process, so it's put back even when opening fails.
        var before = Environment.GetEnvironmentVariable(placeOfData);
        Environment.SetEnvironmentVariable(placeOfData, path);
        try
        {
            foreach (var folder in new[] { made, shared, usual }) PlayerFolder.Open(out _, folder)!.Dispose();
        }
        finally
        {
            Environment.SetEnvironmentVariable(placeOfData, before);
        }

        Assert.Equal([onlyOwner, open, onlyOwner], new[] { made, shared, usual }.Select(File.GetUnixFileMode));
    }

    [Fact]
    public async Task A_new_game_waits_for_one_whose_window_is_closed()
    {
        var first = PlayerFolder.Open(out _, path)!;
        Assert.False(PlayerFolder.IsClosing(path));
        first.CloseSoon();
        Assert.True(PlayerFolder.IsClosing(path));
        var next = Task.Run(() => PlayerFolder.Open(out _, path));
        // Open must still be waiting after 300 ms, because first has announced its end but still
        // holds the folder.
        await Task.WhenAny(next, Task.Delay(300));
        Assert.False(next.IsCompleted);

        first.Dispose();
        using (var second = await next) Assert.NotNull(second);
        // When both games are gone one file remains; a second would be a leftover of closing or
        // waiting.
        Assert.Single(Directory.GetFiles(path));
    }

    [Fact]
    public void A_folder_that_cannot_be_written_is_no_game_that_runs()
    {
        var file = Path.Combine(path, "file");
        File.WriteAllText(file, "");
        // A directory named running stands in the way inside locked, which makes the folder
        // unusable without changing any rights.
        var locked = Directory.CreateDirectory(Path.Combine(path, "locked", "running")).Parent!.FullName;

        foreach (var place in new[] { file, Path.Combine(file, "below"), locked })
        {
            Assert.Null(PlayerFolder.Open(out var trouble, place));
            Assert.Equal(FolderTrouble.NotWritable, trouble);
        }
    }

    [Fact]
    public void Photos_of_one_second_stand_side_by_side()
    {
        var taken = new DateTime(2030, 5, 6, 7, 8, 9);

        // The time in the name is exact to the second, so the second photo gets (2) and must not
        // overwrite the first.
        var files = new[] { PlayerFolder.SavePhoto([1], taken, path), PlayerFolder.SavePhoto([2], taken, path) };

        Assert.Equal(["Oravine 2030-05-06 07.08.09.png", "Oravine 2030-05-06 07.08.09 (2).png"], files.Select(Path.GetFileName));
        Assert.Equal([2], File.ReadAllBytes(files[1]!));
    }

    [Theory]
    [InlineData("https://example.org/a?b=c", true)]
    [InlineData("http://example.org", true)]
    [InlineData("mailto:a@example.org?subject=&body=", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/bin/sh", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("", false)]
    public void Only_pages_and_mail_leave_the_game(string address, bool allowed) =>
        Assert.Equal(allowed, Browser.CanOpen(address));

    [Fact]
    public void Work_that_waits_goes_on_between_frames_on_the_stages_own_thread()
    {
        using var ui = Headless.Open(_ => { });
        var tasks = ui.Stage.Root.Add<FrameTasks>();
        var main = Environment.CurrentManagedThreadId;
        var threads = new List<int>();
        tasks.Begin(async () =>
        {
            // Each await hands over to another thread for a moment; the id noted after it tells
            // where the work goes on.
            for (var steps = 0; steps < 3; steps++)
            {
                await Task.Run(() => Thread.Sleep(1));
                threads.Add(Environment.CurrentManagedThreadId);
            }
        });

        // Waiting alone isn't enough: the work goes on when a frame runs, so the condition runs
        // one at each try.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            ui.Frame(Hand.FrameSeconds);
            return threads.Count == 3;
        }, TimeSpan.FromSeconds(20)));
        Assert.All(threads, thread => Assert.Equal(main, thread));
    }

    [Fact]
    public void Closing_waits_until_the_last_photo_is_on_the_disk()
    {
        var photo = Path.Combine(path, "photo");
        // Leaving this block disposes the stage, which must wait for the slow write; the photo is
        // looked for right afterwards.
        using (var ui = Headless.Open(_ => { }))
        {
            ui.Stage.Root.Add<Probe>().InBackground(() =>
            {
                Thread.Sleep(100); // a slow disk
                return PlayerFolder.SavePhoto([1], DateTime.UnixEpoch, photo);
            }, _ => { });
        }

        Assert.Single(Directory.GetFiles(photo));
    }

    [Fact]
    public void Results_from_other_threads_arrive_between_frames_and_only_for_the_living()
    {
        using var ui = Headless.Open(_ => { });
        var main = Environment.CurrentManagedThreadId;
        var told = new List<string>();
        var owner = ui.Stage.Root.AddChild("owner").Add<Probe>();
        var doomed = ui.Stage.Root.AddChild("doomed").Add<Probe>();

        // The node is destroyed before a frame can deliver this result, so gone must not be told.
        doomed.InBackground(() => 1, _ => told.Add("gone"));
        doomed.Node.Destroy();
        owner.InBackground<int>(() => throw new IOException("broken"), _ => { }, e => told.Add(e.Message));
        owner.InBackground(
            () => Environment.CurrentManagedThreadId != main,
            elsewhere => told.Add($"{elsewhere} {Environment.CurrentManagedThreadId == main}"));
        Assert.Empty(told);

        Assert.True(SpinWait.SpinUntil(() =>
        {
            ui.Frame(0.01);
            return told.Count == 2;
        }, 10_000));
        // The two jobs may finish in either order, so the lines are sorted before they are
        // compared.
        Assert.Equal(["True True", "broken"], told.Order(StringComparer.Ordinal));
    }
}
