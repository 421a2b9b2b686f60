/*
 * Shows one warship's level, condition and story, with a button to buy it or the yard's two
 * buttons once it is owned. Build makes what stays, namely the plate, the defence style and the
 * carousel, and the carousel calls Show for each ship to rebuild the content on the plate.
 * Figures, locks and prices are read each frame, but whether the ship is owned is read only in
 * Show, so a purchase has to end in another Show. AddButton carries the purchases from the tap
 * through the offer to that rebuild. TaskViewControl takes its column and the ship's place from
 * the constants here.
 */
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>One warship: how good it is, what state it is in, and what the yard asks for its work.</summary>
public sealed class WarshipViewControl : FleetPanel
{
    public const float Left = 484, Width = SarShipScene.Right - Left;

    /// <summary>Arrows included.</summary>
    public static readonly Rect ShipPlace = new(88, 66, 380, 220);

    private const float Margin = 16, FigureTop = 27, BarTop = 61, StoryTop = 72, StoryHeight = 122, ClockTop = 196, ClockHeight = 22;
    /// <summary>
    /// Foot is measured inside the plate: 376 - 60 - 14 = 302. The lower button then starts at
    /// 266.5 and the upper one at 224.5, just below the clock, which ends at 218.
    /// </summary>
    private const float ButtonHeight = 35.5f, ButtonGap = 6.5f, Foot = SarShipScene.Foot - SarShipScene.Top - 14;

    /// <summary>Of a double click.</summary>
    private static readonly TimeSpan LatestSecondTap = TimeSpan.FromSeconds(0.5);

    private static readonly Lettering
        Caption = new("Montserrat-Light", 11.5f), Figure = new("Montserrat-ExtraLight", 22),
        Clock = new("Montserrat-Light", 13), Name = new("Montserrat-Light", 14);

    private ShipCarousel carousel = null!;
    private Node plate = null!;
    private Node? content;
    /// <summary>
    /// When something was last bought in this panel, by the stage's running clock; null before the
    /// first purchase. The buttons share it.
    /// </summary>
    private TimeSpan? paid;

    private Warship Ship => Fleet.Record.Ship(Scene.Shown);

    protected override void Build()
    {
        // Has to exist before the carousel, whose first Show hangs the content on it.
        plate = AddPlate(Left, SarShipScene.Top, Width, SarShipScene.Foot - SarShipScene.Top, Node).Node;
        var style = Node.AddChild("DefenseStyle").Add(new DefenseStyleViewControl(Fleet, new Rect(149, 348, 260, 28)));
        carousel = Node.AddChild("Carousel").Add(new ShipCarousel(Scene, ShipPlace, Show));
        // Both depend on the ship in view and on its being owned, which can change without a new
        // Build. The style is offered only for a guard that the player owns.
        Node.EachMoment(() =>
        {
            carousel.IsDim = !Ship.IsOwned;
            style.Node.IsOn = Ship is { Rule.IsGuard: true, IsOwned: true };
        });
        Repeat(nameof(Settle), 1, 1, Settle);
    }

    private void Settle()
    {
        // Most calls end here, so the content is rebuilt only when something was finished.
        if (Fleet.Settle(Scene.Shown) is not { } done) return;
        Scene.Tell(done.Text(), done.Title());
        Show();
    }

    /// <summary>Built anew for each ship, and when it is bought.</summary>
    private void Show()
    {
        // Takes the old buttons and their callbacks away before new ones are made for the ship now
        // in Scene.Shown.
        content?.DestroyNow();
        var (rule, width) = (Ship.Rule, Width - 2 * Margin);
        Scene.SetTitle(LMLocalization.Language.Upper(rule.LocalizedName), ShipPlace.Centre.X, 340);
        content = plate.AddChild("Ship");
        content.Frame.FillParent();

        AddWords(StringForKey("Level"), Margin, 10, width / 2, 16, Caption, content);
        AddWords(StringForKey("Condition"), Margin + width / 2, 10, width / 2, 16, Caption, content, Align.MiddleRight);
        AddWords("", Margin, FigureTop, width / 2, 28, Figure, content).Following(() => NumberText.Of(Ship.Level)).Colour = Tint.White;
        AddWords("", Margin + width / 2, FigureTop, width / 2, 28, Figure, content, Align.MiddleRight)
            .Following(() => NumberText.Percent(100 - Ship.Damage)).Colour = Tint.White;
        AddLevels();
        var condition = UIKit.AddProgressBar(Margin, BarTop, width, 1.5f, content);
        // Damage counts in hundredths: 30 gives a bar of 0.7, beside the 70 in the figure above
        // it. A wreck also changes the bar's colour.
        condition.Node.EachMoment(() =>
        {
            condition.SetProgress(1 - Ship.Damage / 100f);
            condition.SetBarColor(Ship.IsWrecked ? LMColors.LMBarrenRed : LMColors.LMColorBlueGlow);
        });

        var story = Prefabs.ScrollTextView(content);
        UIKit.SetToRect(Margin, StoryTop, width, StoryHeight, story.Node);
        (story.Label.Text, story.Label.Colour) = (StringForKey(rule.Story), Tint.White);
        // Decided once for each build. The Buy button and the yard never stand there together.
        if (Ship.IsOwned) AddYard(width);
        else AddButton(Foot - ButtonHeight, StringForKey("Buy"), () => Price.Credits(WarshipRule.Price),
            price => Fleet.Buy(Scene.Shown, price), Fleet.WhyNotBuy);
    }

