using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Without it nobody can do anything about an asteroid.</summary>
internal sealed class MissingNetwork(LMGame game) : Component
{
    protected override void OnCreated()
    {
        var text = UIKit.AddLabel(60, 170, WorldkillersViewController.Width - 120, 110, Node);
        new Lettering("Montserrat-Light", 20).SetOn(text);
        (text.Text, text.Colour, text.LineSpacing) =
            (StringForKey("Before we can take action,\nwe must build the Planetary Defense Network\nin the Satellites section."), Tint.White, 1.4f);

        var button = UIKit.AddLMButton(180, 358, 360, 36, Node);
        button.Text = StringForKey("Satellites");
        button.Clicked += OpenSatellites;
    }

    private void OpenSatellites()
    {
        if (LMOrbit.WhyNot(game) is { } reason)
        {
            Stage.Show(reason);
            return;
        }

        AppDelegate.Instance.LastPanel = "Satellites";
        Stage.Open<GameViewController>();
    }
}
