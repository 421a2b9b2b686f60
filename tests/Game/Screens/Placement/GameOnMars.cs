using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>
/// The program without a window, past the tutorial, on a Mars whose western quarter lies under a sea. Screens that
/// others lead to are empty here.
/// </summary>
internal sealed class GameOnMars : IDisposable
{
    private const int Columns = 64, Rows = 32;

    private readonly string folder = Directory.CreateTempSubdirectory("oravine").FullName;
    private readonly Headless ui = new();

    public GameOnMars()
    {
        WriteMaps();
        App = AppDelegate.Open(ui.Stage, folder, language: "English");
        foreach (var scene in new[] { "GameViewController", "ExamineCityViewController" }) ui.Stage.Scenes.StandIn(scene, _ => { });
        Hand.Wait(0.1);

        Game.TutorialStep = TutorialStep.Infinity;
        (Game.BaseHeat, Game.AirPressure, Game.BaseSeaLevel) = (290_000, 100_000, 0.3 * Game.ElevationRange);
        Wallet = 50_000;
    }

    public AppDelegate App { get; }
    public LMGame Game => App.CurrentGame!;
    public Hand Hand => ui.Hand;
    public Stage Stage => ui.Stage;
    public string Scene => ui.Stage.Scenes.Active;

    public double Wallet
    {
        get => App.Services.Fleet.FleetData.TotalResources;
        set => App.Services.Fleet.FleetData.TotalResources = value;
    }

    public T Open<T>(Func<T> make) where T : ViewController
    {
        Stage.Open(make);
        Hand.Wait(0.1);
        return Stage.First<T>()!;
    }

    /// <summary>On the canvas; the point is told in fractions from the node's upper left corner.</summary>
    public Vector2 On(string node, double x, double y)
    {
        var area = Stage.Find(node)!.Frame.OnCanvas;
        return new Vector2(area.X + (float)x * area.Width, area.Top - (float)y * area.Height);
    }

    /// <summary>Answers a popup once it can be answered.</summary>
    public void Answer(string caption)
    {
        Hand.Wait(0.6);
        Hand.Tap(caption);
        Hand.Wait(0.2);
    }

    public void Dispose()
    {
        ui.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private void WriteMaps()
    {
        var pixels = new byte[Columns * Rows * 4];
        for (var i = 0; i < pixels.Length; i++) pixels[i] = (byte)(i % 4 == 3 ? 255 : i / 4 % Columns < Columns / 4 ? 10 : 200);
        var textures = Directory.CreateDirectory(Path.Combine(folder, "Textures")).FullName;
        foreach (var map in new[] { TextureNames.Height, TextureNames.Diffuse, TextureNames.Normal })
            TextureFile.Write(Path.Combine(textures, TextureNames.TextureNameForPlanetAndMap("Mars", map, null)), new Texture(Columns, Rows, pixels));
    }
}
