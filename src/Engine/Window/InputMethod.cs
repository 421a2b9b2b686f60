using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Oravine.Engine;

/// <summary>
/// Lets an input method write Chinese, Japanese or Korean words into fields on X11. Whoever speaks to one waits for its
/// answer, however long that takes, so a thread with a connection of its own does nothing else.
/// </summary>
internal sealed unsafe partial class InputMethod
{
    /// <summary>What the method left to the game, or made of it.</summary>
    /// <param name="Sign">What is written on the key, 0 for a text without one.</param>
    public readonly record struct Stroke(nuint Sign, bool Shift, bool Control, string Text);

    private const string Setting = "XMODIFIERS";
    private const string DrawingLibrary = "libGL.so.1";
    private const int KeyPress = 2, KeyRelease = 3;
    private const int PressesAndReleases = 1 << 0 | 1 << 1;
    private const uint ShiftHeld = 1 << 0, ControlHeld = 1 << 2, AltHeld = 1 << 3, SuperHeld = 1 << 6;
    private const int WordsInOwnWindow = 0x0008 | 0x0400;
    private const int BufferTooSmall = -1;
    private const nuint Tab = 0xFF09, BackTab = 0xFE20;
    private const int RestMilliseconds = 4, IdleMilliseconds = 20, PauseMilliseconds = 100, PatienceMilliseconds = 3000;

    // The display doesn't tell the window and this thread of a key at the same moment.
    private const int LagMilliseconds = 30;

    // What the window's library made between its window and what it draws on.
    private const int MostThingsBetween = 1000;

    // The thread's own. It hears there that the method ends.
    [ThreadStatic]
    private static InputMethod? current;

    private readonly nuint drawnOn = CurrentDrawable();
    private readonly string name;
    private readonly ConcurrentQueue<Stroke> strokes = new();
    private readonly AutoResetEvent news = new(false);
    private byte[] letters = new byte[256];
    private nint display, context;
    private volatile object? field;
    private volatile int caret;
    private volatile bool isReady, isTaking, isOver;
    private long deadline = long.MaxValue;

    // When this thread last heard a key, and when it last knew all. When the window last told of one, and when that was last asked.
    private long heard, upToDate, told, asked;

    private InputMethod(string name)
    {
        this.name = name;

        // Otherwise what a method that ends leaves undone would end the game.
        SetErrorHandler((nint)(delegate* unmanaged[Cdecl]<nint, nint, int>)&Ignore);
        new Thread(Work) { IsBackground = true, Name = nameof(InputMethod) }.Start();
    }

    /// <summary>It has ended, or doesn't answer any more.</summary>
    public bool IsOver => isOver || Environment.TickCount64 > Volatile.Read(ref deadline);

    /// <summary>The one that the desktop names. Without the library that finds the window for it, letters come as they are typed.</summary>
    public static InputMethod? Begin() =>
        OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable(Setting) is { Length: > 0 } name
        && NativeLibrary.TryLoad(DrawingLibrary, out _) ? new InputMethod(name) : null;

    /// <summary>The window's library would wait for the method in the midst of a frame, and tell the game also of its keys.</summary>
    public static void KeepFrom(Action openWindow)
    {
        var name = OperatingSystem.IsLinux() ? Environment.GetEnvironmentVariable(Setting) : null;
        if (name is not null) VirtualDisplay.SetNative(Setting, "@im=none", 1);
        openWindow();
        if (name is not null) VirtualDisplay.SetNative(Setting, name, 1);
    }

    /// <param name="next">Where the player writes, if anywhere.</param>
    /// <param name="foot">Of the caret, in window pixels: the method shows its words there.</param>
    /// <returns>Whether keys and texts come from here now, and not from the window.</returns>
    public bool WritesInto(object? next, Vector2 foot)
    {
        caret = (ushort)foot.X | (int)foot.Y << 16;
        if (next != field)
        {
            field = next;
            news.Set();
        }

        isTaking &= next is not null;
        return isTaking && !IsOver;
    }

