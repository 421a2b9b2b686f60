using System.Runtime.InteropServices;

namespace Oravine.EngineTests;

/// <summary>What the window's tests ask of the display itself, in the place of a window manager or an input method.</summary>
internal static class Display
{
    [DllImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    public static extern nint OpenDisplay(nint name);

    [DllImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    public static extern int CloseDisplay(nint display);

    [DllImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    public static extern nint DefaultRootWindow(nint display);

    [DllImport("libX11.so.6", EntryPoint = "XQueryPointer")]
    public static extern int QueryPointer(
        nint display, nint around, out nint root, out nint window, out int rootX, out int rootY, out int x, out int y, out uint held);

    [DllImport("libX11.so.6", EntryPoint = "XGrabButton")]
    public static extern int GrabButton(
        nint display, uint button, uint modifiers, nint window, int tellsOthers, uint mask, int pointerMode, int keyboardMode, nint confines, nint cursor);

    [DllImport("libX11.so.6", EntryPoint = "XAllowEvents")]
    public static extern int AllowEvents(nint display, int mode, nint time);

    [DllImport("libX11.so.6", EntryPoint = "XSync")]
    public static extern int Sync(nint display, int forgetsEvents);

    [DllImport("libX11.so.6", EntryPoint = "XInternAtom")]
    public static extern nint InternAtom(nint display, string name, int onlyIfExists);

    [DllImport("libX11.so.6", EntryPoint = "XSetSelectionOwner")]
    public static extern int SetSelectionOwner(nint display, nint selection, nint owner, nint time);

    [DllImport("libX11.so.6", EntryPoint = "XChangeProperty")]
    public static extern int ChangeProperty(
        nint display, nint window, nint name, nint kind, int bits, int mode, ref nint value, int count);
}
