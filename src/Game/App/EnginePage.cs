using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using SkiaSharp;
using Color = Raylib_cs.Color;
using Raylib = Raylib_cs.Raylib;

namespace Oravine.Game;

/// <summary>Shows that the engine works: stars, a turning world, buttons that answer, two scripts.</summary>
public static class EnginePage
{
    private const float HexWidth = 78;
    private const float HexHeight = 86;

    private static readonly Drawing Hexagon = new("EnginePage.Hexagon", DrawHexagon);

    public static void Build(Node root)
    {
        var camera = root.AddChild("Camera").Add<Camera>();
        camera.Node.Pose.Position = new Vector3(0, 0, -10);
        var sun = root.AddChild("Sun").Add<Light>();
        sun.Node.Pose.Turn = Quaternion.CreateFromYawPitchRoll(0.8f, 0.5f, 0);
        root.AddChild("Stars").Add<Stars>().Node.Pose.Position = new Vector3(0, 0, 50);
        var world = root.AddChild("World").Add<World>();
        world.Node.Pose.Position = new Vector3(0.75f, 0, 0);
        world.Node.Pose.Scale = new Vector3(1.6f);

        var canvas = root.AddChild("Canvas");
        canvas.Add<Canvas>();
        Line(canvas, "A dead planet waits for you.", 292);
        Line(canvas, "一颗沉寂的星球在等着你。", 258);
        var pace = Line(canvas, "", 56, 11);
        void Turn(float degrees)
        {
            world.DegreesPerSecond = degrees;
            pace.Text = degrees == 0 ? "The world stands still" : $"The world turns {degrees:0}° a second";
        }

        Button(canvas, "Pause", "Icon_Pause_Off", 80, () => Turn(0));
        Button(canvas, "Turn", "Icon_Reload", 162, () => Turn(4));
        Button(canvas, "Hurry", "Icon_FastForward", 244, () => Turn(world.DegreesPerSecond + 20));
        Turn(4);
    }

    private static Label Line(Node canvas, string text, float height, float size = 20)
    {
        var label = Place(canvas, "Line", new Rect(40, height, 340, 30)).Add<Label>();
        label.Size = size;
        label.Align = Align.MiddleLeft;
        label.Text = text;
        return label;
    }

    private static void Button(Node canvas, string caption, string icon, float centre, Action clicked)
    {
        var plate = Place(canvas, caption, new Rect(centre - HexWidth / 2, 120, HexWidth, HexHeight)).Add<Image>();
        plate.Drawing = Hexagon;
        plate.HasClearCorners = true;
        var button = plate.Node.Add<Button>();
        button.Target = plate;
        button.Clicked += clicked;

        var sign = Place(plate.Node, "Icon", new Rect(HexWidth / 2 - 14, 40, 28, 28)).Add<Image>();
        sign.PictureName = icon;
        sign.TakesTouches = false;
        var label = Place(plate.Node, "Caption", new Rect(5, 20, HexWidth - 10, 14)).Add<Label>();
        label.Font = "Montserrat-Regular";
        label.Size = 8;
        label.Text = caption.ToUpperInvariant();
        label.TakesTouches = false;
    }

    private static Node Place(Node parent, string name, Rect area)
    {
        var node = parent.AddChild(name);
        node.Frame.AnchorAt(Vector2.Zero);
        node.Frame.Position = new Vector2(area.X, area.Y);
        node.Frame.Size = area.Size;
        return node;
    }

    private static void DrawHexagon(SKCanvas canvas, Vector2 size)
    {
        var reach = size / 2 - Vector2.One;
        using var corners = new SKPathBuilder();
        corners.AddPoly([.. Enumerable.Range(0, 6).Select(corner =>
        {
            var (x, y) = MathF.SinCos(corner * MathF.Tau / 6);
            return new SKPoint(size.X / 2 + x / 0.866f * reach.X, size.Y / 2 - y * reach.Y);
        })], true);
        using var shape = corners.Detach();
        using var round = SKPathEffect.CreateCorner(size.Y * 0.05f);
        using var paint = new SKPaint { IsAntialias = true, PathEffect = round };
        using var glass = Slope(size, new SKColor(0x1D, 0x3F, 0x5C, 166), new SKColor(0x06, 0x0F, 0x1A, 166));
        paint.Shader = glass;
        canvas.DrawPath(shape, paint);

        using var glow = Slope(size, new SKColor(0x81, 0xCD, 0xFF), new SKColor(0x81, 0xCD, 0xFF, 71));
        paint.Shader = glow;
        paint.Style = SKPaintStyle.Stroke;
        canvas.DrawPath(shape, paint);
    }

    private static SKShader Slope(Vector2 size, SKColor from, SKColor to) =>
        SKShader.CreateLinearGradient(default, new SKPoint(size.X, size.Y), [from, to], SKShaderTileMode.Clamp);

    private sealed class World : Component
    {
        public float DegreesPerSecond { get; set; }

        protected override void OnCreated()
        {
            var body = Node.Add<Body>();
            body.Mesh = Mesh.Sphere;
            body.Material.Textures["picture"] = Dust(512, 256);
        }

        protected override void OnStep() => Node.Pose.Rotate(Vector3.UnitY, DegreesPerSecond * Stage.Time.Delta);

        private static Texture Dust(int width, int height)
        {
            var heights = Noise.wrappedPerlinMapOfSizeAndContrast(new Chance(7), width, height, 1);
            var pixels = new byte[width * height * 4];
            for (var i = 0; i < heights.Length; i++)
            {
                var colour = Tint.Mix(Tint.Hex(0x5A2D1C), Tint.Hex(0xE0A070), heights[i]);
                pixels[4 * i] = (byte)(colour.R * 255);
                pixels[4 * i + 1] = (byte)(colour.G * 255);
                pixels[4 * i + 2] = (byte)(colour.B * 255);
                pixels[4 * i + 3] = 255;
            }

            return new Texture(width, height, pixels);
        }
    }

    private sealed class Stars : Scenery
    {
        private readonly (Vector2 At, float Light)[] stars = new (Vector2, float)[600];

        protected override void OnCreated()
        {
            var chance = new Random(1);
            for (var i = 0; i < stars.Length; i++)
                stars[i] = (new Vector2(chance.NextSingle(), chance.NextSingle()), MathF.Pow(chance.NextSingle(), 5));
        }

        protected override void Draw(View view)
        {
            foreach (var (at, light) in stars)
            {
                var shade = (byte)(50 + 200 * light);
                var size = new Vector2(1 + 1.4f * light) * view.Window.Y / 720;
                Raylib.DrawRectangleV(at * view.Window, size, new Color(shade * 4 / 5, shade * 9 / 10, shade, shade));
            }
        }
    }
}
