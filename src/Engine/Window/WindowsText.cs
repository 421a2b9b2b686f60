using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using Raylib_cs;

namespace Oravine.Engine;

/// <summary>
/// Typed text on Windows. Input methods hand over whole sentences at once, of which the window's library would keep sixteen letters.
/// </summary>
internal sealed unsafe partial class WindowsText : IDisposable
{
    private const int Procedure = -4;
    private const uint Letter = 0x0102, RareLetter = 0x0109;
    private const nint Question = 0xFFFF;

    // One window at a time.
    private static readonly StringBuilder Heard = new();
    private static nint next;

    private readonly nint window = (nint)Raylib.GetWindowHandle();

    public WindowsText() => next = SetWindowLong(window, Procedure, (nint)(delegate* unmanaged[Stdcall]<nint, uint, nint, nint, nint>)&Hear);

    /// <summary>What was typed since the last call.</summary>
    public string Take()
    {
        var text = Heard.ToString();
        Heard.Clear();
        return text;
    }

    public void Dispose() => SetWindowLong(window, Procedure, next);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    private static nint Hear(nint window, uint message, nint value, nint more)
    {
        if (message == Letter && !char.IsControl((char)value)) Heard.Append((char)value);
        if (message == RareLetter && value != Question && Rune.IsValid((int)value)) Heard.Append(new Rune((int)value));
        return Pass(next, window, message, value, more);
    }

    [LibraryImport("user32.dll", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindowLong(nint window, int what, nint value);

    [LibraryImport("user32.dll", EntryPoint = "CallWindowProcW")]
    private static partial nint Pass(nint next, nint window, uint message, nint value, nint more);
}
