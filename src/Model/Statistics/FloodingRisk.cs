using System.Collections.Immutable;

namespace Oravine.Model;

/// <summary>Why a planet can drown in water that nobody sees. In English, to be looked up.</summary>
public static class FloodingRisk
{
    public const string Title = "Flooding Risk";

    public static readonly ImmutableArray<string> Messages =
    [
        "If your planet is too hot or too cold, it might not have much liquid water on the surface. But that doesn't mean the water disappeared!",
        "Water can exist as ice (on cold worlds) or as vapor (on hot worlds). This page lists it as 'Frozen in Ice' or 'Vapor in Atmosphere'. "
            + "As soon as the temperature changes, it flows back into the sea.",
        "Water will also become ice if your Air Pressure drops below 600 Pa, whatever the temperature: no sea can exist under air that thin. "
            + "Thicken the atmosphere, and all of it comes back.",
        "A Flooding Risk means your ice or vapor has gotten so high that, if you change your temperature, you could flood your world!",
        "To fix it, build water-reducing facilities. Once your ice or vapor plus your sea level is close to your water goal, you can change "
            + "the temperature without fear.",
    ];
}
