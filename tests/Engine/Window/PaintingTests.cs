using System.Numerics;
using Oravine.Engine;
using SkiaSharp;

namespace Oravine.EngineTests;

public class PaintingTests
{
    private sealed class Sketch : Graphic
    {
        public Action<Painter>? Draws { get; set; }
        protected override void Paint(Painter painter, float opacity) => Draws?.Invoke(painter);
    }

    private sealed class Sight : Scenery
    {
        public bool IsNew { get; set; }
        protected override bool LooksNew(View view) => IsNew;
        protected override void Draw(View view) { }
    }

    private sealed class Memory : Graphic
    {
        public bool Remembers { get; set; }
        protected override bool HidesAllBehind => Remembers;
        protected override void Paint(Painter painter, float opacity) { }
    }

    private sealed class Cut : Component, IClip
    {
        public Rect ClipArea { get; set; }
        public SoftEdges SoftEdges { get; set; }
    }

    private static readonly Rect Whole = new(0, 0, 1, 1);

    /// <summary>A window of 720 x 405 has one pixel for each unit.</summary>
    private static SKBitmap Draw(Action<Painter> draws, Rect? clip = null, int width = 720, int height = 405, SoftEdges edges = default)
    {
        using var test = new WindowTest(root =>
        {
            var canvas = root.AddChild("Canvas");
            canvas.Add<Canvas>();
            if (clip is { } area)
            {
                var cut = canvas.Add<Cut>();
                (cut.ClipArea, cut.SoftEdges) = (area, edges);
            }

            canvas.AddChild("sketch").Add<Sketch>().Draws = draws;
        }, width, height);
        using var image = test.Window.Photograph();
        return SKBitmap.FromImage(image);
    }

    /// <summary>From the lower left.</summary>
    private static uint At(SKBitmap seen, int x, int y)
    {
        var colour = seen.GetPixel(x, seen.Height - 1 - y);
        return (uint)(colour.Red << 16 | colour.Green << 8 | colour.Blue);
    }

    [Fact]
    public void Pictures_stand_upright_on_their_pixels_and_mix_premultiplied()
    {
        // Above red and half-clear white, below green and blue.
        using var picture = new Picture(2, 2, [255, 0, 0, 255, 128, 128, 128, 128, 0, 255, 0, 255, 0, 0, 255, 255]);
        using var seen = Draw(painter =>
        {
            painter.Draw(null, Whole, Matrix3x2.Identity, new Rect(100, 100, 2, 2), Tint.Hex(0x0000FF));
            painter.Draw(picture, Whole, Matrix3x2.CreateTranslation(100, 100), new Rect(0, 0, 2, 2), Tint.White);
            painter.Draw(picture, new Rect(0, 0.5f, 0.5f, 0.5f), Matrix3x2.Identity, new Rect(200, 100, 10, 10), Tint.White);
        });

        Assert.Equal([0x00FF00u, 0x0000FFu, 0xFF0000u, 0x8080FFu],
            [At(seen, 100, 100), At(seen, 101, 100), At(seen, 100, 101), At(seen, 101, 101)]);
        Assert.Equal(0xFF0000u, At(seen, 201, 108));
        Assert.Equal(0u, At(seen, 99, 100));
    }

    [Fact]
    public void Triangles_are_cut_from_their_picture()
    {
        using var picture = new Picture(2, 1, [255, 0, 0, 255, 0, 255, 0, 255]);
        using var seen = Draw(painter =>
        {
            painter.Draw(null, Whole, Matrix3x2.Identity, new Rect(0, 0, 720, 405), Tint.Black);
            painter.DrawTriangles(picture, [(new(0, 0), new(0, 0)), (new(100, 0), new(1, 0)), (new(0, 100), new(0, 1))], Tint.White);
            painter.Draw(picture, Whole, Matrix3x2.Identity, new Rect(200, 0, 100, 100), Tint.White);
        });

        Assert.Equal([0xFF0000u, 0x00FF00u, 0u, 0xFF0000u, 0x00FF00u],
            [At(seen, 10, 10), At(seen, 85, 5), At(seen, 90, 90), At(seen, 210, 10), At(seen, 290, 10)]);
    }

    [Fact]
    public void The_field_cuts_everything_but_what_covers_it()
    {
        using var seen = Draw(painter =>
        {
            painter.Draw(null, Whole, Matrix3x2.Identity, new Rect(-100, -100, 1000, 1000), Tint.Hex(0x101010));
            painter.Draw(null, Whole, Matrix3x2.Identity, new Rect(-50, 10, 100, 10), Tint.White);
        }, width: 920);

        Assert.Equal([0x101010u, 0xFFFFFFu], [At(seen, 99, 15), At(seen, 100, 15)]);
    }

    [Fact]
    public void Within_a_clip_as_large_as_the_window_things_are_seen_beside_the_field()
    {
        using var seen = Draw(
            painter => painter.Draw(null, Whole, Matrix3x2.Identity, new Rect(-50, 10, 100, 10), Tint.White),
            clip: new Rect(-100, 0, 920, 405), width: 920);

        Assert.Equal([0u, 0xFFFFFFu], [At(seen, 49, 15), At(seen, 50, 15)]);
    }

