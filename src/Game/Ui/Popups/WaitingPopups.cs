using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Keeps what the model has to say until the player can listen.</summary>
internal sealed class WaitingPopups : Component
{
    /// <summary>Longer than between two movements that belong together.</summary>
    private static readonly TimeSpan Rest = TimeSpan.FromSeconds(1);

    private readonly List<(Popup Popup, Tint? Tint, LMGame? Game)> waiting = [];
    private readonly List<(Popup Popup, Tint? Tint, LMGame? Game, TRPopupView View, double Time)> told = [];

    /// <summary>The open screen must not be disturbed. While worlds are exchanged, what the old ones still say goes with them.</summary>
    public static bool MustWait(Stage stage) =>
        stage.Scenes.Active == nameof(Restart) || stage.First<ViewController>() is { LetsPopupsWait: true };

    public static bool IsAtHisPlanet(Stage stage) => stage.Scenes is { Active: nameof(GameViewController), IsSwitching: false };

    /// <summary>The player watches his planet, nothing else is left to be read and his hand lies still.</summary>
    public static bool IsIdle(Stage stage) =>
        IsAtHisPlanet(stage) && stage.First<TRPopupView>() is null && stage.Input is { Focus: null } input && input.Rest >= Rest;

    public static WaitingPopups Of(Stage stage) =>
        stage.First<WaitingPopups>() ?? stage.Kept.AddChild(nameof(WaitingPopups)).Add<WaitingPopups>();

    public void Show(Popup popup, Tint? tint)
    {
        if (popup.Waits || Stage.Scenes.IsSwitching || MustWait(Stage)) waiting.Add((popup, tint, Stage.OpenGame()));
        else Tell(popup, tint);
    }

    public bool Has(Popup popup) => waiting.Exists(one => ReferenceEquals(one.Popup, popup));
    public void Forget(Popup popup) => waiting.RemoveAll(one => ReferenceEquals(one.Popup, popup));

    protected override void OnCreated() => Stage.Scenes.Leaving += TakeBack;
    protected override void OnDestroyed() => Stage.Scenes.Leaving -= TakeBack;

    /// <summary>What comes by itself comes last, and one by one.</summary>
    protected override void OnStep()
    {
        if (waiting.Count == 0 || Stage.Scenes.IsSwitching || MustWait(Stage)) return;

        // What has happened on a world is of no interest on another one.
        waiting.RemoveAll(one => one.Popup.Waits && one.Game != Stage.OpenGame());
        var due = waiting.Where(one => !one.Popup.Waits).ToArray();
        if (due.Length == 0 && IsIdle(Stage)) due = [.. waiting.Take(1)];
        foreach (var (popup, tint, _) in due)
        {
            Forget(popup);
            Tell(popup, tint);
        }
    }

    /// <summary>What has happened later is read later. News is what the player answers with "Ok"; a question of his own doesn't hide any.</summary>
    private void Tell(Popup popup, Tint? tint)
    {
        var read = Stage.All<LMContentPopup>().FirstOrDefault(view => view is { IsBeingRead: true, Source.Buttons: { IsDefault: false, Length: 1 } });
        var view = Stage.Show(popup, tint);
        if (read is not null && read.Node.Parent == view.Node.Parent) view.Node.Place = PlaceBehind(read);
        else view.LetPressThrough();
        told.RemoveAll(one => !one.View.IsNew);
        told.Add((popup, tint, Stage.OpenGame(), view, Stage.Time.Now));
    }

    /// <summary>And behind what waits there already, unless both were told together: then the last one is to be read first.</summary>
    private int PlaceBehind(TRPopupView read)
    {
        var place = read.Node.Place;
        while (told.Exists(one => one.View.IsNew && one.Time < Stage.Time.Now && one.View.Node.Place == place - 1)) place--;
        return place;
    }

    /// <summary>What nobody could read before a click led to another screen is told there, in the same order.</summary>
    private void TakeBack(string scene, string next)
    {
        waiting.InsertRange(0, told.Where(one => one.View.IsNew).OrderBy(one => one.View.Node.Place).Select(one => (one.Popup, one.Tint, one.Game)));
        told.Clear();
    }
}
