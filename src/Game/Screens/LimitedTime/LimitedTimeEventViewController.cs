using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What an event asks for and pays: a card for each milestone, and one for the whole.</summary>
public sealed class LimitedTimeEventViewController(LMGame game, LMLimitedTimeEvent running, TRPopupView popup) : LMBaseCollectionViewController
{
    private const float Widest = 633, Height = 320, Margin = 13, Gap = 14, TextTop = 39, TextHeight = 36, CardsTop = 84, CardWidth = 141;
    private const float CardHeight = 155, Peep = 30, TimeTop = 246, TimeHeight = 22;

    private float cardWidth = CardWidth;

    /// <summary>Opens the open game's cards, unless they are seen already.</summary>
    public static void Open(Stage stage)
    {
        if (stage.First<LimitedTimeEventViewController>() is not null) return;
        if (stage.OpenGame() is not { IsLTE: true, LimitedTimeEvent: { } running } game) return;

        var ok = new PopupButton(StringForKey("Ok"));
        var popup = (LMPermissionPopup)stage.Show(new Popup(StringForKey(running.Title), StringForKey(running.Description), "", null,
            OtherGame(game) is { } other ? [ok, new(StringForKey("Return to Previous World"), () => AppDelegate.Instance.ContinueGame(other))] : [ok])
        {
            Size = (Math.Min(Widest, stage.ScreenWidth() - Margin), Height), IsCentred = true,
        });
        popup.ScrollView.Size = Lettering.Dialog.Size;
        UIKit.SetToRect(Margin * 4, TextTop, popup.PopupView.Width() - Margin * 8, TextHeight, popup.ScrollView.Node);
        popup.PopupView.AddChild("Milestones").Add(new LimitedTimeEventViewController(game, running, popup)).Build(popup.PopupView);
    }

    /// <summary>When there is nothing more to collect.</summary>
    public static void Close(Stage stage) => stage.First<LimitedTimeEventViewController>()?.Dismiss();

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections()
    {
        var details = new MilestoneDetails(Stage, game, running);
        yield return
        [
            .. running.Milestones.Select(milestone => Card(MilestoneCard.Of(milestone, game, running), () => details.Show(milestone))),
            Card(MilestoneCard.Of(running), details.Show),
        ];
    }

    private ListRow Card(MilestoneCard card, Action tapped) => new("")
    {
        Key = card.Id, Length = cardWidth, HasFrame = false, IsQuiet = true, Tapped = tapped, Content = new ListContent(card, card.Build),
    };

    private void Dismiss() => popup.DismissPopupAnimated(animated: true);

    /// <summary>The game that was played before this one.</summary>
    private static string? OtherGame(LMGame game) =>
        AppDelegate.Instance.Services.Games.SavedGamesList().Find(saved => saved.GameID != game.GameID)?.GameID;

    private void Build(Node panel)
    {
        var (room, cards) = (panel.Width() - 2 * Margin, running.Milestones.Count + 1);
        var fitting = (int)((room + Gap) / (CardWidth + Gap));

        // Of more than fit, the next one peeps in.
        if (cards > fitting) cardWidth = (room - Peep) / fitting - Gap;
        var width = Math.Min(room, cards * (cardWidth + Gap) - Gap);
        SetupCollectionView((panel.Width() - width) / 2, CardsTop, width, CardHeight, panel);
        CollectionView.Spacing = Gap;

        var time = panel.AddChild("CountdownLabel").Add<TRCountdownLabel>();
        UIKit.SetToRect(Margin, TimeTop, panel.Width() - 2 * Margin, TimeHeight, time.Node);
        time.ShouldWorkWhenPaused = true;
        var text = StringForKey("Time Left: @time").Replace("@time", "<color=#FFFFFF>@time</color>");
        var end = game.Surroundings.Epoch.OnDevice(running.EndDate.Value);
        time.SetBaseTextAndTargetDateWithStyle(end > Stage.Clock.UtcNow ? text : StringForKey("Event Complete"), end, TRDurationStringStyle.Clock);
        Lettering.Dialog.SetOn(time);
        time.TakesTouches = false;
    }
}
