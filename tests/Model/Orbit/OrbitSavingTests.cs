using Oravine.Core;

namespace Oravine.Model.Tests;

/// <summary>The program may be killed right after whatever the player did in the orbit.</summary>
public sealed class OrbitSavingTests : IDisposable
{
    private readonly Disk disk = new();
    private readonly LMGame game;

    public OrbitSavingTests()
    {
        game = disk.Game();
        (game.FactionID, game.Economy) = (LMFaction.UNSA, 0);
        Purse.Shared(game).Add(90_000);
        game.SaveGame();
    }

    private static LMSatelliteType Soletta => LMSatelliteType.Soletta;

    public void Dispose() => disk.Dispose();

    [Fact]
    public void Credits_points_and_satellites_agree_after_every_step()
    {
        Assert.Equal(Purchase.Done, game.Orbit.BeginSatelliteConstructionOfType(game, Soletta));
        Assert.Equal((50_000, 100, true, false), OnDisk());

        game.Orbit.CancelSatelliteConstructionOfType(game, Soletta);
        Assert.Equal((100_000, 100, false, false), OnDisk());

        game.Orbit.BeginSatelliteConstructionOfType(game, Soletta);
        Assert.Equal(Purchase.Done, game.Orbit.HurrySatelliteConstructionOfType(game, Soletta));
        Assert.Equal((50_000, 28, false, true), OnDisk());

        game.Orbit.OnEndEdit(game, "290,000");
        game.Orbit.SwitchSoletta(game);
        using var later = Later();
        var orbit = later.LoadGame(game.GameID)!.Game!.Orbit;
        Assert.Equal((0, 290_000), (orbit.SolettaGoal, orbit.LastSolettaGoal));
    }

    private (double Credits, int Points, bool IsBuilding, bool IsBuilt) OnDisk()
    {
        using var later = Later();
        var orbit = later.LoadGame(game.GameID)!.Game!.Orbit;
        return (later.LoadFleet()!.TotalResources, later.LoadAll().LumoraPoints, orbit.ConstructSoletta.IsActive(), orbit.HasBuiltSoletta);
    }

    /// <summary>What the next run of the program finds.</summary>
    private LMArchiver Later()
    {
        disk.Archive.Flush();
        return new(new SaveFolder(disk.Folder, disk.Clock, new Encryption()), disk.Clock, () => "device");
    }
}