    /// <summary>
    /// Keys come from here as soon as each side knows of all that were struck, and that was a while ago: none is told by both, or by neither.
    /// </summary>
    /// <param name="hasKeys">The window has just told of some.</param>
    public void TakeOver(bool hasKeys)
    {
        var now = Environment.TickCount64;
        if (hasKeys) told = now;
        isTaking = isReady && field is not null && Volatile.Read(ref upToDate) - told > LagMilliseconds;
        Interlocked.MemoryBarrier(); // the thread notes a key first, and then looks whose it is
        isTaking &= asked - Volatile.Read(ref heard) > LagMilliseconds;
        asked = now;
    }

    public bool Take(out Stroke stroke) => strokes.TryDequeue(out stroke);

    public void End()
    {
        isOver = true;
        news.Set();
    }

    private void Work()
    {
        current = this;
        BeginTask();
        display = OpenDisplay(0);
        var window = display == 0 ? 0 : FindWindow();
        context = window == 0 ? 0 : OpenContext(window);
        if (context == 0) isOver = true;

        object? served = null;
        long lastPress = 0;
        while (!isOver)
        {
            BeginTask();
            if (Hear()) lastPress = Environment.TickCount64;
            if (!isOver && field != served) Serve(window, served, served = field);
            if (!isOver && lastPress > 0 && Environment.TickCount64 - lastPress >= PauseMilliseconds)
            {
                Place();
                lastPress = 0;
            }

            Volatile.Write(ref deadline, long.MaxValue);
            news.WaitOne(served is null ? IdleMilliseconds : RestMilliseconds);
        }

        if (display != 0) CloseDisplay(display);
    }

    private void BeginTask() => Volatile.Write(ref deadline, Environment.TickCount64 + PatienceMilliseconds);

    private nint OpenContext(nuint window)
    {
        SetLocaleModifiers(name);
        var method = OpenMethod(display, 0, 0, 0);
        if (method == 0) return 0;
        var whenGone = stackalloc nint[2] { 0, (nint)(delegate* unmanaged[Cdecl]<nint, nint, nint, void>)&Leave };
        SetMethodValues(method, "destroyCallback", whenGone, 0);
        return CreateContext(method, "inputStyle", WordsInOwnWindow, "clientWindow", window, "focusWindow", window, 0);
    }

    private void Serve(nuint window, object? old, object? next)
    {
        if (old is not null) UnsetFocus(context);
        if (next is not null) SetFocus(context);
        if (old is null) Place();
        SelectInput(display, window, next is null ? 0 : PressesAndReleases);
        Sync(display, 0);
        Volatile.Write(ref heard, Environment.TickCount64); // what was struck until now it hasn't heard
        isReady = next is not null;
    }

    /// <returns>Whether keys were struck.</returns>
    private bool Hear()
    {
        var (isStruck, begun) = (false, Environment.TickCount64);
        while (!isOver && Pending(display) > 0)
        {
            BeginTask();
            KeyEvent e;
            NextEvent(display, &e);
            var isPress = e.Type == KeyPress;
            if (isPress) Volatile.Write(ref heard, Environment.TickCount64);
            Interlocked.MemoryBarrier();
            if (!isTaking && e is { Type: KeyPress or KeyRelease, Code: not 0 }) continue; // texts that come late have none
            if (FilterEvent(&e, 0) == 0 && isPress) strokes.Enqueue(Read(&e));
            isStruck |= isPress;
        }

        Volatile.Write(ref upToDate, begun);
        return isStruck;
    }

    private Stroke Read(KeyEvent* e)
    {
        var length = LookUp(context, e, letters, letters.Length, out var sign, out var state);
        if (state == BufferTooSmall)
        {
            letters = new byte[length];
            length = LookUp(context, e, letters, length, out sign, out _);
        }

        var text = Encoding.UTF8.GetString(letters, 0, length);
        var isCommand = e->Code != 0 && (e->Held & (ControlHeld | AltHeld)) != 0;
        if (isCommand || text.Length > 0 && char.IsControl(text[0])) text = "";
        return new Stroke(PlainSign(sign, e->Code), (e->Held & ShiftHeld) != 0, (e->Held & (ControlHeld | SuperHeld)) != 0, text);
    }

