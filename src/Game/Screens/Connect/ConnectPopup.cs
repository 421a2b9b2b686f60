using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The same pages, for who is at his planet.</summary>
public static class ConnectPopup
{
    private const float Width = 450, HeightPart = 0.95f, ButtonWidth = 150;

    public static void Open(Stage stage)
    {
        var popup = new Popup(StringForKey("Connect"), "", "", null, new PopupButton(StringForKey("Done")))
        {
            Size = (Width, HeightPart * stage.ScreenHeight()),
        };
        stage.ShowFilled(popup, ButtonWidth, out var room);
        ConnectPaletteTable.Add(new Rect(0, 0, room.Width(), room.Height()), room);
    }
}
