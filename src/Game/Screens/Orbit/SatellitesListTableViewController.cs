using Oravine.Core;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Moons, satellites and the parts of the alien ship.</summary>
public sealed class SatellitesListTableViewController(LMGame game, Action<object> chosen) : LMBaseTableViewController
{
    /// <summary>The one whose panel is open: its row stays lit.</summary>
    public object? Selected { get; set; }

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections()
    {
        yield return
        [
            ListRow.Heading(StringForKey("Natural Satellites"), StringForKey("Establish lunar cities for your citizens."), "Icon_Moon"),
            .. game.Orbit.Moons.Select(Moon),
            .. game.Orbit.Moons.Count == 0 ? new[] { new ListRow(StringForKey("(No Moons)")) { IsDim = () => true, CanTap = false } } : [],
        ];
        yield return
        [
            ListRow.Heading(StringForKey("Artificial Satellites"), StringForKey("Massive projects with enormous benefits."), "Icon_Satellites"),
            .. LMOrbit.ListedSatellites(game).Select(Satellite),
        ];
        if (!game.HasFoundRezozozid()) yield break;
        yield return
        [
            ListRow.Heading(StringForKey("Rezozozid"), StringForKey("An alien mothership with incredible abilities."), "Icon_Rezozozid"),
            .. RezozozidModules.All.Select(Module),
        ];
    }

    private ListRow Moon(LMMoon moon) => Row(moon, moon.Name) with
    {
        Subtitle = () => StringForKey("pop. %@", LMConstants.LMFormatPopulation(moon.Population)),
    };

    private ListRow Satellite(LMSatelliteType type) => Row(type, StringForKey(type.Rule().Name)) with
    {
        Subtitle = () => StringForKey(type.Rule().Tagline),
        IsDim = () => !game.Orbit.HasBuiltSatelliteOfType(type),
    };

    private ListRow Module(RezozozidModule module) => game.HasUnlockedModule(module.Type)
        ? Row(module.Type, StringForKey(module.Name)) with
        {
            Subtitle = () => StringForKey(module.Tagline), Icon = $"Rezozozid_{(int)module.Type}",
        }
        : Row(module.Type, StringForKey("(empty slot)")) with { IsDim = () => true, Icon = "Icon_Rezozozid" };

    private ListRow Row(object key, string title) => new(title)
    {
        Key = key, IsChosen = () => key.Equals(Selected), Tapped = () => chosen(key),
    };
}
