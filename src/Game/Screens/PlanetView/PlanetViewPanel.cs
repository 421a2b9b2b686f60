/*
 * Builds the planet view: a handle over the whole window for turning and zooming, and rows of
 * round buttons in the corners. Build lays the handle first, so that it lies behind the buttons,
 * and two of the later closures use it or the globe to show the current state. Buttons follow such
 * state by asking for it again and again, so nothing here has to tell them of a change.
 */
using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The planet alone in the middle, to be turned and looked at from near. The corners lead to what else one can do.</summary>
public sealed class PlanetViewPanel : PlanetPanel
{
    private const float Side = 44, FromFoot = 46;

    private PlanetHandle handle = null!;

    public override GlobePlace Place => GlobePlace.PlanetView;

    protected override void Build()
    {
        Game.SaveGame();
        handle = PlanetHandle.Add(App.Sky, Node);
        // Buttons are placed by their upper left corner: the right column starts one side before
        // the edge, and the foot row leaves 46 - 44 = 2 units below it.
        var (right, foot) = (Node.Width() - Side, Node.Height() - FromFoot);

        AddRow(WindowCorner.Of(Node, 0, 1), 0, 0, Side,
        [
            new("Icon_Gear", Stage.ShowControlPanel),
            new("Icon_Store", () => Stage.ShowStore(StorePage.Featured)),
            new("visualization_ui", Stage.PlayFilm),
        ]);

        UIKit.AddSignButton("X", right, 0, Side, WindowCorner.Of(Node, 1, 1), Screen.StepBack).Node.Name = "LeavePlanetView";

        AddRow(WindowCorner.Of(Node, 0, 0), 0, foot, Side,
            [new("Icon_Pause_Off", Stage.TogglePause) { Now = () => Game.Paused ? "Icon_Pause_On" : "Icon_Pause_Off" }]);
        // The negative step lets the row grow leftward from the corner, so the first button in the
        // list stands outermost.
        AddRow(WindowCorner.Of(Node, 1, 0), right, foot, -Side,
        [
            new("Button_Touch_Off", handle.Toggle) { Now = () => handle.IsHeld ? "Button_Touch_On" : "Button_Touch_Off" },
            new("Icon_Map", Stage.ShowMap),
            new("Button_Share", () => Screen.OpenPanel("Photo")),
            new("Button_History", Stage.Open<HistoryViewController>),
            new("Button_FlatPlanet", FlattenPlanet) { IsLit = () => App.Sky.Globe.FlatPlanetEnabled },
        ]);
    }

    private static void AddRow(Node corner, Length x, Length y, float step, PlanetViewButton[] buttons)
    {
        foreach (var button in buttons)
        {
            // Steps equal the button side, so neighbours touch without overlapping: from the right
            // corner they start at 0, 44 and 88 units further left.
            button.Add(x, y, Side, corner);
            x += step;
        }
    }

    /// <summary>For all planets of this player, until he wants them round again.</summary>
    private static void FlattenPlanet()
    {
        // The saved choice is turned over, saved again and then applied to the globe, so that it
        // outlasts this panel. The button's light follows the globe itself and not the archive.
        var isFlat = !App.Archive.LoadBool(LMConstants.LMFlatEarthEnabled);
        App.Archive.Save(isFlat, LMConstants.LMFlatEarthEnabled);
        App.Sky.Globe.ActivateFlatPlanet(isFlat);
    }
}
