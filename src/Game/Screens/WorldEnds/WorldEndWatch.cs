namespace Oravine.Game;

/// <summary>Shows what has become of the world, once the planet is at rest and nobody reads.</summary>
public sealed class WorldEndWatch : ScreenPart
{
    private const double SecondsBetween = 0.5;

    protected override void OnCreated() => Repeat(nameof(Look), SecondsBetween, SecondsBetween, Look);

    private void Look()
    {
        if (Game.Ends.Look(Game) is not { } end || !Game.HasCompletedTutorial) return;
        if (Screen.State != GameState.Rest || Screen.LetsPopupsWait || Stage.Scenes.IsSwitching || Stage.First<TRPopupView>() is not null) return;
        Stage.Open(() => new WorldEndViewController(end));
    }
}
