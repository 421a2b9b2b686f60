namespace Oravine.Core;

/// <summary>Random picks from lists, and lists in random order.</summary>
public static class Picks
{
    /// <summary>Any element, or the type's default from an empty list.</summary>
    public static T? RandomObject<T>(this IReadOnlyList<T> list, Chance chance) =>
        list.Count == 0 ? default : list[chance.Integer(0, list.Count)];

    public static T? RandomObjectExcluding<T>(this IReadOnlyList<T> list, T excludedObject, Chance chance) =>
        list.ListByExcludingObject(excludedObject).RandomObject(chance);

    /// <summary>Every order is equally likely.</summary>
    public static void Shuffle<T>(this IList<T> list, Chance chance)
    {
        for (var i = 0; i < list.Count; i++)
        {
            var other = chance.Integer(i, list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    public static List<T> ShuffledCopy<T>(this IEnumerable<T> list, Chance chance)
    {
        var copy = list.ToList();
        copy.Shuffle(chance);
        return copy;
    }

    /// <summary>Any value of an enumeration.</summary>
    public static T Randomize<T>(this Chance chance) where T : struct, Enum =>
        Enum.GetValues<T>().RandomObject(chance);
}
