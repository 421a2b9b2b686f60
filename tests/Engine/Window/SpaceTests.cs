using System.Numerics;
using Oravine.Engine;
using Raylib_cs;
using Camera = Oravine.Engine.Camera;

namespace Oravine.EngineTests;

public class SpaceTests
{
    private static Camera Camera(Node root, float z = -5)
    {
        var camera = root.AddChild("camera").Add<Camera>();
        camera.Node.Pose.Position = new Vector3(0, 0, z);
        return camera;
    }

    /// <summary>A square, one unit wide, that faces the viewer.</summary>
    private sealed class Tile(Color colour) : Scenery
    {
        protected override void Draw(View view)
        {
            var at = Node.Pose.InWorld;
            var size = new Vector2(view.PixelsPerLength(at) * Node.Pose.Scale.X);
            Raylib.DrawRectangleV(view.ToPixel(at) - size / 2, size, colour);
        }
    }

    private static Node Add(Node root, Vector3 at, Color colour)
    {
        var tile = root.AddChild("tile").Add(new Tile(colour)).Node;
        tile.Pose.Position = at;
        return tile;
    }

    [Fact]
    public void Things_stand_where_the_camera_says_and_hide_what_is_behind_them()
    {
        using var test = new WindowTest(root =>
        {
            Camera(root).Layers = ~(1u << 3);
            Add(root, new Vector3(0.5f, 0.5f, 0), Color.Red);
            Add(root, new Vector3(0.5f, 0.5f, 3), Color.Green).Pose.Scale = new Vector3(3);
            Add(root, new Vector3(0, 0, -1), Color.Blue).Layer = 3;
        }, 800, 400);
        using var image = test.Window.Photograph();
        using var seen = SkiaSharp.SKBitmap.FromImage(image);

        // One unit has 200 pixels; the near square's middle is 100 right of the centre and 100 above it.
        var told = test.Stage.First<Camera>()!.Look().ToPixel(new Vector3(0.5f, 0.5f, 0));
        Assert.True(Vector2.Distance(new Vector2(500, 100), told) < 0.01f);
        foreach (var (x, y, colour) in new[] { (402, 198, Color.Red), (598, 2, Color.Red), (398, 198, Color.Green), (602, 2, Color.Green) })
        {
            var pixel = seen.GetPixel(x, y);
            Assert.Equal((colour.R, colour.G, colour.B), (pixel.Red, pixel.Green, pixel.Blue));
        }
    }

    private sealed class Sketch(Action draws) : Scenery
    {
        protected override void Draw(View view) => draws();
    }

    [Fact]
    public void What_is_drawn_without_a_picture_gets_none_from_the_thing_behind_it()
    {
        var dark = new Texture(1, 1, [0, 0, 0, 255]);
        using var test = new WindowTest(root =>
        {
            Camera(root);
            root.AddChild("far").Add(new Sketch(() => Rlgl.SetTexture(CardTexture.Of(dark).Id))).Node.Pose.Position = Vector3.UnitZ;
            root.AddChild("near").Add(new Sketch(() =>
            {
                Rlgl.Begin(DrawMode.Quads);
                Rlgl.Color4ub(255, 255, 255, 255);
                Rlgl.Vertex2f(0, 0);
                Rlgl.Vertex2f(0, 400);
                Rlgl.Vertex2f(400, 400);
                Rlgl.Vertex2f(400, 0);
                Rlgl.End();
            }));
        }, 400, 400);
        using var image = test.Window.Photograph();
        using var seen = SkiaSharp.SKBitmap.FromImage(image);

        Assert.Equal(255, seen.GetPixel(100, 300).Red);
    }
}
