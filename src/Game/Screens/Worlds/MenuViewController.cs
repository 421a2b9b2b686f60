using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>A screen between games. It has the sky to itself, and the running game lives on behind it.</summary>
public abstract class MenuViewController : ViewController, IHearsBack
{
    private const float SignSize = 44, PlateSize = 28, TitleTop = 12, TitleHeight = 32;

    private static readonly Drawing Plate = Shapes.Disc(Glass.Usual);

    /// <summary>A larger field holds nothing more than a world and the words about it.</summary>
    protected override bool HasFixedPlaces => true;

    protected MenuSky Backdrop { get; private set; } = null!;

    /// <summary>Each moves it by itself.</summary>
    protected sealed override GlobePlace? Sky => null;

    /// <summary>A step towards the title.</summary>
    public abstract void GoBack();

    /// <summary>Open popups hear of it first.</summary>
    public virtual bool OnBack()
    {
        GoBack();
        return true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Backdrop = Node.AddChild("Sky").Add<MenuSky>();
    }

    /// <summary>In capitals if its English text is.</summary>
    protected Label AddTitle(string title)
    {
        var label = UIKit.AddLabel(SignSize, TitleTop, SafeArea.Width() - 2 * SignSize, TitleHeight, SafeArea);
        (title == title.ToUpperInvariant() ? Lettering.ScreenTitleInCapitals : Lettering.ScreenTitle).SetOn(label);
        label.Text = Core.LMLocalization.StringForKey(title);
        label.Colour = Tint.White;
        label.TakesTouches = false;
        return label;
    }

    /// <param name="view">Behind it stands something bright, before which the sign needs a plate.</param>
    protected void AddBackSign(Node? view = null)
    {
        const float Margin = (SignSize - PlateSize) / 2;
        if (view is not null) UIKit.AddImage(Margin, Margin, PlateSize, PlateSize, view).Drawing = Plate;
        Roads.AddBackButton(SafeArea, GoBack);
    }

    /// <summary>As the player left it: the open game as it is now, others as they were saved, and the rest as it is found.</summary>
    protected static LineWorld Look(string world)
    {
        if (App.CurrentGame is { } open && open.PlanetName == world) return new(world, GameLook.LevelsOf(open), open.RetrogradeRotation, open.GameID);
        if (App.Services.Games.MostRecentSavedGameFromPlanet(world) is { } saved)
            return new(world, GameLook.LevelsOf(saved), saved.RetrogradeRotation, saved.GameID);

        return new(world, WorldPreset.StartOf(world), WorldPreset.Of(world)?.RetrogradeRotation == true, null);
    }
}
