namespace Oravine.Model;

/// <summary>Popups that may stand open together, where the newest can sweep away the others.</summary>
public interface INotices
{
    /// <param name="isTinted">For white signs, which then glow like the rest of the screen.</param>
    void Show(Popup popup, bool isTinted);

    void Dismiss(Popup popup);
    bool IsOpen(Popup popup);

    /// <summary>A burst of light across the screen.</summary>
    /// <param name="seconds">For each of its two halves.</param>
    void ShowFlare(float seconds);
}
