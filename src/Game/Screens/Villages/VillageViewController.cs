using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>A village: what the colony has undertaken there, and beside it its people or one of these missions.</summary>
/// <param name="goBack">To where the player came from, unless that was the game screen.</param>
public sealed partial class VillageViewController(LMVillage village, Action? goBack = null) : NativesViewController
{
    private Node page = null!;
    private TableView missionsTable = null!;

    public override LMVillage Village => village;

    public void UpdateHeaderInfo()
    {
        RefreshHeader();
        UpdateSwitchButtons();
    }

    public void UpdateSwitchButtons() => RefreshSteps(village, missionsTable);

    /// <summary>In its place. Whoever compares villages goes on reading the same about each.</summary>
    public void SwitchToSite(LMSite newSite)
    {
        village = (LMVillage)newSite;
        ShowVillage();
        AddNativesInfoPanel();
    }

    public override void GoBack()
    {
        if (goBack is null) Leave();
        else goBack();
    }

    public override void OnNotification(string name)
    {
        if (name == LMConstants.LMNotificationNativesMissionChanged) UpdateHeaderInfo();
    }

    protected override void OnStarted()
    {
        Roads.AddCloseButton(SafeArea, GoBack);
        ShowVillage();
        AddNativesInfoPanel();
        Repeat(nameof(UpdateHeaderInfo), RefreshSeconds, RefreshSeconds, UpdateHeaderInfo);
    }

    /// <summary>The left half.</summary>
    private void ShowVillage()
    {
        page?.DestroyNow();
        page = SafeArea.AddChild("Village");
        page.Frame.FillParent();
        page.SendToBack();

        ShowSite(village, page, AddNativesInfoPanel, SwitchToSite);
        missionsTable = RowsTable.Add(default, page, () => [[Head(), .. Enumerable.Reverse(village.Missions).Select(Finished)]]);
        UpdateSwitchButtons();
    }

    private ListRow Head()
    {
        if (village.CurrentMission is not { } mission)
        {
            return ListRow.Plus(StringForKey(village.HasBeenContacted ? "+ Begin New Mission" : "+ Make First Contact")) with
            {
                Tapped = BeginNewMission,
            };
        }

        return new ListRow(StringForKey("(Mission Underway)"))
        {
            Key = mission,
            IsChosen = () => shown == mission,
            Tapped = () => AddInfoPanelForMission(mission),
            Content = new ListContent(mission, row => AddProgress(mission, row)),
        };
    }

    private ListRow Finished(LMNativeMission mission) => WithWholeLine(new(() => mission.LocalizedTitle)
    {
        Key = mission,
        Icon = mission.MissionIcon,
        Subtitle = () => mission.FinalResult(Game),
        SubtitleTint = mission.DidSucceed ? LMColors.LMColorBlueGlow : LMColors.LMBarrenRed,
        IsChosen = () => shown == mission,
        Tapped = () => AddInfoPanelForMission(mission),
    }, ListWidth);

    private void BeginNewMission()
    {
        if (!Refuses()) Stage.Open(() => new NewNativeMissionViewController(village, goBack));
    }

    /// <summary>Along the row's lower edge.</summary>
    private void AddProgress(LMNativeMission mission, Node row)
    {
        const float Height = 2;
        UIKit.AddProgressBar(0, row.Height() - Height, row.Width(), Height, row)
            .CountingDown(mission.Duration, mission.MissionTimer.SecondsLeft);
    }
}
