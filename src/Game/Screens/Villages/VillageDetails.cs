using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The people of a village: what they are like, how they bear the planet, and what has happened to them.</summary>
internal sealed class VillageDetails(LMGame game, LMVillage village, int tab) : Component, LMSegmentedControlDelegate
{
    private const float Margin = 15, TabsTop = 50, TabsHeight = 27, Top = 89, GaugeHeight = 34, RowsTop = 163;
    private const int Customs = 7;

    private static readonly Lettering Word = new("Montserrat-Regular", 9, Spacing: 10, Ideographs: 12), Value = new("Montserrat-Light", 15);

    private Node content = null!;

    public event Action<int>? TabChanged;

    public LMVillage Village => village;

    private Length Width => Node.Width() - 2 * Margin;

    public void SegmentedControlIndexChanged(LMSegmentedControl segmentedControl, int index)
    {
        TabChanged?.Invoke(index);
        Show(index);
    }

    protected override void OnCreated()
    {
        Node.Get<SidePanel>()!.Title = StringForKey("Local Details");
        var tabs = UIKit.AddSegmentControl(Margin, TabsTop, Width, TabsHeight, Node);
        foreach (var name in new[] { "Culture", "Health", "Events" }) tabs.AddButton(name, "");
        tabs.ControlDelegate = this;
        tabs.SetIndex(tab);
        Show(tab);
    }

    private void Show(int index)
    {
        content?.DestroyNow();
        content = Node.AddChild("ContentContainer");
        UIKit.SetToRect(0, 0, Node.Width(), Node.Height(), content);
        switch (index)
        {
            case 1: ShowHealth(); break;
            case 2: ShowEvents(); break;
            default: ShowCulture(); break;
        }
    }

    private void ShowCulture()
    {
        AddGauge("Icon_Culture", "Local Happiness", () => village.Happiness(game), Top);
        AddGauge("Icon_Science", "Familiarity", () => village.Familiarity, Top + GaugeHeight);

        var place = content.AddChild("CultureList");
        UIKit.SetToRect(Margin, RowsTop, Width, Node.Height() - RowsTop, place);
        var rows = new ValueRows(place, (Node.Height() - RowsTop - Margin / 2) / Customs, Word, Value);
        Label[] values = [.. village.CultureList(game).Select(custom => rows.Add(LMLocalization.Language.Upper(custom.Name), "", Tint.White))];
        place.EachMoment(() =>
        {
            foreach (var (label, custom) in values.Zip(village.CultureList(game)))
            {
                (label.Text, label.Colour) = custom.Value is { } known
                    ? (known, Tint.White)
                    : (StringForKey("(Unknown)"), ValueRows.Unknown);
            }
        });
    }

    private void ShowHealth()
    {
        const int Zones = 4;
        var height = (Node.Height() - Top) / (Zones + 1);
        for (var zone = LMFacilityZone.Heat; zone <= LMFacilityZone.Water; zone++)
        {
            var shown = zone;
            content.AddChild("ToleranceView").Add(new LMToleranceView($"Zone_{(int)zone}", () => Read(shown)) { HasScore = true })
                .At(Margin, Top + (int)zone * height + (height - LMToleranceView.UsualHeight) / 2, Width);
        }

        var penalty = UIKit.AddLabel(Margin, Top + Zones * height, Width, height, content, Lettering.SectionHeading);
        (penalty.Colour, penalty.TakesTouches) = (Tint.White, false);
        penalty.Following(() => village.ClimateText(game));
    }

    private void ShowEvents()
    {
        var text = Prefabs.ScrollTextView(content);
        UIKit.SetToRect(Margin, Top, Width, Node.Height() - Top - Margin, text.Node);
        text.Label.Following(() =>
        {
            string[] status = [.. village.CurrentStatus().Select(state => $"- {state}")];
            var now = status.Length == 0 ? "" : Lettering.WithGlowingTitle(string.Join('\n', status.Prepend(StringForKey("CURRENT STATUS"))));
            var told = string.Join("\n\n", new[] { now, LocalCulture.Of(game, village) }.Where(part => part != ""));
            text.Label.Align = told == "" ? Align.UpperCentre : Align.UpperLeft;
            return told == "" ? StringForKey("(none)") : told;
        });
    }

    private void AddGauge(string icon, string caption, Func<float> share, Length top) => content.AddChild("ToleranceView")
        .Add(new LMToleranceView(icon, () => new Reading(100 * share(), 0, 100, IsOneSided: true)) { Caption = () => StringForKey(caption) })
        .At(Margin, top, Width);

    private Reading Read(LMFacilityZone zone)
    {
        var (lowest, highest) = game.Natives.ToleranceOf(zone);
        return ZoneGauge.Of(game, zone, lowest, highest).Reading;
    }
}
