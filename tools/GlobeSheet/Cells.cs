namespace Oravine.Game;

internal sealed record Cell(string Title, string World, GlobeLook Look);

internal static class Cells
{
    private static readonly GlobeLook Mars = new() { Turn = GlobeLook.Facing(-80, 8), CloudDrift = 0.1f };

    private static readonly GlobeLook Paradise =
        Mars with { WaterLevel = 0.2f, BioOpacity = 1, IceLevel = 0.87f, CloudLevel = 0.95f, OxygenLevel = 0.2f };

    public static readonly Cell[] All =
    [
        new("1  Dead Mars", "Mars", Mars with { CloudLevel = 0.006f }),
        new("2  Warming: first haze, frost at the poles", "Mars", Mars with { IceLevel = 0.79f, CloudLevel = 0.25f }),
        new("3  Thicker air, first lichen in the canyon", "Mars",
            Mars with { WaterLevel = 0.06f, BioOpacity = 0.1f, IceLevel = 0.88f, CloudLevel = 0.8f, OxygenLevel = 0.04f }),
        new("4  First seas", "Mars",
            Mars with { WaterLevel = 0.145f, BioOpacity = 0.25f, IceLevel = 0.92f, CloudLevel = 0.68f, OxygenLevel = 0.09f }),
        new("5  Green spreads from the wet lowlands", "Mars",
            Mars with { WaterLevel = 0.178f, BioOpacity = 0.74f, IceLevel = 0.91f, CloudLevel = 0.78f, OxygenLevel = 0.15f }),
        new("6  Paradise", "Mars", Paradise),
        new("Frozen", "Mars", Mars with
        {
            WaterLevel = 0.17f, BioOpacity = 0.1f, BioSpread = 0.3f, IceLevel = 0.22f, CloudLevel = 0.45f, OxygenLevel = 0.15f,
        }),
        new("Drowned", "Mars",
            Mars with { WaterLevel = 0.36f, BioOpacity = 0.8f, IceLevel = 0.95f, CloudLevel = 1.08f, OxygenLevel = 0.2f }),
        new("Molten", "Mars", Mars with { BioSpread = 2, LavaLevel = 0.27f, CloudLevel = 0.5f }),
        new("Night side", "Mars",
            Paradise with { CloudLevel = 0.6f, Turn = GlobeLook.Facing(-40, 8), Sun = GlobeLook.SunFrom(-125, 10) }),
    ];

    public static readonly Cell Close = new("Close", "Mars", new()
    {
        WaterLevel = 0.168f, BioOpacity = 0.62f, IceLevel = 0.9f, CloudLevel = 0.64f, OxygenLevel = 0.14f,
        Turn = GlobeLook.Facing(-18, 7), Sun = GlobeLook.SunFrom(-74, 34), CloudDrift = 0.27f,
    });
}
