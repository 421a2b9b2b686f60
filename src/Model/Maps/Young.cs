namespace Oravine.Model;

/// <summary>Ground too young to have kept many craters.</summary>
public readonly record struct Young(float Longitude, float Latitude, float Radius, float CraterShare, float LargestCraterKm = 300)
{
    internal bool Covers(float longitude, float latitude) => new Place(Longitude, Latitude).DistanceTo(longitude, latitude) < Radius;
}
