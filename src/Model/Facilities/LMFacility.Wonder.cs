using Oravine.Core;

namespace Oravine.Model;

public sealed partial class LMFacility
{
    /// <summary>To a level that no money buys. Whatever was being built there ends with it.</summary>
    public void BecomeWonder(LMGame game, int level)
    {
        EndConstruction(game);
        EndUpgrade(game);
        ChangeLevelMax(game, level);
        game.Surroundings.Screens.PostNotification(LMConstants.LMNotificationFacilityChanged);
    }
}
