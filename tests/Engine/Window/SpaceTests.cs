using System.Numerics;
using Oravine.Engine;
using Raylib_cs;
using Camera = Oravine.Engine.Camera;
using Mesh = Oravine.Engine.Mesh;

namespace Oravine.EngineTests;

public class SpaceTests
{
    private static Camera Camera(Node root, float z = -5)
    {
        var camera = root.AddChild("camera").Add<Camera>();
        camera.Node.Pose.Position = new Vector3(0, 0, z);
        return camera;
    }

    private static Body Body(Node root, Mesh mesh, Vector3 at, uint colour)
    {
        var body = root.AddChild("body").Add<Body>();
        body.Node.Pose.Position = at;
        body.Mesh = mesh;
        var (red, green, blue) = ((byte)(colour >> 16), (byte)(colour >> 8), (byte)colour);
        body.Material.Textures["picture"] = new Texture(1, 1, [red, green, blue, 255]);
        return body;
    }

    [Fact]
    public void A_lit_ball_stands_where_the_camera_says_and_hides_what_is_behind_it()
    {
        using var test = new WindowTest(root =>
        {
            Camera(root);
            Body(root, Mesh.Sphere, new Vector3(0.5f, 0.5f, 0), 0xFF0000);
            Body(root, Mesh.Quad, new Vector3(0.5f, 0.5f, 3), 0x00FF00).Node.Pose.Scale = new Vector3(1.2f);
            var hidden = Body(root, Mesh.Quad, default, 0x0000FF);
            hidden.Node.Layer = 3;
            root.GetBelow<Camera>()!.Layers = ~(1u << 3);
        }, 800, 400);
        using var image = test.Window.Photograph();
        using var seen = SkiaSharp.SKBitmap.FromImage(image);

        // One unit has 200 pixels; the ball's middle is 100 right of the centre and 100 above it.
        var told = test.Stage.First<Camera>()!.Look().ToPixel(new Vector3(0.5f, 0.5f, 0));
        Assert.True(Vector2.Distance(new Vector2(500, 100), told) < 0.01f);
        Assert.True(seen.GetPixel(500, 100).Red > 240);
        Assert.InRange(seen.GetPixel(580, 100).Red, 100, 200);
        Assert.Equal(0, seen.GetPixel(500, 100).Green);
        Assert.True(seen.GetPixel(610, 100).Green > 240);
        Assert.Equal(0, seen.GetPixel(400, 200).Blue);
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
