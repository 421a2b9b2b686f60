using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>In the resting screen's lower corner while an asteroid approaches. Leads to what can be done about it.</summary>
/// <param name="strip">Makes it step aside when its plates reach down to that corner.</param>
public sealed class AsteroidAlarm(SideStrip strip) : ScreenPart
{
    private const float Height = 65, SlideSeconds = 0.5f;
    private const float IconLeft = 16, IconSize = 26, TextLeft = 56, Margin = 8;

    private static readonly Drawing Plate = Shapes.Band(
        new Glass("AsteroidAlarm", Tint.Hex(0x0E2031, 0.9f), Tint.Hex(0x04090F, 0.94f), LMColors.LMColorBlueGlow, LMColors.LMColorBlueGlow));

    private Node? box;

    public override void Enter(GameState state, float seconds) => Follow();
    public override void Refresh() => Follow();
    public override void OnNotification(string name) => Follow();

    protected override void OnCreated()
    {
        var field = Node.Parent!;
        var width = field.Width() / 3;
        UIKit.SetToRect(2 * width, field.Height() - Height, width, Height, Node);
        Node.Add(new WindowCorner(new(1, 0)));
    }

    private float Left => strip.Foot > Node.Parent!.Height() - Height ? -SideStrip.Room : 0;

    private void Follow()
    {
        box?.SetLeft(Left);
        var isDue = Screen.State == GameState.Rest && Game.WorldkillerTimer.IsActive();
        if (isDue == box is not null) return;

        if (box is { } old)
        {
            Run(UIKit.AnimateTop(Height, SlideSeconds, old));
            After(SlideSeconds, old.Destroy);
            box = null;
            return;
        }

        box = AddBox();
        Run(UIKit.AnimateTop(0, SlideSeconds, box));
    }

    /// <summary>Below the screen's edge, from where it slides in.</summary>
    private Node AddBox()
    {
        var width = Node.Width();
        var plate = UIKit.AddImage(Left, Height, width, Height, Node);
        (plate.Drawing, plate.KeepsAspect) = (Plate, false);
        plate.Node.Add<TRButton>().Clicked += Stage.Open<WorldkillersViewController>;

        var icon = UIKit.AddImage(IconLeft, (Height - IconSize) / 2, IconSize, IconSize, plate.Node);
        (icon.PictureName, icon.Colour, icon.TakesTouches) = ("Icon_Meteor", LMColors.LMBarrenRed, false);

        AddLine("ASTEROID INCOMING!", 9, 16, new("Montserrat-Regular", 12.5f, 3), Tint.White, plate.Node);
        var time = new Area(TextLeft, 23, width - TextLeft - Margin, 26);
        LargeCountdown.Add(time, 19, LMColors.LMBarrenRed, Game.WorldkillerTimer, plate.Node).Align = Align.MiddleLeft;
        AddLine("(Tap to Continue)", 47, 14, new("Montserrat-Light", 8.5f, 3, Ideographs: 10), LMColors.Locked.WithAlpha(0.75f), plate.Node);
        return plate.Node;
    }

    private static void AddLine(string text, float top, float height, Lettering lettering, Tint colour, Node box)
    {
        var line = UIKit.AddLabel(TextLeft, top, box.Width() - TextLeft - Margin, height, box, lettering);
        (line.Text, line.Colour, line.Align, line.Wraps, line.TakesTouches) = (StringForKey(text), colour, Align.MiddleLeft, false, false);
    }
}
