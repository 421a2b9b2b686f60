using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>Governors in every state, and what is sold of them.</summary>
internal static class GovernorPages
{
    public static readonly GalleryPage[] All =
    [
        new("Governor cards", canvas =>
        {
            GovernorPictures.Compose(canvas.Stage.Pictures);
            canvas.AddChild("Governors").Add(new GovernorsSectionViewController(Collection(), _ => { }))
                .Fill(new Rect(0, 20, canvas.Width(), canvas.Height() - 20), canvas);
        }),
        new("Governor", canvas => Open(canvas, LMGovernorType.Epic4)),
        new("Governor to unlock", canvas => Open(canvas, LMGovernorType.Common2)),
        new("Cities for a governor", canvas =>
        {
            GovernorPictures.Compose(canvas.Stage.Pictures);
            var game = Collection();
            GovernorCitiesListTableViewController.ShowCityAssignmentList(canvas.Stage, game, LMGovernor.GovernorForType(game, LMGovernorType.Epic4));
        }),
        new("Cards received", canvas =>
        {
            GovernorPictures.Compose(canvas.Stage.Pictures);
            var roster = Collection().Surroundings.Account.GovernorRoster;
            foreach (var governor in roster.Roster.Take(9)) roster.LogCardReceipt(governor, 10 - (int)governor.Type);
            GovernorsCardReceiptViewController.ShowGovernorCardReceipts(canvas.Stage, roster);
        }),
        new("Offers of governors", canvas => Sell(canvas, StorePage.Governors)),
        new("Offers of credits", canvas => Sell(canvas, StorePage.Credits)),
    ];

    private static void Open(Node canvas, LMGovernorType type)
    {
        GovernorPictures.Compose(canvas.Stage.Pictures);
        var game = Collection();
        GovernorPopup.Open(canvas.Stage, game, LMGovernor.GovernorForType(game, type), game.Surroundings.Account.GovernorRoster.Roster);
    }

    private static void Sell(Node canvas, StorePage page)
    {
        GovernorPictures.Compose(canvas.Stage.Pictures);
        var game = Collection();
        var world = game.Surroundings;
        var customer = new Customer(world, null!, () => game);
        var shelves = new StoreShelves(canvas.Stage, world, new PurchaseController(customer, world.Screens, world.Settings, world.Events,
            new DailyRewards(customer, world.Screens, world.Settings, world.Epoch, () => { }), world.Chance));
        canvas.AddChild("Shelf").Add(new StorePageCollectionViewController(() => shelves.Of(page)))
            .Fill(new Rect(10, 94, canvas.Width() - 20, canvas.Height() - 104), canvas, beside: 10);
    }

    private static LMGame Collection()
    {
        var game = ListGame.InAnyLanguage();
        foreach (var name in new[] { "Dawnreach", "Low Harbour", "Meridian Gate" })
            game.Cities.Add(new LMCity { SiteID = name, Name = name, Population = 1000 });

        var roster = game.Surroundings.Account.GovernorRoster;
        roster.Repopulate();
        (int Type, int Cards, int Level)[] found = [(0, 7, 2), (1, 1, 0), (4, 30, 3), (21, 6, 2), (27, 20, 2), (38, 400, 10), (39, 16, 3)];
        foreach (var (type, cards, level) in found) (roster.Roster[type].Shards, roster.Roster[type].Level) = (cards, level);
        roster.Roster[0].AssignToCity(game, game.Cities[0]);
        roster.Roster[38].AssignToCity(game, game.Cities[1]);
        roster.Roster[38].ActivatePower(game, shouldShowPopup: false);
        return game;
    }
}
