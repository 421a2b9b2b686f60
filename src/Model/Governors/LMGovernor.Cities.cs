namespace Oravine.Model;

public sealed partial class LMGovernor
{
    /// <summary>The city or moon of this game that the governor serves.</summary>
    public LMCity? AssignedCity(LMGame game) => Cities(game).FirstOrDefault(city => city.governorID == type);

    public bool HasBeenAssigned(LMGame game) => AssignedCity(game) is not null;

    /// <summary>Moves the governor here; whoever served this city is free again.</summary>
    public void AssignToCity(LMGame game, LMCity city)
    {
        foreach (var other in Cities(game))
        {
            if (other.governorID == type) other.governorID = LMGovernorType.Unknown;
        }

        city.governorID = type;
        Event(game, "Governor Assigned", "governor.assigned");
    }

    private static IEnumerable<LMCity> Cities(LMGame game) => game.cities.Concat(game.orbit.moons);
}
