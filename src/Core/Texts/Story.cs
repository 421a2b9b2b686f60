namespace Oravine.Core;

/// <param name="Speaker">A letter.</param>
/// <param name="Text">In English, to be looked up.</param>
public sealed record StoryLine(char Speaker, string Text);

/// <summary>Conversations of lines, answers and jumps, read from a text file whose head explains how it is written.</summary>
public sealed class Story
{
    /// <summary>The player's own letter.</summary>
    public const char Player = 'X';

    private const string Part = "== ", Answer = "> ", Jump = "-> ", Note = "#";
    private const int Indent = 4;

    private readonly Dictionary<string, List<Step>> parts = [];

    private Story() { }

    /// <summary>Everything that can be read in it.</summary>
    public IEnumerable<string> Texts => parts.Values.SelectMany(Within).SelectMany(step => step switch
    {
        Said said => [said.Line.Text],
        Asked asked => asked.Answers.Select(answer => answer.Text),
        _ => [],
    }).Distinct();

    /// <summary>A mistake in the file is told with its line.</summary>
    public static Story Read(string text)
    {
        var story = new Story();

        // The part that is being read, and in it the answers to which the next line may belong.
        var open = new Stack<List<Step>>();
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            var words = line.Trim();
            if (words == "" || words.StartsWith(Note, StringComparison.Ordinal)) continue;
            if (words.StartsWith(Part, StringComparison.Ordinal))
            {
                open = new([story.parts[words[Part.Length..]] = []]);
                continue;
            }

            var depth = (line.Length - line.TrimStart().Length) / Indent;
            while (open.Count > depth + 1) open.Pop();
            if (open.Count <= depth || !Add(words, open)) throw new FormatException($"Line {number} of a story can't be understood.");
        }

        if (story.parts.Values.SelectMany(Within).OfType<GoOn>().FirstOrDefault(jump => !story.parts.ContainsKey(jump.Part)) is { } lost)
            throw new FormatException($"A story goes on at \"{lost.Part}\", which isn't there.");
        return story;
    }

    public StoryTeller Begin(string part) => new(parts, part);

    private static bool Add(string words, Stack<List<Step>> open)
    {
        var steps = open.Peek();
        if (words.StartsWith(Jump, StringComparison.Ordinal)) steps.Add(new GoOn(words[Jump.Length..]));
        else if (words.StartsWith(Answer, StringComparison.Ordinal)) open.Push(AddAnswer(words[Answer.Length..], steps));
        else if (words is [_, ':', ' ', ..]) steps.Add(new Said(new StoryLine(words[0], words[3..])));
        else return false;
        return true;
    }

    private static List<Step> AddAnswer(string words, List<Step> steps)
    {
        var isOnlyOnButton = words is ['[', .., ']'];
        var text = isOnlyOnButton ? words[1..^1] : words;
        List<Step> then = isOnlyOnButton ? [] : [new Said(new StoryLine(Player, text))];
        if (steps is not [.., Asked asked]) steps.Add(asked = new Asked([]));
        asked.Answers.Add((text, then));
        return then;
    }

    private static IEnumerable<Step> Within(List<Step> steps) => steps.Concat(
        steps.OfType<Asked>().SelectMany(asked => asked.Answers).SelectMany(answer => Within(answer.Then)));

    internal abstract record Step;

    internal sealed record Said(StoryLine Line) : Step;

    internal sealed record Asked(List<(string Text, List<Step> Then)> Answers) : Step;

    internal sealed record GoOn(string Part) : Step;
}
