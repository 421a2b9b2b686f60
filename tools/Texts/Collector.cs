using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Oravine.Core;
using Oravine.Model;

namespace Oravine.Texts;

/// <summary>Finds the texts that the player reads: among the literals of the source, in the stories, among the questions of players, and in the limited-time event.</summary>
public static partial class Collector
{
    /// <summary>The last names words that are looked up later, and are too short to be known as texts.</summary>
    private static readonly string[] LookUps = ["StringForKey", "StringForKeyAndLanguage", "Text", "SmallWords"];

    /// <summary>Calls that write for us, not for the player.</summary>
    private static readonly string[] Silent =
    [
        "Write", "WriteLine", "Error", "Once", "Log", "LogCustom", "Event", "nameof",
        "AddChild", "Find", "FindPath", "FindBelow", "FindChild", "GetChildWithName", "Repeat", "After", "Cancel", "Run", "Stop",
    ];

    /// <summary>Rooms whose tables hold texts; elsewhere a text counts only where it is looked up.</summary>
    private static readonly string[] Telling =
        ["src/Model/", "src/Game/Screens/", "src/Game/Store/", "src/Game/Regional/"];

    /// <summary>Each text with the files that hold it.</summary>
    public static SortedDictionary<string, SortedSet<string>> Collect(string root)
    {
        var found = new SortedDictionary<string, SortedSet<string>>(StringComparer.Ordinal);
        foreach (var file in Directory.EnumerateFiles(Path.Combine(root, "src"), "*.cs", SearchOption.AllDirectories))
        {
            var name = Path.GetRelativePath(root, file).Replace('\\', '/');
            if (name.Contains("/obj/") || name.Contains("/bin/")) continue;

            Note(TextsIn(File.ReadAllText(file), Telling.Any(name.StartsWith)), name);
        }

        foreach (var file in Directory.EnumerateFiles(Path.Combine(root, "assets/stories"), "*.txt"))
            Note(Story.Read(File.ReadAllText(file)).Texts, $"assets/stories/{Path.GetFileName(file)}");

        foreach (var file in Directory.EnumerateFiles(Path.Combine(root, "assets/help"), "*.txt"))
            Note(FAQ.Read(File.ReadAllText(file)).Texts, $"assets/help/{Path.GetFileName(file)}");

        if (Path.Combine(root, "assets/event.txt") is var timed && File.Exists(timed))
            Note(EventDefinition.Read(File.ReadAllText(timed)).Texts, "assets/event.txt");

        return found;

        void Note(IEnumerable<string> texts, string name)
        {
            foreach (var text in texts)
            {
                if (!found.TryGetValue(text, out var files)) found[text] = files = new(StringComparer.Ordinal);
                files.Add(name);
            }
        }
    }

    /// <param name="telling">Whether tables and other literals count too, when they read like a text.</param>
    public static IEnumerable<string> TextsIn(string source, bool telling) =>
        from expression in CSharpSyntaxTree.ParseText(source).GetRoot().DescendantNodes().OfType<ExpressionSyntax>()
        where expression.Parent is not BinaryExpressionSyntax sum || Written(sum) == null
        let text = Written(expression)
        where text != null && !IsSilent(expression)
        where IsLookedUp(expression) ? text.Any(char.IsLetter) || text.Contains("%@") : telling && ReadsLikeText(text)
        select text;

    /// <summary>A literal, or several joined to one.</summary>
    private static string? Written(ExpressionSyntax expression) => expression switch
    {
        LiteralExpressionSyntax { Token.Value: string text } => text,
        BinaryExpressionSyntax { RawKind: (int)SyntaxKind.AddExpression } sum
            when Written(sum.Left) is { } left && Written(sum.Right) is { } right => left + right,
        _ => null,
    };

    private static bool IsLookedUp(ExpressionSyntax expression) =>
        expression.Ancestors().OfType<ArgumentSyntax>().FirstOrDefault() is { } argument && IsLookUp(argument);

    private static bool IsLookUp(SyntaxNode node) => node is ArgumentSyntax argument && LookUps.Contains(CallOf(argument));

    /// <summary>Whoever looks a text up shows it, whatever call that stands in. What is done later may speak, too.</summary>
    private static bool IsSilent(ExpressionSyntax expression) => expression.Ancestors()
        .TakeWhile(above => !IsLookUp(above) && above is not AnonymousFunctionExpressionSyntax).Any(above => above switch
    {
        AttributeSyntax or ThrowExpressionSyntax or ThrowStatementSyntax => true,
        ConstantPatternSyntax or CaseSwitchLabelSyntax or BracketedArgumentListSyntax => true,
        BinaryExpressionSyntax { RawKind: (int)SyntaxKind.EqualsExpression or (int)SyntaxKind.NotEqualsExpression } => true,
        ArgumentSyntax argument => Silent.Contains(CallOf(argument)),
        _ => false,
    });

    private static string CallOf(ArgumentSyntax argument) => (argument.Parent?.Parent as InvocationExpressionSyntax)?.Expression switch
    {
        MemberAccessExpressionSyntax member => member.Name.Identifier.Text,
        SimpleNameSyntax name => name.Identifier.Text,
        _ => "",
    };

    private static bool ReadsLikeText(string text) =>
        SeveralWords().IsMatch(text) && !NotForReading().IsMatch(text) || OneWord().IsMatch(text);

    [GeneratedRegex(@"\p{L}.*\s.*[\w@]|%[@d].*\p{L}|^\+\d+% \p{L}", RegexOptions.Singleline)]
    private static partial Regex SeveralWords();

    [GeneratedRegex(@"[{}_\\]|://")]
    private static partial Regex NotForReading();

    /// <summary>"Carbon", "MARS" or "Loading...", but not "GameScreen" or "money".</summary>
    [GeneratedRegex(@"^\s*(\p{Lu}\p{Ll}+|\p{Lu}{2,})(-[\p{L}\d]+)*[.:!?]*\s*$")]
    private static partial Regex OneWord();
}
