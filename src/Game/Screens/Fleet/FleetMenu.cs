using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

public enum FleetMenuEntry { Camp, Warship, Task, MineWarfare }

/// <summary>Four hexagons, one below the other. All but the first are grey until a camp is chosen.</summary>
public sealed class FleetMenu(SarShipScene scene) : Component
{
    private const float Left = 10, Step = 80, Width = 66, Height = 76, IconSize = 24, IconTop = 14, CaptionTop = 41, CaptionHeight = 18;

    private static readonly (FleetMenuEntry Entry, string Title, string Icon)[] Entries =
    [
        (FleetMenuEntry.Camp, "CAMP", "Option_1"), (FleetMenuEntry.Warship, "WARSHIPS", "Option_2"),
        (FleetMenuEntry.Task, "MISSIONS", "Option_3"), (FleetMenuEntry.MineWarfare, "EVENTS", "Option_4"),
    ];

    private readonly List<LMHexButton> buttons = [];

    public void Light(FleetMenuEntry open)
    {
        for (var i = 0; i < buttons.Count; i++)
        {
            buttons[i].IsChosen = Entries[i].Entry == open;
            buttons[i].IsLocked = i > 0 && scene.Fleet.Record.Camp == FleetCamp.None;
        }
    }

    protected override void OnCreated()
    {
        Frame.FillParent();
        foreach (var (entry, title, icon) in Entries)
        {
            var button = Node.AddChild($"{entry}").Add<LMHexButton>();
            UIKit.SetToRect(Left, SarShipScene.Top + buttons.Count * Step, Width, Height, button.Node);
            UIKit.SetToRect(6, CaptionTop, Width - 12, CaptionHeight, button.Caption.Node);
            UIKit.SetToRect((Width - IconSize) / 2, IconTop, IconSize, IconSize, button.Icon.Node);
            Lettering.HexMenu.SetOn(button.Caption);
            (button.Caption.Text, button.Icon.PictureName) = (LMLocalization.StringForKey(title), icon);
            button.Clicked += () =>
            {
                if (!button.IsChosen) scene.Open(entry);
            };
            buttons.Add(button);
        }

        Lettering.MakeEven([.. buttons.Select(button => button.Caption)]);
    }
}
