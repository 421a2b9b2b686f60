using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Says what went wrong with the player's files. Nothing that can't be read is ever deleted.</summary>
/// <param name="earlier">What saves from the cloud have replaced.</param>
internal sealed class SaveTroubles(LMArchiver archive, IScreens screens, Clock clock, EarlierSet? earlier)
{
    private string? lostWorlds;

    /// <summary>Games of which no copy can be read go to a folder of their own, so that nothing writes over them.</summary>
    /// <returns>Whether there are any.</returns>
    public bool SetUnreadableGamesAside()
    {
        var readable = archive.AllSummaries().Select(game => game.GameID);
        string[] lost = [.. archive.LoadAll().GameIDEntries.Except(readable).Where(id => archive.LoadGame(id) is null)];
        if (lost.Length == 0) return false;

        var kept = lost.Count(id => archive.FilesOf(id).Any());
        var folder = Path.Combine(archive.ArchivePath, $"Unreadable {clock.LocalNow:yyyy-MM-dd HH.mm.ss}");
        try
        {
            if (kept > 0) Directory.CreateDirectory(folder);
            foreach (var id in lost) SetAside(id, folder);
            archive.SaveIndex();
            lostWorlds = string.Join("\n\n", Losses(kept, lost.Length - kept, folder));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("Setting unreadable games aside", error);
        }

        return true;
    }

    private static IEnumerable<string> Losses(int unreadable, int missing, string folder)
    {
        if (unreadable > 0)
            yield return StringForKey(
                "%@ of your worlds could not be read. Their files were kept in this folder: %@", NumberText.Of(unreadable), folder);
        if (missing > 0) yield return StringForKey("Worlds that are gone, because their files are missing: %@", NumberText.Of(missing));
    }

    /// <summary>Each trouble once, as soon as a screen is there.</summary>
    public void Tell()
    {
        var trouble = archive.TakeTrouble();
        if (lostWorlds is not null && trouble != ArchiveTrouble.IndexRebuilt) Tell(lostWorlds);
        if (earlier is { Worlds.Count: > 0 }) screens.Show(new Popup(StringForKey("Reminder"), TextOf(earlier), Buttons: new PopupButton(StringForKey("Ok"))));
        for (; trouble != ArchiveTrouble.None; trouble = archive.TakeTrouble()) Tell(TextOf(trouble));
        (lostWorlds, earlier) = (null, null);
    }

    private string TextOf(EarlierSet saves) => StringForKey(
        "Your saves from the cloud are here. Some copies of your worlds were not taken over: %@\n\nThey were kept in this folder: %@",
        LMLocalization.Language.List(saves.Worlds.Select(world => StringForKey(world))), Path.Combine(archive.ArchivePath, saves.Folder));

    private string TextOf(ArchiveTrouble trouble) => trouble switch
    {
        ArchiveTrouble.DiskRefuses => StringForKey("Your progress can't be saved at the moment. Is there room left on your disk?"),
        ArchiveTrouble.IndexRebuilt => // the first of all, and worlds that are lost, too, belong to the same message
            StringForKey("The file with your Lumora Points, governor cards and settings could not be read, so they begin anew.")
            + $"\n\n{lostWorlds ?? StringForKey("Your worlds are all still there.")}",
        ArchiveTrouble.WalletLost => StringForKey(
            "The file with your credits was missing or damaged, and your wallet was filled anew. What was damaged was kept in this folder: %@",
            archive.ArchivePath),
        _ => StringForKey(
            "Some of your files were damaged. Older copies took their place, so the last minutes may be missing. What was damaged was kept in "
            + "this folder: %@", archive.ArchivePath),
    };

    private void Tell(string text) =>
        screens.Show(new Popup(StringForKey("Error"), text, "Error", null, new PopupButton(StringForKey("Ok"))));

    private void SetAside(string id, string folder)
    {
        foreach (var file in archive.FilesOf(id)) File.Move(file, Path.Combine(folder, Path.GetFileName(file)));
        archive.LoadAll().RemoveGame(id);
    }
}
