using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The worlds of one place, this device or the cloud, as they look now: the one played last above the others.</summary>
/// <param name="icon">As its name, of the place.</param>
/// <param name="saved">When the newest of them was.</param>
/// <param name="foot">Room that stays free below them.</param>
internal sealed class CloudCard(string icon, string name, DateTime? saved, IReadOnlyList<LMSavedGameSummary> worlds, float foot) : Component
{
    private const float Margin = 10, HeaderHeight = 28, Planet = 84, RowHeight = 24, SmallPlanet = 20, DateWidth = 130, ShareWidth = 44;

    private float top = HeaderHeight;

    private float Inside => Frame.Width - 2 * Margin;

    protected override void OnCreated()
    {
        Node.Add<Image>().Drawing = Shapes.Plate(Glass.Empty);
        UIKit.AddImage(Margin, 6, 16, 16, Node).PictureName = icon;
        AddText(StringForKey(name), Margin + 24, 4, Inside - 24 - DateWidth, 20, Lettering.Dialog, Tint.White);
        if (saved is { } day)
        {
            AddText(DayOf(day, isLong: true), Margin + Inside - DateWidth, 4, DateWidth, 20, Lettering.SectionLine, LMColors.LMColorBlueGlow)
                .Align = Align.MiddleRight;
        }

        AddLine();
        if (worlds.Count == 0)
        {
            AddText(StringForKey("No Saved Games"), Margin, top + 4, Inside, RowHeight, Lettering.SectionLine, LMColors.Locked);
            return;
        }

        AddMain(worlds[0]);
        AddLine();
        AddOthers();
    }

    private void AddMain(LMSavedGameSummary world)
    {
        AddPlanet(world, Margin, top + 4, Planet);
        var (left, width) = (Margin + Planet + 14, Inside - Planet - 14);
        AddText(StringForKey(world.PlanetName), left, top + 8, width, 26, Lettering.SectionHeading, Tint.White);
        AddText(StringForKey(world.Habitability), left, top + 34, width, 16, Lettering.SectionLine, LMColors.LMColorBlueGlow);
        AddText(Share(world), left, top + 54, ShareWidth, 22, Lettering.RowTitle, Tint.White);
        AddText(DayOf(world.SavedDate, isLong: false), left + ShareWidth, top + 56, width - ShareWidth, 20, Lettering.SectionLine, Tint.White)
            .Align = Align.MiddleRight;
        UIKit.AddProgressBar(left, top + 80, width, 2, Node).SetProgress((float)world.Independence);
        top += Planet + 8;
    }

    private void AddOthers()
    {
        top += 2;
        var room = (int)((Frame.Height - top - foot) / RowHeight);
        var shown = worlds.Count - 1 <= room ? worlds.Count - 1 : room - 1;
        foreach (var world in worlds.Skip(1).Take(shown))
        {
            AddPlanet(world, Margin, top + 2, SmallPlanet);
            var left = Margin + SmallPlanet + 10;
            AddText(StringForKey(world.PlanetName), left, top, Inside - DateWidth - ShareWidth, RowHeight, Lettering.Dialog, Tint.White);
            AddText(DayOf(world.SavedDate, isLong: false), Margin + Inside - ShareWidth - DateWidth, top, DateWidth, RowHeight,
                Lettering.SectionLine, LMColors.LMColorBlueGlow);
            AddText(Share(world), Margin + Inside - ShareWidth, top, ShareWidth, RowHeight, Lettering.Dialog, Tint.White).Align = Align.MiddleRight;
            top += RowHeight;
        }

        var text = worlds.Count == 1 ? StringForKey("No Other Saved Games")
            : shown < worlds.Count - 1 ? StringForKey("and %@ more", NumberText.Of(worlds.Count - 1 - shown))
            : "";
        if (text != "") AddText(text, Margin, top, Inside, RowHeight, Lettering.SectionLine, LMColors.Locked);
    }

    private void AddPlanet(LMSavedGameSummary world, float x, float y, float side) =>
        UIKit.AddImage(x, y, side, side, Node).Node.Add<WorldPicture>()
            .Show(world.PlanetName, GameLook.LevelsOf(world), AppDelegate.Instance.Services.Planets);

    private void AddLine()
    {
        var line = UIKit.AddImage(Margin, top, Inside, 1, Node);
        line.Colour = LMColors.LMColorBlueGlow.WithAlpha(0.35f);
    }

    private Label AddText(string text, float x, float y, float width, float height, Lettering lettering, Tint colour)
    {
        var label = UIKit.AddLabel(x, y, width, height, Node);
        lettering.SetOn(label);
        (label.Text, label.Colour, label.Align, label.TakesTouches) = (text, colour, Align.MiddleLeft, false);
        return label;
    }

    private static string Share(LMSavedGameSummary world) =>
        Lettering.Glowing(NumberText.InPercent(Lettering.White(NumberText.Of(Math.Floor(world.Independence * 100)))));

    private string DayOf(DateTime utc, bool isLong)
    {
        var (day, language) = (TimeZoneInfo.ConvertTimeFromUtc(utc, Stage.Clock.Zone), LMLocalization.Language);
        return isLong ? day.ToLocalizedString() : day.ToString(language.LongDate, language.Dates);
    }
}
