namespace Oravine.Game;

/// <summary>A settlement as the night sees it. The place in parts of the map, y from its upper edge.</summary>
public readonly record struct SiteLight(double X, double Y, float Strength)
{
    private const int FewestPeople = 10;

    /// <summary>Natives burn wood.</summary>
    public bool IsFire { get; private init; }

    public static SiteLight City(double x, double y, double population) => new(x, y, 0.001f * OfPeople(population));

    public static SiteLight Village(double x, double y, double population) => new(x, y, 0.0005f * OfPeople(population)) { IsFire = true };

    public static SiteLight Outpost(double x, double y, int mines) => new(x, y, 0.001f * mines);

    private static float OfPeople(double population) =>
        population < FewestPeople ? 0 : MathF.Pow(MathF.Log((float)population), 1.5f);
}
