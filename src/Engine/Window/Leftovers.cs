using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Oravine.Engine;

/// <summary>
/// Memory that loading has left behind. In a game that rests nothing else would ever collect it, so it goes back to the
/// system as soon as nothing new has come for a while.
/// </summary>
public static partial class Leftovers
{
    private const long WorthTheWhile = 4 << 20;

    // While one world quickly follows the other there is no rest.
    private const long TooMuch = 48 << 20;
    private static readonly TimeSpan Rest = TimeSpan.FromSeconds(1.5);

    // Other C libraries than the most common one of Linux give memory back by themselves.
    private static readonly bool HasUsualLibrary = OperatingSystem.IsLinux()
        && NativeLibrary.TryLoad("libc.so.6", out var library) && NativeLibrary.TryGetExport(library, "malloc_trim", out _);

    private static long bytes, freed;
    private static long lastAdded;

    /// <summary>
    /// From now on large native blocks, as those of pictures, go back at once. By itself the library begins to keep them after the first.
    /// What each frame needs anew stays.
    /// </summary>
    internal static void KeepFew()
    {
        const int SmallestOwnBlock = -3, LargestRest = -1;
        if (!HasUsualLibrary) return;
        SetAllocation(SmallestOwnBlock, 4 << 20);
        SetAllocation(LargestRest, 4 << 20);
    }

    /// <summary>Any thread may tell how much it has just let go of.</summary>
    public static void Add(long size)
    {
        Interlocked.Add(ref bytes, size);
        Wait();
    }

    /// <summary>Something else needs the time now, as a scene that opens.</summary>
    public static void Wait() => Volatile.Write(ref lastAdded, Stopwatch.GetTimestamp());

    /// <summary>Once a frame.</summary>
    internal static void Clear()
    {
        var left = Volatile.Read(ref bytes);
        if (Stopwatch.GetElapsedTime(Volatile.Read(ref lastAdded)) < Rest)
        {
            if (left - freed >= TooMuch) FreeBesideTheGame(left);
            return;
        }

        if (left < WorthTheWhile) return;
        freed = 0;
        Interlocked.Exchange(ref bytes, 0);
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (HasUsualLibrary) Task.Run(() => Trim(0));
    }

    /// <summary>It doesn't go back to the system yet, but serves what comes next.</summary>
    private static void FreeBesideTheGame(long left)
    {
        freed = left;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetAllocation(int parameter, int value);

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);
}
