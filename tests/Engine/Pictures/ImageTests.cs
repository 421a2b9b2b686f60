using System.Numerics;
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.EngineTests;

public class ImageTests
{
    private static readonly Drawing Hexagon = new("hexagon", (canvas, size) =>
    {
        using var path = SKPath.ParseSvgPathData("M50 0 100 25V75L50 100 0 75V25z");
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.Scale(size.X / 100, size.Y / 100);
        canvas.DrawPath(path, paint);
    });

    private readonly Headless ui = Headless.Open(root => root.AddChild("Canvas").Add<Canvas>(), 1600, 720);

    [Fact]
    public void A_veil_covers_the_window_and_takes_the_touches_there()
    {
        var panel = Add(new Rect(0, 0, 360, 405));
        using (var paper = Painted()) Assert.Equal(0, paper[-20, 200].Red);
        Assert.False(IsHit(panel, -20, 200));

        panel.Frame.Size = ui.Stage.Screen.Units;
        using (var paper = Painted()) Assert.Equal((255, 255), (paper[-20, 200].Red, paper[739, 404].Red));
        Assert.True(IsHit(panel, -20, 200));
    }

    [Fact]
    public void A_hexagon_leaves_its_corners_to_what_is_behind()
    {
        var button = Add(new Rect(100, 100, 78, 90));
        button.Drawing = Hexagon;
        Assert.True(IsHit(button, 102, 102));

        button.HasClearCorners = true;
        Assert.False(IsHit(button, 102, 102));
        Assert.True(IsHit(button, 102, 145));
        Assert.True(IsHit(button, 139, 102));
    }

    [Fact]
    public void What_has_no_picture_is_a_rectangle_but_a_missing_picture_is_nothing()
    {
        var image = Add(new Rect(100, 100, 50, 50));
        bool IsSeen()
        {
            using var paper = Painted();
            return paper[125, 125].Red == 255;
        }

        Assert.True(IsSeen());
        image.PictureName = "No such picture";
        Assert.False(IsSeen());
        image.PictureName = null;
        image.IsIconPlace = true;
        Assert.False(IsSeen());
    }

    [Theory]
    [InlineData(ImageMode.FromLeft, 0.25f, "#.#.")]
    [InlineData(ImageMode.FromLeft, 0.75f, "####")]
    [InlineData(ImageMode.Clockwise, 0f, "....")]
    [InlineData(ImageMode.Clockwise, 0.25f, ".#..")]
    [InlineData(ImageMode.Clockwise, 0.5f, ".#.#")]
    [InlineData(ImageMode.Clockwise, 0.75f, ".###")]
    [InlineData(ImageMode.Clockwise, 1f, "####")]
    public void Dials_are_uncovered_by_their_amount(ImageMode mode, float amount, string quarters)
    {
        var image = Add(new Rect(100, 100, 100, 60));
        image.Mode = mode;
        image.Amount = amount;
        using var paper = Painted();

        // Upper left, upper right, lower left, lower right.
        var seen = new[] { (120, 145), (170, 145), (120, 115), (170, 115) }.Select(p => paper[p.Item1, p.Item2].Red > 0 ? '#' : '.');
        Assert.Equal(quarters, string.Concat(seen));
    }

    [Fact]
    public void Thin_lines_are_equally_thick_wherever_they_lie()
    {
        for (var i = 0; i < 20; i++) Add(new Rect(10, 10 + i * 10.3f, 50, 1));
        using var paper = Painted();
        var rows = Enumerable.Range(0, 720).Select(y => paper[30, (y + 0.5f) / ui.Stage.Screen.PixelsPerUnit].Red).ToArray();

        Assert.Equal(40, rows.Count(r => r == 255));
        Assert.All(rows, r => Assert.True(r is 0 or 255));
    }

    /// <summary>One and a quarter pixels, then one and three quarters.</summary>
    [Theory]
    [InlineData(0.625f, 20)]
    [InlineData(0.875f, 40)]
    public void Drawn_lines_are_equally_thick_wherever_they_lie(float thickness, int rows)
    {
        var white = new Drawing("white", (canvas, size) => canvas.DrawRect(0, 0, size.X, size.Y, new SKPaint { Color = SKColors.White }));
        for (var i = 0; i < 20; i++) Add(new Rect(10, 10 + i * 10.3f, 50, thickness)).Drawing = white;
        using var paper = Painted();

        Assert.Equal(rows, Enumerable.Range(0, 720).Count(y => paper[30, (y + 0.5f) / ui.Stage.Screen.PixelsPerUnit].Red == 255));
    }

