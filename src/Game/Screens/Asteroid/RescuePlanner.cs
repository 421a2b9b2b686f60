using System.Collections.Immutable;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Puts a mission together and sends it.</summary>
internal sealed class RescuePlanner(LMGame game) : Component, LMSegmentedControlDelegate
{
    private const float CaptionHeight = 26, CaptionGap = 1;
    private const float FootLine = 318, FootTop = 325, FootHeight = 24, Margin = 20, Gap = 10;

    private static readonly Lettering
        Heading = new("Montserrat-ExtraLight", 18, 20),
        Caption = new("Montserrat-Regular", 11.5f, 10),
        Figure = new("Montserrat-Light", 15);

    /// <summary>In the order of <see cref="RescueParts"/>.</summary>
    private static readonly ImmutableArray<Rect> Places =
        [new(20, 140, 680, 32), new(20, 205, 330, 30), new(370, 205, 330, 30), new(20, 269, 330, 30), new(370, 269, 330, 30)];

    private readonly List<LMSegmentedControl> controls = [];
    private readonly List<Node> strokes = [];
    private RescuePlan plan = RescuePlan.Usual;
    private Label time = null!, chance = null!, cost = null!;
    private TRButton launch = null!;

    public void SegmentedControlIndexChanged(LMSegmentedControl segmentedControl, int index)
    {
        plan = plan.With(controls.IndexOf(segmentedControl), index);
        UpdateProjections();
    }

    protected override void OnCreated()
    {
        foreach (var part in RescueParts.All) AddChoice(part, Places[controls.Count]);
        AddProjection();
        launch = UIKit.AddLMButton(180, 358, 360, 36, Node);
        launch.Text = StringForKey("Launch");
        launch.Clicked += LaunchMission;
        Node.EachMoment(UpdateProjections);
    }

    private void AddChoice(RescuePart part, Rect place)
    {
        var isFirst = controls.Count == 0;
        var caption = UIKit.AddLabel(place.X, place.Y - CaptionHeight - CaptionGap, place.Width, CaptionHeight, Node, isFirst ? Heading : Caption);
        (caption.Text, caption.Colour) = (StringForKey(part.Name), isFirst ? LMColors.LMColorBlueGlow : Tint.White);

        var control = UIKit.AddSegmentControl(place.X, place.Y, place.Width, place.Height, Node);
        foreach (var option in part.Options) control.AddButton(option.Name, "");
        control.SetIndex(part.Usual);
        control.ControlDelegate = this;
        controls.Add(control);
    }

    /// <summary>Time, chance and cost side by side under a hairline.</summary>
    private void AddProjection()
    {
        AddLine(Margin, FootLine, WorldkillersViewController.Width - 2 * Margin, 0.75f).Drawing = Shapes.Hairline;
        const float width = (WorldkillersViewController.Width - 2 * Margin) / 3;
        time = AddFigure(0);
        chance = AddFigure(1);
        cost = AddFigure(2);

        Label AddFigure(int column)
        {
            var left = Margin + column * width;
            if (column > 0) AddStroke(left);
            var figure = UIKit.AddLabel(left + Gap, FootTop, width - 2 * Gap, FootHeight, Node, Figure);
            return figure;
        }
    }

    private void AddStroke(float left)
    {
        var stroke = AddLine(left, FootTop + 5, 0.75f, FootHeight - 10);
        stroke.Colour = LMColors.LMColorBlueGlow.WithAlpha(0.5f);
        strokes.Add(stroke.Node);
    }

    private Image AddLine(float x, float y, float width, float height)
    {
        var line = UIKit.AddImage(x, y, width, height, Node);
        line.KeepsAspect = false;
        return line;
    }

    /// <summary>The asteroid comes nearer while the player thinks, and what makes the plan impossible turns red.</summary>
    private void UpdateProjections()
    {
        launch.SetEnabled(plan.IsComplete);
        foreach (var stroke in strokes) stroke.IsOn = plan.IsComplete;
        if (!plan.IsComplete)
        {
            (time.Text, chance.Text, cost.Text) = ("", StringForKey("Finish Mission Planning"), "");
            return;
        }

        time.Text = TRConstants.StringWithDurationAndStyle(plan.Seconds, TRDurationStringStyle.Abbreviated, hideZeroes: false);
        chance.Text = StringForKey("%@%% chance of success", NumberText.Of(plan.Chance * 100));
        cost.Text = Lettering.WithGlowingUnits(plan.Price.ToString());
        time.Colour = game.IsTooLate(plan) ? LMColors.LMBarrenRed : Tint.White;
        chance.Colour = Tint.White;
        cost.Colour = plan.Price.CanBePaid(game) ? Tint.White : LMColors.LMBarrenRed;
    }

    private void LaunchMission()
    {
        if (game.Paused) Stage.ShowPausedPopup();
        else if (game.IsTooLate(plan)) AskWhetherToTry();
        else Launch();
    }

    private void Launch()
    {
        if (game.LaunchRescue(plan) == Purchase.TooExpensive) TellOfCost();
    }

    private void AskWhetherToTry() => Stage.Show(new Popup(
        StringForKey("Not Enough Time"),
        StringForKey("This mission would take longer than we have before the asteroid impacts %@.\n\nAlter your settings to reduce the mission "
            + "duration, so we can get it done in the time remaining.", game.LocalizedPlanetName()),
        game.FactionCharacter(), null, new PopupButton(StringForKey("Launch"), Launch), new PopupButton(StringForKey("Cancel"))));

    private void TellOfCost() => Stage.Show(new Popup(
        StringForKey("Not Enough Money"),
        StringForKey("This mission would cost more credits than we currently have.\n\nEither alter your parameters to make a more affordable "
            + "mission, or come back after increasing your available funds."),
        game.FactionCharacter()));
}