    private void AddLevels()
    {
        const float barWidth = 18, gap = 4, height = 3;
        for (var level = 1; level <= WarshipRules.HighestLevel; level++)
        {
            // Reached is a copy for the callback. The loop has a single variable, so callbacks
            // that used level itself would all see its final value, one above the highest, and no
            // bar would light up. The bars are 22 apart: the third starts at 40 + 2 * 22 = 84.
            var (bar, reached) = (UIKit.AddImage(40 + (level - 1) * (barWidth + gap), FigureTop + 13, barWidth, height, content!), level);
            bar.Node.EachMoment(() => bar.Colour = LMColors.LMColorBlueGlow.WithAlpha(Ship.Level >= reached ? 1 : 0.25f));
        }
    }

    private void AddYard(float width)
    {
        var line = UIKit.AddImage(Margin, ClockTop - 3, width, 0.75f, content!);
        line.Colour = LMColors.LMColorBlueGlow.WithAlpha(0.3f);
        // The line and both texts below depend on UpgradeEnd, so they come and go together,
        // without a rebuild.
        content!.EachMoment(() => line.Node.IsOn = Ship.UpgradeEnd is not null);
        AddWords("", Margin, ClockTop, width * 0.62f, ClockHeight, Caption, content!)
            .Following(() => Ship.UpgradeEnd is null ? "" : StringForKey("Upgrade countdown"));
        AddWords("", Margin + width / 2, ClockTop, width / 2, ClockHeight, Clock, content!, Align.MiddleRight)
            .Following(() => Ship.UpgradeEnd is { } end ? TimeLeft(end) : "").Colour = Tint.White;

        // Only the upgrade passes a question, and so it goes through offer.Ask. The text is made
        // from the price it is handed and the time for the ship's present level.
        AddButton(Foot - 2 * ButtonHeight - ButtonGap, StringForKey("Upgrade"), () => Ship.UpgradePrice,
            price => Fleet.Upgrade(Scene.Shown, price), () => Fleet.WhyNotUpgrade(Scene.Shown),
            price => StringForKey("This upgrade will cost %@ and take %@.\n\nWould you like to begin it now?",
                price.ToString(), TRConstants.StringWithDurationAndStyle(
                    (int)WarshipRules.UpgradeTime(Ship.Level).TotalSeconds, TRDurationStringStyle.Abbreviated, hideZeroes: true)));

        // Where "Buy" stood: there a new ship finds nothing that it could need.
        AddButton(Foot - ButtonHeight, StringForKey("Repair"), () => Ship.RepairPrice,
            price => Fleet.Repair(Scene.Shown, price), () => Fleet.WhyNotRepair(Scene.Shown));
    }

    /// <summary>
    /// Full seconds, never below zero: 3725 gives 01:02:05, and a time already past gives 00:00:00.
    /// Hours aren't broken into days, so 90000 seconds give 25:00:00.
    /// </summary>
    internal static string TimeLeft(DateTime end)
    {
        var left = end - AppDelegate.Instance.Services.Surroundings.Clock.UtcNow;
        var seconds = Math.Max(0, (long)left.TotalSeconds);
        return $"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}";
    }

    /// <param name="question">Without one a tap pays: the price stands in the button.</param>
    private void AddButton(
        float top, string caption, Func<Price> price, Func<Price, Purchase> buy, Func<string?> whyNot, Func<Price, string>? question = null)
    {
        var button = UIKit.AddLMButton(Margin, top, Width - 2 * Margin, ButtonHeight, content!);
        var name = AddWords(caption, 12, 0, Width / 2, ButtonHeight, Name, button.Node);
        var cost = AddWords("", 0, 0, Width - 2 * Margin - 12, ButtonHeight, Clock, button.Node, Align.MiddleRight);
        // A price of zero leaves the place empty. The amount is multiplied for display only; the
        // offer gets the price as it is.
        cost.Following(() => price().Amount > 0 ? NumberText.Of(price().Amount * LMConstants.LMCurrencyModifier) : "");
        button.Node.EachMoment(() =>
        {
            button.IsLocked = whyNot() is not null;
            (name.Colour, cost.Colour) = button.IsLocked ? (LMColors.OnLocked, LMColors.OnLocked) : (Tint.White, LMColors.LMColorBlueGlow);
        });
        button.Clicked += () =>
        {
            // Buying puts Repair where Buy stood, so the second tap of a double click would land
            // on it and could pay again. Before the first purchase paid is null, the comparison is
            // false and the tap counts.
            if (Stage.Clock.Running - paid < LatestSecondTap) return;

            // Asked again at the tap, because the reason is needed here as text, while the lock
            // only needs to know that there is one.
            if (whyNot() is { } reason)
            {
                Scene.Tell(reason);
                return;
            }

            var offer = new Offer(Ship.Rule.LocalizedName, Stage.OpenGame()!.FactionIcon(), price,
                question ?? (read => StringForKey("This costs %@ now. Do you still want it?", read.ToString())), buy)
            {
                IsForPausedGames = true,
                Done = () =>
                {
                    // Stamped before Show puts new buttons under the player's finger.
                    paid = Stage.Clock.Running;
                    Show();
                },
            };
            // Judged by the parameter and not by the offer's text, which is filled in either way.
            // Without a question the offer is accepted at the price read at this moment.
            if (question is null) offer.Accept(Stage, price());
            else offer.Ask(Stage);
        };
    }
}
