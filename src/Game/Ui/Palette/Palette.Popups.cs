using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

// What opens over a screen.
public static partial class Palette
{
    /// <summary>Without a button a tap anywhere closes it.</summary>
    public static LMContentPopup AddPopup(
        Stage stage, string title, string summary = "", string sprite = "", (float, float)? size = null, params PopupButton[] buttons) =>
        stage.Show(new Popup(title, summary, sprite, null, [.. buttons]) { Size = size });

    /// <summary>Also over popups that open later.</summary>
    public static void KeepPopupOnTop(TRPopupView popup)
    {
        foreach (var other in popup.Stage.All<TRPopupView>()) other.ShouldStayInFront = other == popup;
    }

    /// <summary>Messages that type themselves, one after the other.</summary>
    /// <param name="entries">In English, to be looked up.</param>
    public static LMMultipleMessagePopup AddMultipleMessagePopup(Stage stage, string title, IEnumerable<string> entries)
    {
        var popup = TRPopupView.New<LMMultipleMessagePopup>(stage);
        popup.TutorialMultiStepWithTitleAndMessageAndHighlightFrame(
            title, entries, default, LMMultipleMessagePopup.FramePosition.BottomRight);
        return popup;
    }

    public static SidePanel AddInfoPanel(Node parent, PanelSide side) => SidePanel.Open(parent, side, "InfoPanel");

    public static void HideAllInfoPanels(Stage stage)
    {
        foreach (var panel in stage.All<SidePanel>().ToArray()) panel.Close();
    }
}
