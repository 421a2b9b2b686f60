using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Plays a film of the planet in play. It ends by itself or at any press.</summary>
public sealed class VisualizationLaterStage(Film film) : ViewController
{
    private float passed;

    public override bool LetsPopupsWait => true;

    protected override void OnStarted()
    {
        App.Sky.MoveTo(film.From, 0);
        App.Sky.MoveTo(film.To with { Spin = film.Spin }, film.Seconds);
        App.Sky.Globe.Longitude = film.Longitude;
        App.Sky.SunAngle = film.SunFrom;
        Curtain.Rise(Stage);
        AnyPress.Add(SafeArea, End);
    }

    protected override void OnStep()
    {
        passed += Stage.Time.Delta;
        App.Sky.SunAngle = float.Lerp(film.SunFrom, film.SunTo, Change.Eased(Math.Min(1, passed / film.Seconds)));
        if (passed >= film.Seconds - Curtain.Seconds) End();
    }

    /// <summary>Back to where he came from: the game screen opens its last panel again.</summary>
    private void End() => Curtain.Fall(Stage, Leave);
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
}
