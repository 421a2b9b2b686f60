using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using SkiaSharp;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>A row of the list of galaxies: what it is, its worlds round their light, and the button that leads there.</summary>
/// <param name="Light">Of what stands in its middle.</param>
/// <param name="Worlds">Asked once the row is seen.</param>
internal sealed record GalaxyRow(string Title, string Subtitle, string Picture, Tint Light, Func<IReadOnlyList<LineWorld>> Worlds)
{
    private const float Height = 77, TextLeft = 81, TextWidth = 212, TitleHeight = 24, LinesHeight = 31, IconLeft = 20, IconSize = 38;
    private const float LightLeft = 319, ThreadEnd = 565, WorldsLeft = 336, Largest = 17, ButtonWidth = 100, ButtonHeight = 30, Margin = 13;

    public static readonly Tint StarLight = new(1, 0.66f, 0.36f);

    private static readonly Drawing Open = Shapes.Band(Glass.Row), Closed = Shapes.Band(
        new Glass("LockedRow", Tint.Hex(0x1A1F26, 0.8f), Tint.Hex(0x0A0D11, 0.8f), LMColors.Locked.WithAlpha(0.4f), LMColors.Locked.WithAlpha(0.25f)));

    public bool IsOpen { get; init; }
    public int Price { get; init; }

    /// <summary>What lies on its worlds, in thousands.</summary>
    public Func<double>? Credits { get; init; }

    public Action? Tapped { get; init; }

    /// <summary>Of title and second line, as large in all rows.</summary>
    public (float Title, float Line) Sizes { get; init; }

    private Tint Letters => IsOpen ? Tint.White : LMColors.Locked.WithAlpha(0.75f);
    private Tint Second => IsOpen ? LMColors.LMColorBlueGlow : LMColors.Locked.WithAlpha(0.6f);

    public static Tint LightOf(GalaxyRule galaxy) => galaxy.Centre switch
    {
        "Uranus" => new(0.45f, 0.85f, 0.85f),
        "Neptune" => new(0.4f, 0.6f, 1),
        "Saturn" => new(0.95f, 0.8f, 0.55f),
        _ => StarLight,
    };

    /// <summary>The smallest that one of the rows needs.</summary>
    public static (float Title, float Line) SizesFor(IReadOnlyCollection<GalaxyRow> rows, Node screen) =>
        (Lettering.GalaxyTitle.SizeFor(rows.Select(row => StringForKey(row.Title)), TextWidth, TitleHeight, screen),
            Lettering.SectionLine.SizeFor(rows.Select(row => StringForKey(row.Subtitle)), TextWidth, LinesHeight, screen));

    public static ListRow For(GalaxyRow row) => new("")
    {
        Key = row.Title, HasFrame = false, CanTap = false, Length = Height,
        Content = new ListContent((row.Title, row.IsOpen), row.Build),
    };

    private void Build(Node place)
    {
        var band = UIKit.AddImage(0, 0, place.Width(), Height, place);
        band.KeepsAspect = false;
        band.Drawing = IsOpen ? Open : Closed;

        var icon = UIKit.AddImage(IconLeft, (Height - IconSize) / 2, IconSize, IconSize, place);
        icon.PictureName = Picture;
        icon.Colour = IsOpen ? LMColors.LMColorBlueGlow : Letters;

        AddText(Title, 13, TitleHeight, Lettering.GalaxyTitle, Sizes.Title, Letters);
        AddText(Subtitle, 37, LinesHeight, Lettering.SectionLine, Sizes.Line, Second);
        AddWorlds(place);
        AddButton(place);

        void AddText(string text, float y, float height, Lettering lettering, float size, Tint colour)
        {
            var label = UIKit.AddLabel(TextLeft, y, TextWidth, height, place, lettering);
            (label.Align, label.MaxSize) = (Align.UpperLeft, size);
            label.Text = StringForKey(text);
            label.Colour = colour;
            label.TakesTouches = false;
        }
    }

