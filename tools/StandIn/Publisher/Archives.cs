using System.Collections.Concurrent;

namespace Oravine.StandIn;

/// <summary>Keeps a whole save and small named records for each player.</summary>
public sealed class Archives
{
    private readonly ConcurrentDictionary<string, string> archives = [];
    private readonly ConcurrentDictionary<(string Target, string Root), string> records = [];

    /// <param name="target">The number of the player's account, or his device.</param>
    /// <returns>Empty when there is none.</returns>
    public string ArchiveOf(string target) => archives.GetValueOrDefault(target, "");

    internal void Map(SignedRequests signed)
    {
        signed.Map("/pullarchive", "game target", sent => new { error = 0, msg = "", archive = ArchiveOf(sent["target"]) });

        signed.Map("/pusharchive", "game target archive", sent =>
        {
            archives[sent["target"]] = sent["archive"];
            return SignedRequests.Done;
        });

        // A question brings an example of the record that it wants.
        signed.Map("/pulldata", "game target root data", sent =>
            new { error = 0, msg = "", data = records.GetValueOrDefault((sent["target"], sent["root"]), "") });

        signed.Map("/pushdata", "game target root data", sent =>
        {
            records[(sent["target"], sent["root"])] = sent["data"];
            return SignedRequests.Done;
        });
    }
}
