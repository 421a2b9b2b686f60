using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Before the first day on an age of the Earth: a chat in which two voices quarrel over the player. What was said goes into the event log.</summary>
public sealed class HistoricalEarthsNarrativeViewController : ViewController
{
    private const float Margin = 10, ButtonTop = 361, ButtonHeight = 34, SkipSize = 44, SkipDelay = 5, SecondsBetweenLines = 2;

    private readonly List<string> transcript = [];
    private StoryTeller story = null!;
    private ChatView chat = null!;
    private ChatPortraits portraits = null!;
    private Node buttonField = null!;
    private bool shouldGoFast;

    protected override bool HasFixedPlaces => true;

    protected override void OnStarted()
    {
        App.Sky.MoveTo(GlobePlace.Horizon with { Dusk = 0.75f });
        portraits = SafeArea.AddChild("Portraits").Add<ChatPortraits>();
        chat = SafeArea.AddChild("Chat").Add<ChatView>();
        buttonField = SafeArea.AddChild("ButtonField");
        UIKit.SetToRect(0, ButtonTop, SafeArea.Width(), ButtonHeight, buttonField);

        var victories = App.Archive.LoadAll().VictoryHistory;
        if (victories.HasAchievedVictoryOnWorld(Game.PlanetName) || App.IsTesterDevice) AddSkipButton();

        var file = Stage.Assets.PathOf("stories", OviruzChats.File) ?? throw new FileNotFoundException(OviruzChats.File);
        story = Story.Read(File.ReadAllText(file)).Begin(OviruzChats.BeginningOn(Game.PlanetName, victories));
        Run(Tell(), nameof(Tell));
    }

    /// <summary>Line by line up to the next question, or to the end.</summary>
    private IEnumerator<Wait> Tell()
    {
        while (story.Next() is { } line)
        {
            var text = StringForKey(line.Text);
            transcript.Add($"{line.Speaker}: {text}");
            portraits.Follow(line);
            var typing = chat.Add(line.Speaker, text);
            if (shouldGoFast)
            {
                typing.CompleteNow();
                chat.GoToEnd();
                yield return Wait.FrameEnd;
                continue;
            }

            yield return Wait.Until(() => shouldGoFast || typing.HasCompleted());
            if (!shouldGoFast) yield return Wait.Seconds(SecondsBetweenLines);
            typing.CompleteNow();
        }

        if (story.Answers.Count > 0) Ask(story.Answers);
        else AddButton(StringForKey("Begin %@", Game.LocalizedPlanetName()), SafeArea.Width() / 4, SafeArea.Width() / 2, 0, Begin);
    }

    private void Ask(IReadOnlyList<string> answers)
    {
        var width = (SafeArea.Width() - Margin) / answers.Count - Margin;
        var buttons = answers.Select((answer, i) => AddButton(StringForKey(answer), Margin + i * (width + Margin), width, i * 0.5f, () =>
        {
            foreach (var button in buttonField.Children.ToArray()) Run(UIKit.FadeOut(button, 0.5f, 0, shouldDestroy: true, null));
            story.Choose(i);
            Run(Tell(), nameof(Tell));
        })).ToArray();
        Lettering.MakeEven([.. buttons.Select(button => button.Label!)]);
    }

    private void Begin()
    {
        Game.AddHistoryEntry(StringForKey("Zavurad Oviruz Chat Log"), string.Join("\n\n", transcript));
        Game.SaveGame();
        Leave();
    }

    private TRButton AddButton(string caption, float x, float width, float delay, Action tapped)
    {
        var button = UIKit.AddLMButton(x, 0, width, ButtonHeight, buttonField);
        button.Text = caption;
        button.Clicked += tapped;
        Run(UIKit.FadeIn(button.Node, 1, delay, null));
        return button;
    }

    /// <summary>For those who know the story.</summary>
    private void AddSkipButton()
    {
        var skip = UIKit.AddButton(SafeArea.Width() - SkipSize, 0, SkipSize, SkipSize, SafeArea);
        Lettering.Sign.SetOn(skip.Label!);
        skip.Text = ">>";
        skip.Clicked += () =>
        {
            shouldGoFast = true;
            Run(UIKit.FadeOut(skip.Node, 2, 0, shouldDestroy: true, null));
        };
        Run(UIKit.FadeIn(skip.Node, 1, SkipDelay, null));
    }
}
