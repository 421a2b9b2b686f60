using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Keeps what the model has to say as long as the open screen must not be disturbed.</summary>
internal sealed class WaitingPopups : Component
{
    private readonly List<(Popup Popup, Tint? Tint)> waiting = [];

    public static bool MustWait(Stage stage) => stage.First<ViewController>() is { LetsPopupsWait: true };

    public static WaitingPopups Of(Stage stage) =>
        stage.First<WaitingPopups>() ?? stage.Kept.AddChild(nameof(WaitingPopups)).Add<WaitingPopups>();

    public void Show(Popup popup, Tint? tint)
    {
        if (MustWait(Stage)) waiting.Add((popup, tint));
        else Stage.Show(popup, tint);
    }

    public bool Has(Popup popup) => waiting.Exists(one => ReferenceEquals(one.Popup, popup));
    public void Forget(Popup popup) => waiting.RemoveAll(one => ReferenceEquals(one.Popup, popup));

    protected override void OnStep()
    {
        if (waiting.Count == 0 || Stage.Scenes.IsSwitching || MustWait(Stage)) return;

        var ready = waiting.ToArray();
        waiting.Clear();
        foreach (var (popup, tint) in ready) Stage.Show(popup, tint);
    }
}
