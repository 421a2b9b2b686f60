using Oravine.Core;

namespace Oravine.Model;

// Questions about all sites of the planet.
public sealed partial class LMGame
{
    /// <summary>The first city is free.</summary>
    public double newCityPrice() => 5000 * cities.Count;

    public double newOutpostPrice() => 1000 * outposts.Count + 1000;

    /// <summary>One that people live in.</summary>
    public LMCity? randomCity(bool includeMoons) =>
        Shuffled(includeMoons ? CitiesAndMoons : cities).Find(city => city.isErisable());

    public LMFacility? randomFacility(bool isDisabled) =>
        (from city in Shuffled(CitiesAndMoons)
         where city.isErisable()
         from facility in Shuffled(city.facilities)
         where facility.type != LMFacilityType.Empty && facility.isDisabled == isDisabled
         select facility).FirstOrDefault();

    public LMOutpost? randomOutpost() => outposts.RandomObject(Surroundings.Chance);

    /// <summary>One that still has something to dig for.</summary>
    public LMMine? randomMine() =>
        Shuffled(outposts).SelectMany(outpost => Shuffled(outpost.modules)).FirstOrDefault(mine => !mine.isDepleted);

    public LMCity? biggestCity() => cities.MaxBy(city => city.population);

    public LMCity? equatorialCity() => cities.Where(city => city.isEquatorial()).MaxBy(city => city.population);

    /// <summary>Those at work; of every type for <see cref="LMFacilityType.Empty"/>.</summary>
    public int totalFacilities(LMFacilityType type) =>
        allFacilities().Count(facility => !facility.isDisabled && (type == LMFacilityType.Empty || facility.type == type));

    /// <summary>Those at work; of every resource for <see cref="LMMineResource.Count"/>.</summary>
    public int totalMines(LMMineResource resource) =>
        outposts.Sum(outpost => outpost.modules.Count(mine =>
            !mine.isDepleted && (resource == LMMineResource.Count || mine.resourceID == resource)));

    /// <summary>Wherever people live, the disabled ones too.</summary>
    public List<LMFacility> allFacilities() =>
    [
        .. from city in CitiesAndMoons
           where city.isErisable()
           from facility in city.facilities
           where facility.type != LMFacilityType.Empty
           select facility,
    ];

    private IEnumerable<LMCity> CitiesAndMoons => cities.Concat(orbit.moons);

    private List<T> Shuffled<T>(IEnumerable<T> list) => list.ShuffledCopy(Surroundings.Chance);
}
