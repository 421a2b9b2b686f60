using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>A window with the game's own sky, for what moves or is tried out by hand.</summary>
internal static class Live
{
    /// <param name="build">Gets the whole field. What stands on it starts once the planet has its place.</param>
    public static void Run(string title, Action<Node, PlanetView> build)
    {
        var maps = Directory.CreateTempSubdirectory("oravine-globe");
        var assets = Assets.Find();
        var stage = new Stage(new SystemClock(), new Screen(), assets);
        LMLocalization.Open(Path.Combine(assets.Folder, "texts"), () => "English", _ => { });
        using (var art = new PlanetArt(assets, new PlanetTextures(maps.FullName), () => SharedMaps.Load(assets)))
        using (var window = new GameWindow(stage, title, 1280, 720))
        {
            var sky = PlanetView.Open(stage.Kept, art);
            stage.Scenes.Add(title, root =>
            {
                var field = root.AddChild("Canvas").Add<Canvas>().Node.AddChild("SafeArea");
                field.Frame.FillParent();
                build(field, sky);
            });
            stage.Scenes.Load(title);
            window.Run();
            stage.Close();
        }

        maps.Delete(recursive: true);
    }
}
