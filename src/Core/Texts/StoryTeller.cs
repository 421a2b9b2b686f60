namespace Oravine.Core;

/// <summary>Tells a story line by line. Where the player has to answer, it waits for <see cref="Choose"/>.</summary>
public sealed class StoryTeller
{
    private readonly IReadOnlyDictionary<string, List<Story.Step>> parts;
    private readonly Stack<(List<Story.Step> Steps, int Next)> places = [];
    private Story.Asked? question;

    internal StoryTeller(IReadOnlyDictionary<string, List<Story.Step>> parts, string first)
    {
        this.parts = parts;
        GoTo(first);
    }

    /// <summary>What the player may answer now. Without any, and without another line, the story is over.</summary>
    public IReadOnlyList<string> Answers => question?.Answers.ConvertAll(answer => answer.Text) ?? [];

    /// <summary>None when the player has to answer, or at the end.</summary>
    public StoryLine? Next()
    {
        while (question is null && places.TryPop(out var place))
        {
            if (place.Next == place.Steps.Count) continue;
            places.Push((place.Steps, place.Next + 1));
            switch (place.Steps[place.Next])
            {
                case Story.Said said: return said.Line;
                case Story.Asked asked: question = asked; break;
                case Story.GoOn jump: GoTo(jump.Part); break;
            }
        }

        return null;
    }

    /// <param name="answer">Its place in <see cref="Answers"/>.</param>
    public void Choose(int answer)
    {
        places.Push((question!.Answers[answer].Then, 0));
        question = null;
    }

    private void GoTo(string part)
    {
        places.Clear();
        places.Push((parts[part], 0));
    }
}
