using Oravine.Engine;

namespace Oravine.Game;

/// <summary>文 and A: the way out of a language that one can't read.</summary>
internal static class LanguageSign
{
    /// <summary>Of the square that takes touches.</summary>
    public const float Side = 32;

    private const float IconSide = 19;

    public static void Add(Length x, Length y, Node parent)
    {
        var button = UIKit.AddIconButton(x, y, Side, "Icon_Language", IconSide, parent);

        // Who only looks goes on with the lesson where it was.
        button.InitForTutorial();
        button.Node.Name = nameof(LanguageSign);
        button.Clicked += () => LanguageSelectionTable.SelectLanguageTapped(parent.Stage);
    }
}
