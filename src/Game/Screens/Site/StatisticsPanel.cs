using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What a site lives on beside its facilities, and what can be done with the site itself.</summary>
public sealed class StatisticsPanel : SitePanel
{
    private const float TabsLeft = 45, TabsHeight = 28;

    private bool isGovernorChosen;

    protected override object Kind => (Screen.Site.Effects.CountOfEffects(), Game.Orbit.HasBuiltSpaceElevator,
        Game.CultureBoostSecondsRemaining >= 1, Screen.Site is LMCity city && city.IsErisable(), IsGuideInFront, HasGovernorTab, isGovernorChosen);

    /// <summary>Governors come after the first lessons.</summary>
    private bool HasGovernorTab => Screen.Site is LMCity && Game.HasCompletedTutorial;

    /// <summary>Whether there is something to tell of the site itself.</summary>
    public static bool HasNews(LMGame game, LMSite site) =>
        site is LMCity city && !city.IsErisable() || LocalCulture.Of(game, site) != "";

    /// <summary>Where nothing else is to be told, the governor comes first.</summary>
    protected override void OnStarted()
    {
        base.OnStarted();
        isGovernorChosen = HasGovernorTab && Screen.Site is LMCity { GovernorID: not LMGovernorType.Unknown }
            && !HasNews(Game, Screen.Site);
    }

    protected override void Build()
    {
        Panel.Title = HasGovernorTab ? "" : StringForKey(Screen.Site is LMCity ? "Local Culture" : "Local Details");
        if (HasGovernorTab) AddTabs();
        if (isGovernorChosen)
        {
            var place = Node.AddChild("Governor");
            UIKit.SetToRect(0, 0, Width, Frame.Height, place);
            place.Add(new GovernorTab(Game, (LMCity)Screen.Site));
            return;
        }

        var rows = Screen.Site is LMMoon ? 0 : 2;
        var text = Prefabs.ScrollTextView(Node);
        UIKit.SetToRect(2 * Margin, 50, Width - 4 * Margin, Frame.Height - 60 - rows * (ButtonHeight + Margin), text.Node);
        text.Label.Text = CultureText();
        if (LocalCulture.Of(Game, Screen.Site) == "") text.Label.Align = Align.Centre;
        if (rows == 0 || IsGuideInFront) return;

        AddWideButton("View from Orbit", Screen.ViewFromOrbit);
        AddLeftButton("Rename", Screen.RenameSite);
        AddRightButton("Demolish", Screen.DestroyOutpost);
    }

    private void AddTabs()
    {
        var tabs = UIKit.AddSegmentControl(TabsLeft, Margin, Width - 2 * TabsLeft, TabsHeight, Node);
        tabs.AddButton("Local Culture", "").Clicked += () => isGovernorChosen = false;
        tabs.AddButton("Governor", "").Clicked += () => isGovernorChosen = true;
        tabs.SetIndex(isGovernorChosen ? 1 : 0);
    }

    /// <summary>A city without people says so first.</summary>
    private string CultureText()
    {
        var emptiness = Screen.Site switch
        {
            LMMoon moon when !moon.IsErisable() =>
                StringForKey("NO CITY ESTABLISHED\n(build a Hab facility to introduce first settlers)"),
            LMCity city when !city.IsErisable() =>
                StringForKey("CITY ABANDONED\n(build a new Hab facility to reintroduce settlers)"),
            _ => "",
        };
        if (emptiness != "") emptiness = Lettering.WithGlowingTitle(emptiness);
        var told = string.Join("\n\n", new[] { emptiness, LocalCulture.Of(Game, Screen.Site) }.Where(part => part != ""));
        return told == "" ? StringForKey("(none)") : told;
    }
}
