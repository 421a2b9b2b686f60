using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>
/// All about one governor, and what can be done with him. It stays open while the player acts, follows the clock, and leads on to
/// the next governor.
/// </summary>
public sealed class GovernorPopup : TRPopupView
{
    private const float WidthPart = 0.9f, HeightPart = 0.8f, Widest = 648, Highest = 324, LeastGap = 4;
    private const float Margin = 14, Gap = 10, ButtonHeight = 30, SecondsToSettle = 0.5f;
    private const float TitleTop = 8, TitleHeight = 28, ArrowSize = 28, TextTop = 46;
    private const float HeadLeft = 22, HeadTop = 43, LargestHead = 180, BelowHead = 57, LineInset = 7;
    private const float PlateSize = 27, EmblemSize = 16;

    private static readonly Drawing Disc = Shapes.Disc(Glass.Usual), Stranger = Shapes.Hexagon(Glass.Locked);
    private static readonly Outline Edge = new(Tint.White.WithAlpha(0.35f));

    private LMGame game = null!;
    private LMGovernor governor = null!;
    private List<LMGovernor> others = [];
    private Node content = null!;
    private (LMGovernor, int Level, int Cards, GovernorPower, LMCity?) shown;
    private TimeSpan changed;
    private Vector2 aside;

    private bool IsKnown => governor.Level > 0;

    /// <param name="others">Among whom the arrows lead on, in their order.</param>
    public static GovernorPopup Open(Stage stage, LMGame game, LMGovernor governor, List<LMGovernor> others)
    {
        var popup = New<GovernorPopup>(stage);
        (popup.game, popup.governor, popup.others) = (game, governor, others);
        popup.InitWithSize(
            Math.Min(Widest, stage.ScreenWidth("SafeArea") * WidthPart), Math.Min(Highest, stage.ScreenHeight("SafeArea") * HeightPart));
        popup.PopupView.Get<Image>()!.Drawing = Night.Panel;
        popup.Node.EachMoment(popup.Refresh);
        popup.Node.EachMoment(popup.MakeRoom);
        popup.Show();
        return popup;
    }

    private void Refresh()
    {
        var now = (governor, governor.Level, governor.Shards, governor.PowerState(game), governor.AssignedCity(game));
        if (now == shown) return;

        (shown, changed) = (now, Stage.Clock.Running);
        if (content is not null) content.DestroyNow();
        content = PopupView.AddChild("Content");
        UIKit.SetToRect(0, 0, PopupView.Width(), PopupView.Height(), content);
        AddHead();
        AddArrows();
        if (IsKnown) Tell();
        else if (governor.HasBeenUnlocked()) Hide("Unlock", (StringForKey("Unlock"), Unlock));
        else Hide("Unknown Governor", (StringForKey("Ok"), DismissPopup));
    }

    /// <summary>For the guide, who would cover the answers. Where the screen is low, it gets a little smaller above him.</summary>
    private void MakeRoom()
    {
        var (size, screen) = (PopupView.Frame.Size, Stage.ScreenHeight());
        var room = screen - 2 * LeastGap - (Stage.First<LMMultipleMessagePopup>() is null ? 0 : LMMultipleMessagePopup.Height);
        var part = Math.Min(1, room / size.Y);
        var way = new Vector2((1 - part) * size.X / 2, Math.Max(0, (screen - size.Y) / 2 - LeastGap - room + part * size.Y));
        if (way == aside) return;

        foreach (var view in new[] { GlowView, PopupView })
        {
            view.Frame.Scale = new Vector2(part);
            view.Frame.Position += way - aside;
        }

        aside = way;
    }

    /// <summary>A face that nobody has seen yet.</summary>
    private void Hide(string title, (string, Action) answer)
    {
        AddTitle(StringForKey(title));
        var text = UIKit.AddLabel(TextLeft, HeadTop, TextWidth, HeadSize, content, Lettering.PopupText);
        (text.Text, text.Colour, text.TakesTouches) = (StringForKey("This governor has not been unlocked yet."), Tint.White, false);
        AddButtons(answer);
    }

    private void Tell()
    {
        AddTitle(StringForKey(governor.Rule.Name));
        AddFaction();
        AddLevel();
        var text = content.AddChild("Description");
        UIKit.SetToRect(TextLeft, TextTop, TextWidth, Foot - TextTop - Gap, text);
        text.Add(new GovernorText(game, governor));

        var buttons = AddButtons(
            governor.HasBeenAssigned(game) ? (StringForKey("Unassign"), Unassign) : (StringForKey("Assign"), Assign),
            governor.CanBeUpgraded() ? (StringForKey("Upgrade"), Upgrade) : (StringForKey("Ok"), DismissPopup),
            (StringForKey("Power Boost"), null));
        PowerButton.Set(buttons[^1], game, governor, () => Act(Boost));
    }

    /// <summary>Where the screen is low, it leaves room for the level below it.</summary>
    private float HeadSize => Math.Min(LargestHead, Foot - HeadTop - BelowHead);

    private float TextLeft => HeadLeft + HeadSize + 2 * Margin;
    private float TextWidth => content.Width() - TextLeft - Margin;
    private float Foot => content.Height() - Margin - ButtonHeight;

