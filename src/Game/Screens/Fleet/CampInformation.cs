using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The camp that was chosen: its guide before the planet, its history, and what it does for the ships.</summary>
public sealed class CampInformation : FleetPanel
{
    private const float Left = 398, SignLeft = 18, SignTop = 17, SignSize = 27, HeadingLeft = 61, LineTop = 60;
    private const float StoryTop = 70, StoryHeight = 108, ShipTop = 189, ShipHeight = 14, ShipStoryTop = 207, Margin = 16;

    private static readonly Lettering Heading = new("Montserrat-Light", 20), Section = new("Montserrat-Regular", 10.5f, 14, Ideographs: 12);

    protected override GlobePlace Place => GlobePlace.BehindGuide;

    protected override void Build()
    {
        if (Fleet.Record.Camp.Rule() is not { } camp) return;
        FactionGuide.Add(camp.Faction, new Rect(112, 51, 253, 541), Node);

        var panel = AddPlate(Left, SarShipScene.Top, SarShipScene.Right - Left, SarShipScene.Foot - SarShipScene.Top, Node).Node;
        var width = panel.Width() - 2 * Margin;
        var sign = UIKit.AddImage(SignLeft, SignTop, SignSize, SignSize, panel);
        sign.PictureName = $"Faction_{(int)camp.Faction}";
        AddWords(StringForKey(camp.Faction.Rule()!.Name), HeadingLeft, SignTop - 4, width - HeadingLeft + Margin, SignSize + 8, Heading, panel)
            .Colour = Tint.White;
        var line = UIKit.AddImage(Margin, LineTop, width, 0.75f, panel);
        line.Colour = LMColors.LMColorBlueGlow.WithAlpha(0.4f);

        AddStory(StringForKey(camp.Story), StoryTop, StoryHeight);
        AddWords(Core.LMLocalization.Language.Upper(StringForKey("WARSHIPS")), Margin, ShipTop, width, ShipHeight, Section, panel);
        AddStory(StringForKey(camp.Effect), ShipStoryTop, panel.Height() - ShipStoryTop - Margin / 2);

        void AddStory(string text, float top, float height)
        {
            var story = Prefabs.ScrollTextView(panel);
            UIKit.SetToRect(Margin, top, width, height, story.Node);
            (story.Label.Text, story.Label.Colour) = (text, Tint.White);
        }
    }
}
