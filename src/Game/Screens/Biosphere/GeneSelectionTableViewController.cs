using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The genes that fit in a design's next place; once there is none, what to do with the whole.</summary>
public sealed class GeneSelectionTableViewController(OrganismDesign design) : LMBaseTableViewController
{
    private const int Phylum = 1;

    public required Action<GeneRule> Add { get; init; }
    public required Action Confirm { get; init; }
    public required Action Reset { get; init; }

    /// <summary>What the player is asked for, above the list.</summary>
    public string Step() => design switch
    {
        { IsComplete: true } => StringForKey("CONFIRMATION"),
        { GeneIndex: Phylum } => StringForKey("SELECT PHYLUM"),
        _ => StringForKey("SELECT ATTRIBUTE %d", NumberText.Of(design.GeneIndex - Phylum)),
    };

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections() => design.IsComplete
        ?
        [
            [
                new ListRow(StringForKey("CONFIRM ORGANISM")) { Key = nameof(Confirm), Tapped = Confirm, Icon = "Checkmark" },
                new ListRow(StringForKey("Reset Organism")) { Key = nameof(Reset), Tapped = Reset, Icon = "Icon_Reload" },
            ],
        ]
        : [[.. design.AvailableGenes().Select(gene => Row(gene.Rule()))]];

    private ListRow Row(GeneRule gene)
    {
        var letters = LZIdoveism.GeneStringForType(gene.Type);
        return new ListRow(gene.LocalizedName())
        {
            Key = (design.GeneIndex, gene.Type),
            Icon = gene.Icon,
            IconTint = gene.Icon == GeneRule.UsualIcon ? LMColors.LMColorBlueGlow : Tint.White,
            Subtitle = () => letters,
            Content = new ListContent(letters, place => GeneLetters.AddBeads(letters, place)),
            ContentRoom = GeneLetters.BeadsRoom,
            Tapped = () => Add(gene),
        };
    }
}