    private void AddWorlds(Node place)
    {
        const float Glow = 100;
        var thread = UIKit.AddImage(LightLeft, Height / 2 - 0.4f, ThreadEnd - LightLeft, 0.8f, place);
        thread.Drawing = Thread;
        thread.KeepsAspect = false;
        thread.Colour = Tint.White.WithAlpha(IsOpen ? 1 : 0.4f);

        var light = UIKit.AddImage(LightLeft - Glow / 2, (Height - Glow) / 2, Glow, Glow, place);
        light.Drawing = Shine;
        light.Colour = Light.WithAlpha(IsOpen ? 1 : 0.45f);
        light.TakesTouches = false;
        light.Node.SetTop((Glow - Height) / 2);

        var worlds = Worlds();
        var room = (ThreadEnd + Margin / 2 - WorldsLeft) / Math.Max(4, worlds.Count);
        for (var i = 0; i < worlds.Count; i++)
        {
            var world = worlds[i];
            var size = 2 * Math.Min(Largest, 12 * MathF.Pow(WorldPreset.ScaleForPlanet(world.Name), 0.8f)) / 0.88f;
            var cell = place.AddChild(world.Name);
            UIKit.SetToRect(WorldsLeft + (i + 0.5f) * room - size / 2, (Height - size) / 2, size, size, cell);
            var picture = cell.Add<WorldPicture>();
            picture.Show(world.Name, world.Levels, AppDelegate.Instance.Services.Planets);
            picture.Picture.Colour = IsOpen ? Tint.White : new Tint(0.33f, 0.33f, 0.33f);
            picture.Picture.TakesTouches = false;
        }
    }

    private void AddButton(Node place)
    {
        var left = place.Width() - ButtonWidth - Margin;
        var button = UIKit.AddLMButton(left, Credits is null ? (Height - ButtonHeight) / 2 : 36, ButtonWidth, ButtonHeight, place);
        button.Clicked += Tapped;
        if (!IsOpen)
        {
            AddPrice(button);
            return;
        }

        button.Text = LMLocalization.Language.Capitalized(StringForKey("preview"));
        if (Credits is null) return;

        var icon = UIKit.AddImage(left, 14, 14, 14, place);
        icon.PictureName = "Currency_Credits";
        icon.Colour = LMColors.LMColorBlueGlow;
        var figure = UIKit.AddLabel(left + 18, 11, ButtonWidth - 18, 20, place, Lettering.SectionLine);
        figure.Style = figure.Style with { Align = Align.MiddleLeft, MaxSize = 13, Size = 13, HasEvenFigures = true, Wraps = false };
        figure.Colour = Tint.White;
        figure.Following(() => NumberText.Of(Credits() * LMConstants.LMCurrencyModifier));
    }

    /// <summary>Sign and price stand in the middle together.</summary>
    private void AddPrice(TRButton button)
    {
        const float Sign = 15, Gap = 7, Aside = (Sign + Gap) / 2;
        button.Text = $"X{NumberText.Of(Price)}";
        var label = button.Label!;
        label.Frame.Position = new Vector2(Aside, 0);
        var icon = UIKit.AddImage((ButtonWidth - label.PreferredWidth) / 2 - Aside, (ButtonHeight - Sign) / 2, Sign, Sign, button.Node);
        icon.PictureName = "Currency_LP";
        icon.Colour = LMColors.LMColorBlueGlow;
        icon.TakesTouches = false;
    }

    /// <summary>A star from afar.</summary>
    private static readonly Drawing Shine = new("GalaxyShine", (canvas, size) =>
    {
        using var paint = new SKPaint { IsAntialias = true, IsDither = true };
        using var glow = SKShader.CreateRadialGradient(new SKPoint(size.X / 2, size.Y / 2), size.X / 2,
            [SKColors.White, SKColors.White, SKColors.White.WithAlpha(110), SKColors.White.WithAlpha(36), SKColors.White.WithAlpha(0)],
            [0, 0.07f, 0.1f, 0.3f, 1], SKShaderTileMode.Clamp);
        paint.Shader = glow;
        canvas.DrawCircle(size.X / 2, size.Y / 2, size.X / 2, paint);
    });

    private static readonly Drawing Thread = new("GalaxyThread", (canvas, size) =>
    {
        using var paint = new SKPaint();
        using var fade = SKShader.CreateLinearGradient(default, new SKPoint(size.X, 0),
            [new SKColor(0xFF, 0xB0, 0x70, 170), new SKColor(0x5F, 0x9C, 0xC8, 150), new SKColor(0x5F, 0x9C, 0xC8, 110), new SKColor(0x5F, 0x9C, 0xC8, 0)],
            [0, 0.35f, 0.85f, 1], SKShaderTileMode.Clamp);
        paint.Shader = fade;
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
    });
}
