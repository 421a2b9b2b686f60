using System.Numerics;
using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>
/// The first picture: the planet in play comes alive under the game's name, while what it needs is loaded. Then, or at any
/// press, it takes its place and its days go on.
/// </summary>
public sealed class SplashScreen : ViewController
{
    private const float SecondsShown = 5;

    private const float NameTop = 13, NameSize = 50;
    private const float TipTop = 343, TipHeight = 24, AdviceTop = 370, AdviceHeight = 32, AdviceSize = 10;

    /// <summary>Whole, between the name and the tip.</summary>
    private static readonly GlobePlace Place = new(new Vector2(0, -0.034f), 0.932f, 14, SunHeight: 28);

    /// <summary>Every online game in mainland China begins with these two lines. In other languages nobody expects them.</summary>
    private static readonly string[] HealthAdvice =
        ["抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。", "适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。"];

    private readonly AppDelegate app = App;
    private WakingPlanet planet = null!;
    private float seen;
    private bool isPressed, isLeaving;

    /// <summary>The player has agreed, and it is known who plays.</summary>
    public bool IsAwake { get; private set; }

    /// <summary>What the days have brought is told at home.</summary>
    public override bool LetsPopupsWait => true;

    protected override bool HasFixedPlaces => true;
    protected override GlobePlace? Sky => Place;

    protected override void OnStarted()
    {
        planet = app.Sky.Node.GetOrAdd<WakingPlanet>();
        Wordmark.Add(NameTop, NameSize, Wordmark.WidestSpacing, SafeArea);
        if (Consent.IsGiven(app.Services.Device, app.Services.Online.Settings)) Begin();
        else SafeArea.AddChild(nameof(ConsentPanel)).Add(new ConsentPanel(app, given: Welcome));
    }

    protected override void OnStep()
    {
        if (!IsAwake || isLeaving || app.CurrentGame is not { } game) return;
        if (seen == 0 && !game.HasCompletedTutorial)
            FactionGuide.Prepare(game.FactionCharacter(), LMMultipleMessagePopup.Side, LMMultipleMessagePopup.Side, Canvas);
        seen += Stage.Time.Delta;
        if (!isPressed && seen < SecondsShown || Stage.First<CloudStart>() is not null) return;
        isLeaving = true;
        planet.Settle();
        app.BeginDays();
    }

    private void Welcome()
    {
        if (!LoginSceneViewController.Open(app)) Begin();
    }

    private void Begin()
    {
        IsAwake = planet.IsAwake = true;
        AddTip();
        if (CurrentLanguage() == "ChineseSimplified") AddHealthAdvice();
        AnyPress.Add(SafeArea, () => isPressed = true);
    }

    private void AddTip()
    {
        var tip = AddLine(TipTop, TipHeight);
        Lettering.Dialog.SetOn(tip);
        var text = StringForKey(Tips.Any(app.Services.Surroundings.Chance, hasCloud: app.Cloud is not null));
        tip.Text = $"{Lettering.Glowing(StringForKey("Tip:"))}{(Lettering.HasIdeographs ? "" : "  ")}{text}";
    }

    private void AddHealthAdvice()
    {
        var advice = AddLine(AdviceTop, AdviceHeight);
        Lettering.Dialog.SetOn(advice);
        UIKit.SetLabelSize(advice, AdviceSize);
        (advice.Text, advice.Colour) = (string.Join('\n', HealthAdvice), Tint.White.WithAlpha(0.5f));
    }

    private Label AddLine(float top, float height)
    {
        var line = UIKit.AddLabel(0, top, SafeArea.Width(), height, SafeArea);
        (line.Colour, line.TakesTouches) = (Tint.White, false);
        return line;
    }
}
