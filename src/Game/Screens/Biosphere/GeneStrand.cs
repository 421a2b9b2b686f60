using System.Numerics;
using Oravine.Engine;
using Raylib_cs;
using Texture = Oravine.Engine.Texture;

namespace Oravine.Game;

/// <summary>A species' genes as a strand of fifteen rungs, which turns slowly and takes their colours.</summary>
public sealed class GeneStrand : Scenery
{
    private const int Rungs = 15;

    // One picture for both: the bead on the left, and far enough from it a bar's profile.
    private const int BeadPixels = 96, BarBegin = 112, PictureWidth = 128;
    private const float Bead = (float)BeadPixels / PictureWidth, Bar = 0.94f, BarEdge = 0.1f;

    private const float DegreesPerSecond = 50, Twist = 14, SecondsToColour = 0.4f, BeforePlanets = -8;

    // The field is 1.6 high. What is nearer is larger by so much.
    private const float Radius = 0.138f, Step = 0.07f, BeadSize = 0.076f, BarSize = 0.028f, Nearer = 0.05f;

    private readonly Tint[] colours = new Tint[Rungs], wanted = new Tint[Rungs];
    private Texture? picture;
    private float turn;

    public GeneStrand()
    {
        Array.Fill(colours, GeneLetters.ColourOf('-'));
        Array.Fill(wanted, GeneLetters.ColourOf('-'));
    }

    /// <param name="letters">One for each rung, from the top.</param>
    public void Show(string letters)
    {
        for (var i = 0; i < Rungs; i++) wanted[i] = GeneLetters.ColourOf(letters[i]);
    }

    protected override void OnCreated() => Node.Pose.Position = new Vector3(0, 0, BeforePlanets);

    protected override void OnStep()
    {
        turn = (turn - DegreesPerSecond * Stage.Time.Delta) % 360;
        var part = Math.Min(1, Stage.Time.Delta / SecondsToColour * 3);
        for (var i = 0; i < Rungs; i++) colours[i] = Tint.Mix(colours[i], wanted[i], part);
    }

    protected override void OnDestroyed() => picture?.Dispose();

    protected override void Draw(View view)
    {
        picture ??= Paint();
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.SetTexture(CardTexture.Of(picture).Id);
        Rlgl.Begin(DrawMode.Quads);
        var middle = view.ToPixel(Node.Pose.InWorld);
        var unit = view.PixelsPerLength(Node.Pose.InWorld);
        for (var i = 0; i < Rungs; i++) DrawBead(Far(i), colours[i]);
        for (var i = 0; i < Rungs; i++) DrawBar(Far(i), Near(i), colours[i]);
        for (var i = 0; i < Rungs; i++) DrawBead(Near(i), colours[i]);
        Rlgl.End();
        Rlgl.SetTexture(0);
        Raylib.EndBlendMode();

        void DrawBead(Vector3 at, Tint colour)
        {
            var (centre, half) = (Seen(at), unit * BeadSize / 2 * Scale(at));
            Shade(colour, at);
            Corner(0, 1, centre + new Vector2(-half, -half));
            Corner(0, 0, centre + new Vector2(-half, half));
            Corner(Bead, 0, centre + new Vector2(half, half));
            Corner(Bead, 1, centre + new Vector2(half, -half));
        }

        // It leaves the farther bead where it is seen to leave it; the nearer one will cover its end.
        void DrawBar(Vector3 far, Vector3 near, Tint colour)
        {
            far += Vector3.Normalize(near - far) * BeadSize / 2;
            var (left, right) = far.X < near.X ? (far, near) : (near, far);
            var (from, to) = (Seen(left), Seen(right));
            var along = Vector2.Normalize(to - from);
            var up = new Vector2(along.Y, -along.X) * unit * BarSize / 2;
            Shade(colour, left);
            Corner(Bar, 1, from + up);
            Corner(Bar, 0, from - up);
            Shade(colour, right);
            Corner(Bar, 0, to - up);
            Corner(Bar, 1, to + up);
        }

        Vector2 Seen(Vector3 at) => middle + new Vector2(at.X, -at.Y) * unit * Scale(at);
    }

    /// <summary>The bead of a rung that lies farther away, from the strand's middle; z points to the viewer.</summary>
    private Vector3 Far(int rung)
    {
        var (sine, cosine) = MathF.SinCos((turn + rung * Twist) * MathF.PI / 180);
        var side = sine > 0 ? -1 : 1;
        return new Vector3(side * cosine * Radius, (Rungs / 2 - rung) * Step, side * sine * Radius);
    }

    private Vector3 Near(int rung) => Far(rung) * new Vector3(-1, 1, -1);

    private static float Scale(Vector3 at) => 1 + Nearer * at.Z / Radius;

    /// <summary>What turns away sinks into the night.</summary>
    private static void Shade(Tint colour, Vector3 at)
    {
        var light = 0.72f + 0.28f * at.Z / Radius;
        Rlgl.Color4f(colour.R * light, colour.G * light, colour.B * light, 1);
    }

    private static void Corner(float x, float y, Vector2 at)
    {
        Rlgl.TexCoord2f(x, y);
        Rlgl.Vertex2f(at.X, at.Y);
    }

    /// <summary>White, with the sun at the upper left.</summary>
    private static Texture Paint()
    {
        var sun = Vector3.Normalize(new Vector3(-0.55f, 0.6f, 0.6f));
        var painted = new Texture(PictureWidth, BeadPixels, new byte[PictureWidth * BeadPixels * 4], repeats: false);
        for (var y = 0; y < BeadPixels; y++)
        for (var x = 0; x < PictureWidth; x++)
        {
            var height = (y + 0.5f) / BeadPixels * 2 - 1;
            var isBar = x >= BarBegin;
            var at = new Vector2(isBar ? 0 : (x + 0.5f) / BeadPixels * 2 - 1, height);
            var cover = Math.Clamp((1 - at.Length()) / (isBar ? BarEdge * 2 : 4f / BeadPixels), 0, 1);
            var normal = new Vector3(at, MathF.Sqrt(Math.Max(0, 1 - at.LengthSquared())));
            var light = Math.Min(1, 0.26f + 0.78f * Math.Max(0, Vector3.Dot(normal, sun)));
            var pixel = painted.Pixels.AsSpan((y * PictureWidth + x) * 4, 4);
            pixel.Fill((byte)(255 * light * cover));
            pixel[3] = (byte)(255 * cover);
        }

        return painted;
    }
}
