using Oravine.Core;

namespace Oravine.Game;

/// <summary>What is kept of the conversations with the support desk.</summary>
public sealed class SolvaneSupport
{
    public List<SolvaneThread> Threads { get; private set; } = [];

    /// <summary>The newest message that the player has seen, by conversation.</summary>
    public LongLongDictionary SeenMessageIDs { get; private set; } = [];

    /// <summary>The newest that there is, as the server told last.</summary>
    public LongLongDictionary ServerMessageIDs { get; set; } = [];

    /// <summary>What the player has written and not sent.</summary>
    public SerializableDictionary<long, string> Drafts { get; private set; } = [];

    /// <summary>What is on its way. Whoever finds it in the file knows that it may never have arrived.</summary>
    public SerializableDictionary<long, string> Outgoing { get; private set; } = [];

    public SolvaneThread? ThreadByID(long id) => Threads.Find(thread => thread.ThreadID == id);

    public void UpdateThread(SolvaneThread thread)
    {
        Threads.RemoveAll(other => other.ThreadID == thread.ThreadID);
        Threads.Add(thread);
    }

    /// <summary>What the player himself wrote is no news to him.</summary>
    public bool HasUnreadMessages(SolvaneThread thread) => thread.LastReplyID > SeenMessageIDs.GetValueOrDefault(thread.ThreadID);

    public IEnumerable<long> ThreadsNeedingDownload() =>
        ServerMessageIDs.Where(newest => ThreadByID(newest.Key) is not { } known || known.LastMessageID < newest.Value).Select(newest => newest.Key);

    /// <summary>Behind what was written there before.</summary>
    public void AddDraft(long thread, string text) => Drafts[thread] = Join(Drafts.GetValueOrDefault(thread, ""), text);

    /// <summary>It didn't arrive, and whatever the player has written since stands behind it.</summary>
    public void TakeBack(long thread)
    {
        if (Outgoing.Remove(thread, out var text)) Drafts[thread] = Join(text, Drafts.GetValueOrDefault(thread, ""));
    }

    public static string Join(string first, string second) => first == "" || second == "" ? first + second : $"{first}\n{second}";
}
