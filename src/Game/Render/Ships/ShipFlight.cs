using System.Collections.Immutable;
using System.Numerics;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>
/// Flies a ship along a curve, and its node with it: what stands there follows. In the end the node is gone.
/// <code>SafeArea.AddChild("Ship").Add(new ShipFlight(App.Sky, "Ship_SpaceShuttle", course)).Gone += wasTapped => …</code>
/// </summary>
/// <param name="ship">By its name in "ships.txt".</param>
public sealed class ShipFlight(PlanetView sky, string ship, Course course) : Scenery
{
    private const float InFrontOfPlanets = -2, MostPixels = 400, FewestPixels = 2, SmallestTouch = 44, Bank = 0.17f;

    // The sun, moved towards the viewer: on a ship that is seen against the light there would be nothing to see.
    private static readonly Vector3 Aside = new(0, 0.25f, 0.45f);

    private readonly List<(Vector2 Place, float Length)> seen = [];
    private Task<ShipModel?>? model;
    private float part, leftAt, leaving, secondsToLeave;
    private bool isLeaving;

    /// <summary>Beside the globes, in units of <see cref="GlobePlace"/>.</summary>
    public float Length { get; init; } = 0.45f;

    /// <summary>Others of its kind fly where it flies, so far away from it.</summary>
    public ImmutableArray<Vector3> Escorts { get; init; } = [];

    public bool WasTapped { get; private set; }

    /// <summary>Without a listener the ship takes no touches.</summary>
    public event Action? Tapped;

    /// <summary>It can't be seen any more. Also tells whether it was tapped.</summary>
    public event Action<bool>? Gone;

    /// <summary>Covers the rest of its way in so many seconds.</summary>
    public void Leave(float seconds = 0.9f)
    {
        if (isLeaving) return;
        (isLeaving, leftAt, secondsToLeave) = (true, part, seconds);
    }

    protected override void OnCreated()
    {
        model = sky.Ships.Of(ship);
        Frame.AnchorMin = Frame.AnchorMax = new Vector2(0.5f, 1);
        Frame.Pivot = new Vector2(0.5f);
        Follow();
    }

    protected override void OnStarted()
    {
        if (Tapped is null) return;
        var plate = Node.Add<Image>();
        plate.Colour = Tint.Clear;
        Node.Add<TRButton>().Clicked += () =>
        {
            if (WasTapped) return;
            WasTapped = true;
            plate.TakesTouches = false;
            Tapped();
        };
    }

    protected override void OnStep()
    {
        if (isLeaving)
        {
            // Faster and faster.
            leaving = Math.Min(1, leaving + Stage.Time.Delta / secondsToLeave);
            part = float.Lerp(leftAt, 1, leaving * leaving);
        }
        else
        {
            part += Stage.Time.Delta / course.Seconds;
        }

        Follow();
        if (part < 1) return;
        Node.Destroy();
        Gone?.Invoke(WasTapped);
    }

    protected override void Draw(View view)
    {
        if (model is not { IsCompletedSuccessfully: true, Result: { } built }) return;
        var (unit, at) = (view.PixelsPerLength(default) * Length, course.At(part));
        var isSeen = false;
        seen.Clear();
        Add(at);
        foreach (var away in Escorts) Add(at + away);
        if (!isSeen) return;

        seen.Sort((one, other) => one.Length.CompareTo(other.Length));
        sky.Ships.Painter.Draw(built, Look(at), seen[^1].Place, seen[^1].Length);
        foreach (var (place, length) in seen) sky.Ships.Painter.Lay(place, length);

        void Add(Vector3 one)
        {
            var scale = Course.ScaleAt(one);
            var (place, length) = (view.ToPixel(new Vector3(one.X * scale, one.Y * scale, 0)), Math.Min(MostPixels, unit * scale));
            seen.Add((place, length));
            isSeen |= length >= FewestPixels && place.X > -length && place.X < view.Window.X + length
                && place.Y > -length && place.Y < view.Window.Y + length;
        }
    }

    private ShipLook Look(Vector3 at)
    {
        // As if it flew past the middle of the view, from where all pictures of ships are taken.
        var (sight, ahead) = (Vector3.Normalize(at - new Vector3(0, 0, Course.Eye)), course.Heading(part));
        var right = Vector3.Normalize(Vector3.Cross(new Vector3(Bank, 1, 0), ahead));
        var up = Vector3.Cross(ahead, right);
        var turn = Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, ahead.X, ahead.Y, ahead.Z, 0, 0, 0, 0, 1));
        var globe = new Vector3(sky.Globe.Node.Pose.Position.X, sky.Globe.Node.Pose.Position.Y, 0);
        return new ShipLook(Between(sight, -Vector3.UnitZ) * turn)
        {
            Sun = Vector3.Normalize(sky.Globe.Sun + Aside),
            Planet = globe - at,
            Seconds = (float)(Stage.Time.Now % 3600),
        };
    }

    private void Follow()
    {
        var at = course.At(part);
        var scale = Course.ScaleAt(at);
        var height = (Node.Parent?.Frame.Width ?? 0) / Screen.Aspect; // of what the camera is told to see
        var unit = height / PlanetView.FieldHeight;
        Node.Pose.Position = new Vector3(0, 0, InFrontOfPlanets);
        Frame.Position = new Vector2(at.X, at.Y) * scale * unit - new Vector2(0, height / 2);
        Frame.Size = new Vector2(Math.Max(SmallestTouch, Length * scale * unit));
    }

    private static Quaternion Between(Vector3 from, Vector3 to)
    {
        var axis = Vector3.Cross(from, to);
        return Quaternion.Normalize(new Quaternion(axis, 1 + Vector3.Dot(from, to)));
    }
}
