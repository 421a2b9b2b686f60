using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>A button on a page of the control panel.</summary>
/// <param name="Caption">In the current language, asked again and again.</param>
public sealed record PanelButton(Func<string> Caption, Action Tapped)
{
    public PanelButton(string caption, Action tapped) : this(() => StringForKey(caption), tapped) { }

    /// <summary>For captions that end with what is set now, which glows: "Music: ON".</summary>
    public static PanelButton Switch(Func<string> caption, Action tapped) => new(() => WithGlowingEnd(caption()), tapped);

    private static string WithGlowingEnd(string text)
    {
        var end = text.LastIndexOfAny([':', '：']) + 1;
        return end == 0 ? text : $"{text[..end]}<color=#81CDFF>{text[end..]}</color>";
    }
}