    /// <summary>As without Shift. Copy and paste lie in the same place where keys bear no Latin letters.</summary>
    private static nuint PlainSign(nuint sign, uint code) => sign switch
    {
        >= 'A' and <= 'Z' => sign + 'a' - 'A',
        BackTab => Tab,
        > 0xFF and < 0xFE00 or > 0xFFFF => code switch { 38 => 'a', 53 => 'x', 54 => 'c', 55 => 'v', _ => sign },
        _ => sign,
    };

    /// <summary>
    /// The method answers, which also shows that it still works. What it hands over before comes in the wrong order: this is for
    /// pauses.
    /// </summary>
    private void Place()
    {
        var point = caret;
        fixed (byte* spot = "spotLocation"u8)
        {
            var values = CreateList(0, spot, &point, 0);
            SetContextValues(context, "preeditAttributes", values, 0);
            Free(values);
        }
    }

    /// <summary>The one that the library made last before what it draws on. No other program on this display has such numbers.</summary>
    private nuint FindWindow()
    {
        var room = stackalloc long[32];
        for (var id = drawnOn; id > 0 && drawnOn - id < MostThingsBetween; id--)
            if (GetWindowAttributes(display, id, room) != 0) return id;
        return 0;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Ignore(nint display, nint error) => 0;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Leave(nint method, nint own, nint data) => current!.isOver = true;

    /// <summary>Of any event, with what only keys have.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct KeyEvent
    {
        [FieldOffset(0)]
        public int Type;

        [FieldOffset(80)]
        public uint Held;

        [FieldOffset(84)]
        public uint Code;
    }

    [LibraryImport(DrawingLibrary, EntryPoint = "glXGetCurrentDrawable")]
    private static partial nuint CurrentDrawable();

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint OpenDisplay(nint name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetErrorHandler")]
    private static partial nint SetErrorHandler(nint handler);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetWindowAttributes")]
    private static partial int GetWindowAttributes(nint display, nuint window, long* found);

    [LibraryImport("libX11.so.6", EntryPoint = "XFree")]
    private static partial int Free(nint what);

    [LibraryImport("libX11.so.6", EntryPoint = "XSelectInput")]
    private static partial int SelectInput(nint display, nuint window, nint kinds);

    [LibraryImport("libX11.so.6", EntryPoint = "XSync")]
    private static partial int Sync(nint display, int forgetsEvents);

    [LibraryImport("libX11.so.6", EntryPoint = "XPending")]
    private static partial int Pending(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XNextEvent")]
    private static partial int NextEvent(nint display, KeyEvent* found);

    [LibraryImport("libX11.so.6", EntryPoint = "XFilterEvent")]
    private static partial int FilterEvent(KeyEvent* found, nuint window);

    [LibraryImport("libX11.so.6", EntryPoint = "Xutf8LookupString")]
    private static partial int LookUp(nint context, KeyEvent* e, byte[] letters, int room, out nuint sign, out int state);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetLocaleModifiers", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint SetLocaleModifiers(string modifiers);

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenIM")]
    private static partial nint OpenMethod(nint display, nint resources, nint name, nint kind);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetIMValues", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint SetMethodValues(nint method, string name, nint* value, nint end);

    [LibraryImport("libX11.so.6", EntryPoint = "XCreateIC", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint CreateContext(
        nint method, string style, nint styles, string client, nuint window, string focus, nuint focused, nint end);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetICFocus")]
    private static partial void SetFocus(nint context);

    [LibraryImport("libX11.so.6", EntryPoint = "XUnsetICFocus")]
    private static partial void UnsetFocus(nint context);

    [LibraryImport("libX11.so.6", EntryPoint = "XVaCreateNestedList")]
    private static partial nint CreateList(int unused, byte* name, int* value, nint end);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetICValues", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint SetContextValues(nint context, string name, nint values, nint end);
}
