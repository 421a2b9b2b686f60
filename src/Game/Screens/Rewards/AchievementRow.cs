using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>From left to right: its sign, name and condition, a remark, what it pays, and the button that pays.</summary>
internal static class AchievementRow
{
    public const float Length = 52;

    /// <summary>What a list has beyond that, names and remarks share.</summary>
    private const float UsualWidth = 700;

    private const float SignLeft = 12, SignSize = 36, SignInside = 18, NameLeft = 60, NameWidth = 226, NameTop = 5, NameHeight = 24;
    private const float LineTop = 28, LineHeight = 16, RemarkLeft = 294, RemarkWidth = 178;
    private const float RewardLeft = 480, RewardIcon = 14, RewardStep = 19, FigureLeft = 502, FigureWidth = 86;
    private const float ButtonLeft = 594, ButtonWidth = 94, ButtonHeight = 30, TickSize = 16;

    private static readonly Lettering Figure = new("Montserrat-Light", 12.5f);

    private static readonly Drawing Ring = Shapes.Disc(Glass.Empty), Ready = Shapes.Band(Glass.Row), Plain = Shapes.Band(new Glass("Row_Plain",
        Tint.Hex(0x16344D, 0.45f), Tint.Hex(0x060F1A, 0.6f), Tint.Clear, Tint.Clear));

    public static ListRow Of(AchievementRule rule, ClaimStatus status, Action receive) => new("")
    {
        Key = rule, HasFrame = false, CanTap = false, Length = Length,
        Content = new ListContent((rule, status), row => Fill(row, rule, status, receive)),
    };

    private static void Fill(Node row, AchievementRule rule, ClaimStatus status, Action receive)
    {
        var more = (row.Width() - UsualWidth) / 2;
        var back = UIKit.AddImage(0, 0, row.Width(), Length, row);
        (back.Drawing, back.KeepsAspect, back.TakesTouches) = (status == ClaimStatus.Available ? Ready : Plain, false, false);

        var ring = UIKit.AddImage(SignLeft, (Length - SignSize) / 2, SignSize, SignSize, row);
        (ring.Drawing, ring.TakesTouches) = (Ring, false);
        AddIcon(rule.Picture, SignLeft + (SignSize - SignInside) / 2, (Length - SignInside) / 2, SignInside, row).Colour = Tint.White;

        AddText(rule.Title, Lettering.RowTitle, Tint.White, new Rect(NameLeft, NameTop, NameWidth + more, NameHeight), row);
        AddText(rule.Condition, Lettering.RowLine, LMColors.LMColorBlueGlow, new Rect(NameLeft, LineTop, NameWidth + more, LineHeight), row);
        AddText(rule.Description, Lettering.RowLine, LMColors.Locked, new Rect(RemarkLeft + more, 0, RemarkWidth + more, Length), row);
        AddRewards(rule, 2 * more, row);

        if (status == ClaimStatus.Received)
        {
            AddIcon(ListRow.Tick, ButtonLeft + 2 * more + (ButtonWidth - TickSize) / 2, (Length - TickSize) / 2, TickSize, row);
            return;
        }

        var button = UIKit.AddLMButton(ButtonLeft + 2 * more, (Length - ButtonHeight) / 2, ButtonWidth, ButtonHeight, row);
        (button.Text, button.ClickKey) = (StringForKey("Receive"), rule);
        button.SetEnabled(status == ClaimStatus.Available);
        button.Clicked += receive;
    }

    private static void AddRewards(AchievementRule rule, float more, Node row)
    {
        var top = (Length - RewardStep * rule.Rewards.Length) / 2;
        foreach (var reward in rule.Rewards)
        {
            AddIcon(reward.Sign, RewardLeft + more, top + (RewardStep - RewardIcon) / 2, RewardIcon, row);
            AddText(NumberText.Of(reward.Total), Figure, Tint.White, new Rect(FigureLeft + more, top, FigureWidth, RewardStep), row);
            top += RewardStep;
        }
    }

    private static Image AddIcon(string picture, float x, float y, float size, Node row)
    {
        var icon = UIKit.AddImage(x, y, size, size, row);
        (icon.PictureName, icon.Colour, icon.TakesTouches) = (picture, LMColors.LMColorBlueGlow, false);
        return icon;
    }

    private static void AddText(string text, Lettering lettering, Tint colour, Rect place, Node row)
    {
        var label = UIKit.AddLabel(place.X, place.Y, place.Width, place.Height, row, lettering);
        (label.Text, label.Align, label.Colour, label.TakesTouches) = (StringForKey(text), Align.MiddleLeft, colour, false);
    }
}
