using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Keeps what the model has to say until the player can listen.</summary>
internal sealed class WaitingPopups : Component
{
    /// <summary>Longer than between two movements that belong together.</summary>
    private static readonly TimeSpan Rest = TimeSpan.FromSeconds(1);

    private readonly List<News> waiting = [];
    private readonly List<(News News, TRPopupView View)> told = [];

    /// <summary>The open screen must not be disturbed. While worlds are exchanged, what the old ones still say goes with them.</summary>
    public static bool MustWait(Stage stage) =>
        stage.Scenes.Active == nameof(Restart) || stage.First<ViewController>() is { LetsPopupsWait: true };

    public static bool IsAtHisPlanet(Stage stage) => stage.Scenes is { Active: nameof(GameViewController), IsSwitching: false };

    /// <summary>The player watches his planet, nothing else is left to be read and his hand lies still.</summary>
    public static bool IsIdle(Stage stage) =>
        IsAtHisPlanet(stage) && stage.First<TRPopupView>() is null && stage.Input is { Focus: null } input && input.Rest >= Rest;

    public static WaitingPopups Of(Stage stage) =>
        stage.First<WaitingPopups>() ?? stage.Kept.AddChild(nameof(WaitingPopups)).Add<WaitingPopups>();

    /// <summary>
    /// Nothing covers what the player reads, or he would answer what he hasn't seen. A form has no such source, and may itself have asked for
    /// what is told. What is told together is read from the last one on.
    /// </summary>
    public bool CanTell => !Stage.Scenes.IsSwitching && !MustWait(Stage)
        && !Stage.All<LMContentPopup>().Any(view => view is { IsBeingRead: true, Source: not null });

    /// <param name="isOfWorld">Else it is about the player, such as a purchase, and he hears of it wherever he is.</param>
    public void Show(Popup popup, Tint? tint, bool isOfWorld = false)
    {
        var news = new News(popup, tint, isOfWorld || popup.Waits ? Stage.OpenGame() : null, Stage.Time.Now);
        if (!popup.Waits && CanTell) Tell(news);
        else waiting.Add(news);
    }

    public bool Has(Popup popup) => waiting.Exists(one => ReferenceEquals(one.Popup, popup));
    public void Forget(Popup popup) => waiting.RemoveAll(one => ReferenceEquals(one.Popup, popup));

    protected override void OnCreated() => Stage.Scenes.Leaving += TakeBack;
    protected override void OnDestroyed() => Stage.Scenes.Leaving -= TakeBack;

    /// <summary>What comes by itself comes last, and one by one.</summary>
    protected override void OnStep()
    {
        if (waiting.Count == 0 || Stage.Scenes.IsSwitching || MustWait(Stage)) return;

        // What has happened on a world is of no interest on another one, but can still be read at the title.
        if (Stage.OpenGame() is { } open) waiting.RemoveAll(one => one.World is not null && one.World != open);
        if (Stage.All<LMContentPopup>().Any(view => view is { IsInFront: true, Source: not null })) return; // such as what his answer has led to
        foreach (var news in waiting.Where(one => !one.Popup.Waits).OrderByDescending(one => one.Time).ToArray()) Tell(news);
        if (waiting.Count > 0 && IsIdle(Stage)) Tell(waiting[0]);
    }

    private void Tell(News news)
    {
        Forget(news.Popup);
        told.RemoveAll(one => !one.View.IsNew);
        var view = Stage.Show(news.Popup, news.Tint);
        view.LetPressThrough();
        told.Add((news, view));
    }

    /// <summary>What nobody could read before a click led to another screen is told there.</summary>
    private void TakeBack(string scene, string next)
    {
        waiting.InsertRange(0, told.Where(one => one.View.IsNew).Select(one => one.News));
        told.Clear();
    }

    private sealed record News(Popup Popup, Tint? Tint, LMGame? World, double Time);
}
