using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// The player's conversations with the support desk. They go on whatever screen is open, and may be asked for on any thread. Who sends
/// something learns whether it was accepted; what wasn't becomes a draft again.
/// </summary>
public sealed class Solvane(OnlineServices online, Archiver ids, Clock clock, string version) : IDisposable
{
    private const string WritersKey = "SupportPlayers";

    private readonly Lock gate = new(), writing = new();
    private SolvaneSupport? support;
    private Task poll = Task.CompletedTask;
    private bool isClosed;

    /// <summary>What takes longer counts as lost, though it may arrive.</summary>
    public TimeSpan SendingLimit { get; init; } = TimeSpan.FromMinutes(1);

    public TimeSpan AskingLimit { get; init; } = TimeSpan.FromSeconds(10);

    /// <summary>The number of the account in which the player is signed in.</summary>
    public Func<string?> Account { get; init; } = () => null;

    /// <summary>Of another account that plays on this computer. Each keeps its own letters.</summary>
    public string FileMark { get; init; } = "";

    /// <summary>Know under which ids he has written, for his own changes when his worlds come from the cloud.</summary>
    public Askers? Askers { get; init; }

    /// <summary>The screen from which the player came, as a picture that he may send. None without a window.</summary>
    public Task<byte[]?> LastView { get; set; } = Task.FromResult<byte[]?>(null);

    /// <summary>Those in which somebody wrote last come first.</summary>
    public IReadOnlyList<SolvaneThread> Threads =>
        Read<SolvaneThread[]>(support => [.. support.Threads.OrderByDescending(thread => thread.LastWritten)]);

    public int NumberOfUnseenThreads => Read(support => support.Threads.Count(support.HasUnreadMessages));

    /// <summary>The newest answer in each conversation that the player hasn't seen.</summary>
    public IReadOnlyList<(int Thread, int Message)> UnseenReplies => Read<(int, int)[]>(support =>
        [.. support.Threads.Where(support.HasUnreadMessages).Select(thread => (thread.ThreadID, thread.LastReplyID))]);

    public SolvaneThread? ThreadByID(int id) => Read(support => support.ThreadByID(id));
    public bool HasUnreadMessages(SolvaneThread thread) => Read(support => support.HasUnreadMessages(thread));

    /// <summary>What is on its way to the desk in this conversation.</summary>
    public string? Outgoing(int thread) => Read(support => support.Outgoing.GetValueOrDefault(thread));

    /// <summary>All that there is of it was read.</summary>
    public void MarkSeen(SolvaneThread thread)
    {
        lock (gate)
        {
            if (Support.SeenMessageIDs.GetValueOrDefault(thread.ThreadID) >= thread.LastMessageID) return;
            Support.SeenMessageIDs[thread.ThreadID] = thread.LastMessageID;
        }

        Task.Run(Save);
    }

    public void KeepDraft(int thread, string text)
    {
        if (text == "") return;
        lock (gate) Support.AddDraft(thread, text);
        Task.Run(Save);
    }

    /// <summary>From now on it is up to the caller.</summary>
    public string TakeDraft(int thread) => Read(support => support.Drafts.Remove(thread, out var text) ? text : "");

    /// <summary>Asks for news and gets what is new. One poll runs at a time: who asks meanwhile waits for the same.</summary>
    public Task<bool> UpdateSupport()
    {
        var players = Askers?.Of(WritersKey, ids.PlayerID()) ?? [ids.PlayerID()];
        lock (gate)
        {
            if (poll.IsCompleted) poll = Task.Run(async () => (await Task.WhenAll(players.Select(Poll)).ConfigureAwait(false)).Contains(true));
            return (Task<bool>)poll;
        }
    }

    /// <summary>Begins a conversation.</summary>
    /// <returns>As the server keeps it; none when it wasn't accepted.</returns>
    public Task<SolvaneThread?> Begin(IssueType type, string subject, string nickname, string message)
    {
        var thread = new SolvaneThread { PlayerID = ids.PlayerID(), Category = $"{type}", Subject = subject, Nickname = nickname };
        Askers?.Note(WritersKey, thread.PlayerID);
        return Task.Run(() => Send(new SupportLetter(thread, message)));
    }

    /// <summary>As long as one message is on its way, the next one has to wait.</summary>
    public Task<bool> Write(SolvaneThread thread, string body)
    {
        lock (gate) Support.Outgoing[thread.ThreadID] = body;
        return Task.Run(async () =>
        {
            Save();
            var isAccepted = await Send(new SupportLetter(thread, body)).ConfigureAwait(false) is not null;
            if (isAccepted) return true;

            lock (gate) Support.TakeBack(thread.ThreadID);
            Save();
            return false;
        });
    }

    public Task<bool> SendPicture(SolvaneThread thread, byte[] jpeg) =>
        IsAccepted(new SupportLetter(thread, LMLocalization.StringForKey("Attachment Uploaded!")) { Picture = jpeg });

    /// <summary>For the staff alone. In the conversation the player only reads that he has sent it.</summary>
    public async Task<bool> SendReport(SolvaneThread thread, SupportReport report) =>
        await IsAccepted(new SupportLetter(thread, report.Text) { NeedsTranslation = false, IsHidden = true, Log = report.Log }).ConfigureAwait(false)
        && await IsAccepted(new SupportLetter(thread, LMLocalization.StringForKey("Sent Diagnostics!"))).ConfigureAwait(false);

