using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The planet from space, one site in its middle. A day passes there in less than a minute, from the morning on.</summary>
/// <param name="goBack">To the screen of the site.</param>
public sealed class FromOrbitViewController(LMSite site, Action goBack) : ViewController, IHearsBack
{
    private const float RotationSpeed = 8, Morning = 65, SunFollows = 4;
    private const float SecondsInSight = 2, SecondsToFade = 1;
    private const float ButtonSize = 44, ShareIcon = 22, NamesHeight = 65, ShadeHeight = 90, SiteHeight = 30, PlanetHeight = 24;

    private readonly LMGame game = Game;
    private readonly float sunBefore = App.Sky.SunAngle;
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
        var planet = UIKit.AddIconButton(0, 0, 0, 0, SafeArea);
        planet.Node.Add(new WholeWindow());
        planet.Clicked += ShowControls;
        controls = SafeArea.AddChild("Controls");
        controls.Frame.FillParent();
        fading = controls.GetOrAdd<Group>();
        AddShade();
        buttons = controls.AddChild("Buttons");
        buttons.Frame.FillParent();
        UIKit.AddSignButton("X", SafeArea.Width() - ButtonSize, 0, ButtonSize, WindowCorner.Of(buttons, 1, 1), goBack);
        UIKit.AddIconButton(0, 0, ButtonSize, "Button_Share", ShareIcon, WindowCorner.Of(buttons, 0, 1)).Clicked += SharePlanet;
        var (foot, top) = (WindowCorner.Of(controls, 0.5f, 0), SafeArea.Height() - NamesHeight);
        AddName(site.Name, top, SiteHeight, 24, spacing: 5, foot);
        AddName(game.LocalizedPlanetName(), top + SiteHeight, PlanetHeight, 15, spacing: 2, foot);
        ShowControls();
    }

    /// <summary>The other screens show the planet at their own time of day.</summary>
    protected override void OnDestroyed() => App.Sky.Return(sunBefore);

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

    /// <summary>The names may lie on the bright edge of the planet.</summary>
    private void AddShade()
    {
        var window = controls.AddChild("Shade");
        window.Add(new WholeWindow());
        var shade = window.AddChild("Image").Add<Image>();
        (shade.Colour, shade.ColourBelow, shade.TakesTouches) = (Tint.Clear, Tint.Black.WithAlpha(0.8f), false);
        (shade.Frame.AnchorMin, shade.Frame.AnchorMax, shade.Frame.Pivot) = (Vector2.Zero, Vector2.UnitX, Vector2.Zero);
        (shade.Frame.Position, shade.Frame.Extra) = (Vector2.Zero, new(0, ShadeHeight));
    }

    private void AddName(string name, Length top, float height, float size, float spacing, Node foot)
    {
        var label = UIKit.AddLabel(0, top, SafeArea.Width(), height, foot, Lettering.Sign);
        UIKit.SetLabelSize(label, size);
        (label.Text, label.Spacing, label.Align) = (LMLocalization.Language.Upper(name), spacing, Align.Centre);
        (label.IsPlain, label.TakesTouches, label.Colour) = (true, false, Tint.White);
        label.Shadow = new Shadow(Tint.Black.WithAlpha(0.8f), Blur: 4);
    }

    /// <summary>The photo shows the names, and a sign in place of the buttons.</summary>
    private void SharePlanet()
    {
        buttons.IsOn = false;
        var sign = PhotoSign.Add(SafeArea);
        Stage.TakePhoto();
        sign.DestroyNow();
        buttons.IsOn = true;
    }
}
