using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>All achievements with what they pay, over the dark planet. Its header leads to the gifts for every day.</summary>
public sealed class AchievementsPanel : PlanetPanel
{
    private const float Margin = 10, HeaderHeight = 52, IconLeft = 18, IconSize = 20, TitleLeft = 52, TitleWidth = 170;
    private const float ButtonWidth = 146, ButtonHeight = 26, ButtonsRight = 90, EmblemRight = 78, EmblemSize = 24, CloseSize = 44, DotSize = 7;

    private const int SeenAtOnce = 4;

    public override GlobePlace Place => GlobePlace.Horizon;

    private static string Today => App.Services.Surroundings.Epoch.CurrentDateString();

    protected override void Build()
    {
        UIKit.FillAtUsualSize(Node, isTall: true, canBeWider: true);
        AddHeader();
        var account = Game.Surroundings.Account;

        // Without the publisher nobody can share a picture.
        var rules = AchievementRules.All.RemoveAll(rule => rule.Number == AchievementRules.Shared
            && !App.Services.Online.Bridge.SharesPictures && account.ClaimStatusOf(rule) == ClaimStatus.None);
        var table = RowsTable.Add(new(Margin, HeaderHeight, Node.Width() - 2 * Margin, Node.Height() - HeaderHeight), Node, () =>
        [
            [.. rules.Select(rule => AchievementRow.Of(rule, account.ClaimStatusOf(rule), () => App.Services.Rewards.Receive(rule)))],
        ]);

        // What waits to be received is seen at once.
        var ready = rules.TakeWhile(rule => account.ClaimStatusOf(rule) != ClaimStatus.Available).Count();
        if (ready > SeenAtOnce && ready < rules.Length) table.ScrollY = (ready - 1) * (AchievementRow.Length + TableView.Gap);
    }

    private void AddHeader()
    {
        AddIcon("AchievementIcon", IconLeft, IconSize).Colour = LMColors.LMColorBlueGlow;
        var title = UIKit.AddLabel(TitleLeft, 0, TitleWidth, HeaderHeight, Node, Lettering.SectionHeading);
        (title.Text, title.Align, title.Colour, title.TakesTouches) = (StringForKey("Achievement"), Align.MiddleLeft, Tint.White, false);

        var (account, end) = (Game.Surroundings.Account, Node.Width() - ButtonsRight);
        var checkIn = AddGift("Check-in", end - 2 * ButtonWidth - Margin, () => account.CheckIn.IsOver, () => account.CheckIn.CanReceive(Today), CheckInPopup.Open);
        var signIn = AddGift("Monthly Sign-in", end - ButtonWidth, () => account.Calendar.IsOver && !CanMakeUp(account.Calendar),
            () => account.Calendar.IsWaiting(Today), SignInPopup.Open);
        Lettering.MakeEven(checkIn, signIn);

        AddIcon(Game.FactionIcon(), Node.Width() - EmblemRight, EmblemSize);
        UIKit.AddSignButton("X", Node.Width() - CloseSize, (HeaderHeight - CloseSize) / 2, CloseSize, Node, Screen.ClosePanel);
    }

    private static bool CanMakeUp(MonthlySignIn calendar) => calendar.HasMissed && App.Services.Surroundings.Films.CanPlay;

    private Image AddIcon(string picture, Length x, float size)
    {
        var icon = UIKit.AddImage(x, (HeaderHeight - size) / 2, size, size, Node);
        (icon.PictureName, icon.TakesTouches) = (picture, false);
        return icon;
    }

    /// <summary>Its button goes when all of it was received.</summary>
    /// <returns>The button's caption.</returns>
    private Label AddGift(string caption, Length x, Func<bool> isOver, Func<bool> isWaiting, Action<Stage> open)
    {
        var button = UIKit.AddLMButton(x, (HeaderHeight - ButtonHeight) / 2, ButtonWidth, ButtonHeight, Node);
        button.Text = StringForKey(caption);
        button.Clicked += () => open(Stage);

        var dot = UIKit.AddImage(ButtonWidth - DotSize / 2, 0, DotSize, DotSize, button.Node);
        dot.Node.SetTop(DotSize / 2); // its middle is the button's corner
        (dot.IsRound, dot.Colour, dot.TakesTouches) = (true, LMColors.RedDot, false);
        Node.EachMoment(() => (button.Node.IsOn, dot.Node.IsOn) = (!isOver(), isWaiting()));
        return button.Label!;
    }
}
