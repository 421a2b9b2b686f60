using System.Collections.Immutable;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>
/// Why a species fares as it does: its worksheet, the same for one that lives and for one that is being designed. A tap on a row explains
/// its section, a tap on a gene the gene.
/// </summary>
public sealed class OrganismTableViewController(LMGame game, LZIdoveism organism) : LMBaseTableViewController
{
    private const float SectionLength = 34, RangeLength = 35, SumLength = 42, ResultLength = 28, ScaleLength = 74, EffectLength = 30;

    /// <summary>Of the sign that closes the screen: the names end before it.</summary>
    public float SignWidth { get; init; }

    /// <summary>The genes have changed, or what the colony does for the species.</summary>
    public void FollowSoon() => TableView.FollowSoon();

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections()
    {
        var sheet = Worksheet.Of(game, organism);
        return sheet.Sections.Select(Rows).Prepend([Built(WorksheetIdentity.Length, sheet, place => WorksheetIdentity.Build(sheet, place, SignWidth))]);
    }

    private IReadOnlyCollection<ListRow> Rows(WorksheetSection section)
    {
        var explain = () => Explain(section.Title, section.Help);
        return
        [
            Built(SectionLength, section.Title, place => WorksheetLines.Title(section.Title, place), explain),
            .. section.Rows.Select(row => Row(row, explain)),
        ];
    }

    private ListRow Row(WorksheetRow row, Action explain) => row switch
    {
        // The marker moves with every day: nobody sees less than a hundredth of it.
        RangeRow range => Built(RangeLength, range with { Value = 0, Score = Math.Round(range.Score, 2) },
            place => WorksheetLines.Range(range, place), explain),
        FiguresRow { Figures: [var result] } => Built(ResultLength, row, place => WorksheetLines.Result(result, place), explain),
        FiguresRow sum => Built(SumLength, row, place => WorksheetLines.Sum(sum.Figures, place), explain),
        ModifierRow modifier => Built(ResultLength, (modifier.Name, modifier.Effect), place => WorksheetLines.Modifier(modifier, place),
            modifier.Help.IsEmpty ? explain : () => Explain(StringForKey("PREDATION"), modifier.Help)),
        ConservationRow conservation => Built(ConservationSlider.Length, row,
            place => place.Add(new ConservationSlider(conservation.Value, Conserve))),
        HealthScaleRow scale => Built(ScaleLength, row, place => WorksheetLines.Scale(scale, place), explain),
        EffectRow effect => Built(EffectLength, row, place => WorksheetLines.Effect(effect, place), explain),
        GeneRow gene => Row(gene),
        _ => throw new ArgumentException($"Nobody has drawn a {row.GetType().Name} yet."),
    };

    private ListRow Row(GeneRow row)
    {
        var isPlaced = row.Gene.Type < LZIdoveismGeneType.AttributeHightTempTolerance;
        var letters = LZIdoveism.GeneStringForType(row.Gene.Type);
        return new ListRow(row.Gene.LocalizedName())
        {
            Icon = row.Gene.Icon,
            IconTint = isPlaced ? Tint.White : LMColors.LMColorBlueGlow,
            Subtitle = () => row.Kind,
            HasFrame = false,
            CanTap = row.Gene.Story != "",
            Content = new ListContent(letters, place => GeneLetters.AddBeads(letters, place)),
            ContentRoom = GeneLetters.BeadsRoom,
            Tapped = () => Stage.Show(new Popup(
                row.Gene.LocalizedName(), row.Gene.Summary(), game.FactionIcon(), null, new PopupButton(StringForKey("Ok")))),
        };
    }

    /// <param name="look">All that is seen of it: the row is built anew when that changes.</param>
    private static ListRow Built(float length, object look, Action<Node> build, Action? tapped = null) => new("")
    {
        Length = length, HasFrame = false, CanTap = tapped is not null, IsQuiet = true, Tapped = tapped, Content = new ListContent(look, build),
    };

    /// <summary>The guide stands beside the worksheet, or he would hide what he explains.</summary>
    private void Explain(string title, ImmutableArray<string> help)
    {
        var isOnTheRight = TableView.Frame.OnCanvas.Centre.X > Stage.ScreenWidth() / 2;
        TRPopupView.New<LMMultipleMessagePopup>(Stage).TutorialMultiStepWithTitleAndMessageAndHighlightFrame(title, help, default,
            isOnTheRight ? LMMultipleMessagePopup.FramePosition.BottomLeft : LMMultipleMessagePopup.FramePosition.BottomRight);
    }

    private void Conserve(double slider)
    {
        organism.Conserve(game, slider);
        FollowSoon();
    }
}
