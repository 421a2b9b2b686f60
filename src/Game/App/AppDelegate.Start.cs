using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

// What happens once, before the first game opens.
public sealed partial class AppDelegate
{
    private const string GovernorPackReminder = "dailyGovernorPack";

    /// <summary>The first picture comes before the first question.</summary>
    private const double SecondsBeforeOnline = 1;

    public string PlayerID => Services.Ids.PlayerID();

    /// <summary>Its player is one of the makers, for whom the workshop is open.</summary>
    public bool IsTesterDevice { get; set; }

    protected override void OnStarted()
    {
        Services.Ids.PlayerID(Archive.Load(LMConstants.LMPlayerIDUDKey));
        Stage.Screen.WantedUnits = InterfaceSize.Chosen(Archive);
        ApplyGlobeDetail();
        ClearCache = ClearMaps;

        IsTesterDevice |= OVRemoteResources.Instance.TesterMode.PropertyEditor && Archive.LoadBool("LMTesterDevice");

        if (troubles.SetUnreadableGamesAside()) Services.Device.ForgetUpload();
        Services.Games.FinishDeletions();
        GroundChange.Apply(Archive, Services.Textures, Archive.LoadAll().GameIDEntries);
        Archive.Save(0, GovernorPackReminder);
        SearchAchievements();
        if (Services.Online.IsAllowed) After(SecondsBeforeOnline, Services.BeginOnline);
        Repeat(nameof(PrepareOtherWorlds), 1, 0.1, PrepareOtherWorlds);
        if (showsSplash)
        {
            Node.AddChild(nameof(LaunchWatch)).Add(new LaunchWatch(Services));
            if (!Services.Online.IsAllowed || !LoginSceneViewController.Open(this)) Stage.Open<SplashScreen>();
            Run(BeginBehindFirstPicture());
            return;
        }

        LoadNextScene(softRefresh: false, savePreviousGame: true);
        ClearMaps();
    }

    /// <summary>Putting a game in play takes longer than drawing the start picture.</summary>
    private IEnumerator<Wait> BeginBehindFirstPicture()
    {
        yield return Wait.Frame;
        yield return Wait.FrameEnd;
        CloudStart.Begin(this, LoadLastGame);
    }

    /// <summary>Once: from now on they are kept as they are reached.</summary>
    private void SearchAchievements()
    {
        var account = Archive.LoadAll();
        if (account.HasSearchedAchievements) return;

        var games = account.GameIDEntries.ToArray();
        this.InBackground(() => new EarlierAchievements(Archive).In(games), found =>
        {
            account.AchievementsReached.UnionWith(found);
            account.HasSearchedAchievements = true;
            Archive.SaveIndex();
        });
    }
}
