using Oravine.Core;
using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Plays a film of the planet in play. It ends by itself or at any press.</summary>
/// <param name="back">The screen from which the player came, if that isn't the planet.</param>
/// <param name="ended">For whoever wants to know whether the player has seen it to its end.</param>
public sealed class VisualizationLaterStage(Film film, string? back = null, Action<bool>? ended = null) : ViewController
{
    private const float NoteWidth = 350, NoteHeight = 22, NoteMargin = 8;

    private const float SoonestShip = 1, LatestShip = 5, BetweenShips = 7, SecondsOfPassage = 15, ShipLength = 0.4f;

    private float passed;
    private bool isSeen, isEnding;

    public override bool LetsPopupsWait => true;

    protected override void OnStarted()
    {
        App.Sky.MoveTo(film.From, 0);
        App.Sky.MoveTo(film.To with { Spin = film.Spin }, film.Seconds);
        App.Sky.Globe.Longitude = film.Longitude;
        App.Sky.SunAngle = film.SunFrom;
        SendShips();
        if (ended is not null) AddNote();
        Curtain.Rise(Stage);
        AnyPress.Add(SafeArea, End);
    }

    protected override void OnStep()
    {
        passed += Stage.Time.Delta;
        App.Sky.SunAngle = float.Lerp(film.SunFrom, film.SunTo, Change.Eased(Math.Min(1, passed / film.Seconds)));
        if (passed < film.Seconds - Curtain.Seconds || isEnding) return;

        isSeen = true;
        End();
    }

    /// <summary>Also when something else has led away from here.</summary>
    protected override void OnDestroyed() => ended?.Invoke(isSeen);

    /// <summary>One or two pass, as over the game screen.</summary>
    private void SendShips()
    {
        if (!App.Archive.LoadBool(LMConstants.LMSpaceshipsEnabledUDKey) || ShipManager.ShipOver(Game) is not { } name) return;

        var chance = Game.Surroundings.Chance;
        var first = chance.Real(SoonestShip, LatestShip);
        for (var ship = chance.Integer(0, 2); ship >= 0; ship--) After(first + ship * BetweenShips, Send);

        void Send()
        {
            var sky = Canvas.AddChild("AmbientShip");
            sky.SendToBack();
            sky.Add(new ShipFlight(App.Sky, name, Passage(chance)) { Length = ShipLength });
        }
    }

    /// <summary>Across the whole picture, from either side.</summary>
    private static Course Passage(Chance chance)
    {
        var (side, height) = (chance.Integer(0, 2) * 2 - 1, chance.Real(-0.4f, 0.4f));
        return new Course(SecondsOfPassage, new(-2.3f * side, height - 0.1f, 1.2f), new(-1.1f * side, height, 0.6f), new(0, height + 0.05f, 0),
            new(1.2f * side, height + 0.1f, -0.8f), new(3 * side, height + 0.2f, -1.5f));
    }

    /// <summary>On glass, for the planet may be bright there.</summary>
    private void AddNote()
    {
        var glass = UIKit.AddImage((SafeArea.Width() - NoteWidth) / 2, SafeArea.Height() - 2 * NoteHeight, NoteWidth, NoteHeight, SafeArea);
        (glass.Drawing, glass.TakesTouches) = (Shapes.Plate(Glass.DenseRow), false);
        var note = UIKit.AddLabel(NoteMargin, 0, NoteWidth - 2 * NoteMargin, NoteHeight, glass.Node, Lettering.SectionLine);
        (note.Text, note.Colour, note.TakesTouches) = (StringForKey("Your reward comes at the end of the film. Any press leaves it."), Tint.White, false);
    }

    /// <summary>Back to where he came from: the game screen opens its last panel again.</summary>
    private void End()
    {
        isEnding = true;
        Curtain.Fall(Stage, () =>
        {
            if (back is null) Leave();
            else Stage.Scenes.Load(back);
        });
    }
}

public static class Visualization
{
    /// <summary>The way in: one of the films that fit the planet as it is now.</summary>
    public static void PlayFilm(this Stage stage)
    {
        if (stage.OpenGame() is not { } game) return;
        var film = Film.For(game, game.Surroundings.Chance);
        stage.Open(() => new VisualizationLaterStage(film));
    }

    /// <summary>The same, and then the screen that is open now.</summary>
    /// <returns>Whether the player has seen it to its end.</returns>
    public static Task<bool> PlayFilmForReward(this Stage stage)
    {
        if (stage.OpenGame() is not { } game) return Task.FromResult(false);

        var (film, back) = (Film.For(game, game.Surroundings.Chance), stage.Scenes.Active);
        var isSeen = new TaskCompletionSource<bool>();
        stage.Open(() => new VisualizationLaterStage(film, back, seen => isSeen.TrySetResult(seen)));
        stage.Scenes.Loaded += GiveUp;
        return isSeen.Task;

        // Something else may have led away in the same moment.
        void GiveUp(string scene)
        {
            stage.Scenes.Loaded -= GiveUp;
            if (scene != nameof(VisualizationLaterStage)) isSeen.TrySetResult(false);
        }
    }
}
