using System.Collections.Immutable;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Hang on the screen's right edge beside a world that is won, one for each way in which it was.</summary>
internal static class VictoryRibbons
{
    private const float Top = 56, BadgeWidth = 122, BadgeHeight = 40, Width = 96, Height = 22, Gap = 4, Seconds = 0.25f, WordsFrom = 0.4f;

    private static readonly ImmutableArray<(string Picture, string Text, Func<LMVictoryHistory, string, bool> Has)> All =
    [
        ("Ribbon_Biospheres", "Biospheres", (victories, world) => victories.HasAchievedVictoryWithBiosphere(world)),
        ("Ribbon_Expert", "Expert", (victories, world) => victories.HasAchievedVictoryOnWorld(world, LMGameDifficulty.Expert)),
        ("Ribbon_Gaians", "Gaians", (victories, world) => victories.HasAchievedVictoryOnWorld(world, LMFaction.Gaians)),
        ("Ribbon_Sons", "Sons", (victories, world) => victories.HasAchievedVictoryOnWorld(world, LMFaction.Sons)),
        ("Ribbon_UNSA", "UNSA", (victories, world) => victories.HasAchievedVictoryOnWorld(world, LMFaction.UNSA)),
        ("Ribbon_Horizon", "Horizon", (victories, world) => victories.HasAchievedVictoryOnWorld(world, LMFaction.Horizon)),
        ("Ribbon_FFI", "FFI", (victories, world) => victories.HasAchievedVictoryOnWorld(world, LMFaction.FFI)),
    ];

    public static void Add(Node parent, string world, LMVictoryHistory victories)
    {
        if (!victories.HasAchievedVictoryOnWorld(world)) return;

        AddBadge(parent, LMConstants.LMFormatIncrementsToYear(victories.FastestVictoryOnWorld(world)));
        var top = Top + BadgeHeight + Gap + 2;
        foreach (var ribbon in All)
        {
            if (!ribbon.Has(victories, world)) continue;
            var place = AddRibbon(parent, top, Width, Height, ribbon.Picture);
            AddText(place, StringForKey(ribbon.Text), 0, Height, 9, Tint.White);
            top += Height + Gap;
        }
    }

    private static void AddBadge(Node parent, long years)
    {
        var lines = StringForKey("Fastest Victory\n%@ Years", NumberText.Of(years)).Split('\n');
        var place = AddRibbon(parent, Top, BadgeWidth, BadgeHeight, "Store_Badge");
        AddText(place, lines[0], 5, 13, 8, LMColors.LMColorBlueGlow);
        AddText(place, lines[^1], 17, 18, 13, Tint.White);
    }

    /// <summary>Its picture has the emblem on the left and room for words beside it.</summary>
    private static Node AddRibbon(Node parent, float top, float width, float height, string picture)
    {
        var ribbon = UIKit.AddImage(parent.Width() - width, top, width, height, parent);
        (ribbon.PictureName, ribbon.TakesTouches) = (picture, false);
        ribbon.Run(UIKit.AnimateInFromRight(Seconds, ribbon.Node, hasDelay: false, 0));
        return ribbon.Node;
    }

    private static void AddText(Node ribbon, string text, float y, float height, float size, Tint colour)
    {
        var left = ribbon.Width() * WordsFrom;
        var label = UIKit.AddLabel(left, y, ribbon.Width() - left - 4, height, ribbon, Lettering.SectionLine);
        label.Style = label.Style with { Align = Align.MiddleLeft, Size = size, MaxSize = size, Wraps = false };
        (label.Text, label.Colour, label.TakesTouches) = (text, colour, false);
    }
}
