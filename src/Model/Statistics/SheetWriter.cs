using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

/// <summary>Gives every cause of growth its line: what takes away stands on the left, below the name of its place.</summary>
internal sealed partial class SheetWriter(LMGame game, FacilityFigure figure)
{
    public SheetColumn Left { get; } = new();
    public SheetColumn Right { get; } = new();

    private bool IsMoney => figure == FacilityFigure.Money;

    public void WriteGrowth()
    {
        foreach (var cause in Causes.Of(game, figure)) Write(cause);

        var counts = Causes.CanGrow(game, figure);
        foreach (var cause in Causes.OfOthers(game, figure)) Write(cause with { IsOnlyTold = !counts });
        WriteLasting(game.Effects, site: null, skill: 1, counts);
    }

    private void Write(Cause cause)
    {
        switch (cause.Source)
        {
            case LMFacility facility when cause.IsUpkeep: WriteUpkeep(cause, facility); break;
            case LMFacility facility: WriteFacility(cause, facility); break;
            case LMMine mine: WriteMine(cause, mine); break;
            case LMVillage village: WriteTrade(cause, village); break;
            case LZIdoveism species: WriteSpecies(cause, species); break;
            case LMOrbit: SideOf(cause.Amount).Open("soletta").Add(Line("", StringForKey("SOLETTA"), cause.Amount)); break;

            // A governor takes part in what the culture of his city earns.
            case LMBackgroundEffects effects:
                var skill = IsMoney && cause.Site is LMCity city ? city.Governor(game).CultureRevModifier(game) : 1;
                WriteLasting(effects, cause.Site, skill, !cause.IsOnlyTold);
                break;

            case string name:
                Below(cause.Site, cause.Amount).Add(Line(name, StringForKey(name), cause.Amount, !cause.IsOnlyTold));
                break;
        }
    }

    /// <summary>One that is switched off stands where it would have its effect.</summary>
    private void WriteFacility(Cause cause, LMFacility facility)
    {
        var atWork = facility.Figure(game, figure, ignoreDisabling: true);
        if (atWork == 0) return;

        Below(cause.Site, atWork).Add(Line(facility.FacilityID, NameOf(facility), cause.Amount, !cause.IsOnlyTold) with
        {
            Site = cause.Site, Thing = facility, IsResting = facility.IsDisabled,
        });
    }

    private void WriteUpkeep(Cause cause, LMFacility facility)
    {
        if (game.Difficulty == LMGameDifficulty.Beginner) return; // it costs nothing there

        var column = Below(cause.Site, -1);
        if (facility == ((LMCity)cause.Site!).Facilities[0]) column.Add(new StatsRow("upkeep", StringForKey("Facility Maintenance"), ""));
        if (cause.Amount != 0 && facility.Type != LMFacilityType.Empty)
            column.Add(Line($"upkeep {facility.FacilityID}", $"- {NameOf(facility)}", cause.Amount) with { Site = cause.Site, Thing = facility });
    }

    private void WriteMine(Cause cause, LMMine mine)
    {
        if (cause.Amount <= 0) return;

        var name = $"{mine.Name(game)} {TRConstants.StringWithRomanNumeral(mine.Level)} ({LMMine.NameForResource(mine.ResourceID)})";
        Below(cause.Site, cause.Amount).Add(Line(mine.ModuleID, name, cause.Amount) with { Site = cause.Site, Thing = mine });
    }

    private void WriteTrade(Cause cause, LMVillage village) => Below(village, cause.Amount)
        .Add(Line(village.SiteID, StringForKey("Trade Treaty"), cause.Amount, !cause.IsOnlyTold) with { Site = village });

    /// <summary>Names of natives may repeat, but hardly with the same genes.</summary>
    private void WriteSpecies(Cause cause, LZIdoveism species)
    {
        var heading = StringForKey(cause.IsUpkeep ? "CONSERVATION" : "BIOSPHERE");
        SideOf(cause.Amount).Open(heading, heading)
            .Add(Line($"{species.FullGeneString()} {species.Name}", species.Name, cause.Amount, !cause.IsOnlyTold));
    }

    private void WriteLasting(LMBackgroundEffects effects, LMSite? site, float skill, bool counts)
    {
        if (effects.CountOfEffects() == 0) return;

        var number = 0;
        foreach (var effect in effects.EntriesForZone(game, figure.EffectName()))
        {
            var column = site is null ? SideOf(effect.Amount).Open("lasting") : Below(site, effect.Amount);
            column.Add(Line($"lasting {number++}", effect.Name, effect.Amount * skill, counts));
        }
    }

    private StatsRow Line(string key, string name, double amount, bool counts = true) =>
        new(key, name, Signed(amount)) { Amount = amount, Counts = counts };

    /// <summary>Also of a loss that rounds to nothing: that is no gain.</summary>
    private string Signed(double amount) => (IsMoney, double.IsNegative(amount)) switch
    {
        (true, true) => LMConstants.LMFormatCurrency(amount),
        (true, _) => LMConstants.LMFormatCurrencyWithPlus(amount),
        (_, true) => NumberText.Of(amount),
        _ => LMConstants.LMAddPlusIfNecessary(amount, 0),
    };

    private string NameOf(LMFacility facility) => facility.FullName(game, includeOperatingLevel: true);

    /// <summary>The name of the place; at the top for what concerns the whole planet.</summary>
    private SheetColumn Below(LMSite? site, double amount) =>
        site is null ? SideOf(amount) : Headed(SideOf(amount), site);

    private static SheetColumn Headed(SheetColumn column, LMSite site) =>
        column.Open(site.SiteID, LMLocalization.Language.Upper(site.Name), site);

    /// <summary>People's homes take the left side, so whoever leaves stands on the right, too.</summary>
    private SheetColumn SideOf(double amount) => double.IsNegative(amount) && figure != FacilityFigure.Population ? Left : Right;
}
