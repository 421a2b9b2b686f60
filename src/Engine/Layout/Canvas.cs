namespace Oravine.Engine;

/// <summary>
/// Where an interface begins: a node as large as the field, or, inside another canvas, as large as it is placed.
/// Nested canvases are drawn and hit in the order of the tree.
/// </summary>
public sealed class Canvas : Component
{
    protected internal override void OnCreated()
    {
        if (Node.Parent?.GetAbove<Canvas>() is not null) return;
        Frame.Pivot = Frame.AnchorMin = Frame.AnchorMax = default;
        Frame.Position = default;
        Frame.Width = Stage.Screen.Width;
        Frame.Height = Stage.Screen.Height;
    }
}
