using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The whole planet as a flat map, with all that stands on it.</summary>
public sealed class MapPopup : LMPopup
{
    private const float Margin = 10, BarHeight = 30, SignSide = 30, IconSide = 18, FadeSeconds = 0.5f;

    private GameMap map = null!;
    private Node markers = null!;
    private TRButton close = null!;
    private float nextSign = 2;

    /// <summary>Escape closes it, and the cross; a tap on the map may only have been a little off a sign.</summary>
    protected override TRButton? BackButton => close;

    public static void Open(Stage stage)
    {
        // The map is twice as wide as it is high.
        var width = Length.Min(stage.ScreenWidth() - 2 * Margin, 2 * (stage.ScreenHeight() - 2 * Margin - BarHeight));
        var popup = New<MapPopup>(stage);
        popup.InitWithSize(width, width / 2 + BarHeight);
        popup.Show();
    }

    public override void InitWithFrame(Length x, Length y, Length width, Length height)
    {
        base.InitWithFrame(x, y, width, height);
        RemoveContent();
        SetDismissable(false);
        AddMap(width, height - BarHeight);
        FillTitleBar(width);
    }

    private void AddMap(Length width, Length height)
    {
        var app = AppDelegate.Instance;
        var place = PopupView.AddChild("Map");
        UIKit.SetToRectAsPicture(new(0, BarHeight, width, height), place);
        map = place.Add<GameMap>();
        map.Show(app.CurrentGame!, app.Sky.Globe);

        markers = place.AddChild("Markers");
        UIKit.SetToRect(0, 0, place.Width(), place.Height(), markers);
        SiteMarkers.Add(app.CurrentGame!, markers);
    }

    private void FillTitleBar(Length width)
    {
        UIKit.SetToRect(0, 0, width, BarHeight, TitleBar);
        UIKit.SetToRect(width / 5, 0, width * 3 / 5, BarHeight, TitleLabel.Node);
        Lettering.PlanetName.SetOn(TitleLabel);
        SetTitle(LMLocalization.Language.Upper(AppDelegate.Instance.CurrentGame!.LocalizedPlanetName()));
        UIKit.AddImage(0, BarHeight - 0.75f, width, 0.75f, TitleBar).Colour = LMColors.LMColorBlueGlow.WithAlpha(0.6f);

        AddSwitch("Icon_Outpost", "Icon_Outpost_Outline", isOn: true, ShowMarkers, FadeSeconds);
        AddSwitch("Icon_Moon", "Icon_Moon_Outline", isOn: false, isNight => map.IsNight = isNight);
        close = UIKit.AddSignButton("X", width - SignSide - 2, 0, SignSide, TitleBar, DismissPopup);
    }

    /// <summary>A sign beside those before.</summary>
    /// <param name="seconds">That it takes. Until then no further tap counts.</param>
    private void AddSwitch(string on, string off, bool isOn, Action<bool> switched, float seconds = 0)
    {
        var button = UIKit.AddIconButton(nextSign, 0, SignSide, isOn ? on : off, IconSide, TitleBar);
        nextSign += SignSide;
        button.Clicked += () =>
        {
            isOn = !isOn;
            ((Image)button.Target!).PictureName = isOn ? on : off;
            switched(isOn);

            var group = button.Node.GetOrAdd<Group>();
            group.IsInteractive = false;
            After(seconds, () => group.IsInteractive = true);
        };
    }

    private void ShowMarkers(bool areShown) => Run(UIKit.FadeInOut(markers, FadeSeconds, 0, areShown, shouldDestroy: false));
}
