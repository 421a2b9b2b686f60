using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Oravine.Engine;

/// <summary>
/// Keys and text on X11, less the keys with which an input method makes Chinese, Japanese or Korean words. The window's
/// library would tell of those, too: Enter would end the word and answer the question, Backspace would take a letter from the
/// word and one from the field.
/// </summary>
internal sealed unsafe partial class X11Keyboard : IDisposable
{
    private const int KeyPress = 2, KeyRelease = 3, FocusIn = 9, FocusOut = 10;
    private const int KeysAndFocus = 1 << 0 | 1 << 1 | 1 << 21;
    private const uint ShiftHeld = 1 << 0, ControlHeld = 1 << 2, AltHeld = 1 << 3, SuperHeld = 1 << 6;
    private const int WordsInOwnWindow = 0x0008 | 0x0400;
    private const int BufferTooSmall = -1;
    private const nuint Number = 6;

    // By what is written on them.
    private static readonly Dictionary<nuint, Key> Keys = new()
    {
        [0xFF1B] = Key.Escape, [0xFF0D] = Key.Enter, [0xFF8D] = Key.Enter, [0xFF08] = Key.Backspace, [0xFFFF] = Key.Delete,
        [0xFF09] = Key.Tab, [0xFF51] = Key.Left, [0xFF53] = Key.Right, [0xFF52] = Key.Up, [0xFF54] = Key.Down,
        [0xFF50] = Key.Home, [0xFF57] = Key.End, ['a'] = Key.A, ['c'] = Key.C, ['v'] = Key.V, ['x'] = Key.X, [' '] = Key.Space,
        [0xFFC8] = Key.F11,
    };

    // One window at a time.
    private static bool isMethodGone;

    private readonly Input input;
    private readonly Action toggleFullScreen;
    private readonly nint display;
    private readonly nuint window;
    private readonly string? wanted = Environment.GetEnvironmentVariable("XMODIFIERS");
    private readonly HashSet<Key> down = [];
    private readonly uint[] releases = new uint[256];
    private byte[] letters = new byte[256];
    private IHearsKeys? field;
    private nint method, context;
    private bool isWanted;
    private Vector2 place;

    private X11Keyboard(nint display, nuint window, Input input, Action toggleFullScreen)
    {
        (this.display, this.window, this.input, this.toggleFullScreen) = (display, window, input, toggleFullScreen);
        SetDetectableAutoRepeat(display, 1, 0);
        SelectInput(display, window, KeysAndFocus);
    }

    /// <summary>Before the window opens, or its library would feed the input method as well.</summary>
    public static void KeepMethodFromLibrary()
    {
        if (OperatingSystem.IsLinux()) VirtualDisplay.SetNative("XMODIFIERS", "@im=none", 1);
    }

    /// <summary>For the open window; none where it isn't X11's.</summary>
    public static X11Keyboard? Open(Input input, Action toggleFullScreen)
    {
        if (!OperatingSystem.IsLinux() || OpenDisplay(0) is var display && display == 0) return null;

        // Windows of others may close while they are asked.
        var handler = SetErrorHandler((nint)(delegate* unmanaged[Cdecl]<nint, nint, int>)&Ignore);
        var window = FindOwn(display, DefaultRootWindow(display), InternAtom(display, "_NET_WM_PID", 0));
        SetErrorHandler(handler);
        if (window != 0) return new X11Keyboard(display, window, input, toggleFullScreen);
        CloseDisplay(display);
        return null;
    }

    /// <param name="caret">In window pixels; the input method shows its words there.</param>
    public void Report(Vector2 caret)
    {
        if (input.Focus != field) GoTo(input.Focus);
        if (field is not null && caret != place) Place(caret);
        var room = stackalloc long[24];
        var e = (KeyEvent*)room;
        var hasKeys = false;
        while (Pending(display) > 0)
        {
            NextEvent(display, e);
            var seen = *e;
            var isKey = seen.Type is KeyPress or KeyRelease;

            // Without a field there is nothing to write, and the game gets all keys.
            var isTaken = (field is not null || !isKey || seen.Code == 0) && FilterEvent(e, 0) != 0;
            if (isMethodGone) (method, context, isWanted, isMethodGone, field) = (0, 0, false, false, null);
            hasKeys |= isKey;
            if (seen.Type == KeyPress && !isTaken) Press(e, seen);
            if (seen.Type == KeyRelease) Release(seen);
            if (seen.Type is FocusIn or FocusOut) TurnFocus(seen.Type == FocusIn);
        }

        if (hasKeys) Hold(HeldNow());
    }

