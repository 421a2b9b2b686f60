using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>A screen: the component at the root of a scene of its own name. Builds itself once when it starts.</summary>
public abstract class ViewController : Component
{
    protected static AppDelegate App => AppDelegate.Instance;

    /// <summary>Only screens that exist without a game open without one.</summary>
    protected static LMGame Game => App.CurrentGame ?? throw new InvalidOperationException("No game is open.");

    /// <summary>The whole field.</summary>
    protected Node Canvas { get; private set; } = null!;

    /// <summary>Where a screen places its parts.</summary>
    protected Node SafeArea { get; private set; } = null!;

    protected override void OnCreated()
    {
        Node.Frame.FillParent();
        Canvas = Node.AddChild("Canvas");
        Canvas.Add<Canvas>();
        SafeArea = Canvas.AddChild("SafeArea");
        SafeArea.Add<Canvas>();
        SafeArea.Frame.FillParent();
        if (HasFixedPlaces) UIKit.FillAtUsualSize(SafeArea, isTall: false);
    }

    /// <summary>All on it has its place in a field of the usual size.</summary>
    protected virtual bool HasFixedPlaces => false;

    /// <summary>What the model has to say would disturb now. It is shown as soon as this ends, or on the next screen.</summary>
    public virtual bool LetsPopupsWait => false;

    /// <summary>Where the planet stands behind this screen; none leaves it where it was.</summary>
    protected virtual GlobePlace? Sky => GlobePlace.Horizon;

    internal GlobePlace? OwnSky => Sky;

    /// <summary>The model changed something by this name.</summary>
    public virtual void OnNotification(string name) { }

    /// <summary>Goes back to where the player came from; by default to the planet.</summary>
    protected void Leave() => Stage.Open<GameViewController>();
}
