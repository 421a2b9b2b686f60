using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>
/// What stands in the side panel of a site's screen. Builds itself anew when what it shows has changed in kind, and ends
/// when that is gone.
/// </summary>
public abstract class SitePanel : Component
{
    protected const float Margin = 10, ButtonHeight = 34;
    private const double SecondsBetweenTexts = 1;

    private readonly List<(Label Label, Func<string> Text)> liveTexts = [];
    private object? shown;

    public ExamineCityViewController Screen { get; internal set; } = null!;

    /// <summary>The facility or mine that it tells about.</summary>
    public virtual object? About => null;

    /// <summary>The frame that holds it, with a title and a line below.</summary>
    public SidePanel Panel { get; internal set; } = null!;

    /// <summary>Its facility or mine doesn't exist any more.</summary>
    public virtual bool IsGone => false;

    protected LMGame Game => Screen.Game;
    protected Length Width => Frame.Width;

    /// <summary>His dialog covers the buttons at the foot but for an edge.</summary>
    protected bool IsGuideInFront => !Game.HasCompletedTutorial && Stage.First<LMMultipleMessagePopup>() is not null;

    /// <summary>The upper edge of the buttons at the foot.</summary>
    protected Length Foot => Panel.Foot;

    /// <summary>By which the panel sees that other parts are due.</summary>
    protected abstract object Kind { get; }

    protected abstract void Build();

    protected override void OnStarted() => Repeat(nameof(RefreshTexts), SecondsBetweenTexts, SecondsBetweenTexts, RefreshTexts);

    protected override void OnStep()
    {
        if (IsGone || Kind is var kind && kind.Equals(shown)) return;

        shown = kind;
        liveTexts.Clear();
        foreach (var part in Node.Children.ToArray()) part.DestroyNow();
        Build();
        RefreshTexts();
    }

    protected void RefreshTexts()
    {
        if (IsGone) return;
        foreach (var (label, text) in liveTexts) label.Text = text();
    }

    /// <summary>Follows the game.</summary>
    protected Label AddText(Length x, Length y, Length width, Length height, Func<string> text)
    {
        var label = UIKit.AddLabel(x, y, width, height, Node);
        label.TakesTouches = false;
        label.Text = text();
        Lettering.Dialog.SetOn(label);
        liveTexts.Add((label, text));
        return label;
    }

    protected TRButton AddLeftButton(string caption, Action tapped) => AddButton(Margin, Foot, HalfWidth, caption, tapped);
    protected TRButton AddRightButton(string caption, Action tapped) => AddButton(HalfWidth + 2 * Margin, Foot, HalfWidth, caption, tapped);

    /// <summary>Above the other two.</summary>
    protected TRButton AddWideButton(string caption, Action tapped) =>
        AddButton(Margin, Foot - ButtonHeight - Margin, Width - 2 * Margin, caption, tapped);

    /// <summary>In the left button's place.</summary>
    protected void AddFullyUpgraded() => AddText(Margin, Foot, HalfWidth, ButtonHeight, () => StringForKey("Fully Upgraded"));

    /// <summary>Above the buttons: how long something still takes.</summary>
    protected void AddCountdown(string baseText, double seconds, Func<double> secondsLeft) =>
        CountdownBar.Add(new(Margin, Foot - 40, Width - 2 * Margin, 0), StringForKey(baseText), seconds, secondsLeft, Node);

    /// <summary>Where it will stand once the panel, half as wide as the screen, has come in.</summary>
    protected void PointAt(TRButton button) => TutorialHighlight.At(Stage, button.Node.Frame() with { X = Width + button.Node.Left() });

    private Length HalfWidth => (Width - 3 * Margin) / 2;

    private TRButton AddButton(Length x, Length y, Length width, string caption, Action tapped)
    {
        var button = UIKit.AddLMButton(x, y, width, ButtonHeight, Node);
        button.Text = StringForKey(caption);
        button.Clicked += tapped;
        return button;
    }
}
