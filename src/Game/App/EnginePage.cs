using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>Shows that the engine works: stars, a turning world, buttons that answer, two scripts.</summary>
public static class EnginePage
{
    public static void Build(Node root)
    {
        var camera = root.AddChild("Camera").Add<Engine.Camera>();
        camera.Node.Pose.Position = new Vector3(0, 0, -10);
        var sun = root.AddChild("Sun").Add<Light>();
        sun.Node.Pose.Turn = Quaternion.CreateFromYawPitchRoll(0.9f, 0.5f, 0);

        root.AddChild("Stars").Add<Stars>().Node.Pose.Position = new Vector3(0, 0, 50);
        var world = root.AddChild("World").Add<Turning>();
        world.Node.Pose.Position = new Vector3(0.75f, 0, 0);
        world.Node.Pose.Scale = new Vector3(1.5f);

        var canvas = root.AddChild("Canvas");
        canvas.Add<Canvas>();
        Line(canvas, "A dead planet waits for you.", 250);
        Line(canvas, "一颗沉寂的星球在等着你。", 210);
    }

    private static void Line(Node canvas, string text, float height)
    {
        var label = canvas.AddChild(text).Add<Label>();
        label.Frame.AnchorAt(new Vector2(0, 0));
        label.Frame.Position = new Vector2(40, height);
        label.Frame.Size = new Vector2(340, 36);
        label.Align = Align.MiddleLeft;
        label.Text = text;
    }

    private sealed class Turning : Component
    {
        protected override void OnCreated()
        {
            var model = Node.Add<Engine.Model>();
            model.Mesh = Engine.Mesh.Sphere;
            model.Material.Textures["picture"] = Dust(512, 256);
        }

        protected override void OnStep() => Node.Pose.Rotate(Vector3.UnitY, 4 * Stage.Time.Delta);

        private static Engine.Texture Dust(int width, int height)
        {
            var heights = Noise.wrappedPerlinMapOfSizeAndContrast(new Chance(7), width, height, 1);
            var pixels = new byte[width * height * 4];
            for (var i = 0; i < heights.Length; i++)
            {
                var colour = Tint.Mix(Tint.Hex(0x5A2D1C), Tint.Hex(0xE0A070), heights[i]);
                (pixels[4 * i], pixels[4 * i + 1], pixels[4 * i + 2], pixels[4 * i + 3]) =
                    ((byte)(colour.R * 255), (byte)(colour.G * 255), (byte)(colour.B * 255), 255);
            }

            return new Engine.Texture(width, height, pixels);
        }
    }

    private sealed class Stars : Scenery
    {
        private const int Count = 700;

        protected override void Draw(View view)
        {
            var chance = new Random(1);
            for (var i = 0; i < Count; i++)
            {
                var at = new Vector2(chance.NextSingle(), chance.NextSingle()) * view.Window;
                var light = MathF.Pow(chance.NextSingle(), 4);
                Raylib.DrawCircleV(at, 0.5f + light * view.Window.Y / 900, new Color(200, 220, 255, (int)(60 + 190 * light)));
            }
        }
    }
}
