using Oravine.Model;

namespace Oravine.Game;

// The sky before a game begins: any world, or the stars alone.
public sealed partial class PlanetView
{
    /// <summary>A world that the player only looks at, until <see cref="ShowGame"/>. No place of its map is held any more.</summary>
    /// <param name="gameID">Of a game whose ground may have changed.</param>
    public void ShowWorld(string world, PlanetLevels levels, bool isRetrograde, string? gameID = null)
    {
        (Game, longitudeWanted) = (null, null);
        Globe.Sites = [];
        Globe.Populate(world, levels, isRetrograde, gameID);
        LightUp(world);
        companion.Node.IsOn = false;
        Fill(true);
    }

    /// <param name="isLong">Nobody goes straight back to the last world: what it needs is free for others.</param>
    public void ShowStarsAlone(bool isLong = false)
    {
        Game = null;
        if (isLong)
        {
            Globe.Clear();
            Ships.Rest();
        }

        companion.Node.IsOn = false;
        Fill(false);
        MoveTo(new GlobePlace(default, 1, Latitude: 0, SunHeight: 0));
    }

    /// <param name="game">None as long as the player has no game open: then the last world stays.</param>
    public void ShowGame(LMGame? game)
    {
        Game = game;
        Fill(true);
        if (game is not null) companion.ShowFrom(game.PlanetName, LevelsOf);
    }

    private void LightUp(string world)
    {
        sun.Colour = SunFlare.ColourOver(world);
        redGlow.Node.IsOn = RedGlow.IsOver(world);
    }

    private void Fill(bool hasPlanet) => Globe.IsEnabled = sun.IsEnabled = redGlow.IsEnabled = hasPlanet;
}
