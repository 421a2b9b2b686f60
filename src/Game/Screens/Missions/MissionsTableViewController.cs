using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What the player should do, with how far each thing has come, and what is done.</summary>
internal sealed class MissionsTableViewController(LMGame game, Action<LMMission> chosen) : LMBaseTableViewController
{
    private const float LineHeight = 2, LeastProgress = 0.02f;

    private readonly MissionBook book = new(game);

    /// <summary>Told about beside the list.</summary>
    public LMMission? Selected { get; set; }

    /// <summary>Also of a mission that has only just begun, something is seen.</summary>
    public static float ProgressOf(LMMission mission, LMGame game) => Math.Clamp((float)mission.PercentComplete(game), LeastProgress, 1);

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections()
    {
        yield return
        [
            ListRow.Heading(StringForKey("Current Missions"), StringForKey("Available priorities and objectives"), "Icon_Checkmark_Off"),
            .. book.Current.Select(mission => Row(mission) with { Content = new ListContent(mission, row => AddProgress(mission, row)) }),
        ];
        if (!book.Completed.Any()) yield break;
        yield return
        [
            ListRow.Heading(StringForKey("Completed Missions"), StringForKey("Previously completed objectives"), "Icon_Checkmark_On"),
            .. book.Completed.Select(Row),
        ];
    }

    private ListRow Row(LMMission mission) => new(() => StringForKey(mission.Title))
    {
        Key = mission,
        Icon = mission.MissionIcon(),
        Subtitle = () => book.StateOf(mission),
        IsChosen = () => Selected == mission,
        Tapped = () => chosen(mission),
    };

    private void AddProgress(LMMission mission, Node row)
    {
        var bar = UIKit.AddProgressBar(0, row.Height() - LineHeight, row.Width(), LineHeight, row);
        bar.Node.EachMoment(() => bar.SetProgress(ProgressOf(mission, game)));
    }
}
