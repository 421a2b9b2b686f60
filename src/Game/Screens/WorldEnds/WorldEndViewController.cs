using System.Numerics;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>All of the world is sea, ice or lava: seen from a low orbit, with its own music, until the player returns.</summary>
public sealed class WorldEndViewController(WorldEnd end) : ViewController, IHearsBack
{
    private const float Width = 480, Height = 104, Bottom = 18, Margin = 16;
    private const float SignWidth = 66, SignHeight = 74, SignIcon = 28, TextLeft = 100, TextWidth = 236, ButtonWidth = 120, ButtonHeight = 34;

    /// <summary>Its edge runs over the middle, a little higher on the right.</summary>
    private static readonly GlobePlace Place = new(new Vector2(0.42f, -4.438f), 8.81f, -62, SunHeight: 0, Spin: 0.15f);

    private readonly WorldEndPicture picture = WorldEndPicture.Of(end);

    public override bool LetsPopupsWait => true;

    public bool OnBack()
    {
        Return();
        return true;
    }

    protected override void OnStarted()
    {
        Game.Ends.Show(Game, end);
        App.Sky.MoveTo(Place with { SunHeight = picture.SunHeight }, 0);
        App.Sky.SunAngle = picture.SunAngle;
        App.PlayAgainAndAgain(picture.Music);
        if (picture.HasSnow) Node.AddChild("Snow").Add<Snowfall>();
        Curtain.Rise(Stage);
        After(Curtain.Seconds, Tell, nameof(Tell));
    }

    /// <summary>Below the snow lies a frozen sea.</summary>
    protected override void OnLateStep()
    {
        if (picture.HasSnow) App.Sky.Globe.Levels = App.Sky.Globe.Levels with { WaterLevel = 1, IceLevel = -0.1 };
    }

    private void Return()
    {
        Cancel(nameof(Tell));
        Curtain.Fall(Stage, () =>
        {
            App.PlayNextSong();
            Leave();
        });
    }

    private void Tell()
    {
        var panel = SafeArea.AddChild("LMPopup");
        UIKit.SetToRect((SafeArea.Width() - Width) / 2, SafeArea.Height() - Height - Bottom, Width, Height, panel);
        panel.Add<Image>().Drawing = Night.Panel;
        panel.AddOutline(Tint.White.WithAlpha(0.3f));

        var sign = UIKit.AddImage(Margin, (Height - SignHeight) / 2, SignWidth, SignHeight, panel);
        (sign.Drawing, sign.KeepsAspect) = (Shapes.Hexagon(Glass.Usual), false);
        UIKit.AddImage((SignWidth - SignIcon) / 2, (SignHeight - SignIcon) / 2, SignIcon, SignIcon, sign.Node).PictureName = Game.FactionIcon();

        AddText(StringForKey("Reminder"), Lettering.PopupTitle, 16, 24);
        AddText(StringForKey(picture.Message), Lettering.RowTitle, 42, 44);
        var button = UIKit.AddLMButton(Width - ButtonWidth - Margin, (Height - ButtonHeight) / 2, ButtonWidth, ButtonHeight, panel);
        UIKit.SetLabelSize(button.Label!, 15);
        button.Text = StringForKey("Return");
        button.Clicked += Return;
        Run(UIKit.FadeIn(panel, 0.3f, 0, null));

        void AddText(string text, Lettering lettering, float top, float height)
        {
            var label = UIKit.AddLabel(TextLeft, top, TextWidth, height, panel, lettering);
            (label.Text, label.Colour, label.Align) = (text, Tint.White, Align.MiddleLeft);
        }
    }
}
