using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The labs: what they work on, and which of them wait. As high as its rows, at the foot of the right half.</summary>
internal sealed class ResearchProgressTableViewController(LMGame game, ResearchQuestions questions) : LMBaseTableViewController
{
    private const float Margin = 10, RunningLength = 60, ButtonSize = 20, IconSize = 12, SlideSeconds = 0.25f;

    private Node place = null!;
    private Length top, height;

    /// <param name="highest">The line above which it never grows.</param>
    public void Open(Length highest, Node parent)
    {
        (top, place) = (highest, parent);
        SetupTableView(parent.Width() / 2 + Margin, parent.Height(), parent.Width() / 2 - 2 * Margin, 0, parent);
        TableView.Node.EachMoment(Arrange);
    }

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections()
    {
        var labs = game.Research;
        if (labs.Projects.Count == 0 && labs.PurchasedSlotThresholds.Count == 0) yield break;

        yield return [.. labs.Projects.Select(Running)];
        yield return [.. labs.IdleHiredLabs(game).Select(Idle)];
        if (labs.CanHireLab) yield return [HireLab()];
    }

    /// <summary>The guide needs his place while he leads.</summary>
    private Length Foot => place.Height() - Margin - (game.HasCompletedTutorial ? 0 : LMMultipleMessagePopup.Height);

    private void Arrange()
    {
        var wanted = Length.Min(TableView.Plan.Length, Foot - top);
        if (wanted.Equals(height)) return;

        height = wanted;
        TableView.Node.SetHeight(height);
        TableView.FollowSoon();
        Run(UIKit.AnimateTop(Foot - height, SlideSeconds, TableView.Node), nameof(Arrange));
    }

    private ListRow Running(LMResearchProject project) => new("")
    {
        Key = project, CanTap = false, IsOnPlanet = true, Length = RunningLength,
        Content = new ListContent(project, row =>
        {
            var name = UIKit.AddLabel(Margin, 5, row.Width() - 2 * (Margin + ButtonSize + Margin), 20, row, Lettering.Dialog);
            (name.Colour, name.Align, name.TakesTouches) = (Tint.White, Align.MiddleLeft, false);
            name.Text = LMLocalization.Language.Upper(LMFacility.NameOf(game, project.Type));

            var countdown = CountdownBar.Add(new Rect(Margin, 25, row.Width() - 2 * Margin, 0), "@time",
                project.SecondsTotal(), () => project.SecondsRemaining(), row);
            var time = countdown.GetBelow<Label>()!;
            (time.Align, time.Colour) = (Align.MiddleLeft, Tint.White);

            AddButton("Icon_Hurry", 2, row, () => questions.AskToHurry(project));
            AddButton("X", 1, row, () => questions.AskToCancel(project));
        }),
    };

    private ListRow Idle(DateTime leaves) => new(StringForKey("(Empty)"))
    {
        CanTap = false, IsOnPlanet = true,
        Subtitle = () => StringForKey("Lab available for @time").Replace("@time", TRConstants.StringWithDurationAndStyle(
            (long)(leaves - Stage.Clock.LocalNow).TotalSeconds, TRDurationStringStyle.Abbreviated, hideZeroes: false)),
    };

    private ListRow HireLab() => new("")
    {
        Key = nameof(HireLab), IsOnPlanet = true, Tapped = questions.AskToHireLab,
        Content = new ListContent(nameof(HireLab), row =>
        {
            var title = UIKit.AddLabel(Margin, Margin, row.Width() - 2 * Margin, row.Height() - 2 * Margin, row, Lettering.Dialog);
            (title.Colour, title.TakesTouches) = (Tint.White, false);
            title.Text = StringForKey("+ HIRE EXTRA LAB (%@)", LMResearch.LabDuration);
        }),
    };

    /// <param name="place">Counted from the right.</param>
    private static void AddButton(string icon, int place, Node row, Action clicked)
    {
        var button = UIKit.AddLMButton(row.Width() - place * (ButtonSize + 5) - 3, 7, ButtonSize, ButtonSize, row);
        var sign = UIKit.AddImage((ButtonSize - IconSize) / 2, (ButtonSize - IconSize) / 2, IconSize, IconSize, button.Node);
        (sign.PictureName, sign.TakesTouches) = (icon, false);
        button.Node.Name = icon;
        button.Clicked += clicked;
    }
}
