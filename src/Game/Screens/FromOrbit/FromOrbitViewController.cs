using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The planet from space, one site in its middle. A day passes there in less than a minute, from the morning on.</summary>
/// <param name="goBack">To the screen of the site.</param>
public sealed class FromOrbitViewController(LMSite site, Action goBack) : ViewController, IHearsBack
{
    private const float RotationSpeed = 8, Morning = 65, SunFollows = 4;
    private const float SecondsInSight = 2, SecondsToFade = 1;
    private const float ButtonSize = 44, ShareIcon = 22, NamesHeight = 65, SiteHeight = 30, PlanetHeight = 24;
    private const float SignWidth = 200, SignHeight = 16, SignMargin = 8;

    private readonly LMGame game = Game;
    private Node controls = null!, buttons = null!;
    private Group fading = null!;
    private float sinceTap, sun;

    public override bool LetsPopupsWait => true;

    protected override GlobePlace? Sky => GlobePlace.PlanetView with { Latitude = (0.5f - (float)site.Y) * 180, Spin = 0 };

    /// <summary>The sun rises in the east, on the right, unless the planet turns the other way.</summary>
    private float Eastwards => game.RetrogradeRotation ? -1 : 1;

    public bool OnBack()
    {
        if (game.HasCompletedTutorial) goBack();
        return true;
    }

    protected override void OnStarted()
    {
        App.Sky.RotateToCityAnimated(site, animated: true);
        sun = Eastwards * Morning;
        UIKit.AddIconButton(0, 0, SafeArea.Width(), SafeArea.Height(), SafeArea).Clicked += ShowControls;
        controls = SafeArea.AddChild("Controls");
        controls.Frame.FillParent();
        fading = controls.GetOrAdd<Group>();
        buttons = controls.AddChild("Buttons");
        buttons.Frame.FillParent();
        AddCloseButton();
        AddShareButton();
        AddName(site.Name, SafeArea.Height() - NamesHeight, SiteHeight, 24, spacing: 5);
        AddName(game.LocalizedPlanetName(), SafeArea.Height() - NamesHeight + SiteHeight, PlanetHeight, 15, spacing: 2);
        ShowControls();
    }

    protected override void OnStep()
    {
        var seconds = Stage.Time.Delta;
        sun -= Eastwards * RotationSpeed * seconds;
        App.Sky.SunAngle += MathF.IEEERemainder(sun - App.Sky.SunAngle, 360) * Math.Min(1, SunFollows * seconds);
        sinceTap += seconds;
        FadeControls();
    }

    private void ShowControls()
    {
        sinceTap = 0;
        FadeControls();
    }

    /// <summary>While they fade, a tap anywhere brings them back.</summary>
    private void FadeControls()
    {
        fading.Opacity = Math.Clamp(1 - (sinceTap - SecondsInSight) / SecondsToFade, 0, 1);
        fading.TakesTouches = fading.IsInteractive = sinceTap < SecondsInSight;
    }

    private void AddCloseButton()
    {
        var button = UIKit.AddButton(SafeArea.Width() - ButtonSize, 0, ButtonSize, ButtonSize, buttons);
        button.Text = "X";
        Lettering.Sign.SetOn(button.Label!);
        button.Clicked += goBack;
    }

    private void AddShareButton()
    {
        var button = UIKit.AddIconButton(0, 0, ButtonSize, ButtonSize, buttons);
        var icon = UIKit.AddImage((ButtonSize - ShareIcon) / 2, (ButtonSize - ShareIcon) / 2, ShareIcon, ShareIcon, button.Node);
        (icon.PictureName, icon.TakesTouches, button.Target) = ("Button_Share", false, icon);
        button.Clicked += SharePlanet;
    }

    private void AddName(string name, float top, float height, float size, float spacing)
    {
        var label = AddLabel(0, top, SafeArea.Width(), height, size, controls);
        (label.Text, label.Spacing, label.Align) = (LMLocalization.Language.Upper(name), spacing, Align.Centre);
    }

    /// <summary>The photo shows the names, and a sign in place of the buttons.</summary>
    private void SharePlanet()
    {
        buttons.IsOn = false;
        var sign = AddLabel(
            SafeArea.Width() - SignWidth - SignMargin, SafeArea.Height() - SignHeight - SignMargin, SignWidth, SignHeight, 10, SafeArea);
        (sign.Text, sign.Align) = (StringForKey("Made with Oravine"), Align.MiddleRight);
        Stage.TakePhoto();
        sign.Node.DestroyNow();
        buttons.IsOn = true;
    }

    private static Label AddLabel(float x, float y, float width, float height, float size, Node parent)
    {
        var label = UIKit.AddLabel(x, y, width, height, parent);
        Lettering.Sign.SetOn(label);
        UIKit.SetLabelSize(label, size);
        (label.IsPlain, label.TakesTouches, label.Colour) = (true, false, Tint.White);
        label.Shadow = new Shadow(Tint.Black.WithAlpha(0.8f), Blur: 4);
        return label;
    }
}
