using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>
/// A policy between its two poles. The mark moves from the middle towards the one that leads, and the line between is bright.
/// With an academy in orbit it is a knob, dragged towards what the player wants.
/// </summary>
/// <param name="changed">Told after each point that was spent here.</param>
/// <param name="teach">Whoever wants to change a policy too early is told what comes first.</param>
public sealed class PolicyCard(LMGame game, PolicyRule rule, Action changed, Action teach) : CultureCard(game)
{
    private const float WordsTop = 6, WordsHeight = 20, LineTop = 33, LineHeight = 2, EffectsTop = 42, EffectsHeight = 18;
    private const float WordSize = 9.5f, SliderHeight = 22;
    private const float MarkWidth = 1.5f, MarkHeight = 9, NotchTop = 39, NotchWidth = 0.75f, NotchHeight = 2.5f;

    private Label first = null!, second = null!;
    private Image bright = null!, mark = null!;
    private Slider slider = null!;

    private Length LineWidth => Frame.Width - 2 * Margin;

    /// <summary>Of the knob. The first pole stands left, where sliders begin, but has the highest mark.</summary>
    private int Place => PolicyRule.LastMark - rule.Mark(Game);

    private bool IsLocked => Game.TutorialStep < Tutorial.PoliciesFrom;

    protected override bool Calls => PolicyRule.MayAdjust(Game);
    protected override bool Answers => Calls || IsLocked;
    protected override Length TapHeight => Game.Orbit.HasBuiltAcademy ? LineTop - SliderHeight / 2 : base.TapHeight;

    protected override void Build()
    {
        var (middle, side) = (LineWidth * 0.34f, LineWidth * 0.33f);
        first = AddWord(Margin, side, rule.First.Word, Align.MiddleLeft);
        second = AddWord(Margin + LineWidth - side, side, rule.Second.Word, Align.MiddleRight);
        Lettering.MakeEven(first, second);
        var title = AddLabel(Margin + side, WordsTop, middle, WordsHeight, Lettering.Dialog, Align.Centre);
        (title.Text, title.Colour, title.Wraps) = (StringForKey(rule.Title), Tint.White, false);

        AddImage(Margin, LineTop, LineWidth, LineHeight).Colour = LMColors.LMColorBlueGlow.WithAlpha(0.25f);
        bright = AddImage(0, LineTop, 0, LineHeight);
        bright.Colour = LMColors.LMColorBlueGlow;
        AddImage((Frame.Width - NotchWidth) / 2, NotchTop, NotchWidth, NotchHeight).Colour = LMColors.LMColorBlueGlow.WithAlpha(0.6f);
        mark = AddImage(0, LineTop + (LineHeight - MarkHeight) / 2, MarkWidth, MarkHeight);
        AddLabel(Margin, EffectsTop, LineWidth, EffectsHeight, Lettering.SectionLine, Align.Centre)
            .Following(() => rule.EffectsText(Game));
        AddSlider();
    }

    protected override void Follow()
    {
        base.Follow();
        var leading = rule.Leaning(Game);
        first.Colour = leading == rule.First ? Tint.White : LMColors.LMColorBlueGlow;
        second.Colour = leading == rule.Second ? Tint.White : LMColors.LMColorBlueGlow;

        var (middle, at) = (Frame.Width / 2, (Frame.Width - (float)rule.Value(Game) * LineWidth) / 2);
        bright.Node.SetLeft(Math.Min(middle, at));
        bright.Node.SetWidth(Math.Abs(middle - at));
        mark.Node.SetLeft(at - MarkWidth / 2);
        mark.Node.IsOn = !Game.Orbit.HasBuiltAcademy;
        slider.Node.IsOn = Game.Orbit.HasBuiltAcademy;
        slider.Value = Place;
    }

    /// <summary>One step towards either pole. What the faction refuses isn't offered.</summary>
    protected override void Tap()
    {
        if (IsLocked)
        {
            teach();
            return;
        }

        if (Game.Paused)
        {
            Stage.ShowPausedPopup();
            return;
        }

        Game.Surroundings.Events.AdjustTrackCustomEvent("planet.progress", new() { ["action"] = "planet_culture_change", ["culture_type"] = rule.Type });

        // The second pole's word stands right, as its answer does.
        var answers = new[] { rule.Second, rule.First }.Where(pole => rule.CanLeanTo(Game, pole))
            .Select(pole => new PopupButton(StringForKey(pole.Answer), () => LeanTo(pole)));
        Stage.Show(new Popup(StringForKey(rule.Question), StringForKey(rule.Summary), Game.FactionIcon(), null,
            [.. answers, new PopupButton(StringForKey("Cancel"))]));
    }

    private void LeanTo(PolicyPole pole)
    {
        if (rule.LeanTo(Game, pole) == Purchase.Done) changed();
        else Stage.Show(new Popup(StringForKey(rule.Question), StringForKey("This is no longer possible."), Game.FactionIcon()));
        Follow();
    }

    private void AddSlider()
    {
        slider = Node.AddChild("Slider").Add<Slider>();
        UIKit.SetToRect(Margin, LineTop + (LineHeight - SliderHeight) / 2, LineWidth, SliderHeight, slider.Node);
        slider.Node.Add<Image>().Colour = Tint.Clear;
        slider.Knob = Prefabs.Knob(slider.Node);
        (slider.Max, slider.WholeNumbers, slider.Value) = (PolicyRule.LastMark, true, Place);
        slider.Changed += MoveTo;
    }

    /// <summary>By hand, or because the policy has changed otherwise.</summary>
    private void MoveTo(float wanted)
    {
        if ((int)wanted == Place) return;
        if (rule.SetMark(Game, PolicyRule.LastMark - (int)wanted) != Purchase.Done && !Stage.IsInformationOpen()) Stage.ShowPausedPopup();
        Follow();
    }

    private Label AddWord(Length x, Length width, string word, Align align)
    {
        var label = AddLabel(x, WordsTop, width, WordsHeight, Lettering.SectionLine, align);
        if (!Lettering.HasIdeographs) UIKit.SetLabelSize(label, WordSize);
        (label.Text, label.Wraps) = (StringForKey(word), false);
        return label;
    }
}
