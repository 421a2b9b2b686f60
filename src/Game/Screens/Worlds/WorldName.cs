using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What stands under a world on the line: its name, how far its newest game has brought it, and what lies there.</summary>
internal static class WorldName
{
    private const float Gap = 14, LowerBy = 26, Width = 110, NameHeight = 20, LineHeight = 14, IconSize = 12, GapAbovePurse = 5;

    /// <param name="look">Asked again and again: games come and go.</param>
    /// <param name="largest">The radius of the largest world on the line: all names stand below it.</param>
    /// <param name="isLow">In a crowd neighbours stand at two heights, on hairlines.</param>
    /// <returns>Where it ends, from above.</returns>
    public static float Add(Node parent, Func<LineWorld> look, Vector2 middle, float largest, bool isLow)
    {
        var top = middle.Y + largest + Gap + (isLow ? LowerBy : 0);
        var left = Math.Clamp(middle.X - Width / 2, 0, parent.Width() - Width);

        var (name, line) = (AddLine(top, NameHeight, Lettering.RowTitle), AddLine(top + NameHeight, LineHeight, Lettering.WorldState));
        name.Text = StringForKey(look().Name);
        line.Node.EachMoment(() =>
        {
            var state = StateOf(look());
            name.Colour = state == "" ? LMColors.Locked : Tint.White;
            line.Colour = state switch
            {
                "" => LMColors.Locked.WithAlpha(0.7f),
                "Paradise" => LMColors.LMParadiseGreen,
                _ => LMColors.LMColorBlueGlow,
            };
            line.Text = LMLocalization.Language.Upper(StringForKey(state == "" ? "Not open" : state));
        });
        AddCredits(parent, look, left + Width / 2, top + NameHeight + LineHeight + GapAbovePurse);
        return top + NameHeight + 2 * LineHeight + GapAbovePurse;

        Label AddLine(float y, float height, Lettering lettering)
        {
            var label = UIKit.AddLabel(left, y, Width, height, parent, lettering);
            label.Wraps = false;
            label.TakesTouches = false;
            return label;
        }
    }

    private static void AddCredits(Node parent, Func<LineWorld> look, float middle, float top)
    {
        var app = AppDelegate.Instance;
        var purses = new WorldPurses(app.Services.Games, app.Services.Fleet, () => app.CurrentGame);
        var icon = UIKit.AddImage(0, top + 1, IconSize, IconSize, parent);
        icon.PictureName = "Currency_Credits";
        icon.Colour = LMColors.LMColorBlueGlow;
        icon.TakesTouches = false;
        var figure = UIKit.AddLabel(0, top, Width, LineHeight, parent, Lettering.SectionLine);
        figure.Style = figure.Style with { Align = Align.MiddleLeft, HasEvenFigures = true, Wraps = false };
        figure.TakesTouches = false;
        figure.Node.EachMoment(() =>
        {
            var isPlayed = look().GameID is not null;
            figure.Colour = isPlayed ? Tint.White : LMColors.Locked.WithAlpha(0.7f);
            figure.Text = NumberText.Of(isPlayed ? purses.On(look().Name) * LMConstants.LMCurrencyModifier : 0);
            var width = IconSize + 4 + figure.PreferredWidth;
            icon.Node.SetLeft(middle - width / 2);
            figure.Node.SetLeft(middle - width / 2 + IconSize + 4);
        });
    }

    /// <summary>In English; empty where nobody has played.</summary>
    private static string StateOf(LineWorld world)
    {
        var app = AppDelegate.Instance;
        if (world.GameID is null) return "";
        if (app.CurrentGame is { } open && open.GameID == world.GameID) return open.HabitabilityDesc();
        return app.Services.Games.MostRecentSavedGameFromPlanet(world.Name) is { Habitability: not "" and var told } ? told : "Barren";
    }
}
