/*
 * Passes the game on to each facility of the city.
 */
namespace Oravine.Model;

public partial class LMCity : IPartOfGame
{
    public void Attach(LMGame game)
    {
        foreach (var facility in Facilities) facility.Attach(game);
    }
}