    [Fact]
    public void What_code_draws_covers_its_rectangle_to_the_last_pixel()
    {
        var black = new Drawing("black", (canvas, size) => canvas.DrawRect(0, 0, size.X, size.Y, new SKPaint { Color = SKColors.Black }));
        for (var i = 0; i < 20; i++)
        {
            var place = new Rect(10 + i * 20.3f, 10 + i * 15.4f, 12.7f, 9.1f);
            Add(place);
            Add(place).Drawing = black;
        }

        using var paper = Painted();
        Assert.Empty(WhitePixels(paper));
    }

    [Fact]
    public void The_lines_of_a_frame_meet_at_any_place()
    {
        const float thick = 1.3f; // a little more than two pixels
        for (var i = 0; i < 20; i++)
        {
            var frame = Add(new Rect(10 + i * 20.3f, 10 + i * 15.4f, 12.7f, 9));
            frame.Colour = Tint.Clear;
            AddLine(new Rect(0, 9 - thick, 12.7f, thick));
            AddLine(new Rect(0, 0, thick, 9 - thick));

            void AddLine(Rect place) => Add(place).Node.MoveTo(frame.Node);
        }

        using var paper = Painted();
        var columns = WhitePixels(paper).GroupBy(pixel => pixel.X).Where(column => column.Count() > 2).ToArray();
        Assert.Equal(40, columns.Length);
        Assert.All(columns, column => Assert.Equal(column.Count(), column.Max(pixel => pixel.Y) - column.Min(pixel => pixel.Y) + 1));
    }

    [Fact]
    public void A_texture_stands_upright_and_shows_its_changes()
    {
        var texture = new Texture(2, 2, [255, 0, 0, 255, 255, 0, 0, 255, 0, 0, 255, 255, 0, 0, 255, 255]);
        Add(new Rect(100, 100, 100, 100)).Texture = texture;
        using (var paper = Painted()) Assert.Equal((255, 255), (paper[150, 110].Red, paper[150, 190].Blue));

        texture.Pixels.AsSpan().Fill(255);
        texture.Apply();
        using (var paper = Painted()) Assert.Equal(255, paper[150, 110].Blue);
    }

    [Fact]
    public void A_round_mask_with_an_outline_keeps_colours_apart()
    {
        var image = Add(new Rect(100, 100, 60, 60));
        image.Colour = Tint.Hex(0xFF0000);
        image.IsRound = true;
        image.Outline = new Outline(Tint.Hex(0x0000FF), 2);
        using var paper = Painted();

        Assert.Equal(new SKColor(255, 0, 0), paper[130, 130]);
        Assert.Equal(new SKColor(0, 0, 255), paper[130, 161]);
        Assert.Equal(paper[1, 1], paper[102, 102]);
    }

    [Fact]
    public void Pictures_laid_over_each_other_are_one_that_fades_in_when_it_comes()
    {
        ui.Stage.Pictures.Compose("Pair", "GovernorHex_Epic", "Governor_38_Face");
        Add(new Rect(100, 100, 100, 100)).PictureName = "Pair";
        using (var paper = Painted()) Assert.Equal(0, paper[150, 130].Red);

        Assert.True(SpinWait.SpinUntil(() => !ui.Stage.Pictures.IsBusy, TimeSpan.FromMinutes(2)));
        using (var paper = Painted()) Assert.Equal(0, paper[150, 130].Red);
        ui.Hand.Wait(0.1);
        using var half = Painted();
        ui.Hand.Wait(0.3);
        using var whole = Painted();

        // The head's middle, and the hexagon's line beside it.
        foreach (var (x, y) in new[] { (150, 130), (109, 150) }) Assert.InRange(half[x, y].Red, 1, whole[x, y].Red - 1);
    }

    private Image Add(Rect place)
    {
        var node = ui.Stage.Find("Canvas")!.AddChild("Image");
        node.Frame.AnchorAt(Vector2.Zero);
        node.Frame.Position = new Vector2(place.X, place.Y);
        node.Frame.Size = place.Size;
        return node.Add<Image>();
    }

    private bool IsHit(Image image, float x, float y) => ui.Stage.Interface.Under(new Vector2(x, y)).Contains(image);

    private IEnumerable<(int X, int Y)> WhitePixels(Paper paper) =>
        from x in Enumerable.Range(0, 800)
        from y in Enumerable.Range(0, 720)
        where paper[(x + 0.5f) / ui.Stage.Screen.PixelsPerUnit, (y + 0.5f) / ui.Stage.Screen.PixelsPerUnit].Red > 128
        select (x, y);

    private Paper Painted()
    {
        var paper = new Paper(ui.Stage.Screen, ground: 0);
        ui.Stage.Interface.Paint(paper);
        return paper;
    }
}
