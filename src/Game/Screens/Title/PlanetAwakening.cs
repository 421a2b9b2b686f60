using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Once in a player's life, before the title: Mars comes alive in eight seconds. A tap ends it.</summary>
public sealed class PlanetAwakening(Action ended) : Component
{
    private const float Seconds = 8, SecondsBeforeVeil = 2, DegreesPerSecond = 3, Scale = 1.15f;
    private const float HintTop = 366, HintHeight = 20;

    /// <summary>Of the way that is left, with each sixtieth of a second.</summary>
    private const float VeilPace = 0.05f, NearlyThere = 0.01f;

    private WorldSphere planet = null!;
    private Image veil = null!;
    private Node hint = null!;
    private float veilGoal;
    private bool isLeaving;

    /// <param name="part">From 0, when nothing lives there, to 1.</param>
    public static PlanetLevels LevelsAt(float part) => new(
        WaterLevel: 0.613f * part - 0.343f,
        BioLevel: 0.77f * part + 0.23f,
        BioSpread: 0.58f * part + 0.18f,
        IceLevel: 1.22f - 0.25f * part,
        CloudLevel: part,
        CloudColorLevel: 0.15f * part + 0.18f);

    protected override void OnCreated()
    {
        planet = Node.AddChild("Mars").Add<WorldSphere>();
        planet.Art = AppDelegate.Instance.Services.Planets;
        planet.Populate("Mars", LevelsAt(0));
        planet.Node.Add(new GrowingPlanet(planet, Seconds, LevelsAt));
        planet.RotationSpeed = DegreesPerSecond;
        planet.Latitude = GlobePlace.Whole.Latitude;
        planet.Sun = GlobeLook.SunFrom(-50, GlobePlace.Whole.SunHeight);
        planet.Resize(Scale);

        Frame.FillParent();
        veil = Node.Add<Image>();
        veil.Colour = Tint.Black;
        Node.Add<TRButton>().Clicked += Leave;

        var words = UIKit.AddLabel(0, HintTop, Frame.Width, HintHeight, Node);
        words.Text = StringForKey("(Tap to Continue)");
        words.TakesTouches = false;
        Lettering.Dialog.SetOn(words);
        hint = words.Node;
        Run(UIKit.FadeIn(hint, 1, Seconds, null));
    }

    protected override void OnBeat() => veil.Colour = Tint.Black.WithAlpha(float.Lerp(veil.Colour.A, veilGoal, VeilPace));

    private void Leave()
    {
        if (isLeaving) return;
        isLeaving = true;
        Run(UIKit.FadeOut(hint, 0.3f, 0, shouldDestroy: true, null));
        Run(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(SecondsBeforeVeil);
            veilGoal = 1;
            yield return Wait.Until(() => veil.Colour.A > 1 - NearlyThere);
            planet.Node.Destroy();
            veil.TakesTouches = false;
            ended();
            veilGoal = 0;
            yield return Wait.Until(() => veil.Colour.A < NearlyThere);
            Node.Destroy();
        }
    }
}
