namespace Oravine.Model;

/// <summary>What keeps a governor from serving a city.</summary>
public enum GovernorObstacle
{
    None,

    /// <summary>The player has no card of his.</summary>
    Unknown,

    /// <summary>His card waits to be unlocked.</summary>
    Locked,

    /// <summary>Nobody lives there.</summary>
    EmptyCity,
}

public sealed partial class LMGovernor
{
    /// <summary>The city or moon of this game that the governor serves.</summary>
    public LMCity? AssignedCity(LMGame game)
    {
        foreach (var city in game.Cities)
        {
            if (city.GovernorID == Type) return city;
        }

        foreach (var moon in game.Orbit.Moons)
        {
            if (moon.GovernorID == Type) return moon;
        }

        return null;
    }

    public bool HasBeenAssigned(LMGame game) => AssignedCity(game) is not null;

    public GovernorObstacle ObstacleTo(LMCity city) =>
        Level < 1 ? HasBeenUnlocked() ? GovernorObstacle.Locked : GovernorObstacle.Unknown
        : city.Population < 1 ? GovernorObstacle.EmptyCity
        : GovernorObstacle.None;

    /// <summary>Moves the governor here; whoever served this city is free again. Or changes nothing and says why.</summary>
    public GovernorObstacle AssignToCity(LMGame game, LMCity city)
    {
        var obstacle = ObstacleTo(city);
        if (obstacle != GovernorObstacle.None) return obstacle;

        Leave(game);
        city.GovernorID = Type;
        Event(game, "Governor Assigned", "governor.assigned");
        Save(game);
        return obstacle;
    }

    public void Unassign(LMGame game)
    {
        Leave(game);
        Save(game);
    }

    private void Leave(LMGame game)
    {
        while (this != Nobody && AssignedCity(game) is { } city) city.GovernorID = LMGovernorType.Unknown;
    }
}
