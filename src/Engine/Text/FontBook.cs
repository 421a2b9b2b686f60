using System.Globalization;
using System.Text;
using Oravine.Core;

namespace Oravine.Engine;

/// <summary>The fonts by name, with those that stand in for letters they lack. Each is opened when first needed.</summary>
public sealed class FontBook(Assets assets)
{
    private sealed record FontFile(string Name, string File, bool IsLight);

    private static readonly FontFile[] Files =
    [
        new("Montserrat-Light", "Montserrat_300Light", true),
        new("Montserrat-Regular", "Montserrat_400Regular", false),
        new("Montserrat-ExtraLight", "Montserrat_200ExtraLight", true),
        new("Montserrat-Thin", "Montserrat_100Thin", true),
        new("FiraCode-Light", "FiraCode_300Light", true),
        new("FiraCode-Regular", "FiraCode_400Regular", false),
        new("NotoSansSC-Light", "NotoSansSC_300Light", true),
        new("NotoSansSC-Regular", "NotoSansSC_400Regular", false),
        new("NotoSansKR-Light", "NotoSansKR_300Light", true),
        new("NotoSansKR-Regular", "NotoSansKR_400Regular", false),
        new("Arial.ttf", "Montserrat_400Regular", false),
    ];

    private readonly Dictionary<string, Font> open = [];

    /// <summary>Made aside: the first one of a run has its library search all fonts of this computer.</summary>
    private readonly Task<LetterPen> pen = Task.Run(() => new LetterPen());

    /// <summary>For one shaping after the other.</summary>
    internal HarfBuzzSharp.Buffer Buffer { get; } = new();
    internal LetterPen Pen => pen.GetAwaiter().GetResult();

    /// <summary>An unknown name is told once and gives the usual font.</summary>
    public Font Get(string name)
    {
        if (open.TryGetValue(name, out var font)) return font;
        var file = Array.Find(Files, f => f.Name == name);
        if (file is null) Log.Once($"There is no font named \"{name}\".");
        else if (assets.PathOf("fonts", file.File) is { } path) return open[name] = new Font(name, path, file.IsLight);

        if (name == Files[0].Name) throw new FileNotFoundException($"The font \"{name}\" is missing.");
        return open[name] = Get(Files[0].Name);
    }

    /// <summary>The asked font where it has the letter, else one of the same weight that does.</summary>
    public Font For(Font asked, Rune letter, bool amongIdeographs)
    {
        // Quotation marks, dashes and dots are as wide as an ideograph among ideographs.
        var isWide = amongIdeographs && letter.Value is 0xB7 or >= 0x2014 and <= 0x2026;
        if (!isWide && asked.Has(letter.Value)) return asked;

        // Joiners are never seen, and not worth the opening of a font.
        if (Rune.GetUnicodeCategory(letter) == UnicodeCategory.Format) return asked;

        if (!Script.IsHangul(letter.Value))
        {
            var chinese = Get(asked.IsLight ? "NotoSansSC-Light" : "NotoSansSC-Regular");
            if (chinese.Has(letter.Value)) return chinese;
        }

        var korean = Get(asked.IsLight ? "NotoSansKR-Light" : "NotoSansKR-Regular");
        return korean.Has(letter.Value) ? korean : asked;
    }
}
