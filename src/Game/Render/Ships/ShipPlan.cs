using System.Globalization;
using System.Numerics;

namespace Oravine.Game;

/// <summary>What a part is made of. Shaders know them by these numbers.</summary>
public enum ShipMaterial { Hull, Dark, Trim, Cell, Sail, Garden, Lamp, Fire, Port, Hot, Foil }

/// <summary>A shape with its numbers, or a step that moves and copies it.</summary>
public sealed record PlanWord(string Name, float[] Numbers);

public sealed record ShipPart(ShipMaterial Material, PlanWord Shape, IReadOnlyList<PlanWord> Steps);

/// <summary>One ship of "ships.txt", which also tells how its lines are meant.</summary>
public sealed record ShipPlan(string Name, Vector3 Accent, IReadOnlyList<ShipPart> Parts)
{
    private static readonly Dictionary<string, Vector3> Accents = new()
    {
        ["green"] = new(0.22f, 0.85f, 0.36f), ["ember"] = new(1, 0.3f, 0.08f), ["blue"] = new(0.2f, 0.6f, 1),
        ["gold"] = new(1, 0.62f, 0.16f), ["ice"] = new(0.55f, 0.85f, 1),
    };

    public static IEnumerable<ShipPlan> Read(IEnumerable<string> lines)
    {
        (string Name, Vector3 Accent, List<ShipPart> Parts)? open = null;
        foreach (var line in lines)
        {
            if (line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var first, ..] words || first.StartsWith('#')) continue;
            if (first == "ship")
            {
                if (open is var (name, accent, parts)) yield return new(name, accent, parts);
                open = (words[1], Accents[words[2]], []);
                continue;
            }

            // A nozzle brings its own materials.
            var isBell = first == "bell";
            List<PlanWord> told = [.. Words(isBell ? words : words[1..])];
            open!.Value.Parts.Add(new(isBell ? default : Enum.Parse<ShipMaterial>(first, ignoreCase: true), told[0], told[1..]));
        }

        if (open is var (last, colour, rest)) yield return new(last, colour, rest);
    }

    private static IEnumerable<PlanWord> Words(string[] words)
    {
        for (var i = 0; i < words.Length;)
        {
            var (name, numbers) = (words[i++], new List<float>());
            while (i < words.Length && float.TryParse(words[i], CultureInfo.InvariantCulture, out var number))
            {
                numbers.Add(number);
                i++;
            }

            yield return new(name, [.. numbers]);
        }
    }
}
