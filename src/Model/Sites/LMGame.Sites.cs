using Oravine.Core;

namespace Oravine.Model;

// Questions about all sites of the planet.
public sealed partial class LMGame
{
    /// <summary>The first city is free.</summary>
    public double NewCityPrice() => 5000 * Cities.Count;

    public double NewOutpostPrice() => 1000 * Outposts.Count + 1000;

    /// <summary>One that people live in.</summary>
    public LMCity? RandomCity(bool includeMoons) =>
        Shuffled(includeMoons ? CitiesAndMoons : Cities).Find(city => city.IsErisable());

    public LMFacility? RandomFacility(bool isDisabled) =>
        (from city in Shuffled(CitiesAndMoons)
         where city.IsErisable()
         from facility in Shuffled(city.Facilities)
         where facility.Type != LMFacilityType.Empty && facility.IsDisabled == isDisabled
         select facility).FirstOrDefault();

    public LMOutpost? RandomOutpost() => Outposts.RandomObject(Surroundings.Chance);

    /// <summary>One that still has something to dig for.</summary>
    public LMMine? RandomMine() =>
        Shuffled(Outposts).SelectMany(outpost => Shuffled(outpost.Modules)).FirstOrDefault(mine => !mine.IsDepleted);

    public LMCity? BiggestCity() => Cities.MaxBy(city => city.Population);

    public LMCity? EquatorialCity() => Cities.Where(city => city.IsEquatorial()).MaxBy(city => city.Population);

    /// <summary>Those at work; of every type for <see cref="LMFacilityType.Empty"/>.</summary>
    public int TotalFacilities(LMFacilityType type) =>
        AllFacilities().Count(facility => !facility.IsDisabled && (type == LMFacilityType.Empty || facility.Type == type));

    /// <summary>Those at work; of every resource for <see cref="LMMineResource.Count"/>.</summary>
    public int TotalMines(LMMineResource resource) =>
        Outposts.Sum(outpost => outpost.Modules.Count(mine =>
            !mine.IsDepleted && (resource == LMMineResource.Count || mine.ResourceID == resource)));

    /// <summary>Wherever people live, the disabled ones too.</summary>
    public List<LMFacility> AllFacilities() =>
    [
        .. from city in CitiesAndMoons
           where city.IsErisable()
           from facility in city.Facilities
           where facility.Type != LMFacilityType.Empty
           select facility,
    ];

    /// <summary>The cities in their order, then the moons.</summary>
    public List<LMCity> AllCitiesAndMoons(bool onlySettledMoons) =>
        [.. Cities, .. onlySettledMoons ? Orbit.Moons.FindAll(moon => moon.Population > 0) : Orbit.Moons];

    public void ClearMineValueCaches()
    {
        foreach (var mine in Outposts.SelectMany(outpost => outpost.Modules)) mine.ClearValueCaches();
    }

    private IEnumerable<LMCity> CitiesAndMoons => Cities.Concat(Orbit.Moons);

    private List<T> Shuffled<T>(IEnumerable<T> list) => list.ShuffledCopy(Surroundings.Chance);
}