    private void Unlock()
    {
        governor.Unlock(game);
        Stage.ShowFlare(seconds: 1);
        Refresh();
        Stage.ShowTutorialStep(TutorialStep.GovernorUse, "Using Governors",
        [
            "Each Governor can be assigned to one city per world, and has an effect that constantly boosts a particular metric.",
            "Many also have a Power Boost, which allows them to dramatically increase their effect for a short time.",
            "Future cards for this Governor will allow them to level up, increasing their effects and boosts.",
            "For now, go ahead and assign this Governor to your first city to start getting their effects.",
        ]);
    }

    private void Upgrade()
    {
        governor.Upgrade(game);
        Stage.ShowFlare(seconds: 1);
    }

    private void Assign()
    {
        if (game.Paused) Stage.ShowPausedPopup();
        else GovernorCitiesListTableViewController.ShowCityAssignmentList(Stage, game, governor);
    }

    private void Unassign()
    {
        if (game.Paused) Stage.ShowPausedPopup();
        else governor.Unassign(game);
    }

    private void Boost()
    {
        if (game.Paused) Stage.ShowPausedPopup();
        else governor.ActivatePower(game, shouldShowPopup: true);
    }

    /// <summary>The second tap of two was meant for what stood there before.</summary>
    private void Act(Action action)
    {
        if (Stage.Clock.Running - changed < TimeSpan.FromSeconds(SecondsToSettle)) return;

        action();
        if (IsAlive) Refresh();
    }

    private void AddTitle(string text)
    {
        var title = UIKit.AddLabel(ArrowSize + 2 * Margin, TitleTop, content.Width() - 2 * (ArrowSize + 2 * Margin), TitleHeight, content);
        Lettering.PopupTitle.SetOn(title);
        (title.Text, title.Colour, title.TakesTouches) = (text, Tint.White, false);
    }

    private void AddHead()
    {
        if (governor.HasBeenUnlocked())
        {
            var hexagon = UIKit.AddImage(HeadLeft, HeadTop, HeadSize, HeadSize, content);
            (hexagon.PictureName, hexagon.TakesTouches) = (IsKnown ? governor.Portrait() : governor.TierHex(), false);
        }
        else
        {
            var hexagon = UIKit.AddImage(HeadLeft, HeadTop + 2, HeadSize, HeadSize - 4, content);
            (hexagon.Drawing, hexagon.TakesTouches) = (Stranger, false);
        }

        if (!IsKnown) GovernorPictures.AddHead(governor, HeadLeft, HeadTop, HeadSize, content).Outline = Edge;
    }

    private void AddFaction()
    {
        if (governor.FactionIcon() is not { Length: > 0 } emblem) return;

        var plate = UIKit.AddImage(Margin, TextTop, PlateSize, PlateSize, content);
        (plate.Drawing, plate.TakesTouches) = (Disc, false);
        const float inset = (PlateSize - EmblemSize) / 2;
        var sign = UIKit.AddImage(inset, inset, EmblemSize, EmblemSize, plate.Node);
        (sign.PictureName, sign.TakesTouches) = (emblem, false);
    }

    private void AddLevel()
    {
        var top = HeadTop + HeadSize + 2;
        AddLine(top, 20, Lettering.Dialog, StringForKey("Level %@", TRConstants.StringWithRomanNumeral(governor.Level)));
        if (governor.ShardsNeededForNextThreshold() < 0) return;

        UIKit.AddProgressBar(HeadLeft + LineInset, top + 23, HeadSize - 2 * LineInset, 2, content).SetProgress(governor.ProgressToNextLevel());
        AddLine(top + 28, 14, Lettering.SectionLine, StringForKey("%@ / %@",
            NumberText.Of(governor.ShardsAboveThreshold()), NumberText.Of(governor.ShardsNeededForNextThreshold())));
    }

    private void AddLine(float top, float height, Lettering lettering, string text)
    {
        var line = UIKit.AddLabel(HeadLeft, top, HeadSize, height, content, lettering);
        (line.Text, line.Colour, line.TakesTouches) = (text, Tint.White, false);
    }

    private void AddArrows()
    {
        var place = others.IndexOf(governor);
        if (place > 0) AddArrow("<", Margin, place - 1);
        if (place < others.Count - 1) AddArrow(">", content.Width() - Margin - ArrowSize, place + 1);
    }

    private void AddArrow(string sign, float x, int place)
    {
        UIKit.AddSignButton(sign, x, TitleTop, ArrowSize, content, () =>
        {
            governor = others[place];
            Refresh();
        });
    }

    private TRButton[] AddButtons(params (string Caption, Action? Tapped)[] answers)
    {
        var width = (content.Width() - 2 * Margin + Gap) / answers.Length - Gap;
        var buttons = answers.Select((answer, i) =>
        {
            var button = UIKit.AddLMButton(Margin + i * (width + Gap), Foot, width, ButtonHeight, content);
            button.Text = answer.Caption;
            if (answer.Tapped is { } tapped) button.Clicked += () => Act(tapped);
            return button;
        }).ToArray();
        Lettering.MakeEven([.. buttons.Select(button => button.Label!)]);
        return buttons;
    }
}
