using System.Numerics;
using System.Text;
using Oravine.Engine;

namespace Oravine.EngineTests;

public class TextLayoutTests
{
    private const float Space = 2.57f;

    private static readonly FontBook Fonts = new(Assets.Find());
    private readonly TextLayout layout = new(Fonts);
    private readonly TextStyle style = new(Fonts.Get("Montserrat-Light"), 10) { Align = Align.UpperLeft };

    [Theory]
    [InlineData("one two three", 60, "one two|three")]
    [InlineData("one\n\ntwo\n", 60, "one||two|")]
    [InlineData("rose by 610 Pa.", 68, "rose by|610 Pa.")]
    [InlineData("hausse de 5 %.", 68, "hausse de|5 %.")]
    [InlineData("one — two", 38, "one —|two")]
    [InlineData("one two I", 42, "one|two I")]
    [InlineData("Mars-Plantlife", 55, "Mars-|Plantlife")]
    [InlineData("incomprehensible", 40, "incomp|rehensi|ble")]
    [InlineData("城市建设你的社会", 41, "城市建设|你的社会")]
    [InlineData("建设你的城市吧。", 62, "建设你的|城市吧。")]
    [InlineData("城市建设。你的社会", 41, "城市|建设。你|的社会")]
    [InlineData("城市建“你的”社会", 41, "城市建|“你的”|社会")]
    [InlineData("人口48,210人", 41, "人口|48,210人")]
    [InlineData("增加了500资源", 52, "增加了|500资源")]
    [InlineData("增加了500\u00A0资源", 54, "增加了|500\u00A0资源")]
    [InlineData("不超过 90 分钟。", 62, "不超过|90 分钟。")]
    [InlineData("地表的资源", 41, "地表的|资源")]
    [InlineData("我叫安娜·李四", 62, "我叫安娜·|李四")]
    [InlineData("我叫安娜·李四", 31, "我叫|安娜·|李四")]
    [InlineData("지구는 푸른 별", 41, "지구는|푸른 별")]
    [InlineData("Une « ville » ?", 45, "Une|« ville » ?")]
    public void Lines_end_where_the_writing_allows_it(string text, float width, string expected)
    {
        layout.Arrange(text, style, new Vector2(width, 100));

        Assert.Equal(expected, Lines());
    }

    [Theory]
    [InlineData("The colony has grown faster than anyone expected; its settlers ask for a larger dome.", 200, 60, 1)]
    [InlineData("我们的殖民地发展得比任何人预期的都要快，居民们要求扩建穹顶。", 150, 50, 2)]
    [InlineData("Habitations", 58, 90, 1)]
    [InlineData("24,310,000", 80, 12, 1)]
    public void Best_fit_takes_the_largest_whole_size_that_fits(string text, float width, float height, int seed)
    {
        var room = new Vector2(width, height);
        layout.Arrange(text, style with { BestFit = true, MaxSize = 300, Spacing = seed }, room);
        var size = layout.Size;
        Assert.True(size > 1);
        Assert.True(layout.Box.Width <= width + 0.1f && layout.Box.Height <= height + 0.1f);
        Assert.DoesNotContain(Lines().Split('|'), line => line.Length > 0 && char.IsPunctuation(line[0]));

        layout.Arrange(text, style with { BestFit = true, MinSize = size + 1, MaxSize = size + 1, Spacing = seed }, room);
        Assert.True(layout.Box.Width > width || layout.Box.Height > height || CutsAWord());
    }

    [Theory]
    [InlineData("one\n\ntwo", 0)]
    [InlineData("one\n\ntwo", -6)]
    [InlineData("", -6)]
    public void A_text_copes_without_any_room(string text, float width)
    {
        layout.Arrange(text, style with { BestFit = true, MaxSize = 20 }, new Vector2(width, 10));

        Assert.Equal(text == "" ? 8 : 1, layout.Size);
    }

    [Fact]
    public void Letter_spacing_counts_from_the_size_asked_for_or_the_fitted_one_if_smaller()
    {
        float Spacing(float size, float maxSize, float width)
        {
            var fitting = style with { Size = size, BestFit = true, MaxSize = maxSize, Wraps = false };
            layout.Arrange("ooooo", fitting with { Spacing = 10 }, new Vector2(width, 1000));
            var (chosen, spaced) = (layout.Size, layout.Box.Width);
            layout.Arrange("ooooo", fitting with { MinSize = chosen, MaxSize = chosen }, new Vector2(1000, 1000));
            return (spaced - layout.Box.Width) / 4;
        }

        Assert.Equal(2, Spacing(20, 20, 1000), 0.01);
        Assert.Equal(2, Spacing(20, 40, 1000), 0.01);
        Assert.Equal(1, Spacing(300, 10, 1000), 0.01);
    }

    [Fact]
    public void A_long_text_gives_up_its_spacing_before_its_size()
    {
        var spaced = style with { Size = 20, MaxSize = 20, BestFit = true, Spacing = 50 };
        var room = new Vector2(110, 30);
        layout.Arrange("Paradise", spaced, room);
        Assert.True(layout.Size < 20);

        layout.Arrange("Paradise", spaced with { SpacingYields = true }, room);
        Assert.Equal(20, layout.Size);
        Assert.InRange(layout.Box.Width, 95, 110);
    }

    [Theory]
    [InlineData("<color=#81FFB3>+5</color>/min", false, "+5/min")]
    [InlineData("<size=20><b>A</b></size>b", false, "Ab")]
    [InlineData("a < b > c <unknown> </b> <color=nothing>", false, "a < b > c <unknown> </b> <color=nothing>")]
    [InlineData("<color=red>Player</color>", true, "<color=red>Player</color>")]
    public void Only_our_tags_disappear_and_none_that_a_player_typed(string text, bool isPlain, string seen)
    {
        layout.Arrange(text, style with { IsPlain = isPlain }, new Vector2(500, 100));

        Assert.Equal(seen, layout.Letters);
    }

