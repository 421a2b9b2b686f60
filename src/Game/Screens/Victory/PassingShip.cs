using System.Numerics;
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>A ship that comes from behind the viewer, passes the planet and grows small in the distance.</summary>
public sealed class PassingShip : Component
{
    private const double SecondsUntilItComes = 2, SecondsToHalfItsSize = 12;

    /// <summary>Of the picture when the ship comes, in parts of the field's width.</summary>
    private const float FirstSize = 0.4f;

    /// <summary>Of that, when nobody sees it any more.</summary>
    private const float LastSize = 0.04f;

    /// <summary>The way that it has before it, and where its nose points in the picture.</summary>
    private static readonly Vector2 Way = 1.18f * new Vector2(0.743f, 0.669f);

    /// <summary>Where it is lost from sight, in parts of the field's width from the lower left.</summary>
    private static readonly Vector2 Away = new(0.955f, 0.555f);

    /// <summary>The engines, from the picture's middle in parts of its width, and how brightly each burns.</summary>
    private static readonly (Vector2 Place, float Size)[] Engines = [(new(-0.39f, -0.33f), 0.34f), (new(-0.41f, -0.17f), 0.2f), (new(-0.25f, -0.34f), 0.2f)];

    private static readonly Drawing Glow = new("ShipGlow", (canvas, size) =>
    {
        var colour = new SKColor(0x8C, 0xD2, 0xFF);
        using var light = SKShader.CreateRadialGradient(new SKPoint(size.X / 2, size.Y / 2), size.X / 2,
            [SKColors.White, colour.WithAlpha(190), colour.WithAlpha(70), colour.WithAlpha(18), colour.WithAlpha(0)],
            [0.04f, 0.13f, 0.28f, 0.55f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
    });

    /// <summary>What the engines leave behind, from its faint end to them.</summary>
    private static readonly Drawing Trail = new("ShipTrail", (canvas, size) =>
    {
        var colour = new SKColor(0x9A, 0xD8, 0xFF);
        using var along = SKShader.CreateLinearGradient(default, new SKPoint(size.X, 0),
            [colour.WithAlpha(0), colour.WithAlpha(80), colour.WithAlpha(220)], [0, 0.6f, 1], SKShaderTileMode.Clamp);
        using var across = SKShader.CreateLinearGradient(default, new SKPoint(0, size.Y),
            [SKColors.Empty, SKColors.White.WithAlpha(50), SKColors.White, SKColors.White.WithAlpha(50), SKColors.Empty],
            [0, 0.35f, 0.5f, 0.65f, 1], SKShaderTileMode.Clamp);
        using var both = SKShader.CreateCompose(across, along, SKBlendMode.SrcIn);
        using var paint = new SKPaint { Shader = both };
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
    });

    private double passed;

    protected override void OnCreated()
    {
        var field = Node.Parent!.Frame.Width;
        var size = FirstSize * field;
        Frame.AnchorMin = Frame.AnchorMax = default;
        Frame.Size = new Vector2(size);

        var trail = AddPart(Engines[0].Place * size, new Vector2(0.75f, 0.05f) * size);
        (trail.Drawing, trail.Frame.Pivot, trail.Frame.Turn) = (Trail, new Vector2(1, 0.5f), MathF.Atan2(Way.Y, Way.X) * Sphere.Degrees);
        var ship = AddPart(default, new Vector2(size));
        ship.PictureName = "Ship";
        ship.IsIconPlace = ship.KeepsAspect = true;
        foreach (var (place, glow) in Engines) AddPart(place * size, new Vector2(glow * size)).Drawing = Glow;
        Fly();
    }

    protected override void OnStep()
    {
        passed += Stage.Time.Delta;
        Fly();
    }

    private void Fly()
    {
        var size = (float)(1 / (1 + Math.Max(0, passed - SecondsUntilItComes) / SecondsToHalfItsSize));
        if (size < LastSize) Node.Destroy();
        Frame.Scale = new Vector2(size);
        Frame.Position = (Away - Way * size * size) * Node.Parent!.Frame.Width;
    }

    private Image AddPart(Vector2 place, Vector2 size)
    {
        var part = Node.AddChild("Part").Add<Image>();
        (part.TakesTouches, part.Frame.Position, part.Frame.Size) = (false, place, size);
        return part;
    }
}
