using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Opens the end of the story once the world is won and the player has read what stood open.</summary>
public sealed class VictoryWatch : ScreenPart
{
    private const double SecondsBetween = 0.5;

    protected override void OnCreated() => Repeat(nameof(Look), SecondsBetween, SecondsBetween, Look);

    private void Look()
    {
        if (Screen.State == GameState.Photo || Stage.Scenes.IsSwitching || IsReading || !new VictoryDay(Game).HasCome) return;
        Stage.Open<VictoryViewController>();
    }

    /// <summary>A guide who has finished only waits for the next tap.</summary>
    private bool IsReading => Stage.All<TRPopupView>().Any(popup => popup is not LMMultipleMessagePopup { IsFinished: true });
}
