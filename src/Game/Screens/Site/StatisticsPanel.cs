using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What a site lives on beside its facilities, and what can be done with the site itself.</summary>
public sealed class StatisticsPanel : SitePanel
{
    private const string Orbit = "FromOrbitViewController";

    protected override object Kind => (Screen.site.effects.countOfEffects(), Game.orbit.hasBuiltSpaceElevator,
        Game.cultureBoostSecondsRemaining >= 1, Screen.site is LMCity city && city.isErisable(), IsGuideInFront);

    protected override void Build()
    {
        Panel.Title = stringForKey(Screen.site is LMCity ? "Local Culture" : "Local Details");
        var hasOrbit = Screen.site is not LMMoon && Stage.Scenes.Knows(Orbit);
        var rows = Screen.site is LMMoon ? 0 : hasOrbit ? 2 : 1;
        var text = Prefabs.ScrollTextView(Node);
        UIKit.setToRect(2 * Margin, 50, Width - 4 * Margin, Frame.Height - 60 - rows * (ButtonHeight + Margin), text.Node);
        text.Label.Text = CultureText();
        text.Label.IsPlain = true;
        if (rows == 0 || IsGuideInFront) return;

        AddLeftButton("Rename", Screen.renameSite);
        AddRightButton("Demolish", Screen.destroyOutpost);
        if (hasOrbit) AddWideButton("View from Orbit", Screen.viewFromOrbit);
    }

    private string CultureText()
    {
        var culture = LocalCulture.Of(Game, Screen.site);
        if (culture != "") return culture;

        return Screen.site switch
        {
            LMMoon moon when !moon.isErisable() =>
                stringForKey("NO CITY ESTABLISHED\n(build a Hab facility to introduce first settlers)"),
            LMCity city when !city.isErisable() =>
                stringForKey("CITY ABANDONED\n(build a new Hab facility to reintroduce settlers)"),
            _ => stringForKey("(none)"),
        };
    }
}
