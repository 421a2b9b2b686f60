using System.Numerics;
using Oravine.Engine;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>
/// A star with all its worlds side by side, drawn in one go from small maps: seven whole globes would take half a gigabyte. One of them can
/// be flown to; it is left out then, for <see cref="PlanetView"/> shows it better.
/// </summary>
public sealed class WorldLine : Scenery
{
    private const float SecondsToAppear = 0.4f, DegreesPerSecond = 3, Latitude = 8;

    private readonly record struct Look(Vector2 Window, int Chosen, float Flight, int Shown);

    private readonly SparingTarget<Look> target;
    private Body[] bodies = [];
    private LinePlan plan;
    private Vector3 tone;
    private View view = null!;
    private double opened;
    private bool hasBegun;

    public WorldLine() => target = new SparingTarget<Look>(DrawAll);

    public PlanetArt Art { get; set; } = null!;

    /// <summary>Of the world that is flown to.</summary>
    public int Chosen { get; set; } = -1;

    /// <summary>How far the view is on its way there: 0 the line, 1 that world alone.</summary>
    public float Flight { get; set; }

    /// <summary>Where the flight ends.</summary>
    public GlobePlace Goal { get; set; }

    /// <summary>Towards the star, or to the sun of a giant's moons.</summary>
    public float SunAngle { get; set; } = MenuSky.FromLeft;

    /// <param name="starTone">None where no star but a giant stands in the middle.</param>
    public void Show(IReadOnlyList<LineWorld> worlds, Vector3? starTone)
    {
        plan = LinePlan.For([.. worlds.Select(world => world.Name)]);
        tone = starTone ?? default;
        opened = Stage.Time.Now;
        bodies = [.. worlds.Select((world, index) => new Body(world, index, Prepare(world.Name)))];
    }

    /// <summary>The same world in another state.</summary>
    public void Change(int index, LineWorld world) => bodies[index].World = world;

    /// <summary>What the world's globe can show as long as its own maps aren't there.</summary>
    public WorldTextures? TexturesOf(int index) => bodies[index].Textures;

    /// <summary>The place of the map that looks at the viewer, in degrees. At first all show the side by which one knows them.</summary>
    public float LongitudeOf(int index)
    {
        var gone = (float)((Stage.Time.Now - opened) * DegreesPerSecond % 360);
        return WorldSphere.FirstLongitude + (bodies[index].World.IsRetrograde ? gone : -gone);
    }

    protected override void OnStep()
    {
        if (GameWindow.IsHere && Art.Painter is not null) TakeMaps();
        foreach (var body in bodies)
        {
            if (body.Textures is not null) body.Opacity = Math.Min(1, body.Opacity + Stage.Time.Delta / SecondsToAppear);
        }
    }

    protected override void Draw(View view)
    {
        if (Art.Painter is null || Flight >= 1) return;

        // The screen's first frame has enough to do with its texts.
        if (!hasBegun)
        {
            hasBegun = true;
            return;
        }

        this.view = view;
        target.Draw(view, new Look(view.Window, Chosen, Flight, (int)bodies.Sum(body => body.Opacity * 100)));
    }

    protected override void OnDestroyed()
    {
        foreach (var body in bodies) body.Textures?.Dispose();
        target.Dispose();
    }

    private async Task<WorldTextures> Prepare(string world)
    {
        // Also what is known already is made ready on a worker.
        var maps = await Art.Maps.PreviewOf(world).ConfigureAwait(ConfigureAwaitOptions.ForceYielding);
        return WorldTextures.Ready(maps, isPreview: true);
    }

    /// <summary>One texture a frame goes to the card: all of them at once would make the screen hang.</summary>
    private void TakeMaps()
    {
        if (bodies.FirstOrDefault(body => body.Coming is { IsCompletedSuccessfully: true }) is not { } ready) return;

        var next = ready.Coming!.Result;
        if (!CardTexture.Has(next.Ground)) CardTexture.Of(next.Ground);
        else if (!CardTexture.Has(next.Relief)) CardTexture.Of(next.Relief);
        else (ready.Textures, ready.Coming) = (next, null);
    }

