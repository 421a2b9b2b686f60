using System.Collections.Immutable;
using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>
/// One governor in a grid: his head before the colour of his tier, his level and skills in the lower corners, his city and his
/// boost in the upper ones.
/// </summary>
public sealed class GovernorCard(LMGame game, LMGovernor governor) : Component
{
    public const float Width = 87, Height = 120;

    private const float HeadTop = 16.5f, HexagonTop = 18, HexagonHeight = 84;
    private const float PlateSize = 17, PlateIcon = 10, PlateMargin = 5;
    private const float BadgeMargin = 3.5f, BadgeTop = 82.5f, BadgeHeight = 16.5f, SecondLine = 6, FootTop = 99, FootHeight = 16, LineHeight = 2;

    private static readonly Drawing UnknownBack = Shapes.Plate(Glass.Locked), UnknownHexagon = Shapes.Hexagon(Glass.Locked),
        Disc = Shapes.Disc(Glass.Usual);

    private static readonly Lettering BadgeText = new("Montserrat-Regular", 7.5f, Ideographs: 10), LevelText = new("Montserrat-Light", 14);

    /// <summary>Where the skills' signs stand, from the lower right corner, by their number: the last may stand on another.</summary>
    private static readonly ImmutableArray<Vector2>[] SkillPlaces =
        [[], [new(21, 18)], [new(35, 17), new(20, 17)], [new(32, 16), new(19, 16), new(19, 29)]];

    private static readonly float[] SkillSizes = [0, 14, 13, 11.5f];

    /// <summary>All that changes a card's look in one number: two cards of one number are alike.</summary>
    public static long KeyOf(LMGame game, LMGovernor governor) =>
        (((long)governor.Shards * 64 + (int)governor.Type) * 16 + governor.Level) * 16
        + (int)governor.PowerState(game) * 2 + (governor.HasBeenAssigned(game) ? 1 : 0);

    protected override void OnCreated()
    {
        var back = Node.Add<Image>();
        if (governor.HasBeenUnlocked()) back.PictureName = BackOf(governor.Tier);
        else
        {
            back.Drawing = UnknownBack;
            Picture(UnknownHexagon, 0, HexagonTop, Width, HexagonHeight);
        }

        GovernorPictures.AddHead(governor, 0, HeadTop, Width, Node);
        if (governor.Level > 0) AddMarks();
        if (governor.HasBeenUnlocked()) AddProgress();
        if (governor.CanBeUpgraded()) AddBadge(governor.Level > 0 ? "Ready to Upgrade!" : "Ready to Unlock!");
    }

    private static string BackOf(LMGovernorTier tier) => tier switch
    {
        LMGovernorTier.Rare => "GovernorBack_Purple",
        LMGovernorTier.Common => "GovernorBack_Blue",
        _ => "GovernorBack_Yellow",
    };

    private void AddMarks()
    {
        var level = UIKit.AddLabel(PlateMargin + 2, FootTop, Width / 3, FootHeight, Node, LevelText);
        (level.Text, level.Align, level.Colour, level.TakesTouches) =
            (TRConstants.StringWithRomanNumeral(governor.Level), Align.MiddleLeft, Tint.White, false);

        if (governor.HasBeenAssigned(game)) AddPlate("Icon_Government", PlateMargin, LMColors.LMColorBlueGlow);
        var power = governor.PowerState(game);
        if (power is GovernorPower.Boosting or GovernorPower.Resting)
        {
            AddPlate("Icon_Hurry", Width - PlateMargin - PlateSize,
                power == GovernorPower.Boosting ? LMColors.LMColorBlueGlow : LMColors.LMBarrenRed);
        }

        var skills = governor.EffectList().ToArray();
        for (var i = 0; i < skills.Length; i++)
        {
            var (place, size) = (SkillPlaces[skills.Length][i], SkillSizes[skills.Length]);
            AddSign(skills[i].Icon, Width - place.X, Height - place.Y - 3, size, GovernorPictures.ColourOf(skills[i].Tone));
        }
    }

    private void AddPlate(string icon, float x, Tint colour)
    {
        Picture(Disc, x, PlateMargin, PlateSize, PlateSize);
        const float inset = (PlateSize - PlateIcon) / 2;
        AddSign(icon, x + inset, PlateMargin + inset, PlateIcon, colour);
    }

    private void AddSign(string icon, float x, float y, float size, Tint colour)
    {
        var sign = UIKit.AddImage(x, y, size, size, Node);
        (sign.PictureName, sign.Colour, sign.TakesTouches) = (icon, colour, false);
    }

    /// <summary>At the highest level it is full.</summary>
    private void AddProgress()
    {
        var isComplete = governor.ShardsNeededForNextThreshold() < 0;
        var line = UIKit.AddProgressBar(3, Height - LineHeight - 1, Width - 6, LineHeight, Node);
        line.SetProgress(isComplete ? 1 : governor.ProgressToNextLevel());
        line.Track.TakesTouches = line.Bar.TakesTouches = false;
    }

    private void AddBadge(string text)
    {
        var plate = UIKit.AddImage(BadgeMargin, BadgeTop, Width - 2 * BadgeMargin, BadgeHeight, Node);
        (plate.Drawing, plate.TakesTouches) = (Badge, false);
        var label = UIKit.AddLabel(PlateMargin + 1, 0, plate.Node.Width() - 2 * (PlateMargin + 1), BadgeHeight, plate.Node, BadgeText);
        (label.Text, label.Colour, label.TakesTouches) = (StringForKey(text), Tint.Black, false);
        if (label.LineCount == 1) return;

        plate.Node.SetTop(-BadgeTop + SecondLine);
        plate.Node.SetHeight(BadgeHeight + SecondLine);
        label.Node.SetHeight(BadgeHeight + SecondLine);
    }

    private void Picture(Drawing drawing, float x, float y, float width, float height)
    {
        var picture = UIKit.AddImage(x, y, width, height, Node);
        (picture.Drawing, picture.KeepsAspect, picture.TakesTouches) = (drawing, false, false);
    }

    private static readonly Drawing Badge = Shapes.Plate(new Glass(
        "Governor_Badge", LMColors.LMColorBlueGlow, LMColors.LMColorBlueGlow, LMColors.LMColorBlueGlow, LMColors.LMColorBlueGlow));
}
