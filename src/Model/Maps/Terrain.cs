namespace Oravine.Model;

/// <summary>How a world's ground lies before anything has happened to it.</summary>
public abstract class Terrain
{
    internal abstract void Shape(GroundRow row);

    /// <summary>How many of the craters that struck a place are still to be seen.</summary>
    internal abstract float CraterShare(float longitude, float latitude);
}
