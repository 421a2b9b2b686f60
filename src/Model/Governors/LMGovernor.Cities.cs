namespace Oravine.Model;

public sealed partial class LMGovernor
{
    /// <summary>The city or moon of this game that the governor serves.</summary>
    public LMCity? AssignedCity(LMGame game) => Cities(game).FirstOrDefault(city => city.GovernorID == Type);

    public bool HasBeenAssigned(LMGame game) => AssignedCity(game) is not null;

    /// <summary>Moves the governor here; whoever served this city is free again.</summary>
    public void AssignToCity(LMGame game, LMCity city)
    {
        foreach (var other in Cities(game))
        {
            if (other.GovernorID == Type) other.GovernorID = LMGovernorType.Unknown;
        }

        city.GovernorID = Type;
        Event(game, "Governor Assigned", "governor.assigned");
    }

    private static IEnumerable<LMCity> Cities(LMGame game) => game.Cities.Concat(game.Orbit.Moons);
}
