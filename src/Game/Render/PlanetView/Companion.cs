using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>What hangs in a world's sky beside the sun: the giant that it circles, or its partner.</summary>
public sealed class Companion : Component
{
    private const float LargestGiant = 0.75f, PartnerScale = 0.3f;

    /// <summary>Above the menu, left of the planet.</summary>
    public static readonly Vector3 Place = new(-0.7f, 0.22f, 20);

    private Node rings = null!;

    public WorldSphere Body { get; private set; } = null!;

    public void ShowFrom(string world, Func<string, PlanetLevels> levelsOf)
    {
        var (name, scale) = Seen(world);
        Node.IsOn = name != "";
        if (name == "") return;
        Body.Populate(name, levelsOf(name));
        Show(name, scale);
    }

    /// <summary>A giant by its name.</summary>
    /// <param name="scale">Twice its radius.</param>
    public void Show(string name, float scale)
    {
        Node.IsOn = true;
        if (Body.PlanetName != name) Body.PopulateWithDefaultValues(name);
        Body.Resize(scale);
        rings.IsOn = name == "Saturn";
    }

    protected override void OnCreated()
    {
        Node.Pose.Position = Place;
        Body = Node.Add<WorldSphere>();
        Body.Detail = GlobeDetail.Low;
        rings = Node.AddChild("Rings");
        AddRings(isNear: false);
        AddRings(isNear: true);
        Node.IsOn = false;
    }

    private void AddRings(bool isNear)
    {
        var half = rings.AddChild("Half");
        half.Pose.Position = new Vector3(0, 0, isNear ? -1 : 1);
        half.Add<SaturnRings>().IsNear = isNear;
    }

    /// <summary>Its name and twice its radius. Nothing in the sky of worlds that circle only their sun.</summary>
    private static (string Name, float Scale) Seen(string world)
    {
        var partner = world switch { "Moon" => "Earth", "Pluto" => "Charon", "Charon" => "Pluto", _ => "" };
        if (partner != "") return (partner, PartnerScale * WorldPreset.ScaleForPlanet(partner));

        var bundle = WorldBundles.BundleForPlanet(world);
        if (GiantPlanet.Of(bundle.ToString()) is not { } giant) return ("", 0);

        // The farther out a moon, the smaller its planet.
        var place = WorldBundles.All[(int)bundle].Worlds.IndexOf(world) + 1;
        return (giant.Name, LargestGiant / MathF.Pow(place, 1.5f));
    }
}
