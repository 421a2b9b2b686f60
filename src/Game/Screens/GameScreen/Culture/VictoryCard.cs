using System.Collections.Immutable;
using Oravine.Engine;
using Oravine.Model;
using SkiaSharp;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The road to victory: what it takes, the points spent on it so far, and whose victory it will be.</summary>
/// <param name="spent">Told after points were spent here.</param>
public sealed class VictoryCard(LMGame game, Action spent) : CultureCard(game)
{
    private const int Points = 20;
    private const float TitleTop = 7, TitleHeight = 22, SentenceTop = 29, SentenceHeight = 32, Gap = 10, WidestGoal = 190;
    private const float TrackTop = 69, TrackHeight = 4, WordsTop = 78, WordsHeight = 16, EmblemSize = 34;

    private static readonly ImmutableArray<Drawing> Tracks =
        [.. Enumerable.Range(0, Points + 1).Select(spent => new Drawing($"VictoryTrack {spent}", (canvas, size) => DrawTrack(canvas, size, spent)))];

    private readonly VictoryTrack road = new(game);
    private Image track = null!;

    private float EmblemRoom => Core.LMConstants.LMHexWidth + 2 * Margin;
    private Length TrackWidth => Frame.Width - Margin - EmblemRoom;

    protected override bool Calls => road.CanSpend;

    protected override void Build()
    {
        var title = AddLabel(Margin, TitleTop, TrackWidth, TitleHeight, Lettering.RowTitle, Align.MiddleLeft);
        (title.Text, title.Colour) = (StringForKey("VICTORY"), Tint.White);

        var goalWidth = Length.Min(WidestGoal, TrackWidth * 0.34f);
        AddLabel(Margin, SentenceTop, TrackWidth - goalWidth - Gap, SentenceHeight, Lettering.SectionLine, Align.MiddleLeft)
            .Following(() => road.Sentence);
        if (VictoryGoal.Of(Game) is not null)
        {
            var goal = Node.AddChild("Goal");
            UIKit.SetToRect(Margin + TrackWidth - goalWidth, SentenceTop, goalWidth, SentenceHeight, goal);
            goal.Add(new GoalView(Game));
        }

        track = AddImage(Margin, TrackTop, TrackWidth, TrackHeight);
        AddLabel(Margin, WordsTop, TrackWidth / 2, WordsHeight, Lettering.SectionLine, Align.MiddleLeft).Following(() => road.Start);
        AddLabel(Margin + TrackWidth / 2, WordsTop, TrackWidth / 2, WordsHeight, Lettering.SectionLine, Align.MiddleRight).Following(() => road.End);
        AddEmblem();
    }

    protected override void Follow()
    {
        base.Follow();
        track.Drawing = Tracks[Points - Game.CulturePointsUntilIndependence()];
    }

    protected override void Tap() => new VictoryQuestion(Stage, Game, spent).Ask();

    /// <summary>Behind it the faction tells of itself.</summary>
    private void AddEmblem()
    {
        var emblem = UIKit.AddHexButton(Frame.Width - EmblemRoom / 2, -Frame.Height / 2, Node);
        UIKit.SetToRect((emblem.Frame.Width - EmblemSize) / 2, (emblem.Frame.Height - EmblemSize) / 2, EmblemSize, EmblemSize, emblem.Icon.Node);
        emblem.Icon.PictureName = Game.FactionIcon();
        emblem.Clicked += () => Stage.Show(new Popup(
            Game.LocalizedFactionName(), LMGame.FactionDescriptions(Game.FactionID, Game.PlanetName), Game.FactionIcon(), null,
            new PopupButton(StringForKey("Ok"))) { Size = (Math.Min(Stage.ScreenWidth() - 20, 620), 275) });
    }

    /// <summary>What is paid in points is counted: a segment for each.</summary>
    private static void DrawTrack(SKCanvas canvas, System.Numerics.Vector2 size, int spent)
    {
        const float gap = 3;

        var width = (size.X + gap) / Points - gap;
        using var paint = new SKPaint { IsAntialias = true };
        for (var i = 0; i < Points; i++)
        {
            paint.Color = Glass.Colour(LMColors.LMColorBlueGlow.WithAlpha(i < spent ? 1 : 0.25f));
            canvas.DrawRect(i * (width + gap), 0, width, size.Y, paint);
        }
    }
}
