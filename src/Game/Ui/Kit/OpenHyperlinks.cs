using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Opens the web pages to which a label's links lead, and nothing else.</summary>
public sealed class OpenHyperlinks : Component, IHearsClick
{
    public void OnClick(PointerEvent e)
    {
        if (Node.Get<Label>()?.LinkAt(e.At) is { } address && IsPage(address)) Browser.Open(address);
    }

    /// <summary>Texts come from outside: their links must not start programs.</summary>
    public static bool IsPage(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https";
}
