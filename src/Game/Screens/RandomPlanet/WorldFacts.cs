using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What is known of a made-up world before anybody lands: a caption on the left of each line, its figure on the right.</summary>
public static class WorldFacts
{
    private const float RowHeight = 21.6f, MoonsHeight = 27, Gap = 6, IconSize = 15, LineHeight = 0.75f;

    private static readonly Lettering Caption = new("Montserrat-Light", 12), Heading = new("Montserrat-Regular", 10, 15);

    public static string SizeOf(LMPlanetSize size) => StringForKey(size switch
    {
        LMPlanetSize.Tiny => "Tiny", LMPlanetSize.Small => "Small", LMPlanetSize.Normal => "Average", LMPlanetSize.Large => "Large", _ => "Huge",
    });

    public static void Show(LMGeneratedWorld world, Node parent)
    {
        var y = 0f;
        Row("Temperature", world.Heat(), " mK");
        Row("Pressure", world.AirPressure, " Pa");
        Row("Oxygen", world.OxygenContent, " ppm");
        Row("Sea Level", world.SeaLevel(), " cm");
        y += Gap;
        Row("Ideal Sea Level", world.IdealSeaLevel, " cm");
        Row("Elevation Range", world.ElevationRange, " cm");
        y += Gap / 2;

        if (world.Moons.Count > 0)
        {
            var moons = world.Moons.Select(moon => $"{moon.Name} ({SizeOf(moon.Size)})");
            var heading = Words("MOONS", 0, Heading, MoonsHeight);
            var names = Words("", heading.PreferredWidth + IconSize, Caption, MoonsHeight);
            names.Text = LMLocalization.Language.List(moons);
            names.Align = Align.MiddleRight;
            names.Colour = Tint.White;
            names.Wraps = true;
            y += MoonsHeight;
        }

        if (!world.HasNatives) return;
        var icon = UIKit.AddImage(0, y + (RowHeight - IconSize) / 2, IconSize, IconSize, parent);
        icon.PictureName = "Icon_Natives";
        icon.Colour = LMColors.LMColorBlueGlow;
        Words("Native Civilization Detected", IconSize + 6, Caption).Colour = Tint.White;

        void Row(string caption, double value, string unit)
        {
            Words(caption, 0, Caption);
            var figure = Words("", 0, Caption);
            figure.Text = NumberText.Of(value) + StringForKey(unit);
            figure.Align = Align.MiddleRight;
            figure.Colour = Tint.White;
            y += RowHeight;
            UIKit.AddImage(0, y - LineHeight, parent.Width(), LineHeight, parent).Colour = LMColors.LMColorBlueGlow.WithAlpha(0.18f);
        }

        Label Words(string text, float x, Lettering lettering, float height = RowHeight)
        {
            var label = UIKit.AddLabel(x, y, parent.Width() - x, height, parent);
            label.Text = StringForKey(text);
            lettering.SetOn(label);
            label.Align = Align.MiddleLeft;
            label.Wraps = false;
            return label;
        }
    }
}