    // An input method that no longer answers would hold up whoever takes leave of it.
    public void Dispose() => CloseDisplay(display);

    private void Press(KeyEvent* e, KeyEvent seen)
    {
        if (KeyOf(seen) is { } key)
        {
            Hold(seen.Held);
            if (down.Add(key) && key == Key.F11) toggleFullScreen();
            input.ReportKey(key, isDown: true);

            // The input method may hand it back when it is up again.
            if ((int)(releases[seen.Code] - (uint)seen.Time) >= 0) Lift(key);
        }

        var isCommand = seen.Code != 0 && (seen.Held & (ControlHeld | AltHeld)) != 0;
        if (!isCommand && Read(e) is { Length: > 0 } text && !char.IsControl(text[0])) input.ReportText(text);
    }

    private void Release(KeyEvent seen)
    {
        releases[seen.Code] = (uint)seen.Time;
        if (KeyOf(seen) is { } key) Lift(key);
    }

    private void Lift(Key key)
    {
        if (down.Remove(key)) input.ReportKey(key, isDown: false);
    }

    /// <summary>Shift and Control as they were when another key was struck, however late one hears of it.</summary>
    private void Hold(uint held)
    {
        Turn(Key.Shift, (held & ShiftHeld) != 0);
        Turn(Key.Control, (held & (ControlHeld | SuperHeld)) != 0);

        void Turn(Key key, bool isHeld)
        {
            if (isHeld ? down.Add(key) : down.Remove(key)) input.ReportKey(key, isHeld);
        }
    }

    private uint HeldNow()
    {
        QueryPointer(display, window, out _, out _, out _, out _, out _, out _, out var held);
        return held;
    }

    private void TurnFocus(bool isHere)
    {
        if (!isHere)
            foreach (var key in down.ToArray()) Lift(key);
        if (context == 0 || field is null) return;
        if (isHere) SetFocus(context);
        else UnsetFocus(context);
    }

    private Key? KeyOf(KeyEvent e)
    {
        // Where the layout has no Latin letter, the next one may have, and at last the place on the keyboard decides.
        foreach (var layout in (ReadOnlySpan<int>)[(int)(e.Held >> 13) & 3, 0, 1, 2, 3])
        {
            var sign = SignOf(display, e.Code, layout, 0);
            if (Keys.TryGetValue(sign, out var key)) return key;
            if (sign is > 0 and < 0x100 or >= 0xFE00 and <= 0xFFFF) return null;
        }

        return e.Code switch { 38 => Key.A, 53 => Key.X, 54 => Key.C, 55 => Key.V, _ => null };
    }

    private string Read(KeyEvent* e)
    {
        if (context == 0) return "";
        var length = Look(out var state);
        if (state == BufferTooSmall)
        {
            letters = new byte[length];
            length = Look(out _);
        }

        return Encoding.UTF8.GetString(letters, 0, length);

        int Look(out int found)
        {
            fixed (byte* start = letters) return LookUp(context, e, start, letters.Length, out _, out found);
        }
    }

    private void GoTo(IHearsKeys? next)
    {
        if (context != 0 && field is not null) UnsetFocus(context);
        field = next;
        if (field is null) return;
        if (!isWanted) OpenMethod();
        if (context != 0) SetFocus(context);
    }

    /// <summary>The one that the desktop names, as soon as it runs; until then accents are put on letters without it.</summary>
    private void OpenMethod()
    {
        var (found, isFound) = (Find(wanted), true);
        if (found == 0) (found, isFound) = (context == 0 ? Find("@im=none") : 0, false);
        if (found == 0) return;

        CloseMethod();
        (method, isWanted) = (found, isFound);
        var whenGone = stackalloc nint[2] { 0, (nint)(delegate* unmanaged[Cdecl]<nint, nint, nint, void>)&Forget };
        SetMethodValues(method, "destroyCallback", whenGone, 0);
        context = CreateContext(method, "inputStyle", WordsInOwnWindow, "clientWindow", window, "focusWindow", window, 0);
        place = default;

        nint Find(string? name)
        {
            if (string.IsNullOrEmpty(name)) return 0;
            SetLocaleModifiers(name);
            return OpenMethod(display, 0, 0, 0);
        }
    }

    private void CloseMethod()
    {
        if (context != 0) DestroyContext(context);
        if (method != 0) CloseMethod(method);
        (method, context) = (0, 0);
    }

