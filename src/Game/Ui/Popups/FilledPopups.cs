using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Popups that hold more than a text: cards, or a list.</summary>
public static class FilledPopups
{
    private const float Margin = 10, Top = 42, ButtonHeight = 30;

    /// <summary>What title and button take of a popup's height.</summary>
    public const float FrameHeight = Top + ButtonHeight + 2 * Margin;

    /// <param name="popup">With one button, which stands in the middle.</param>
    /// <param name="room">Between the title and the button.</param>
    public static LMPermissionPopup ShowFilled(this Stage stage, Popup popup, float buttonWidth, out Node room)
    {
        var view = (LMPermissionPopup)stage.Show(popup);
        var panel = view.PopupView;
        UIKit.SetToRect((panel.Width() - buttonWidth) / 2, panel.Height() - ButtonHeight - Margin, buttonWidth, ButtonHeight, view.YesButton.Node);
        room = panel.AddChild("Content");
        UIKit.SetToRect(Margin, Top, panel.Width() - 2 * Margin, panel.Height() - FrameHeight, room);
        return view;
    }
}
