using System.Numerics;
using Oravine.Engine;
using Oravine.Model;
using SkiaSharp;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>A ring that closes until the ship is back.</summary>
public sealed class MissionClock(FleetMission mission) : Component
{
    private const float Size = 134, Top = 60, IconSize = 20, KnobSize = 7;

    private static readonly Lettering Clock = new("Montserrat-ExtraLight", 24), Name = new("Montserrat-Light", 14);

    private static readonly Drawing Ring = new("MissionRing", (canvas, size) =>
    {
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 1.5f, Color = SKColors.White };
        canvas.DrawCircle(size.X / 2, size.Y / 2, size.X / 2 - KnobSize / 2, paint);
    });

    protected override void OnCreated()
    {
        Frame.FillParent();
        var left = (Frame.Width - Size) / 2;
        AddRing(0.2f);
        var passed = AddRing(1);
        passed.Mode = ImageMode.Clockwise;
        var knob = UIKit.AddImage(0, 0, KnobSize, KnobSize, Node);
        (knob.IsRound, knob.TakesTouches) = (true, false);

        var icon = UIKit.AddImage((Frame.Width - IconSize) / 2, Top + 24, IconSize, IconSize, Node);
        (icon.PictureName, icon.Colour) = (mission.Kind == FleetMissionKind.Planet ? "GrabPlanet" : "SnatchPirates", LMColors.LMColorBlueGlow);
        AddLabel(Clock, Top + 50, 34).Following(() => WarshipViewControl.TimeLeft(mission.End));
        AddLabel(Name, Top + Size + 18, 24).Text = StringForKey(mission.Kind == FleetMissionKind.Planet ? "Planet Mission" : "Pirate Mission");

        Node.EachMoment(() =>
        {
            var rest = mission.End - AppDelegate.Instance.Services.Surroundings.Clock.UtcNow;
            passed.Amount = Math.Clamp(1 - (float)(rest.TotalHours / mission.Kind.Hours()), 0, 1);
            var (sine, cosine) = MathF.SinCos(passed.Amount * MathF.Tau);
            knob.Node.SetCenter(new Vector2(Frame.Width / 2, Top + Size / 2) + new Vector2(sine, -cosine) * (Size - KnobSize) / 2);
        });

        Image AddRing(float opacity)
        {
            var ring = UIKit.AddImage(left, Top, Size, Size, Node);
            (ring.Drawing, ring.Colour, ring.TakesTouches) = (Ring, LMColors.LMColorBlueGlow.WithAlpha(opacity), false);
            return ring;
        }
    }

    private Label AddLabel(Lettering lettering, float top, float height)
    {
        var label = UIKit.AddLabel((Frame.Width - Size) / 2 + 10, top, Size - 20, height, Node, lettering);
        (label.Colour, label.TakesTouches) = (Tint.White, false);
        return label;
    }
}