    private void Place(Vector2 caret)
    {
        if (context == 0) return;
        place = caret;
        var point = stackalloc short[2] { (short)caret.X, (short)caret.Y };
        fixed (byte* name = "spotLocation"u8)
        {
            var values = CreateList(0, name, point, 0);
            SetContextValues(context, "preeditAttributes", values, 0);
            Free(values);
        }
    }

    private static nuint FindOwn(nint display, nuint above, nuint owner)
    {
        if (GetProperty(display, above, owner, 0, 1, 0, Number, out _, out _, out var count, out _, out var value) == 0 && value != null)
        {
            var isOwn = count == 1 && (int)*value == Environment.ProcessId;
            Free((nint)value);
            if (isOwn) return above;
        }

        if (QueryTree(display, above, out _, out _, out var below, out var amount) == 0 || below == null) return 0;
        nuint found = 0;
        for (var i = (int)amount - 1; i >= 0 && found == 0; i--) found = FindOwn(display, below[i], owner);
        Free((nint)below);
        return found;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Ignore(nint display, nint error) => 0;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Forget(nint method, nint own, nint data) => isMethodGone = true;

    [StructLayout(LayoutKind.Sequential)]
    private struct KeyEvent
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public nuint Window;
        public nuint Root;
        public nuint Below;
        public nuint Time;
        public int X;
        public int Y;
        public int RootX;
        public int RootY;
        public uint Held;
        public uint Code;
        public int IsSameScreen;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint OpenDisplay(nint name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetErrorHandler")]
    private static partial nint SetErrorHandler(nint handler);

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nuint DefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nuint InternAtom(nint display, string name, int onlyIfExists);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetWindowProperty")]
    private static partial int GetProperty(
        nint display, nuint window, nuint name, nint from, nint length, int deletes, nuint wanted, out nuint kind, out int bits,
        out nuint count, out nuint left, out nuint* value);

    [LibraryImport("libX11.so.6", EntryPoint = "XQueryTree")]
    private static partial int QueryTree(
        nint display, nuint window, out nuint root, out nuint above, out nuint* below, out uint count);

    [LibraryImport("libX11.so.6", EntryPoint = "XQueryPointer")]
    private static partial int QueryPointer(
        nint display, nuint window, out nuint root, out nuint below, out int rootX, out int rootY, out int x, out int y, out uint held);

    [LibraryImport("libX11.so.6", EntryPoint = "XFree")]
    private static partial int Free(nint what);

    [LibraryImport("libX11.so.6", EntryPoint = "XSelectInput")]
    private static partial int SelectInput(nint display, nuint window, nint kinds);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbSetDetectableAutoRepeat")]
    private static partial int SetDetectableAutoRepeat(nint display, int isOn, nint supported);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbKeycodeToKeysym")]
    private static partial nuint SignOf(nint display, uint code, int layout, int level);

    [LibraryImport("libX11.so.6", EntryPoint = "XPending")]
    private static partial int Pending(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XNextEvent")]
    private static partial int NextEvent(nint display, KeyEvent* found);

    [LibraryImport("libX11.so.6", EntryPoint = "XFilterEvent")]
    private static partial int FilterEvent(KeyEvent* found, nuint window);

    [LibraryImport("libX11.so.6", EntryPoint = "Xutf8LookupString")]
    private static partial int LookUp(nint context, KeyEvent* e, byte* letters, int room, out nuint sign, out int state);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetLocaleModifiers", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint SetLocaleModifiers(string modifiers);

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenIM")]
    private static partial nint OpenMethod(nint display, nint resources, nint name, nint kind);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseIM")]
    private static partial int CloseMethod(nint method);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetIMValues", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint SetMethodValues(nint method, string name, nint* value, nint end);

    [LibraryImport("libX11.so.6", EntryPoint = "XCreateIC", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint CreateContext(
        nint method, string style, nint styles, string client, nuint window, string focus, nuint focused, nint end);

    [LibraryImport("libX11.so.6", EntryPoint = "XDestroyIC")]
    private static partial void DestroyContext(nint context);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetICFocus")]
    private static partial void SetFocus(nint context);

    [LibraryImport("libX11.so.6", EntryPoint = "XUnsetICFocus")]
    private static partial void UnsetFocus(nint context);

    [LibraryImport("libX11.so.6", EntryPoint = "XVaCreateNestedList")]
    private static partial nint CreateList(int unused, byte* name, short* value, nint end);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetICValues", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint SetContextValues(nint context, string name, nint values, nint end);
}
