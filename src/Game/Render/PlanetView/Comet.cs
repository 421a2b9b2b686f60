using System.Numerics;
using Oravine.Engine;
using Raylib_cs;
using Image = Oravine.Engine.Image;
using Material = Oravine.Engine.Material;

namespace Oravine.Game;

/// <summary>A comet comes out from behind the planet and crosses the sky, its tail away from the sun. A tap on the sky ends it.</summary>
public sealed class Comet(PlanetView sky) : Scenery
{
    private const float Seconds = 12, SecondsToFade = 1.6f, BehindPlanets = 30, TailLength = 2;

    // What is seen of the tail, in its lengths.
    private const float Ahead = -0.12f, Behind = 1.15f, Below = -0.3f, Above = 0.42f;

    // In units of GlobePlace.
    private static readonly Vector2 From = new(0.42f, 0.42f), To = new(-1.15f, 0.16f);

    private readonly Material material = new("comet");
    private Texture? mist;
    private float passed, end = Seconds;

    /// <summary>It has crossed the sky, or was sent away.</summary>
    public event Action? Gone;

    protected override void OnCreated()
    {
        Frame.FillParent();
        Node.Pose.Position = new Vector3(0, 0, BehindPlanets);
        var plate = Node.Add<Image>();
        plate.Colour = Tint.Clear;
        Node.Add<Button>().Clicked += () => end = Math.Min(end, passed + SecondsToFade);
        this.InBackground(PaintMist, painted => mist = painted);
    }

    protected override void OnStep()
    {
        passed += Stage.Time.Delta;
        if (passed < end) return;
        Node.Destroy();
        Gone?.Invoke();
    }

    protected override void OnDestroyed() => mist?.Dispose();

    protected override void Draw(View view)
    {
        if (mist is null || view.Shaders?.Find(material.Shader) is not { } shader) return;

        material.Textures["mist"] = mist;
        material.Numbers["seconds"] = passed;
        var head = Vector2.Lerp(From, To, passed / Seconds);
        var sun = new Vector2(sky.Globe.Sun.X, sky.Globe.Sun.Y);

        // A sun behind the viewer would let the tail point anywhere.
        var along = Vector2.Normalize(new Vector2(MathF.Max(0.5f, -sun.X), Math.Clamp(-sun.Y, -0.25f, 0.25f))) * TailLength;
        var across = new Vector2(-along.Y, along.X);
        var light = Math.Clamp(Math.Min(passed, end - passed) / SecondsToFade, 0, 1);
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        shader.Begin(material);
        Rlgl.Begin(DrawMode.Quads);
        Rlgl.Color4f(light, light, light, light);
        Corner(Ahead, Above);
        Corner(Ahead, Below);
        Corner(Behind, Below);
        Corner(Behind, Above);
        Rlgl.End();
        shader.End();
        Raylib.EndBlendMode();

        void Corner(float x, float y)
        {
            var at = view.ToPixel(new Vector3(head + x * along + y * across, 0));
            Rlgl.TexCoord2f(x, y);
            Rlgl.Vertex2f(at.X, at.Y);
        }
    }

    /// <summary>Without a seam: threads in red, two slow waves in green and blue.</summary>
    private static Texture PaintMist()
    {
        const int Size = 256;
        float[] coarse = FlatNoise.Tile(Size, 9, 1, 1, 10), fine = FlatNoise.Tile(Size, 18, 1, 1, 11);
        float[] first = FlatNoise.Tile(Size, 4, 4, 0.5f, 3), second = FlatNoise.Tile(Size, 4, 4, 0.5f, 4);
        var tile = TexturePixels.Empty(Size, Size);
        for (var i = 0; i < Size * Size; i++)
            tile.Set(i % Size, i / Size, 0.6f * Fold(coarse[i]) + 0.4f * Fold(fine[i]), 0.5f + 0.55f * first[i], 0.5f + 0.55f * second[i]);
        return tile;

        static float Fold(float value) => MathF.Pow(MathF.Max(0, 1 - 2.6f * MathF.Abs(value)), 2);
    }
}
