/*
 * Turns an organism and the state of its game into a finished description for display: a header
 * and eight titled sections of rows. Worksheet.Of takes the habitat and the health forecast once
 * and hands them to a private builder per section, so the figures agree with each other. The
 * builders lay out results that the organism or the forecast has worked out, and don't multiply
 * the shown factors themselves. Small helpers at the end turn numbers into text. Nothing is
 * updated later, so a changed planet or slider needs a new worksheet.
 */
using System.Collections.Immutable;
using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <param name="Help">Paragraphs behind the question mark.</param>
public sealed record WorksheetSection(string Title, ImmutableArray<string> Help, params ImmutableArray<WorksheetRow> Rows);

/// <summary>
/// Everything that decides how a species fares, as its panel and the laboratory show it. Each is computed anew from the planet of that
/// moment; all texts are in the player's language.
/// </summary>
public sealed record Worksheet(
    string Icon, string Name, string Attributes, ImmutableArray<string> GeneStrings, Support Received, string CurrentHealth, Support Offered,
    ImmutableArray<WorksheetSection> Sections)
{
    public static Worksheet Of(LMGame game, LZIdoveism organism)
    {
        // Taken first because the forecast, the support received and three of the sections depend
        // on it.
        var habitat = organism.HabitatIn(game);
        // Shared by the environment, support and health sections, so that a score shown twice is
        // the same number both times.
        var health = organism.Forecast(game, habitat);
        // Gene 0 is the kingdom, 1 the phylum and 2 to 4 the attributes: Range(2, 3) therefore
        // lists the attributes and Range(0, 5) all five. The order of the sections is the order of
        // display, and the help texts rely on it with words such as "below" and "final".
        return new(
            organism.Phylum.Rule().Icon,
            organism.Name == "" ? StringForKey("NEW ORGANISM") : organism.Name,
            string.Join(" - ", Enumerable.Range(2, 3).Select(index => organism.GeneAtIndex(index).Rule().LocalizedName())),
            [.. Enumerable.Range(0, 5).Select(index => LZIdoveism.GeneStringForType(organism.GeneAtIndex(index)))],
            organism.SupportMet(habitat), NumberText.Percent(organism.CurrentHealth), organism.SupportOffered(),
            [
                Environment(organism, habitat, health),
                SupportReceived(organism, habitat, health),
                Modifiers(game, organism, habitat),
                new(StringForKey("CONSERVATION"), OrganismHelp.Conservation(), new ConservationRow(organism.Conservation)),
                Health(game, organism, health),
                SupportOffered(organism),
                Effects(game, organism),
                Genes(organism),
            ]);
    }

    /// <summary>
    /// Each row pairs a tolerance with the habitat value of the same factor; a mixed-up pair would
    /// still compile. The score comes from the forecast, not from the four bars.
    /// </summary>
    private static WorksheetSection Environment(LZIdoveism organism, in Habitat habitat, in HealthForecast health) => new(
        StringForKey("ENVIRONMENT"), OrganismHelp.Environment(),
        Range(LMFacilityZone.Heat, organism.HeatTolerance, habitat.Heat),
        Range(LMFacilityZone.Pressure, organism.PressureTolerance, habitat.AirPressure),
        Range(LMFacilityZone.Oxygen, organism.OxygenTolerance, habitat.Oxygen),
        Range(LMFacilityZone.Water, organism.WaterTolerance, habitat.Water),
        new FiguresRow(new WorksheetFigure(StringForKey("TOLERANCE SCORE"), Score(health.Tolerance))));

    /// <summary>
    /// The first two figures carry a Support instead of a text, with "/" between what is met and
    /// what is needed. SupportMet is also what the header shows as received.
    /// </summary>
    private static WorksheetSection SupportReceived(LZIdoveism organism, in Habitat habitat, in HealthForecast health) => new(
        StringForKey("SUPPORT RECEIVED"), OrganismHelp.SupportReceived(),
        new FiguresRow(
            new WorksheetFigure(StringForKey("AVAILABLE"), "", organism.SupportMet(habitat)),
            new WorksheetFigure(StringForKey("REQUIRED"), "", organism.SupportRequired(), "/")),
        new FiguresRow(new WorksheetFigure(StringForKey("SUPPORT SCORE"), Score(health.Support))));

    /// <summary>
    /// Lists the effects on health first, then predation, and a placeholder if there is neither.
    /// </summary>
    private static WorksheetSection Modifiers(LMGame game, LZIdoveism organism, in Habitat habitat)
    {
        // ConvertAll makes a new list, so the rows added below don't end up among the organism's
        // effects. Amount is a share, 0.15 for +15%, and these rows get no help of their own.
        var rows = organism.Effects.EntriesForZone(game, "health")
            .ConvertAll(effect => new ModifierRow(StringForKey(effect.Name), Modifier(effect.Amount), []));
        // Names the result and tests it in one go: a predation of exactly 0 gets no row, while any
        // other value does, however small.
        if (organism.PredationPenalty(game, habitat) is var predation and not 0)
        {
            // The sign decides, whatever the method's name suggests: 0.1 is a bonus and reads
            // Underpredation, -0.1 is a loss and reads Overpredation.
            var name = predation > 0 ? StringForKey("Underpredation") : StringForKey("Overpredation");
            // The row and its help get the same share, so both quote the same percentage.
            rows.Add(new(name, Modifier(predation), OrganismHelp.Predation(organism.Tier, habitat, predation)));
        }

        // Has to come after the predation check, or "(none)" could stand next to a predation row.
        if (rows.Count == 0) rows.Add(new(StringForKey("(none)"), "", []));
        // The rows are spread one by one, since the section wants an array of WorksheetRow and not
        // a list of ModifierRow.
        return new(StringForKey("MODIFIERS"), OrganismHelp.Modifiers(), [.. rows]);
    }

    /// <summary>
    /// Shows the calculation step by step, from the three factors to the projected health, and then
    /// the speed at which the species moves there.
    /// </summary>
    private static WorksheetSection Health(LMGame game, LZIdoveism organism, in HealthForecast health)
    {
        // A slider at 0 counts as conservation and shows as plus nothing.
        var isCulling = organism.Conservation < 0;
        // Mind the scales: natural, projected and current health are already in percent, whereas
        // Conservation and CultureFactor are shares and need × 100. The sign of Conservation goes
        // into the label and Sign, so its amount is shown without one: -0.2 becomes CULLING, "−"
        // and 20.
        return new(
            StringForKey("HEALTH"), OrganismHelp.Health(),
            new FiguresRow(
                new WorksheetFigure(StringForKey("TOLERANCE"), Score(health.Tolerance)),
                new WorksheetFigure(StringForKey("SUPPORT"), Score(health.Support), Sign: "×"),
                new WorksheetFigure(StringForKey("MODIFIERS"), Score(health.Modifiers), Sign: "×")),
            new FiguresRow(
                new WorksheetFigure(StringForKey("NATURAL HEALTH"), NumberText.Percent(health.Natural)),
                new WorksheetFigure(
                    isCulling ? StringForKey("CULLING") : StringForKey("CONSERVATION"), NumberText.Percent(Math.Abs(organism.Conservation) * 100),
                    Sign: isCulling ? "−" : "+")),
            new FiguresRow(new WorksheetFigure(StringForKey("PROJECTED HEALTH"), NumberText.Percent(health.Projected))),
            new HealthScaleRow(
                organism.CurrentHealth, organism.CurrentHealthString(), health.Projected, LZIdoveism.StringForHealth(health.Projected)),
            new FiguresRow(
                new WorksheetFigure(StringForKey("BIRTH RATE"), Rate(organism.Genome.Birthrate)),
                new WorksheetFigure(StringForKey("CULTURE EFFECTS"), NumberText.Percent(LZIdoveism.CultureFactor(game) * 100), Sign: "×")),
            new FiguresRow(new WorksheetFigure(StringForKey("TOTAL GROWTH RATE"), Rate(organism.GrowthRate(game)))));
    }

    /// <summary>
    /// Base times current health gives the total, which SupportOffered() works out itself: a base
    /// of 2 at 50% health should read 1.
    /// </summary>
    private static WorksheetSection SupportOffered(LZIdoveism organism) => new(
        StringForKey("SUPPORT OFFERED"), OrganismHelp.SupportOffered(),
        new FiguresRow(
            new WorksheetFigure(StringForKey("SUPPORT OFFERED"), "", organism.SupportOfferedBase()),
            new WorksheetFigure(StringForKey("CURRENT HEALTH"), NumberText.Percent(organism.CurrentHealth), Sign: "×")),
        new FiguresRow(new WorksheetFigure(StringForKey("TOTAL SUPPORT OFFERED"), "", organism.SupportOffered())));

    /// <summary>
    /// Shows four effects at present health; the cost of conservation isn't part of the money.
    /// </summary>
    private static WorksheetSection Effects(LMGame game, LZIdoveism organism)
    {
        // Computed once, so that amount and text of a row come from the same value.
        var effects = organism.EffectsOnPlanet(game);
        // Each amount is passed twice, raw for the test against 0 and formatted for display.
        return new(
            StringForKey("EFFECTS"), OrganismHelp.Effects(),
            Effect("Zone_0", effects.Heat, LMConstants.LMAddPlusIfNecessary(effects.Heat, 2)),
            Effect("Zone_2", effects.Oxygen, LMConstants.LMAddPlusIfNecessary(effects.Oxygen, 2)),
            Effect("Zone_5", effects.Population, LMConstants.LMAddPlusIfNecessary(effects.Population, 2)),
            Effect("Icon_Outpost", effects.Money, LMConstants.LMFormatCurrencyWithPlus(effects.Money)));
    }

    /// <summary>
    /// Attributes are numbered from 1 for the player but start at gene 2, hence number + 1:
    /// "Attribute 3" is gene 4.
    /// </summary>
    private static WorksheetSection Genes(LZIdoveism organism) => new(
        StringForKey("GENES"), OrganismHelp.Genes(),
        [
            new GeneRow(organism.Kingdom.Rule(), StringForKey("Kingdom")),
            new GeneRow(organism.Phylum.Rule(), StringForKey("Phylum")),
            .. Enumerable.Range(1, 3).Select(
                number => new GeneRow(organism.GeneAtIndex(number + 1).Rule(), StringForKey("Attribute %d", NumberText.Of(number)))),
        ]);

    /// <summary>
    /// A score below 0 is shown as 0, in keeping with the help text, where the ends of the bar mean
    /// 0.0.
    /// </summary>
    private static RangeRow Range(LMFacilityZone zone, Tolerance range, double value) =>
        new(zone, range, value, Math.Max(0, LZIdoveism.ToleranceScore(range, value)));

    /// <summary>
    /// The flag looks at the raw amount, not the text: at 0.001 it stays false even though the text
    /// is rounded to two decimals.
    /// </summary>
    private static EffectRow Effect(string icon, double amount, string text) => new(icon, StringForKey("%@/min", text), amount == 0);

    /// <summary>
    /// Expects a share: 0.15 becomes "+15% health". Only the plus is added here, also for 0; "%%"
    /// prints a single percent sign.
    /// </summary>
    private static string Modifier(double share) =>
        StringForKey("%@%.0f%% health", share >= 0 ? "+" : "", NumberText.Of(share * 100));

    /// <summary>
    /// For factors around 1, which stay unscaled: 0.5 is shown with two decimals and not as 50%.
    /// </summary>
    private static string Score(double value) => NumberText.Of(value, 2);
    /// <summary>
    /// Expects percent per minute, so unlike Modifier it doesn't multiply: 1.5 becomes "1.50%/min".
    /// </summary>
    private static string Rate(double value) => StringForKey("%.2f%%/min", NumberText.Of(value, 2));
}
