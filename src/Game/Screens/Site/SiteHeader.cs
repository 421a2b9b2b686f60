using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using SkiaSharp;
using static Oravine.Core.LMConstants;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The site's surroundings, its name and figures. A tap on it opens the statistics.</summary>
public sealed class SiteHeader : Component
{
    private const float MapSize = 70, TextLeft = 98, MarkSize = 9, SignRoom = 20, ListMargin = 8;

    /// <summary>Where the site lies.</summary>
    private static readonly Drawing Ring = new("SiteMark", (canvas, size) =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White, Style = SKPaintStyle.Stroke, StrokeWidth = 1.25f };
        canvas.DrawCircle(size.X / 2, size.Y / 2, size.X / 2 - 1, paint);
    });

    private LMGame game = null!;
    private LMSite site = null!;
    private Label[] lines = null!;

    public void Show(LMGame game, LMSite site)
    {
        (this.game, this.site) = (game, site);
        AddMap();
        AddSign();
        lines = [AddLine(17, 21, 19), AddLine(38, 18), AddLine(55, 18), AddLine(72, 18)];
        Refresh();
    }

    public void Refresh()
    {
        var (figure, second, whereabouts) = Figures();
        lines[0].Text = LMLocalization.Language.Upper(site.Name);
        lines[1].Text = figure;
        lines[2].Text = second;
        lines[3].Text = whereabouts;
    }

    private (string, string, string) Figures() => site switch
    {
        LMMoon moon => (
            StringForKey("pop. %@", LMFormatPopulation(moon.Population)),
            StringForKey("hab. %@", LMFormatPopulation(moon.Habitations)),
            StringForKey("Size Class %@ (%@)", TRConstants.StringWithRomanNumeral((int)moon.Size), StringForKey(SizeName(moon.Size)))),
        LMCity city => (
            StringForKey("pop. %@ %@", LMFormatPopulation(city.Population),
                city.IsEvacuating(game) ? StringForKey("(EVACUATING)") : "").TrimEnd(),
            StringForKey("hab. %@", LMFormatPopulation(city.Habitations)),
            site.Whereabouts(game)),
        LMOutpost outpost => (
            StringForKey("%@ per min", LMFormatCurrencyWithPlus(outpost.OutpostRevenue(game))),
            outpost.Modules.Count == 1 ? StringForKey("1 mine") : StringForKey("%lu mines", NumberText.Of(outpost.Modules.Count)),
            site.Whereabouts(game)),
        LMVillage village => (StringForKey("pop. %@", LMFormatPopulation(village.Population)), village.ContactText(), site.Whereabouts(game)),
        _ => ("", "", ""),
    };

    private static string SizeName(LMPlanetSize size) => size switch
    {
        LMPlanetSize.Tiny => "Tiny",
        LMPlanetSize.Small => "Small",
        LMPlanetSize.Normal => "Average",
        LMPlanetSize.Large => "Large",
        _ => "Huge",
    };

    private void AddMap()
    {
        if (site is LMMoon)
        {
            var moon = UIKit.AddImage(20, 20, MapSize, MapSize, Node);
            moon.PictureName = "Icon_Moon";
            moon.Colour = LMColors.LMColorBlueGlow;
            moon.TakesTouches = false;
            return;
        }

        var place = Node.AddChild("MapView");
        UIKit.SetToRect(20, 20, MapSize, MapSize, place);
        var sky = AppDelegate.Instance.Sky;
        var map = place.Add<PlanetMap>();
        map.World = () => sky.Globe.WorldOrSketch;
        map.Shared = () => sky.Globe.Art.Shared;
        map.Levels = GameLook.LevelsOf(game);
        map.TakesTouches = false;
        var view = site.ViewArea(game);
        map.Part = new Rect((float)view.Left, (float)(1 - view.Top - view.Height), (float)view.Width, (float)view.Height);
        place.AddOutline(isWhite: false);

        var (across, down) = ((site.X - view.Left) / view.Width, (site.Y - view.Top) / view.Height);
        var mark = UIKit.AddImage((float)across * MapSize - MarkSize / 2, (float)down * MapSize - MarkSize / 2, MarkSize, MarkSize, place);
        mark.Drawing = Ring;
        mark.TakesTouches = false;
    }

    /// <summary>There is more to see behind a tap.</summary>
    private void AddSign()
    {
        var sign = UIKit.AddLabel(Frame.Width / 2 - SignRoom, 20, SignRoom - ListMargin, MapSize, Node, Lettering.Sign);
        (sign.Text, sign.TakesTouches) = (">", false);
    }

    private Label AddLine(float y, float height, float size = 14)
    {
        var line = UIKit.AddLabel(TextLeft, y, Frame.Width / 2 - TextLeft - SignRoom, height, Node);
        line.Style = line.Style with { Align = Align.MiddleLeft, Spacing = 0, Wraps = false, IsPlain = true };
        UIKit.SetLabelSize(line, size);
        line.TakesTouches = false;
        return line;
    }
}