    [Fact]
    public void A_clip_cuts_to_the_pixel()
    {
        using var seen = Draw(
            painter => painter.Draw(null, Whole, Matrix3x2.Identity, new Rect(0, 0, 720, 405), Tint.White),
            clip: new Rect(20, 30, 100, 50));

        Assert.Equal([0u, 0xFFFFFFu, 0xFFFFFFu, 0u], [At(seen, 19, 30), At(seen, 20, 30), At(seen, 119, 79), At(seen, 120, 79)]);
    }

    [Fact]
    public void Things_fade_out_towards_the_edges_of_a_clip()
    {
        using var seen = Draw(
            painter => painter.Draw(null, Whole, Matrix3x2.Identity, new Rect(0, 0, 720, 405), Tint.White),
            clip: new Rect(100, 100, 100, 100), edges: new SoftEdges(Left: 20, Lower: 40, Right: 10, Upper: 0));

        Assert.Equal([0xFFFFFFu, 0xFFFFFFu], [At(seen, 150, 145), At(seen, 150, 199)]);
        foreach (var (x, y) in new[] { (150, 120), (110, 160), (194, 160) }) Assert.InRange(At(seen, x, y) & 0xFF, 0x70u, 0x90u);
        Assert.InRange(At(seen, 150, 101) & 0xFF, 1u, 0x10u);
    }

    [Fact]
    public void Pixels_changed_between_two_uses_are_seen_by_the_second_only()
    {
        using var picture = new Picture(1, 1, [255, 0, 0, 255]);
        using var seen = Draw(painter =>
        {
            picture.Replace([255, 0, 0, 255]);
            painter.Draw(picture, Whole, Matrix3x2.Identity, new Rect(0, 0, 10, 10), Tint.White);
            picture.Replace([0, 255, 0, 255]);
            painter.Draw(picture, Whole, Matrix3x2.Identity, new Rect(10, 0, 10, 10), Tint.White);
        });

        Assert.Equal([0xFF0000u, 0x00FF00u], [At(seen, 5, 5), At(seen, 15, 5)]);
    }

    [Fact]
    public void Behind_a_graphic_that_remembers_it_nothing_is_drawn_until_it_fades_or_looks_anew()
    {
        var (behind, before) = (0, 0);
        Memory memory = null!;
        using var ui = Headless.Open(root =>
        {
            root.AddChild("behind").Add<Sketch>().Draws = _ => behind++;
            memory = root.AddChild("memory").Add<Memory>();
            memory.Node.Add<Group>();
            root.AddChild("before").Add<Sketch>().Draws = _ => before++;
        });

        Assert.Equal((1, 1), Drawn());
        memory.Remembers = true;
        Assert.Equal((0, 1), Drawn());
        Assert.True(ui.Stage.Interface.HidesSpace);
        memory.Node.Get<Group>()!.Opacity = 0.9f;
        Assert.Equal((1, 1), Drawn());
        Assert.False(ui.Stage.Interface.HidesSpace);

        (int, int) Drawn()
        {
            (behind, before) = (0, 0);
            ui.Stage.Interface.Paint(NoPainter.Instance);
            return (behind, before);
        }
    }

    [Fact]
    public void A_still_picture_is_not_drawn_again_until_something_in_it_or_in_space_is_new()
    {
        var (drawn, tint) = (0, Tint.White);
        var count = (Tint _) => { drawn++; };
        Sight sight = null!;
        using var window = new WindowTest(root =>
        {
            root.AddChild("camera").Add<Camera>();
            sight = root.AddChild("sight").Add<Sight>();
            root.AddChild("sketch").Add<Sketch>().Draws = painter => painter.Draw(count, tint);
        });

        // A picture that is a second old is drawn anew, and a busy machine may take that long.
        Assert.InRange(Drawn(), 0, 3);
        tint = Tint.Black;
        Assert.InRange(Drawn(), 1, 4);
        sight.IsNew = true;
        Assert.Equal(30, Drawn());

        int Drawn()
        {
            drawn = 0;
            for (var i = 0; i < 30; i++) window.Frame(Hand.FrameSeconds);
            return drawn;
        }
    }

    [Fact]
    public void A_texture_that_is_only_drawn_needs_its_pixels_once()
    {
        var texture = new Texture(1, 1, [255, 0, 0, 255]) { IsOnlyDrawn = true };
        using var window = new WindowTest(_ => { });
        var onCard = CardTexture.Of(texture);

        Assert.Same(onCard, CardTexture.Of(texture));
        Assert.Throws<InvalidOperationException>(() => texture.Pixels);
    }

    [Fact]
    public void Triangles_show_whichever_way_they_turn()
    {
        using var seen = Draw(painter => painter.DrawTriangles(null,
        [
            (new(0, 0), default), (new(40, 0), default), (new(0, 40), default),
            (new(100, 0), default), (new(100, 40), default), (new(140, 0), default),
        ], Tint.White));

        Assert.Equal([0xFFFFFFu, 0xFFFFFFu], [At(seen, 5, 5), At(seen, 105, 5)]);
    }
}
