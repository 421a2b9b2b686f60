using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Planet and sun pose for a picture, which the shutter puts into the player's picture folder.</summary>
public sealed class PhotoPanel : PlanetPanel
{
    private const float Margin = 10, Gap = 24, Corner = 44, CornerIcon = 24, BarHeight = 58;
    private const float NameTop = 6, NameHeight = 20, SliderHeight = 20;
    private const float SwitchWidth = 125, SwitchHeight = 20, ShutterSize = 56, ShutterIcon = 34;

    private Node controls = null!;
    private PosedSky pose = null!;
    private bool hasOverlay = true;

    public override GlobePlace Place => GlobePlace.PlanetView with { Spin = 0 };

    public override bool StepBack()
    {
        Screen.OpenPanel("Planet View");
        return true;
    }

    /// <summary>For as long as the picture is taken, its texts stand in place of the controls.</summary>
    public void Compose(Action take)
    {
        controls.IsOn = false;
        var sign = PhotoSign.Add(Node);
        var texts = Node.AddChild("PhotoTexts");
        if (hasOverlay) texts.Add(new PhotoTexts(Game));
        take();
        sign.DestroyNow();
        texts.DestroyNow();
        controls.IsOn = true;
    }

    protected override void Build()
    {
        pose = Node.AddChild("Pose").Add<PosedSky>();
        controls = Node.AddChild("Controls");
        controls.Frame.FillParent();
        AddSliders();

        var corner = WindowCorner.Of(controls, 1, 1);
        AddSwitch("Star Background", 0, yesno => App.Sky.ShowsStars = yesno, corner);
        AddSwitch("Info Overlay", 1, yesno => hasOverlay = yesno, corner);
        UIKit.AddIconButton(Node.Width() - Corner, 0, Corner, "Button_World", CornerIcon, corner).Clicked += Screen.StepBack;
        AddShutter(WindowCorner.Of(controls, 1, 0));
    }

    protected override void OnClosing() => pose.Node.DestroyNow();

    private void AddSliders()
    {
        var bar = controls.AddChild("Bar");
        UIKit.SetToRect(0, 0, Node.Width(), BarHeight, bar);
        bar.Add<HeaderShadow>();

        var companion = App.Sky.Companion;
        List<(string Name, float Part, Action<float> Move)> all = [(Game.PlanetName, 0.5f, pose.TurnPlanet)];
        if (companion.Node.IsOn) all.Add((companion.Body.PlanetName, pose.CompanionPart, part => pose.CompanionPart = part));
        all.Add(("Light", 0.5f, pose.TurnSun));

        var width = (Node.Width() - Corner - Margin) / all.Count - Gap;
        for (var i = 0; i < all.Count; i++)
        {
            var (name, part, move) = all[i];
            var left = Margin + i * (width + Gap);
            WorksheetLines.Words(StringForKey(name), Lettering.Dialog, new(left, NameTop, width, NameHeight), Align.Centre, Tint.White, bar);
            var slider = Prefabs.Slider(bar);
            slider.Node.Name = name;
            UIKit.SetToRect(left, NameTop + NameHeight, width, SliderHeight, slider.Node);
            slider.Value = part;
            slider.Changed += move;
        }
    }

    private void AddSwitch(string caption, int row, Action<bool> changed, Node corner)
    {
        var top = BarHeight + Margin + row * (SwitchHeight + Margin);
        var button = UIKit.AddToggleButton(Node.Width() - SwitchWidth - Margin, top, SwitchWidth, SwitchHeight, corner);
        button.TextLabel.Text = StringForKey(caption);
        UIKit.SetLabelSize(button.TextLabel, 11);
        button.SetIsToggled(true);
        button.Clicked += () => changed(button.IsToggled);
    }

    private void AddShutter(Node corner)
    {
        var shutter = UIKit.AddLMButton(
            Node.Width() - ShutterSize - Margin, Node.Height() - ShutterSize - Margin, ShutterSize, ShutterSize, corner);
        shutter.Node.Name = "Shutter";
        const float margin = (ShutterSize - ShutterIcon) / 2;
        var icon = UIKit.AddImage(margin, margin, ShutterIcon, ShutterIcon, shutter.Node);
        (icon.PictureName, icon.TakesTouches) = ("Icon_Camera", false);

        // A popup that still fades would stand in the picture.
        shutter.Clicked += () =>
        {
            if (Stage.First<TRPopupView>() is null) Compose(() => Stage.TakePhoto());
        };
    }
}
