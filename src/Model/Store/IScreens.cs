using System.Collections.Immutable;

namespace Oravine.Model;

public sealed record PopupButton(string Caption, Action? Tapped = null);

/// <param name="Text">In the current language. "&amp;value" in it counts up to <paramref name="CountsTo"/>.</param>
/// <param name="Picture">The name of a picture, or nothing.</param>
/// <param name="Buttons">Without any, a tap closes the popup.</param>
public sealed record Popup(
    string Title, string Text, string Picture = "", double? CountsTo = null, params ImmutableArray<PopupButton> Buttons);

/// <summary>What goods need of the screen.</summary>
public interface IScreens
{
    string ActiveScene { get; }

    /// <summary>Whether some information popup is open.</summary>
    bool IsPopupOpen { get; }

    void Show(Popup popup);
    void ShowGovernorCardReceipts();
    void PostNotification(string name);
}