    private void DrawAll(float sharpness)
    {
        var clear = Math.Clamp(1 - 1.6f * Flight, 0, 1);
        if (tone != default && Art.Star is { } star)
        {
            var (middle, radius) = plan.Centre;
            middle.X -= 1.4f * Flight;
            star.Draw(view.ToPixel(new(middle, 0)) * sharpness, PixelsOf(radius) * sharpness, tone * (1 - Flight), (float)(Stage.Time.Now % 3600));
        }

        DrawThread(sharpness, clear);
        foreach (var body in bodies)
        {
            var opacity = body.Opacity * clear;
            if (body.Index == Chosen || opacity <= 0) continue;
            var (middle, scale) = Seen(body);
            var look = new GlobeLook(body.World.Levels)
            {
                Turn = GlobeLook.Facing(LongitudeOf(body.Index), Latitude),
                Sun = GlobeLook.SunFrom(SunAngle, plan.PlaceOf(body.Index, body.World.Name).SunHeight),
                CloudDrift = GlobeLook.DriftOver(body.World.Name, Stage.Time.Now, body.World.IsRetrograde),
            };
            Art.Painter!.Draw(look, body.Textures!, view.ToPixel(new(middle, 0)) * sharpness, PixelsOf(scale / 2) * sharpness, Art.Detail, opacity);
        }
    }

    /// <summary>While the view flies to one of them, the others grow and make way.</summary>
    private (Vector2 Middle, float Scale) Seen(Body body)
    {
        var own = plan.PlaceOf(body.Index, body.World.Name);
        if (Chosen < 0 || Flight <= 0) return (own.Position, own.Scale);

        var goal = plan.PlaceOf(Chosen, bodies[Chosen].World.Name);
        var nearer = float.Lerp(1, Goal.Scale / goal.Scale, Flight);
        return (Vector2.Lerp(goal.Position, Goal.Position, Flight) + (own.Position - goal.Position) * nearer, own.Scale * nearer);
    }

    /// <summary>On which they hang: warm where it begins, cold and thin at its end.</summary>
    private void DrawThread(float sharpness, float opacity)
    {
        if (opacity <= 0 || bodies.Length < 2) return;

        var middle = view.ToPixel(new(plan.PlaceOf(0, "").Position, 0)).Y * sharpness;
        var (left, right) = (view.ToPixel(new(plan.Centre.Middle.X + plan.Centre.Radius, 0, 0)).X * sharpness, view.Pixels.Right * sharpness);
        var height = Math.Max(1, 1.5f * sharpness * view.Window.Y / 720);
        var warm = new Vector4(1, 0.72f, 0.5f, 0.75f) * new Vector4(tone == default ? new(0.5f) : Vector3.One, 1);
        var cold = new Vector4(0.38f, 0.62f, 0.85f, 0.6f);
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Band(left, float.Lerp(left, right, 0.25f), warm, cold);
        Band(float.Lerp(left, right, 0.25f), float.Lerp(left, right, 0.8f), cold, cold);
        Band(float.Lerp(left, right, 0.8f), right, cold, cold with { W = 0 });
        Raylib.EndBlendMode();

        void Band(float from, float to, Vector4 atStart, Vector4 atEnd) => Raylib.DrawRectangleGradientEx(
            new Rectangle(from, middle - height / 2, to - from, height), Colour(atStart), Colour(atStart), Colour(atEnd), Colour(atEnd));

        Raylib_cs.Color Colour(Vector4 light) => Raylib.ColorFromNormalized(new Vector4(new Vector3(light.X, light.Y, light.Z) * light.W, light.W) * opacity);
    }

    private float PixelsOf(float length) => view.PixelsPerLength(default) * length;

    private sealed class Body(LineWorld world, int index, Task<WorldTextures> coming)
    {
        public LineWorld World { get; set; } = world;
        public int Index => index;

        /// <summary>None once the card has them.</summary>
        public Task<WorldTextures>? Coming { get; set; } = coming;

        public WorldTextures? Textures { get; set; }
        public float Opacity { get; set; }
    }
}
