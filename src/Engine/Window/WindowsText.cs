using System.Numerics;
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
    private const int AtPoint = 2;

    // One window at a time.
    private static readonly StringBuilder Heard = new();
    private static nint next;

    private readonly nint window = (nint)Raylib.GetWindowHandle();
    private Vector2 place;

    public WindowsText() => next = SetWindowLong(window, Procedure, (nint)(delegate* unmanaged[Stdcall]<nint, uint, nint, nint, nint>)&Hear);

    /// <summary>What was typed since the last call.</summary>
    public string Take()
    {
        var text = Heard.ToString();
        Heard.Clear();
        return text;
    }

    /// <param name="foot">Of the caret, in window pixels: an input method shows its words there.</param>
    public void Place(Vector2 foot)
    {
        if (foot == place) return;
        place = foot;
        var context = GetContext(window);
        var form = stackalloc int[7] { AtPoint, (int)foot.X, (int)foot.Y, 0, 0, 0, 0 };
        PlaceWords(context, form);
        ReleaseContext(window, context);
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

    [LibraryImport("imm32.dll", EntryPoint = "ImmGetContext")]
    private static partial nint GetContext(nint window);

    [LibraryImport("imm32.dll", EntryPoint = "ImmReleaseContext")]
    private static partial int ReleaseContext(nint window, nint context);

    [LibraryImport("imm32.dll", EntryPoint = "ImmSetCompositionWindow")]
    private static partial int PlaceWords(nint context, int* form);
}
