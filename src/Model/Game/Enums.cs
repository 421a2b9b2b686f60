namespace Oravine.Model;

// Saved games hold the numbers.

public enum LMFaction { None = -1, Gaians, Sons, UNSA, Horizon, FFI, Count }

public enum LMGameDifficulty { Unknown, Beginner, Normal, Expert }

public enum LMPlanetSize { Tiny = 1, Small, Normal, Large, Huge }

public enum LMMineResource { Carbon, Iron, Silver, Palladium, Rhodium, Count }

public enum LMSatelliteType
{
    SpaceElevator, Soletta, SkyFarm, LagrangeAcademy, OrbitalSurveyor, PlanetaryDefenseNetwork, Count,
}
