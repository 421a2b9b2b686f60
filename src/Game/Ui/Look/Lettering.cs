using System.Text.RegularExpressions;
using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>How a kind of text is set. What is too long gives up its letter spacing first, then its size, down to 7.</summary>
/// <param name="Spacing">Between letters, in hundredths of the size.</param>
/// <param name="Ideographs">The size in Chinese, Japanese and Korean, where small letters can't be read.</param>
public sealed record Lettering(string Font, float Size, float Spacing = 0, float Ideographs = 0)
{
    public const float Smallest = 7;

    private const string Light = "Montserrat-Light", Regular = "Montserrat-Regular", Thin = "Montserrat-Thin";

    private const string WordJoiner = "\u2060";
    private const char NameDot = '·';

    /// <summary>What comes along with money.</summary>
    private static readonly string[] OtherGoods =
    [
        "%@ LP", "%@ Lumora Points", "%@ Lumora Point", "%@ Fast-Forward Hours", "1 Fast-Forward Hour", "%@ Culture Points", "1 Culture Point",
    ];

    // Ideographs further apart than this fall out of their words.
    private const float WidestIdeographs = 12;

    public static readonly Lettering
        PlanetName = new(Regular, 18, 50),
        HeaderFigure = new(Light, 12, 30),
        SectionHeading = new(Light, 20),
        SectionLine = new(Light, 11),
        RowTitle = new(Light, 16),
        RowLine = new(Light, 11),
        PanelTitle = new(Regular, 19),
        PopupTitle = new(Regular, 18, 5),
        PopupText = new(Light, 18),
        Dialog = new(Light, 14),
        LongText = new(Regular, 12),
        HexMenu = new(Regular, 8, 3, Ideographs: 11),
        HexRing = new(Light, 13),
        HexFigure = new(Regular, 15),
        StripCaption = new(Regular, 8.2f, Ideographs: 10),
        GalaxyTitle = new(Light, 17, 8),
        FactionName = new(Light, 21, 2),
        ChoiceHeading = new(Light, 14.5f, 42),
        WorldTitle = new("Montserrat-ExtraLight", 29, 10),
        WorldDifficulty = new("Montserrat-Light", 12, 33),
        WorldState = new(Regular, 8, 14, Ideographs: 10),
        Completed = new(Light, 14, 30),
        ScreenTitle = new("Montserrat-ExtraLight", 22, 14),
        ScreenTitleInCapitals = new("Montserrat-ExtraLight", 22, 42),
        Sign = new("Montserrat-ExtraLight", 22);

    /// <summary>Chinese, Japanese and Korean.</summary>
    public static bool HasIdeographs =>
        LMLocalization.CurrentLanguage() is "Japanese" or "Korean" or "ChineseSimplified" or "ChineseTraditional";

    /// <summary>Ideographs have no thin weight: theirs is Light.</summary>
    public static string FontFor(string font) => font == Thin && HasIdeographs ? Light : font;

    public void SetOn(Label label)
    {
        var size = HasIdeographs && Ideographs > 0 ? Ideographs : Size;
        label.Style = label.Style with
        {
            Font = label.Stage.Fonts.Get(this == LongText && HasIdeographs ? Light : Font),
            Size = size,
            MaxSize = size,
            MinSize = Smallest,
            BestFit = true,
            SpacingYields = true,
            Spacing = HasIdeographs && this != PlanetName ? Math.Min(Spacing, WidestIdeographs) : Spacing,
            LineSpacing = this == LongText ? 1.5f : null,
        };
    }

    /// <summary>
    /// In white text the unit after a sum of money glows, with the "/min" that may follow it, and those of what comes with it. No line ends
    /// within the first.
    /// </summary>
    public static string WithGlowingUnits(string text)
    {
        var unit = LMConstants.LMCredits("");
        var lit = HasIdeographs ? unit.StringByInterspersingString(WordJoiner) : unit;
        text = Regex.Replace(text, $@"{Regex.Escape(unit)}(/\w+)?", found => Glowing(lit + found.Groups[1].Value));
        return OtherGoods.Aggregate(text, LightUnit);
    }

    /// <summary>Foreign names have dots in Chinese. Lines end there, and not within a name.</summary>
    public static string WithWholeNames(string text) => HasIdeographs && text.Contains(NameDot)
        ? string.Join(NameDot, text.Split(NameDot).Select(name => name.StringByInterspersingString(WordJoiner)))
        : text;

    /// <summary>What a player typed never counts as a tag.</summary>
    public static string Literal(string text) => text.Replace("<", "<" + WordJoiner, StringComparison.Ordinal);

    /// <summary>A part of a white text that glows.</summary>
    public static string Glowing(string text) => $"<color=#81CDFF>{text}</color>";

    /// <summary>The first line of a white text glows.</summary>
    public static string WithGlowingTitle(string text)
    {
        var end = text.IndexOf('\n') is var found and >= 0 ? found : text.Length;
        return Glowing(text[..end]) + text[end..];
    }

    /// <summary>A white part of a text that glows.</summary>
    public static string White(string text) => $"<color=#FFFFFF>{text}</color>";

    /// <summary>An amount of premium points, whose unit glows.</summary>
    public static string WithWhiteFigure(double points) => Glowing(LMLocalization.StringForKey("%@ LP", White(NumberText.Of(points))));

    /// <param name="amount">Not every language has the figure in front.</param>
    private static string LightUnit(string text, string amount)
    {
        var unit = amount[0] == '1' ? LMLocalization.StringForKey(amount).TrimStart('1') : LMLocalization.StringForKey(amount, "");
        if (!text.Contains(unit, StringComparison.Ordinal)) return text;

        var end = HasIdeographs ? "" : @"(?!\p{L})";
        return Regex.Replace(text, $@"(?<=\d){Regex.Escape(unit)}{end}", match => Glowing(WithoutBreak(match.Value)));

        static string WithoutBreak(string unit) => unit.Replace("-", $"-{WordJoiner}").Insert(unit[0] == ' ' ? 1 : 0, WordJoiner);
    }

    /// <summary>The one in which each of these texts fits into such a place. For lists, of which only the rows in view exist.</summary>
    /// <param name="screen">Lends its letters for measuring.</param>
    public float SizeFor(IEnumerable<string> texts, float width, float height, Node screen)
    {
        var sample = UIKit.AddLabel(0, 0, width, height, screen, this);
        var size = texts.Min(text =>
        {
            sample.Text = text;
            return sample.FittedSize;
        });
        sample.Node.DestroyNow();
        return size;
    }

    /// <summary>Texts that stand side by side take the smallest size among them, also when their room changes with the window.</summary>
    public static void MakeEven(params IReadOnlyCollection<Label> labels)
    {
        if (labels.Count == 0) return;
        foreach (var label in labels) label.MaxSize = label.Size;
        var size = labels.Min(label => label.FittedSize);
        foreach (var label in labels) label.MaxSize = size;
        labels.First().Node.GetOrAdd<EvenRow>().Labels = labels;
    }

    private sealed class EvenRow : Component
    {
        public IReadOnlyCollection<Label> Labels { get; set; } = [];

        protected override void OnReshaped() => MakeEven([.. Labels.Where(label => label.IsAlive)]);
    }
}
