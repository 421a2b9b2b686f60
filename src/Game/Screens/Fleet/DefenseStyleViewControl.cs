using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>How the guard ship meets pirates: it risks all to save everything, or saves what it can without great risk.</summary>
public sealed class DefenseStyleViewControl(WorldFleet fleet, Rect place) : Component
{
    protected override void OnCreated()
    {
        UIKit.SetToRect(place.X, place.Y, place.Width, place.Height, Node);
        var choice = Node.Add(new PictureChoice(("Aggressive (defense)", "AggressiveDefense"), ("Moderate", "Mild")));
        choice.Chosen += index => fleet.Defend(index == 0 ? DefenseStyle.Aggressive : DefenseStyle.Moderate);
        Node.EachMoment(() => choice.Light(fleet.Record.Style == DefenseStyle.Aggressive ? 0 : 1));
    }
}
