using System.Diagnostics;
using System.Runtime;
using System.Runtime.InteropServices;

namespace Oravine.Engine;

/// <summary>
/// Memory that loading has left behind. In a game that rests nothing else would ever collect it, so it goes back to the
/// system as soon as nothing new has come for a while.
/// </summary>
internal static partial class Leftovers
{
    private const long WorthTheWhile = 4 << 20;
    private static readonly TimeSpan Rest = TimeSpan.FromSeconds(1.5);

    private static long bytes;
    private static long lastAdded;

    public static void Add(long size)
    {
        bytes += size;
        lastAdded = Stopwatch.GetTimestamp();
    }

    /// <summary>Once a frame.</summary>
    public static void Clear()
    {
        if (bytes < WorthTheWhile || Stopwatch.GetElapsedTime(lastAdded) < Rest) return;
        bytes = 0;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (OperatingSystem.IsLinux()) TrimNative();
    }

    /// <summary>Other C libraries than the usual one do it by themselves.</summary>
    private static void TrimNative()
    {
        if (NativeLibrary.TryLoad("libc.so.6", out var library) && NativeLibrary.TryGetExport(library, "malloc_trim", out _)) Trim(0);
    }

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);
}
