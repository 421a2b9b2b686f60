using System.Numerics;
using Oravine.Engine;
using Oravine.Model;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>One of the three warships between two arrows, which bring the next one.</summary>
/// <param name="place">In canvas units from the safe area's upper left corner, arrows included.</param>
/// <param name="changed">Another ship has come. Called at once for the first.</param>
public sealed class ShipCarousel(SarShipScene scene, Rect place, Action changed) : Component
{
    private const float SecondsToMove = 0.35f, ArrowWidth = 34, ArrowHeight = 60;

    // The ship's length, in widths between the arrows or in heights. Its picture reaches farther: flames need room.
    private const float MostOfWidth = 0.88f, MostOfHeight = 1.25f, Reach = 1.3f;

    private static readonly Drawing Left = Chevron("FleetLeft", 0.8f, 0.2f), Right = Chevron("FleetRight", 0.2f, 0.8f);

    private readonly List<TRButton> arrows = [];
    private SkyPicture? ship;

    public static string ModelOf(WarshipKind kind) => kind switch
    {
        WarshipKind.Vanguard => "Ship1_Guard",
        WarshipKind.Creator => "Ship_2",
        _ => "Ship3_Attack",
    };

    /// <summary>It is away, or nobody owns it yet.</summary>
    public bool IsDim
    {
        set
        {
            if (ship is not null) ship.Picture.Colour = value ? new Tint(0.5f, 0.5f, 0.5f) : Tint.White;
        }
    }

    protected override void OnCreated()
    {
        Frame.FillParent();

        // Nobody waits for a ship that is ready when he asks for it.
        foreach (var rule in WarshipRules.All) _ = AppDelegate.Instance.Sky.Ships.Of(ModelOf(rule.Kind));
        AddArrow(Left, place.X, -1);
        AddArrow(Right, place.Right - ArrowWidth, 1);
        Show(0);
    }

    private void AddArrow(Drawing sign, float x, int way)
    {
        const float width = 9, height = 20;
        var arrow = UIKit.AddIconButton(x, place.Centre.Y - ArrowHeight / 2, ArrowWidth, ArrowHeight, Node);
        arrow.Node.Name = way < 0 ? "leftButton" : "rightButton";
        var icon = UIKit.AddImage((ArrowWidth - width) / 2, (ArrowHeight - height) / 2, width, height, arrow.Node);
        (icon.Drawing, icon.TakesTouches, arrow.Target) = (sign, false, icon);
        arrow.Clicked += () => Turn(way);
        arrows.Add(arrow);
    }

    /// <summary>A thin arrow with its point at the second part of its width.</summary>
    private static Drawing Chevron(string name, float from, float to) => new(name, (canvas, size) =>
    {
        using var paint = new SKPaint
        {
            IsAntialias = true, IsStroke = true, StrokeWidth = 1.25f, StrokeCap = SKStrokeCap.Round, Color = Glass.Colour(LMColors.LMColorBlueGlow),
        };
        canvas.DrawLine(from * size.X, 1, to * size.X, size.Y / 2, paint);
        canvas.DrawLine(to * size.X, size.Y / 2, from * size.X, size.Y - 1, paint);
    });

    private void Turn(int way)
    {
        var count = WarshipRules.All.Length;
        scene.Shown = (WarshipKind)(((int)scene.Shown + way + count) % count);
        Show(way);
    }

    /// <param name="way">Where it comes from; 0 for the one that is there from the beginning.</param>
    private void Show(int way)
    {
        if (ship is not null) Run(Move(ship.Node, 0, -way, isComing: false));
        var room = Node.AddChild($"{scene.Shown}");
        var length = Math.Min(MostOfWidth * (place.Width - 2 * ArrowWidth), MostOfHeight * place.Height);
        var (width, height) = (length * Reach, Math.Min(length * Reach, place.Height * Reach));
        UIKit.SetToRect(place.Centre.X - width / 2, place.Centre.Y - height / 2, width, height, room);
        room.SendToBack();
        ship = room.Add(new SkyPicture(AppDelegate.Instance.Sky, AppDelegate.Instance.Services.Planets));
        ship.Show(new SkyScene
        {
            Ship = ModelOf(scene.Shown), Ships = [(new Vector2(width / height / 2, 0.5f), length / height)],
            Look = new ShipLook(ShipLook.Posed(10, 70, 22)) { Planetlight = new(0.06f, 0.1f, 0.16f) },
        });
        if (way != 0) Run(Move(room, way, 0, isComing: true));
        changed();
    }

    private IEnumerator<Wait> Move(Node thing, float from, float to, bool isComing)
    {
        var (start, group) = (thing.Left(), thing.GetOrAdd<Group>());
        foreach (var arrow in arrows) arrow.SetEnabled(false);
        for (var passed = 0f; passed < SecondsToMove; passed += Stage.Time.Delta)
        {
            var part = Change.Eased(passed / SecondsToMove);
            thing.SetLeft(start + float.Lerp(from, to, part) * place.Width / 3);
            group.Opacity = isComing ? part : 1 - part;
            yield return Wait.Frame;
        }

        thing.SetLeft(start);
        group.Opacity = 1;
        if (!isComing) thing.Destroy();
        foreach (var arrow in arrows) arrow.SetEnabled(true);
    }
}
