using System.Numerics;
using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Leads to the planet's panels: two rows of hexagons at rest, one row of icons under the header while a panel is open.</summary>
public sealed class HexMenu : ScreenPart
{
    private const float RowDistance = 67.5f, Widest = 2 * LMConstants.LMHexWidth;
    private const float UpperScale = 0.6f, UpperGap = 3, GapBelow = 5, HeaderButton = 44;

    /// <summary>Of the row under the header, with the gaps round it.</summary>
    public const float UpperHeight = UpperScale * LMConstants.LMHexHeight + UpperGap + GapBelow;

    private static readonly Vector2 Icon = new(39, 34), IconAlone = new(39, 45);

    private readonly Dictionary<HexMenuRule, LMHexButton> buttons = [];
    private bool isUp;

    /// <summary>Where a hexagon comes to stand, from the safe area's upper left corner; empty while it leads nowhere new.</summary>
    public Area PlaceOf(string name)
    {
        var (rule, button) = buttons.Single(pair => pair.Key.Name == name);
        if (button.IsChosen) return default;
        if (!isUp) return RestOf(rule);

        var corner = UpperCorner(HexMenuRules.All.IndexOf(rule));
        return new(corner.X, corner.Y, UpperScale * LMConstants.LMHexWidth, UpperScale * LMConstants.LMHexHeight);
    }

    public LMHexButton Of(string panel) => buttons.Single(pair => pair.Key.Panel == panel).Value;

    /// <summary>The hexagon whose panel is open is lit and doesn't answer.</summary>
    public override void Enter(GameState state, float seconds)
    {
        var open = state == GameState.Panel ? AppDelegate.Instance.LastPanel : "";
        foreach (var (rule, button) in buttons)
        {
            button.IsChosen = rule.Panel == open;
            button.Node.GetOrAdd<Group>().IsInteractive = rule.Panel != open;
        }

        Show(state is GameState.Rest or GameState.Panel, seconds);
        if (isUp == (state == GameState.Panel)) return;
        isUp = !isUp;
        if (isUp) ShiftButtonsUp(seconds);
        else ShiftButtonsDown(seconds);
    }

    /// <summary>Grey hexagons save a tap that only tells why it leads nowhere yet.</summary>
    public override void Refresh()
    {
        foreach (var (rule, button) in buttons)
        {
            if (PanelRules.Of(rule.Panel) is { GreysOut: true } panel) button.IsLocked = panel.WhyNot(Game) is not null;
        }
    }

    private void ShiftButtonsUp(float seconds)
    {
        for (var i = 0; i < buttons.Count; i++) Move(buttons[HexMenuRules.All[i]], UpperCorner(i), UpperScale, seconds);
    }

    private (Length X, Length Y) UpperCorner(int number)
    {
        var step = (Frame.Width - 2 * HeaderButton) / buttons.Count;
        return (HeaderButton + step / 3 + number * step, Screen.PanelTop - UpperHeight + UpperGap);
    }

    private void ShiftButtonsDown(float seconds)
    {
        foreach (var (rule, button) in buttons)
        {
            var rest = RestOf(rule);
            Move(button, (rest.X, rest.Y), 1, seconds);
        }
    }

    public void SlideIn(float seconds)
    {
        foreach (var button in buttons.Values) Run(UIKit.AnimateInFromBottom(seconds, button.Node, true, 0));
    }

    protected override void OnCreated()
    {
        Frame.FillParent();
        foreach (var rule in HexMenuRules.All) buttons[rule] = Add(rule);
        Lettering.MakeEven([.. buttons.Values.Select(button => button.Caption)]);
    }

    protected override void OnStarted() => Refresh();

    private LMHexButton Add(HexMenuRule rule)
    {
        var rest = RestOf(rule);
        var button = UIKit.AddHexButton(rest.X + rest.Width / 2, -rest.Y - rest.Height / 2, Node);
        button.Node.Name = rule.Name;
        button.Caption.Text = LMLocalization.StringForKey(rule.Title);
        button.Icon.PictureName = rule.Icon;
        button.InitForTutorial(when: () => PanelRules.Of(rule.Panel)?.WhyNotNow(Game) is not null);
        button.Clicked += () => Screen.OpenPanel(rule.Panel);
        return button;
    }

    private Area RestOf(HexMenuRule rule)
    {
        // On the narrowest field a quarter of it is not enough for the lower row.
        var middle = Length.Max(Frame.Width / 4, Widest);
        return new(middle + (rule.Column - 0.5f) * LMConstants.LMHexWidth,
            Frame.Height * 2 / 3 + rule.Row * RowDistance - LMConstants.LMHexHeight / 2f,
            LMConstants.LMHexWidth, LMConstants.LMHexHeight);
    }

    private void Move(LMHexButton button, (Length X, Length Y) corner, float scale, float seconds)
    {
        var isUp = scale < 1;
        button.Caption.Node.IsOn = button.Figure.Node.IsOn = !isUp;
        button.Icon.Node.SetCenter(isUp ? IconAlone : Icon);
        Run(UIKit.AnimateToPosition(corner.X, corner.Y, seconds, button.Node));
        Run(UIKit.AnimateScale(button.Node, scale, scale, seconds * (isUp ? UpperScale : 1)));
    }
}
