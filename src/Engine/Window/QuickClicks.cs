using System.Runtime.InteropServices;
using Raylib_cs;

namespace Oravine.Engine;

/// <summary>
/// Counts presses of the left button on X11 and on Windows. The window only tells whether a button is down at the moment, so
/// that a click shorter than a frame would be lost: touchscreens and touchpads make such clicks, and scripts do.
/// </summary>
internal sealed unsafe partial class QuickClicks : IDisposable
{
    private const int EveryPointer = 1;
    private const int GenericEvent = 35;
    private const int RawButtonPress = 15;
    private const int LeftButton = 1;
    private const uint AltHeld = 1 << 3, SuperHeld = 1 << 6, LeftButtonHeld = 1 << 8;

    private const int Procedure = -4;
    private const uint LeftButtonDown = 0x201;

    // Windows knows the procedure by its address alone, and there is one window at a time.
    private static nint ownProcedure;
    private static int heard;

    private readonly nint display;

    public QuickClicks()
    {
        if (OperatingSystem.IsWindows())
        {
            delegate* unmanaged<nint, uint, nint, nint, nint> hear = &Hear;
            ownProcedure = SetWindow((nint)Raylib.GetWindowHandle(), Procedure, (nint)hear);
        }

        if (!OperatingSystem.IsLinux() || (display = OpenDisplay(0)) == 0) return;
        var (major, minor) = (2, 2);
        var kinds = 1 << RawButtonPress;
        var wanted = new Wanted { Device = EveryPointer, Length = sizeof(int), Kinds = &kinds };
        if (QueryVersion(display, ref major, ref minor) == 0) SelectEvents(display, DefaultRootWindow(display), &wanted, 1);
    }

    /// <summary>Since the last call, wherever the pointer was.</summary>
    public int Count()
    {
        if (display == 0) return Interlocked.Exchange(ref heard, 0);
        var presses = 0;
        var place = stackalloc long[24];
        var found = (Event*)place;
        var meanings = stackalloc byte[256];
        while (Pending(display) > 0)
        {
            NextEvent(display, found);
            if (found->Type != GenericEvent || GetEventData(display, found) == 0) continue;

            // Who holds the mouse in his left hand may have swapped its buttons.
            if (found->Kind == RawButtonPress && found->Data->Button <= GetPointerMapping(display, meanings, 256)
                && meanings[found->Data->Button - 1] == LeftButton) presses++;
            FreeEventData(display, found);
        }

        // The display tells one client after the other. Once it has answered twice, the window has heard of them, too.
        for (var answers = 0; presses > 0 && answers < 2; answers++) Sync(display, 0);

        // With these keys the player moves the window: the press is the window manager's own.
        return presses > 0 && (Held() & (AltHeld | SuperHeld)) != 0 ? 0 : presses;
    }

    /// <summary>
    /// Whether the button is still down for the display. A window manager may look at a press before the window does, and until then the display
    /// goes no further.
    /// </summary>
    public bool IsHeldBack() => display != 0 && (Held() & LeftButtonHeld) != 0;

    public void Dispose()
    {
        if (display != 0) CloseDisplay(display);
        if (OperatingSystem.IsWindows()) SetWindow((nint)Raylib.GetWindowHandle(), Procedure, ownProcedure);
    }

    private uint Held()
    {
        var places = stackalloc int[4];
        QueryPointer(display, DefaultRootWindow(display), out _, out _, places, places + 1, places + 2, places + 3, out var held);
        return held;
    }

    [UnmanagedCallersOnly]
    private static nint Hear(nint window, uint message, nint first, nint second)
    {
        if (message == LeftButtonDown) heard++;
        return Answer(ownProcedure, window, message, first, second);
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct Wanted
    {
        public int Device;
        public int Length;
        public int* Kinds;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct Event
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public uint Cookie;
        public Press* Data;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct Press
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public nuint Time;
        public int Device;
        public int Source;
        public int Button;
    }

    [LibraryImport("user32.dll", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindow(nint window, int what, nint value);

    [LibraryImport("user32.dll", EntryPoint = "CallWindowProcW")]
    private static partial nint Answer(nint procedure, nint window, uint message, nint first, nint second);

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint OpenDisplay(nint name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nuint DefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XQueryPointer")]
    private static partial int QueryPointer(
        nint display, nuint window, out nuint root, out nuint child, int* rootX, int* rootY, int* x, int* y, out uint held);

    [LibraryImport("libX11.so.6", EntryPoint = "XSync")]
    private static partial int Sync(nint display, int forgetsEvents);

    [LibraryImport("libX11.so.6", EntryPoint = "XPending")]
    private static partial int Pending(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XNextEvent")]
    private static partial int NextEvent(nint display, Event* found);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetPointerMapping")]
    private static partial int GetPointerMapping(nint display, byte* meanings, int count);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetEventData")]
    private static partial int GetEventData(nint display, Event* found);

    [LibraryImport("libX11.so.6", EntryPoint = "XFreeEventData")]
    private static partial void FreeEventData(nint display, Event* found);

    [LibraryImport("libXi.so.6", EntryPoint = "XIQueryVersion")]
    private static partial int QueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6", EntryPoint = "XISelectEvents")]
    private static partial int SelectEvents(nint display, nuint window, Wanted* wanted, int count);
}
