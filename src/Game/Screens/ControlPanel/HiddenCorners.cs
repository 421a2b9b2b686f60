using Oravine.Engine;

namespace Oravine.Game;

/// <summary>
/// The way to the diagnostics, for players whom somebody has told of it: upper left, upper right, lower left and lower right, beside the
/// buttons of a panel. Each corner answers once the one before it was tapped.
/// </summary>
internal static class HiddenCorners
{
    private const float UpperHeight = 50;

    /// <param name="buttons">What the panel's own buttons take up, down to the last one.</param>
    public static void AddTo(Node panel, Rect buttons)
    {
        var (right, foot) = (buttons.X + buttons.Width, buttons.Y + buttons.Height);
        var (rightWidth, footHeight) = (panel.Width() - right, panel.Height() - foot);
        TRButton[] corners =
        [
            UIKit.AddIconButton(0, buttons.Y, buttons.X, UpperHeight, panel), UIKit.AddIconButton(right, buttons.Y, rightWidth, UpperHeight, panel),
            UIKit.AddIconButton(0, foot, buttons.X, footHeight, panel), UIKit.AddIconButton(right, foot, rightWidth, footHeight, panel),
        ];

        for (var i = 0; i < corners.Length; i++)
        {
            var next = i + 1;
            corners[i].Node.Name = $"SecretButton{next}";
            corners[i].SetEnabled(i == 0);
            corners[i].Clicked += () =>
            {
                if (next < corners.Length) corners[next].SetEnabled(true);
                else DiagnosticsPopup.Open(panel.Stage);
            };
        }
    }
}
