using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// Lines that tell how things stand. They are no part of the growth.
internal sealed partial class SheetWriter
{
    /// <summary>What stands above the causes of growth.</summary>
    public void WriteState()
    {
        switch (figure)
        {
            case FacilityFigure.Heat:
                var retained = game.NaturalHeatFromPressure();
                if (Math.Round(retained) != 0) Tell(Right, "Retained by Atmosphere", InBrackets(retained));
                break;
            case FacilityFigure.Water: TellOfLockedWater(); break;
            case FacilityFigure.Population:
                TellOfBoost("Birthrate Boost (%@)", game.BirthrateBoostSecondsRemaining, game.BirthrateBoostFactor);
                TellOfHomes();
                break;
            case FacilityFigure.Money:
                TellOfBoost("Culture Revenue Boost (%@)", game.CultureBoostSecondsRemaining, game.CultureBoostFactor);
                TellOfBoost("Mining Revenue Boost (%@)", game.MineBoostSecondsRemaining, game.MineBoostFactor);
                break;
        }
    }

    private void TellOfLockedWater()
    {
        var locked = game.BaseSeaLevel - game.SeaLevel();
        var heat = Math.Round(game.Heat());
        if (heat != 300_000) Tell(Left, heat < 300_000 ? "Frozen in Ice" : "Vapor in Atmosphere", InBrackets(locked));
        if (game.BaseSeaLevel > game.ElevationRange * 0.8f)
            Left.Add(new StatsRow("flood", StringForKey("FLOODING RISK"), "") { Help = FloodingRisk.Messages });
    }

    private void TellOfBoost(string name, int seconds, double factor)
    {
        if (seconds < 1) return;

        var time = TRConstants.StringWithDurationAndStyle(seconds, TRDurationStringStyle.Abbreviated, hideZeroes: false);
        Right.Add(new StatsRow(name, StringForKey(name, time), NumberText.Percent(factor * 100)));
    }

    private void TellOfHomes()
    {
        foreach (var site in game.AllCitiesAndMoons(onlySettledMoons: false))
        {
            foreach (var facility in site.Facilities)
            {
                if (facility.Habitations(game, ignoreDisabling: true) == 0) continue;

                Headed(Left, site).Add(new StatsRow(facility.FacilityID, NameOf(facility), InBrackets(facility.Habitations(game)))
                {
                    Site = site, Thing = facility, IsResting = facility.IsDisabled,
                });
            }

            // Gains alone aren't worth a line.
            var lasting = site.Effects.EntriesForZone(game, "habitations");
            if (site.IsErisable() && lasting.Exists(effect => effect.Amount < 0)) TellOfHomes(Headed(Left, site), lasting);
        }

        TellOfHomes(Left.Open("lasting"), game.Effects.EntriesForZone(game, "habitations"));
    }

    private static void TellOfHomes(SheetColumn column, List<BackgroundEffect> lasting)
    {
        for (var i = 0; i < lasting.Count; i++)
            column.Add(new StatsRow($"lasting {i}", lasting[i].Name, InBrackets(lasting[i].Amount)));
    }

    private static void Tell(SheetColumn column, string name, string text) => column.Add(new StatsRow(name, StringForKey(name), text));

    private static string InBrackets(double amount) => $"({NumberText.Of(amount)})";
}
