using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>
/// Knows whether it is time to ask the player how he likes the game: once for each version, after some days, and never without a page on
/// which he could say so.
/// </summary>
public sealed class BKRater(Archiver files, Surroundings surroundings, ServiceSettings services, Quillet quillet)
{
    private const string FileName = "BKRater.json";
    private const double MinutesPerDay = 1440;
    private const int UsualDaysRequired = 3;

    public BKRaterInfo Info => field ??= Load();

    public bool ShouldShowRater
    {
        get
        {
            if (services.StorePage is not { } page || !quillet.GetValue("BKRater_enabled", true)) return false;
            return !Current.WasAsked && DaysUsed >= quillet.GetValue("BKRater_days_required", UsualDaysRequired) && Web.CanReach(page);
        }
    }

    /// <summary>Some other version was rated, so he has been asked before.</summary>
    public bool HasRatedAnyVersion => Info.Entries.Exists(entry => entry.Response != BKRaterResponse.Unrated);

    private string Version => surroundings.Version;

    private BKRaterEntry Current => Info.Entries.Find(entry => entry.Version == Version) ?? AddCurrentVersionToHistory();

    private double DaysUsed =>
        Math.Round(Math.Truncate((surroundings.Epoch.Timestamp(validated: true) - Info.Entries[0].FirstInstalled) / 60d) / MinutesPerDay);

    private double DaysInstalled => (surroundings.Clock.UtcNow - DateTime.FromFileTimeUtc(surroundings.Account.FirstInstalled)).TotalDays;

    /// <summary>The question is on the screen.</summary>
    public void NoteAsked()
    {
        Current.WasAsked = true;
        Save();
    }

    public void RateCurrentVersion(BKRaterResponse response)
    {
        Current.Response = response;
        Save();
        surroundings.Events.LogCustom("TRRater", new()
        {
            ["Response"] = $"{response}",
            ["Call to Action"] = response is BKRaterResponse.HappyAccepted or BKRaterResponse.UnhappyAccepted ? "Accepted" : "Declined",
            ["Satisfaction"] = response is BKRaterResponse.HappyAccepted or BKRaterResponse.HappyDeclined ? "Happy" : "Unhappy",
            ["Days Since Install"] = NumberText.Of(DaysInstalled),
        });
    }

    private BKRaterEntry AddCurrentVersionToHistory()
    {
        var entry = new BKRaterEntry { Version = Version, FirstInstalled = surroundings.Epoch.Timestamp(validated: true) };
        Info.Entries.Add(entry);
        Save();
        return entry;
    }

    /// <summary>A file that can't be read begins anew: the worst that follows is one more question.</summary>
    private BKRaterInfo Load() =>
        files.SyncLoadFile(Path.Combine(files.ArchivePath, FileName)) is { } json && Json.Read<BKRaterInfo>(json) is { } info ? info : new();

    private void Save() => Info.Save(files, surroundings.Clock, FileName);
}
