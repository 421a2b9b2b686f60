using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>How much of a galaxy is won, and what that is worth.</summary>
internal sealed class GalaxyFoot : Component
{
    private const float Height = 62, LineTop = 42.5f, LineWidth = 500, TextTop = 35;

    private static readonly Tint Dark = new(0.02f, 0.06f, 0.11f, 0), Blue = new(0.02f, 0.075f, 0.14f, 0.9f);

    public void Show(GalaxyRule galaxy)
    {
        var parent = Node;
        var (width, height) = (parent.Width(), parent.Height());

        // The window may go on beside and below the field.
        var ground = UIKit.AddImage(0, 0, 0, 0, parent.AddChild("Window").Add(new WholeWindow()).Node);
        ground.Frame.FillParent();
        ground.Frame.Position = ground.Frame.Extra = new Vector2(0, Height - height);
        (ground.Node.Name, ground.KeepsAspect, ground.Colour, ground.ColourBelow) = ("GalaxyFoot", false, Dark, Blue);
        ground.Node.Add<TRButton>().Clicked += () => Stage.Show(new Popup(StringForKey("Reminder"),
            StringForKey("Once all worlds of this galaxy are won, it sends home %@% more with each collection.", NumberText.Of(galaxy.Bonus)),
            galaxy.Picture, null, new PopupButton(StringForKey("Ok"))));

        var percent = AppDelegate.Instance.Services.Games.PercentCompleteForBundle(galaxy.Id);
        var bar = UIKit.AddProgressBar((width - LineWidth) / 2, height - LineTop, LineWidth, 1.5f, parent);
        bar.SetProgress((float)percent / 100);

        var label = UIKit.AddLabel(0, height - TextTop, width, 20, parent, Lettering.Completed);
        label.Text = StringForKey("COMPLETED: %.0f%%", NumberText.Of(percent));
        label.Colour = Tint.White;
        label.TakesTouches = false;
    }
}
