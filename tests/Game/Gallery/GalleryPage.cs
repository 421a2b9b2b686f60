using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game.Tests;

/// <summary>One view of the gallery, built into the canvas of an empty scene.</summary>
public sealed record GalleryPage(string Name, Action<Node> Build)
{
    public override string ToString() => Name;

    /// <summary>For a stage's scene: sky, canvas and the page.</summary>
    public void Open(Node root)
    {
        var canvas = root.AddChild("Canvas");
        canvas.Add<Canvas>();
        var safeArea = canvas.AddChild("SafeArea");
        safeArea.Add<Canvas>();
        safeArea.Frame.FillParent();
        var sky = UIKit.AddImage(0, 0, canvas.Width(), canvas.Height(), safeArea);
        sky.KeepsAspect = false;
        sky.Colour = Tint.Hex(0x0B1220);
        sky.ColourBelow = Tint.Hex(0x5A3A2A);
        Build(safeArea);
    }

    public static void Speak(string language) =>
        LMLocalization.Open(Path.Combine(Assets.Find().Folder, "texts"), () => language, _ => { });
}
