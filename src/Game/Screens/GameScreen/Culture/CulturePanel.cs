using Oravine.Engine;
using Oravine.Model;
using static Oravine.Game.LMMultipleMessagePopup;

namespace Oravine.Game;

/// <summary>What a growing people decides: its road to victory, and four policies. Each step costs a culture point.</summary>
public sealed class CulturePanel : PlanetPanel
{
    private const float Margin = 10, Gap = 7, FirstGap = 4, VictoryHeight = 101, PolicyHeight = 63.5f;
    private const float PointsTop = 5, PointsHeight = 26, NextPointHeight = 15, PointsRoom = 53;
    private const float Least = FirstGap + VictoryHeight + PointsRoom + 2 * PolicyHeight + Gap + Margin, WidestExtraGap = 20;

    private ScrollArea area = null!;
    private VictoryCard victory = null!;
    private bool wasReading;

    public override GlobePlace Place => GlobePlace.RightHalf with { Dusk = 0.67f };
    protected override void Build()
    {
        var height = Node.Height() - Top;
        area = Node.AddChild("Culture").Add<ScrollArea>();
        UIKit.SetToRect(0, Top, Node.Width(), height, area.Node);
        area.Node.Add<Image>().Colour = Tint.Clear;
        area.Node.Add<SoftEdge>();
        area.Vertical = Game.HasCompletedTutorial || Least > height;
        var content = area.Node.AddChild("Content");
        UIKit.SetToRect(0, 0, Node.Width(), Length.Max(height, Least), content);

        // On large fields the cards keep their size and stand further apart, in the middle.
        var extra = Length.Clamp((height - Least) / 4, 0, WidestExtraGap);
        var y = FirstGap + Length.Max(0, (height - Least - 2 * extra) / 2);
        victory = AddCard(content, Margin, y, Node.Width() - 2 * Margin, VictoryHeight, new VictoryCard(Game, LeadOn));
        y += VictoryHeight + extra;
        AddPoints(content, y);
        y += PointsRoom + extra;

        var width = (Node.Width() - 2 * Margin - Gap) / 2;
        for (var i = 0; i < PolicyRules.All.Length; i++)
        {
            AddCard(content, Margin + i % 2 * (width + Gap), y + i / 2 * (PolicyHeight + Gap), width, PolicyHeight,
                new PolicyCard(Game, PolicyRules.All[i], Remind, () => Teach()));
        }

        if (!Teach()) LeadOn();
        Node.EachMoment(TeachAfterReading);
    }

    private void AddPoints(Node content, Length y)
    {
        var track = new VictoryTrack(Game);
        // Beside ideographs a thinner figure would look lost.
        AddLine(PointsTop, PointsHeight, Lettering.HasIdeographs ? Lettering.SectionHeading : Lettering.Sign, Tint.White)
            .Following(() => track.PointsText);
        AddLine(PointsTop + PointsHeight, NextPointHeight, Lettering.SectionLine, LMColors.LMColorBlueGlow).Following(() => track.NextPointText);

        Label AddLine(Length top, Length height, Lettering lettering, Tint colour)
        {
            var label = UIKit.AddLabel(Margin, y + top, Node.Width() - 2 * Margin, height, content, lettering);
            UIKit.SetLabelSize(label, height * 0.7f);
            (label.Colour, label.Spacing, label.TakesTouches) = (colour, Lettering.HasIdeographs ? 10 : 16, false);
            return label;
        }
    }

    /// <summary>As often as it takes until the point that the guide has given is spent.</summary>
    /// <returns>Whether he speaks.</returns>
    private bool Teach()
    {
        Tutorial.CultureOpens(Game);
        return Stage.ShowTutorialStep(TutorialStep.CultureSection, "Culture",
        [
            "When you reach a certain population threshold, you will get culture points, which can be put into five plates here.",
            "The investment of each plate will greatly affect the planet, and you can also directly promote the process of liberation and take a "
                + "step towards freedom and victory.",
            "Tap the top slider to spend a Culture Point there now!",
        ], VictoryPlace) is not null;
    }

    /// <summary>In the guide's frame lies more than he means, and any tap there ends his pointing. He speaks again once that was read.</summary>
    private void TeachAfterReading()
    {
        var isReading = Stage.All<LMContentPopup>().Any(popup => popup.Source is not null);
        var isGuided = Stage.First<TutorialHighlight>() is not null || Stage.First<LMMultipleMessagePopup>() is { IsFinished: false };
        if (wasReading && !isReading && !isGuided) Teach();
        wasReading = isReading;
    }

    /// <summary>Once a point is spent on victory.</summary>
    private void LeadOn()
    {
        var back = Stage.Find("CloseButton")!;
        var lesson = Stage.ShowTutorialStep(TutorialStep.ExitCultureSection, "On The Road",
        [
            "You have basically mastered the core elements of transforming the planet. Next, I will give you the decision-making power and let you "
                + "explore freely.",
            "\"Assignment\" on the main screen can help you decide, so please remember to check it.",
        ], back.Frame());
        if (lesson is null) Remind();
        else lesson.Node.EachMoment(() => lesson.HighlightFrame = back.Frame()); // it keeps to the window's corner
    }

    /// <summary>New players spend their points on all but victory.</summary>
    private void Remind()
    {
        if (!new VictoryTrack(Game).DrawReminder()) return;

        TRPopupView.New<LMMultipleMessagePopup>(Stage).TutorialMultiStepWithTitleAndMessageAndHighlightFrame("VICTORY",
        [
            "As your population grows and you begin to develop your society, be sure to spend some of your culture points toward victory.",
            "Unlike the other four sliders, this slider won't give you any bonuses as you advance, but it will bring you closer to victory with each "
                + "point spent.",
            "But watch out: there are groups who will oppose your efforts, and the closer you get to victory, the more they will try to undermine "
                + "your efforts!",
            "Tap the top slider to spend a Culture Point there now!",
        ], VictoryPlace, FramePosition.BottomRight);
    }

    /// <summary>From the safe area's upper left corner.</summary>
    private Area VictoryPlace
    {
        get
        {
            area.VerticalPosition = 1;
            var card = victory.Node;
            return new(card.Left(), Top - card.Top(), card.Width(), card.Height());
        }
    }

    private static T AddCard<T>(Node content, Length x, Length y, Length width, Length height, T card) where T : CultureCard
    {
        var place = content.AddChild(typeof(T).Name);
        UIKit.SetToRect(x, y, width, height, place);
        return place.Add(card);
    }
}