    [Fact]
    public void Letters_with_a_size_of_their_own_show_in_a_text_of_size_0()
    {
        layout.Arrange("<size=20>MARS</size> \n<size=9>Air</size>", style with { Size = 0 }, new Vector2(500, 500));

        Assert.Equal(1.22f * 9, layout.Lines[1].Baseline - layout.Lines[0].Baseline, 0.01);
        Assert.InRange(layout.Lines[0].Width, 50, 70);
    }

    [Fact]
    public void A_link_is_found_on_every_line_it_takes_and_nowhere_else()
    {
        layout.Arrange("See <link=\"https://a.example\">our long page</link> now", style, new Vector2(60, 100));
        Assert.Equal("See our|long page|now", Lines());

        string? At(int line, float x) => layout.LinkAt(new Vector2(x, layout.Lines[line].Baseline - 2));
        Assert.Equal("https://a.example", At(0, layout.Lines[0].Width - 2));
        Assert.Equal("https://a.example", At(1, 2));
        Assert.Null(At(0, 2));
        Assert.Null(At(2, 2));
    }

    /// <summary>Ten wide are ideographs here, and half of a bracket is empty.</summary>
    [Theory]
    [InlineData("- one two\nthree", 42, Align.UpperLeft, "- one|two|three", new[] { 0, 6.38, 0 })]
    [InlineData("城市（建设）城市", 31, Align.UpperLeft, "城市|（建设|）城市", new[] { 0.0, -5, 0 })]
    [InlineData("（建设）", 50, Align.UpperRight, "（建设）", new[] { 15.0 })]
    [InlineData("建设：", 50, Align.UpperRight, "建设：", new[] { 25.0 })]
    [InlineData("（建设）\n建设！", 50, Align.Centre, "（建设）|建设！", new[] { 5.0, 12.5 })]
    public void Points_and_brackets_hang(string text, float width, Align align, string lines, double[] lefts)
    {
        layout.Arrange(text, style with { Align = align }, new Vector2(width, 100));

        Assert.Equal(lines, Lines());
        Assert.Equal(lefts, layout.Lines.ToArray().Select(line => Math.Round(line.X, 2)));
    }

    /// <summary>Where two meet, or one stands beside a space.</summary>
    [Theory]
    [InlineData("“城市”，", 45)]
    [InlineData("（城市）。", 45)]
    [InlineData("城市：“", 35)]
    [InlineData("城市，（建设", 55)]
    [InlineData("城市（建设）", 60)]
    [InlineData("城 （市） 城", 40 + 2 * Space)]
    public void Marks_share_their_empty_halves(string text, float width)
    {
        layout.Arrange(text, style, new Vector2(100, 100));
        Assert.Equal(width, layout.Lines[0].Width, 0.01);
    }

    [Fact]
    public void What_does_not_fit_ends_in_dots()
    {
        layout.Arrange("one two three four five six", style with { EndsInDots = true }, new Vector2(60, 25));

        Assert.Equal(2, layout.Lines.Length);
        Assert.InRange(layout.Lines[1].Width, 30, 60);
        Assert.True(layout.Lines[1].End < layout.Letters.Length);
    }

    [Fact]
    public void The_gap_under_a_point_is_the_one_before_which_a_letter_stands()
    {
        layout.Arrange("one two three\n四五六", style with { Align = Align.Centre }, new Vector2(60, 100));

        for (var letter = 0; letter < layout.Letters.Length; letter++)
        {
            var before = layout.Before(letter);
            if (letter < layout.Lines[layout.LineOf(letter)].End)
                Assert.Equal(letter, layout.GapAt(new Vector2(before.X + 0.5f, before.Centre.Y)));
        }
    }

    [Theory]
    [InlineData("Montserrat-Thin", '8', "Montserrat-Thin")]
    [InlineData("Montserrat-Thin", '人', "NotoSansSC-Light")]
    [InlineData("Montserrat-Regular", 'の', "NotoSansSC-Regular")]
    [InlineData("Montserrat-Regular", '지', "NotoSansKR-Regular")]
    [InlineData("Montserrat-Light", '\uE123', "Montserrat-Light")]
    public void Letters_that_a_font_lacks_come_from_one_of_its_weight(string font, char letter, string expected) =>
        Assert.Equal(expected, Fonts.For(Fonts.Get(font), new Rune(letter), amongIdeographs: false).Name);

    [Fact]
    public void Marks_are_as_wide_as_ideographs_only_beside_them()
    {
        float Width(string text)
        {
            layout.Arrange(text, style, new Vector2(500, 100));
            return layout.Box.Width;
        }

        Assert.Equal(60, Width("“火星”……"), 0.01);
        Assert.Equal(55, Width("“火星”，好"), 0.01); // two marks side by side would tear a gap
        Assert.Equal(45, Width("火星？　好"), 0.01);
        Assert.Equal(20 + Width("Mike’s"), Width("火星Mike’s"), 0.01);
    }

    private string Lines()
    {
        var lines = new List<string>();
        foreach (var line in layout.Lines) lines.Add(layout.Letters[line.Start..line.End]);
        return string.Join('|', lines);
    }

    private bool CutsAWord()
    {
        foreach (var line in layout.Lines[..^1])
            if (char.IsLetterOrDigit(layout.Letters[line.End - 1]) && line.Next == line.End) return true;
        return false;
    }
}
