using System.Collections.Immutable;
using static Oravine.Core.LMConstants;

namespace Oravine.Model;

// Missions that bring heat, air, oxygen and water to where the faction wants them, and hold them there.
public sealed partial class MissionAdvice
{
    /// <summary>Ever narrower limits around a faction's ideal world.</summary>
    private enum Comfort { Plants, People, Paradise }

    private sealed record ValueAdvice(LMFacilityZone Zone, LMMissionType Type, string TooLow, string TooHigh);

    private static readonly ImmutableArray<ValueAdvice> ValueAdvices =
    [
        new(LMFacilityZone.Pressure, LMMissionType.ChangePressure,
            "Our atmospheric pressure is too low, we should focus on increasing it. This will not only help our habitability on its own, it "
            + "will also retain heat and help warm up the surface.\n\nStart by researching and building a few of these facilities:\n"
            + "- Thermal Dust\n- Atmogen Suite\n- Pocket Mine",
            "Our atmospheric pressure is too high, we should focus on decreasing it. This will help clear the skies, as well as reducing the "
            + "amount of heat retained by the atmosphere and cooling the surface.\n\nStart by researching and building a few of these "
            + "facilities:\n- Sequestration Plant\n- Biofixture Lab\n- Hydrogen Processor"),
        new(LMFacilityZone.Heat, LMMissionType.ChangeTemperature,
            "Our surface temperature is too low, we should focus on increasing it. This will not only help our habitability on its own, it "
            + "will also melt any ice and help increase our sea level.\n\nStart by researching and building a few of these facilities:\n"
            + "- Heating Cluster\n- Borehole\n- Orbital Mirror",
            "Our surface temperature is too high, we should focus on decreasing it. This will not only help our habitability on its own, it "
            + "will also condense water vapor and help increase our sea level.\n\nStart by researching and building a few of these "
            + "facilities:\n- Cooling Plant\n- Aerostat Platform\n- Solar Shade"),
        new(LMFacilityZone.Oxygen, LMMissionType.ChangeOxygen,
            "Our oxygen level is too low, we should focus on increasing it. This will allow our people to breathe unaided, and change the "
            + "color of the atmosphere from red to a beautiful blue.\n\nStart by researching and building a few of these facilities:\n"
            + "- Oxygen Plant\n- Cyanovats\n- Kelp Farm",
            "Our oxygen level is too high, we should focus on decreasing it. This will allow our people to breathe unaided, and change the "
            + "color of the atmosphere from yellow to a beautiful blue.\n\nStart by researching and building a few of these facilities:\n"
            + "- O2 Filter\n- Carbon Fixer\n- Hydro Generator"),
        new(LMFacilityZone.Water, LMMissionType.ChangeWater,
            "Our sea level is too low, we should focus on increasing it. This can be done by adding water to the surface, but also by changing "
            + "the temperature and thus the ice/water/vapor ratio.\n\nStart by researching and building a few of these facilities:\n"
            + "- Cloud Seeder\n- Aquifer Network\n- Comet Sling",
            "Our sea level is too high, we should focus on decreasing it. This can be done by removing water from the surface, but also by "
            + "changing the temperature and thus the ice/water/vapor ratio.\n\nStart by researching and building a few of these "
            + "facilities:\n- Geocistern\n- Electrolysis Plant\n- Ice Launcher"),
    ];

    /// <summary>For the first value beyond its limits.</summary>
    private LMMission? ValueWithin(Comfort comfort)
    {
        foreach (var advice in ValueAdvices)
        {
            var value = game.ValueForZone(advice.Zone);
            var (low, high) = Limits(advice.Zone, comfort);
            if (value >= low && value <= high) continue;

            var isLow = value < low;
            var from = value;
            if (comfort == Comfort.People) // the plants' limit was the last goal
            {
                var last = Limits(advice.Zone, Comfort.Plants);
                from = isLow ? last.Low : last.High;
            }

            return Mission(advice.Type, from, isLow ? low : high, isLow ? advice.TooLow : advice.TooHigh);
        }

        return null;
    }

    private (double Low, double High) Limits(LMFacilityZone zone, Comfort comfort)
    {
        var ideal = (float)game.FactionGoalStats(zone, LMFaction.Gaians);
        if (game.FactionID == LMFaction.Sons)
        {
            var native = game.FactionGoalStats(zone, LMFaction.Sons);
            var distance = comfort switch
            {
                Comfort.Plants => ideal * 0.3f,
                Comfort.People => ideal * 0.15f,
                _ => Math.Max(5, native * 0.04f),
            };
            return (native - distance, native + distance);
        }

        return (comfort, zone) switch
        {
            (Comfort.Plants, LMFacilityZone.Heat) => (LMToleranceFloraHeatMinimum, LMToleranceFloraHeatMaximum),
            (Comfort.Plants, LMFacilityZone.Pressure) => (LMToleranceFloraPressureMinimum, LMToleranceFloraPressureMaximum),
            (Comfort.Plants, LMFacilityZone.Oxygen) => (LMToleranceFloraOxygenMinimum, LMToleranceFloraOxygenMaximum),
            (Comfort.Plants, _) => (0.25 * ideal, 1.75 * ideal),
            (Comfort.People, LMFacilityZone.Heat) => (LMToleranceFaunaHeatMinimum, LMToleranceFaunaHeatMaximum),
            (Comfort.People, LMFacilityZone.Pressure) => (LMToleranceFaunaPressureMinimum, LMToleranceFaunaPressureMaximum),
            (Comfort.People, LMFacilityZone.Oxygen) => (LMToleranceFaunaOxygenMinimum, LMToleranceFaunaOxygenMaximum),
            (Comfort.People, _) => (0.5 * ideal, 1.5 * ideal),
            _ => (ideal * 0.96f, ideal * 1.04f),
        };
    }

    private LMMission? Stability() =>
        Steady(LMMissionType.StabilizeTemperature, game.Orbit.IsRegulating ? 0 : game.HeatGrowthStatus(),
            "Your temperature is in a good place, but it's still changing. Disable some facilities that are continuing to influence it, or "
            + "else build other facilities to counter their effects. Once you get it to +0/minute, it will be stabilized.")
        ?? Steady(LMMissionType.StabilizePressure, game.PressureGrowthStatus(),
            "Your pressure is in a good place, but it's still changing. Disable some facilities that are continuing to influence it, or "
            + "else build other facilities to counter their effects. Once you get it to +0/minute, it will be stabilized.")
        ?? Steady(LMMissionType.StabilizeOxygen, game.OxygenGrowthStatus(),
            "Your oxygen is in a good place, but it's still changing. Disable some facilities that are continuing to influence it, or "
            + "else build other facilities to counter their effects. Once you get it to +0/minute, it will be stabilized.")
        ?? Steady(LMMissionType.StabilizeWater, game.WaterGrowthStatus(),
            "Your sea level is in a good place, but it's still changing. Disable some facilities that are continuing to influence it, or "
            + "else build other facilities to counter their effects. Once you get it to +0/minute, it will be stabilized.");

    private LMMission? Steady(LMMissionType type, double growth, string description)
    {
        var perMinute = MathF.Round((float)growth);
        return perMinute == 0 ? null : Paying(Mission(type, perMinute, 0, description), 0);
    }
}
