/*
 * Lets one try a world by hand, with sliders for its state, its turn and its light. The sliders
 * hold the truth: each late step writes their values to the sky and globe, so a change made to the
 * globe alone lasts only until then. Picking a world therefore goes the other way once, from the
 * globe's fresh levels back into the sliders. The space bar draws the same look again off screen,
 * larger and without a sky, and saves it to the desktop.
 */
using System.Numerics;
using Oravine.Engine;
using Oravine.Model;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>Any world in any state and light. The space bar saves it on a clear ground.</summary>
internal sealed class Stand(PlanetView sky) : Component
{
    private const float ListWidth = 150, LineHeight = 30, Margin = 10, SliderWidth = 120;
    private const int PictureSide = 2048;
    private const float GlobeShare = 0.8f, Scale = 1.2f;

    private static readonly string[] Worlds =
    [
        "Mercury", "Venus", "Earth", "Moon", "Mars", "Io", "Europa", "Ganymede", "Callisto", "Tethys", "Dione", "Rhea", "Titan", "Iapetus",
        "Miranda", "Ariel", "Umbriel", "Titania", "Oberon", "Triton", "Ceres", "Pluto", "Charon", "Makemake", "Eris", "Sedna", "Damu", "Aja",
        "Huanca", "Ruaumoko", "Asintmah", "Ostara", "Aranyani", "Vaalbara", "Rodinia", "Cambria", "Cretacea", "Dania", "Chibania", "Ultima",
        "Bacchus", "Pontus", "Lethe", "Ragnarok", "Boreas",
    ];

    /// <summary>
    /// In the order they were added; the count also gives the next free row.
    /// </summary>
    private readonly List<Slider> sliders = [];
    private Slider pressure = null!, oxygen = null!, water = null!, bioDepth = null!, bioSpread = null!, ice = null!;
    private Slider rotation = null!, lightX = null!, lightY = null!, glow = null!;
    /// <summary>
    /// Whether the space bar was down at the last step, so that holding it saves one picture and
    /// not one per step.
    /// </summary>
    private bool wasDown;

    protected override void OnStarted()
    {
        RowsTable.Add(new Rect(Frame.Width - ListWidth, Margin, ListWidth - Margin, Frame.Height - 2 * Margin), Node,
            () => [[.. Worlds.Select(world => new ListRow(world) { Key = world, Length = 24, Tapped = () => ResetPlanet(world) })]]);
        pressure = AddSlider("Pressure", 0, 2);
        oxygen = AddSlider("Oxygen", 0, 1);
        water = AddSlider("Water", 0, 1);
        bioDepth = AddSlider("Life, depth", 0, 1);
        bioSpread = AddSlider("Life, spread", 0, 1);
        ice = AddSlider("Ice", 0, 1);
        rotation = AddSlider("Rotation", 0, 360);
        lightX = AddSlider("Light, right", -180, 180);
        lightY = AddSlider("Light, up", -90, 90);
        glow = AddSlider("Glow", 0, 2);
        (lightX.Value, lightY.Value, glow.Value) = (-50, 28, 1);

        var flat = UIKit.AddToggleButton(Margin, Margin + sliders.Count * LineHeight, 80, 22, Node);
        flat.TextLabel.Text = "Flat";
        flat.Clicked += () => sky.Globe.ActivateFlatPlanet(flat.IsToggled);
        sky.Spin(0);
        // Has to come after the sliders are made, since it sets six of them.
        ResetPlanet("Mars");
    }

    protected override void OnLateStep()
    {
        sky.MoveTo(new GlobePlace(default, Scale, 0, lightY.Value), 0);
        sky.SunAngle = lightX.Value;
        sky.Globe.Longitude = rotation.Value;
        // The slider shows how much ice there is, while IceLevel falls as ice grows, hence the 1 -
        // here and again in ResetPlanet.
        sky.Globe.Levels = new PlanetLevels(water.Value, bioDepth.Value, bioSpread.Value, 1 - ice.Value, pressure.Value, oxygen.Value);
        sky.Globe.GlowIntensity = glow.Value;

        var isDown = Stage.Input.IsDown(Key.Space);
        if (isDown && !wasDown) Save();
        wasDown = isDown;
    }

    /// <summary>Bare, as it is found.</summary>
    private void ResetPlanet(string world)
    {
        // Loads the world at 0 percent of its ideal. The levels are then read back, or the next
        // late step would overwrite them with those of the world before. Rotation, light and glow
        // stay as they are.
        sky.Globe.PopulateWithPercentOfIdeal(world, 0);
        var levels = sky.Globe.Levels;
        (pressure.Value, oxygen.Value, water.Value) = ((float)levels.CloudLevel, (float)levels.CloudColorLevel, (float)levels.WaterLevel);
        (bioDepth.Value, bioSpread.Value, ice.Value) = ((float)levels.BioLevel, (float)levels.BioSpread, 1 - (float)levels.IceLevel);
    }

    private Slider AddSlider(string name, float min, float max)
    {
        // The first row lies at 10, the second at 40. The "Flat" button uses the same sum after
        // the last slider.
        var top = Margin + sliders.Count * LineHeight;
        var label = UIKit.AddLabel(Margin, top, 70, 20, Node);
        Lettering.SectionLine.SetOn(label);
        (label.Text, label.Align) = (name, Align.MiddleLeft);
        var slider = Prefabs.Slider(Node);
        UIKit.SetToRect(Margin + 74, top, SliderWidth, 20, slider.Node);
        (slider.Min, slider.Max) = (min, max);
        slider.Show();
        sliders.Add(slider);
        return slider;
    }

    private void Save()
    {
        // Does nothing as long as the globe has no world or no painter.
        if (sky.Globe is not { World: { } world, Art.Painter: { } painter }) return;
        var look = new GlobeLook(sky.Globe.Levels)
        {
            Turn = GlobeLook.Facing(rotation.Value, 0), Sun = sky.Globe.Sun, PlateTurn = sky.Globe.FlatPlanetEnabled ? 0 : null,
            GlowIntensity = glow.Value,
        };
        // The globe is centred with a radius of 819.2, so a clear margin is left round it.
        var painted = OffScreen.Paint(PictureSide, PictureSide, () =>
            painter.Draw(look, world, new Vector2(PictureSide / 2f), PictureSide * GlobeShare / 2, GlobeDetail.High));
        var now = Stage.Clock.LocalNow;
        // Named to the second: a second save within the same second replaces the first.
        var file = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.DesktopDirectory),
            $"OravinePlanetRender_{now.Year}-{now.Month}-{now.Day} at {now.Hour}.{now.Minute}.{now.Second}.png");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // The pixels come with the bottom row first. Premultiplied alpha is kept throughout, so
        // the ground stays clear and the rim blends on any background.
        using var upsideDown = SKImage.FromPixelCopy(new SKImageInfo(PictureSide, PictureSide, SKColorType.Rgba8888, SKAlphaType.Premul), painted.Pixels);
        using var picture = new SKBitmap(PictureSide, PictureSide, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(picture))
        {
            // Mirrors about the middle row: y becomes 2048 - y, which turns the picture upright.
            canvas.Scale(1, -1, 0, PictureSide / 2f);
            canvas.DrawImage(upsideDown, 0, 0, SKSamplingOptions.Default);
        }

        Studio.Save(picture, file);
        Console.WriteLine(file);
    }
}
