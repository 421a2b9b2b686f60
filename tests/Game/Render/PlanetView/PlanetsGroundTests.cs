using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

public sealed class PlanetsGroundTests : IDisposable
{
    private const string World = "Axiomea";

    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>A flat map in the interface shows the same textures, also in the frame in which the globe exchanges them.</summary>
    [Fact]
    public void A_globe_shows_the_ground_of_its_own_game_and_frees_what_it_no_longer_shows()
    {
        var maps = new PlanetTextures(folder);
        WorldSphere globe = null!;
        using var window = new WindowTest(root =>
        {
            root.AddChild("Camera").Add<Camera>();
            globe = root.AddChild("WorldSphere").Add<WorldSphere>();
            globe.Node.Pose.Position = new(0, 0, 10);
            globe.Art = new PlanetArt(root.Stage.Assets, maps, () => SharedMaps.Plain);
            var canvas = root.AddChild("Canvas");
            canvas.Add<Canvas>();
            var map = canvas.AddChild("Map").Add<PlanetMap>();
            map.Frame.Size = new(64, 32);
            (map.World, map.Shared) = (() => globe.World, () => globe.Art.Shared);
        }, 640, 360);

        var first = Shown("first");
        Assert.True(CardTexture.Has(first.Ground));
        Assert.Same(first, Shown("second"));

        var cooling = maps.CoolLava(World, Id("second"), 0.6);
        Assert.True(SpinWait.SpinUntil(() => cooling.IsCompleted, TimeSpan.FromSeconds(30)));
        Assert.True(Comes(() => globe.World != first), "the second game's lava isn't seen");
        Assert.False(CardTexture.Has(first.Ground));

        var second = globe.World!;
        Assert.NotSame(second, Shown("first"));
        Assert.NotEqual(ColoursOf("second"), ColoursOf("first"));
        Assert.False(CardTexture.Has(second.Ground));

        WorldTextures Shown(string game)
        {
            globe.Populate(World, WorldPreset.StartOf(World), gameID: Id(game));
            Assert.True(Comes(() => globe.World is not null));
            return globe.World!;
        }

        // Workers need real time, whatever the window's clock says.
        bool Comes(Func<bool> sight) => SpinWait.SpinUntil(() =>
        {
            window.Hand.Wait(0.05);
            return sight();
        }, TimeSpan.FromSeconds(30));

        byte[] ColoursOf(string game) => maps.Of(World, Id(game)).Maps.GetAwaiter().GetResult().Colour;

        static string Id(string game) => $"{World}-{game}";
    }
}
