using Oravine.Engine;
using Oravine.Model;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>The asteroid's way to the planet, and the mission that flies to meet it.</summary>
internal sealed class AsteroidTrack(LMGame game, PlanetArt art) : Component
{
    private const float Middle = 88, Left = 20, TrailWidth = 1.25f;
    private const float IconSize = 30, HaloSize = 90, PlanetSize = 50;
    private const float PlanetLeft = WorldkillersViewController.Width - Left - PlanetSize;

    // It begins in full view and ends deep in the planet.
    private const float First = Left + IconSize, Last = PlanetLeft + 20;

    private static readonly Tint Red = LMColors.LMBarrenRed;

    private static readonly Drawing Dots = new("AsteroidDots", (canvas, size) =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Glass.Colour(LMColors.LMColorBlueGlow.WithAlpha(0.4f)) };
        for (var x = 5f; x < size.X; x += 10) canvas.DrawCircle(x, size.Y / 2, 0.6f, paint);
    });

    private static readonly Drawing Trail = new("AsteroidTrail", (canvas, size) =>
    {
        using var paint = new SKPaint();
        using var fade = SKShader.CreateLinearGradient(default, new SKPoint(size.X, 0),
            [Glass.Colour(Red.WithAlpha(0)), Glass.Colour(Red)], SKShaderTileMode.Clamp);
        paint.Shader = fade;
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
    });

    private static readonly Drawing Halo = new("AsteroidHalo", (canvas, size) =>
    {
        using var paint = new SKPaint { IsDither = true };
        using var fade = SKShader.CreateRadialGradient(new SKPoint(size.X / 2, size.Y / 2), size.X / 2,
            [Glass.Colour(Red.WithAlpha(0.5f)), Glass.Colour(Red.WithAlpha(0.16f)), Glass.Colour(Red.WithAlpha(0))],
            [0, 0.3f, 1], SKShaderTileMode.Clamp);
        paint.Shader = fade;
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
    });

    private Node halo = null!, trail = null!, asteroid = null!, rocket = null!;

    protected override void OnCreated()
    {
        Frame.FillParent();
        halo = AddPicture(0, HaloSize, HaloSize, Halo);
        AddPicture(Left, PlanetLeft - Left, 4, Dots);
        trail = AddPicture(Left, 0, TrailWidth, Trail);
        asteroid = AddIcon("Icon_Meteor", turn: 135);
        rocket = AddIcon("Icon_Rocket", turn: 90);

        var planet = Node.AddChild("Planet").Add<WorldPicture>();
        UIKit.SetToRect(PlanetLeft, Middle - PlanetSize / 2, PlanetSize, PlanetSize, planet.Node);
        planet.Picture.TakesTouches = false;
        planet.Show(game.PlanetName, GameLook.LevelsOf(game), art);
    }

    /// <summary>Both fly to the left and to the right end of what is still between them, as their time passes.</summary>
    protected override void OnStep()
    {
        var head = float.Lerp(First, Last, game.WorldkillerTimer.PercentComplete());
        asteroid.SetLeft(head - IconSize);
        halo.SetLeft(head - (IconSize + HaloSize) / 2);
        trail.SetWidth(Math.Max(0, head - IconSize - Left));

        rocket.IsOn = game.WorldkillerRescueTimer.IsActive();
        rocket.SetLeft(head + (PlanetLeft - IconSize - head) * (1 - game.WorldkillerRescueTimer.PercentComplete()));
    }

    private Node AddPicture(float left, float width, float height, Drawing drawing)
    {
        var picture = UIKit.AddImage(left, Middle - height / 2, width, height, Node);
        (picture.Drawing, picture.KeepsAspect, picture.TakesTouches) = (drawing, false, false);
        return picture.Node;
    }

    private Node AddIcon(string name, float turn)
    {
        var place = Node.AddChild(name);
        UIKit.SetToRect(0, Middle - IconSize / 2, IconSize, IconSize, place);
        var icon = place.AddChild("Icon").Add<Image>();
        icon.Frame.FillParent();
        (icon.PictureName, icon.TakesTouches, icon.Frame.Turn) = (name, false, turn);
        return place;
    }
}
