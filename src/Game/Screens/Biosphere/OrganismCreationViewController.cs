using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The laboratory: genes on the left, what becomes of them on the right, and between them the strand that they form.</summary>
public sealed class OrganismCreationViewController(LZIdoveismTerrainType terrain, LZIdoveismTier tier) : ViewController, IHearsBack
{
    private const float Margin = 10, HeadHeight = 64, TitleLeft = 64, RightMargin = 26, SignWidth = 12;

    // Of the field's width: where the lists leave room for the strand.
    private const float LibraryEnd = 0.43f, WorksheetBegin = 0.586f;

    private OrganismDesign design = null!;
    private GeneSelectionTableViewController library = null!;
    private OrganismTableViewController worksheet = null!;
    private GeneStrand strand = null!;

    /// <summary>Whatever lies open above the screen has heard it first.</summary>
    public bool OnBack()
    {
        Leave();
        return true;
    }

    protected override void OnStarted()
    {
        design = new OrganismDesign(Game, terrain, tier);
        strand = Node.AddChild("strandNode").Add<GeneStrand>();
        AddLibrary();
        AddWorksheet();
        Roads.AddCloseButton(SafeArea, Leave);
        Follow();
        OfferStep();
    }

    private void AddLibrary()
    {
        var width = SafeArea.Width() * LibraryEnd - Margin;
        library = SafeArea.AddChild("GeneTable").Add(new GeneSelectionTableViewController(design)
        {
            Add = AskToAdd, Confirm = Confirm, Reset = Reset,
        });
        Emblem.Add(Margin + 13, 9, GeneRule.UsualIcon, SafeArea);
        var (text, room) = (Margin + TitleLeft, width - TitleLeft);
        WorksheetLines.Words(StringForKey("GENE LIBRARY"), Lettering.PanelTitle, new(text, 8, room, 24), Align.MiddleLeft, Tint.White, SafeArea);
        WorksheetLines.Words("", Lettering.RowLine with { Spacing = 6 }, new(text, 31, room, 17), Align.MiddleLeft, LMColors.LMColorBlueGlow, SafeArea)
            .Following(library.Step);
        WorksheetLines.Hairline(Margin, HeadHeight, width, SafeArea);
        library.SetupTableView(Margin, HeadHeight + 5, width, SafeArea.Height() - HeadHeight - 5, SafeArea);
    }

    private void AddWorksheet()
    {
        var left = SafeArea.Width() * WorksheetBegin;
        worksheet = SafeArea.AddChild("OrganismTable").Add(new OrganismTableViewController(Game, design.Organism) { SignWidth = SignWidth });
        worksheet.SetupTableView(left, 7, SafeArea.Width() - RightMargin - left, SafeArea.Height() - 7, SafeArea);
        worksheet.TableView.Spacing = 0;
    }

    private void Follow()
    {
        library.TableView.ReloadData();
        library.TableView.ScrollY = 0;
        worksheet.FollowSoon();
        strand.Show(design.Organism.FullGeneString());
    }

    private void AskToAdd(GeneRule gene) => Stage.Show(new Popup(gene.LocalizedName(), gene.Summary(), Game.FactionIcon(), null,
        new PopupButton(StringForKey("Add Gene"), () =>
        {
            design.AddGene(gene.Type);
            Follow();
        }),
        new PopupButton(StringForKey("Cancel"))));

    private void Reset()
    {
        design.Reset();
        Follow();
    }

    private void Confirm()
    {
        if (design.Check() is var answer and not DesignAnswer.Done) Explain(answer);
        else new OrganismNaming(Stage, design, Leave, Explain).Ask();
    }

    private void Explain(DesignAnswer answer)
    {
        var (title, text) = OrganismDesign.Explanation(answer);
        Stage.Show(new Popup(title, text, Game.FactionIcon()));
    }

    private void OfferStep() => Stage.ShowTutorialStep(TutorialStep.OrganismCreation, "Organism Creation",
    [
        "Every organism in Oravine is made up of five genes: a kingdom, a phylum, and three attributes.",
        "The kingdom was already selected when you chose where in the food chain your new species belongs, so its first gene is in place.",
        "Next, pick a phylum, or the type of organism you have in mind, and then three attributes that adapt it to your world.",
        "To the right is the Organism table, which shows at once what every new gene changes.",
        "In particular, check out the Health section: that is where everything else on the table comes together.",
        "It's a lot to take in, but in the right hands it can be a very powerful tool!",
        "Tap any row for an explanation of that section, to help you learn more about how the Biosphere system works.",
    ]);
}
