using System.Collections.Immutable;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Hang on the screen's right edge beside a world that is won, one for each way in which it was.</summary>
internal static class VictoryRibbons
{
    private const float Top = 56, BadgeWidth = 142, BadgeHeight = 40, BadgeWords = 50, Width = 118, Height = 22, Words = 34, Gap = 4, Seconds = 0.25f;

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
            AddText(place, StringForKey(ribbon.Text), Words, 0, Height, 9, Tint.White);
            top += Height + Gap;
        }
    }

    private static void AddBadge(Node parent, long years)
    {
        var lines = StringForKey("Fastest Victory\n%@ Years", NumberText.Of(years)).Split('\n');
        var place = AddRibbon(parent, Top, BadgeWidth, BadgeHeight, "Store_Badge");
        AddText(place, lines[0], BadgeWords, 5, 13, 8, LMColors.LMColorBlueGlow);
        AddText(place, lines[^1], BadgeWords, 17, 18, 13, Tint.White);
    }

    /// <summary>Its picture has the emblem on the left and room for words beside it.</summary>
    private static Node AddRibbon(Node parent, float top, float width, float height, string picture)
    {
        var ribbon = UIKit.AddImage(parent.Width() - width, top, width, height, parent);
        (ribbon.PictureName, ribbon.TakesTouches) = (picture, false);
        ribbon.Run(UIKit.AnimateInFromRight(Seconds, ribbon.Node, hasDelay: false, 0));
        return ribbon.Node;
    }

    private static void AddText(Node ribbon, string text, float x, float y, float height, float size, Tint colour)
    {
        var lettering = Lettering.SectionLine with { Size = size, Ideographs = size + 2 };
        var label = UIKit.AddLabel(x, y, ribbon.Width() - x - 4, height, ribbon, lettering);
        (label.Text, label.Align, label.Wraps, label.Colour, label.TakesTouches) = (text, Align.MiddleLeft, false, colour, false);
    }
}