    /// <summary>The game has only begun anew, but nobody can read the file any more once the player has another id.</summary>
    public void GoOnFrom(Solvane former)
    {
        if (former.support is null) return;

        support = Open(former.Read(kept => Json.Write(kept)));
        foreach (var thread in support.Threads) Askers?.Note(WritersKey, thread.PlayerID);
    }

    /// <summary>What is still on its way is a draft at the next start.</summary>
    public void Dispose()
    {
        Save();
        lock (writing) isClosed = true;
    }

    private SolvaneSupport Support => support ??= Open(ids.SyncLoadFile(Path, ids.PlayerID()));
    private string Path => System.IO.Path.Combine(ids.ArchivePath, $"solvaneSupport{FileMark}.json");

    private T Read<T>(Func<SolvaneSupport, T> question)
    {
        lock (gate) return question(Support);
    }

    private SolvaneSupport Open(string? json)
    {
        var loaded = json is not null && Json.Read<SolvaneSupport>(json) is { } kept ? kept : new();

        // Older versions didn't note who had written. Nobody else could read the file.
        foreach (var thread in loaded.Threads.FindAll(thread => thread.PlayerID == "")) loaded.UpdateThread(thread with { PlayerID = ids.PlayerID() });
        foreach (var thread in loaded.Outgoing.Keys.ToArray()) loaded.TakeBack(thread);
        return loaded;
    }

    /// <summary>The player's id enciphers it.</summary>
    private void Save()
    {
        lock (writing)
        {
            if (!isClosed && support is not null) ids.SyncSaveFile(Path, Read(support => Json.Write(support)), ids.PlayerID());
        }
    }

    private async Task<bool> Poll(string player)
    {
        var answer = await Ask($"server_solvaneLastMessage.php?trackid={online.Settings.TrackID}", player).ConfigureAwait(false);
        if (answer is null || SupportAnswers.Newest(answer) is not { } newest) return false;

        var due = Read<long[]>(support =>
        {
            support.ServerMessageIDs = newest;
            return [.. support.ThreadsNeedingDownload()];
        });
        foreach (var thread in due) await Download(thread, player).ConfigureAwait(false);
        Save();
        return true;
    }

    private async Task Download(long id, string player)
    {
        for (var isKept = false; !isKept;)
        {
            var before = Read(support => support.ThreadByID(id));
            var answer = await Ask($"server_solvaneThread.php?threadid={id}", player).ConfigureAwait(false);
            if (answer is null || SupportAnswers.Thread(answer) is not { } thread || thread.ThreadID != id) return;

            lock (gate)
            {
                // What the player has sent meanwhile isn't in it.
                isKept = ReferenceEquals(Support.ThreadByID(id), before);
                if (isKept) Support.UpdateThread(thread with { PlayerID = player });
            }
        }
    }

    /// <param name="question">Path and query; the player's id comes behind it.</param>
    private async Task<string?> Ask(string question, string player)
    {
        var answer = await online.Ask(online.Settings.Server, server =>
            new HttpRequestMessage(HttpMethod.Post, new Uri(server, $"{question}&playerid={Uri.EscapeDataString(player)}"))
            {
                Content = new FormUrlEncodedContent([]),
            }, AskingLimit).ConfigureAwait(false);
        return answer.Outcome == WebOutcome.Answered ? answer.Text : null;
    }

    private Task<bool> IsAccepted(SupportLetter letter) => Task.Run(async () => await Send(letter).ConfigureAwait(false) is not null);

    /// <returns>The conversation as it is now, if the message was accepted.</returns>
    private async Task<SolvaneThread?> Send(SupportLetter letter)
    {
        var player = letter.Thread.PlayerID is { Length: > 0 } writer ? writer : ids.PlayerID();
        var answer = await online.Ask(online.Settings.Server, server =>
            new HttpRequestMessage(HttpMethod.Post, new Uri(server, "server_newSolvaneMessage.php"))
            {
                Content = letter.ToForm(online.Settings.TrackID, player, version, Account()),
            }, SendingLimit).ConfigureAwait(false);
        if (answer.Outcome != WebOutcome.Answered || answer.IsPage)
        {
            Log.Write($"SOLVANE: A message wasn't accepted ({answer.Outcome}, {answer.Status})");
            return null;
        }

        var id = letter.Thread.ThreadID;
        var thread = SupportAnswers.Thread(answer.Text) is { } sent && (id == 0 || sent.ThreadID == id) ? sent with { PlayerID = player } : null;
        if (id == 0 && thread is null) return null;

        lock (gate)
        {
            // The server needn't answer with more than a word.
            thread ??= With(Support.ThreadByID(id) ?? letter.Thread, letter);
            if (Support.ThreadByID(id) is not { } known || known.LastMessageID <= thread.LastMessageID) Support.UpdateThread(thread);
            if (Support.Outgoing.GetValueOrDefault(id) == letter.Body) Support.Outgoing.Remove(id);
        }

        Save();
        return thread;
    }

    private SolvaneThread With(SolvaneThread thread, SupportLetter letter) => letter.IsHidden
        ? thread
        : thread with { Messages = [.. thread.Messages, SolvaneMessage.FromPlayer(letter.Body, clock.UtcNow)] };
}
