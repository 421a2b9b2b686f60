namespace Oravine.Core;

/// <summary>Lists used as sets: elements count as equal by their own equality.</summary>
public static class ListExtensions
{
    public static void AddIfAbsent<T>(this ICollection<T> list, T inputObject)
    {
        if (!list.Contains(inputObject)) list.Add(inputObject);
    }

    /// <summary>A repeat within <paramref name="inputList"/> is added once.</summary>
    public static void AddObjectsIfAbsent<T>(this ICollection<T> list, IEnumerable<T> inputList)
    {
        foreach (var element in inputList) list.AddIfAbsent(element);
    }

    /// <summary>A copy without the first element equal to <paramref name="inputObject"/>; later ones stay.</summary>
    public static List<T> ListByExcludingObject<T>(this IEnumerable<T> list, T inputObject)
    {
        var copy = list.ToList();
        copy.Remove(inputObject);
        return copy;
    }

    /// <summary>Takes out the first occurrence of each element of <paramref name="removal"/>.</summary>
    public static void RemoveMultiple<T>(this ICollection<T> list, IEnumerable<T> removal)
    {
        foreach (var element in removal.ToList()) list.Remove(element);
    }

    public static void RemoveLast<T>(this IList<T> list)
    {
        if (list.Count > 0) list.RemoveAt(list.Count - 1);
    }

    /// <summary>Keeps the first of equal texts, in their order.</summary>
    public static void RemoveDuplicateStrings(this List<string> list)
    {
        var seen = new HashSet<string>();
        list.RemoveAll(text => !seen.Add(text));
    }
}
