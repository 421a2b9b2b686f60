using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>How governors are seen.</summary>
public static class GovernorPictures
{
    /// <summary>"Governor_5" is the head in the hexagon of its tier, wherever a picture has a name.</summary>
    public static void Compose(PictureBook pictures)
    {
        foreach (var rule in GovernorRules.All)
        {
            var governor = new LMGovernor(rule.Type);
            pictures.Compose(governor.Portrait(), governor.TierHex(), governor.Headshot());
        }
    }

    public static Tint ColourOf(SkillTone tone) => tone switch
    {
        SkillTone.Growth => LMColors.LMParadiseGreen,
        SkillTone.Loss => LMColors.LMBarrenRed,
        _ => LMColors.LMColorBlueGlow,
    };

    /// <summary>A head without its hexagon, black as long as nobody knows the face.</summary>
    public static Image AddHead(LMGovernor governor, float x, float y, float size, Node parent)
    {
        var head = UIKit.AddImage(x, y, size, size, parent);
        head.PictureName = governor.Headshot();
        head.TakesTouches = false;
        if (governor.Level < 1) head.Colour = Tint.Black;
        return head;
    }
}
