using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>All galaxies with their worlds: what is open leads to them, what isn't tells its price.</summary>
public sealed class BundleListViewController : MenuViewController
{
    private const float Margin = 10, ListTop = 66, CollectWidth = 114, CollectHeight = 27, SignRoom = 44;

    private (float Title, float Line) sizes;

    private static Galaxies Galaxies => App.Services.Galaxies;
    private static WorldPurses Purses => new(App.Services.Games, App.Services.Fleet, () => App.CurrentGame);

    public override void GoBack() => Stage.Open<MainMenu>();

    public override bool OnBack()
    {
        if (App.CurrentGame is not null) Leave();
        else GoBack();
        return true;
    }

    protected override void OnStarted()
    {
        UIKit.FillAtUsualSize(SafeArea, isTall: true); // more of the list
        Backdrop.Sky.ShowStarsAlone();
        AddTitle("Galaxy selection");
        AddBackSign();

        var right = SafeArea.Width() - Margin;
        if (App.CurrentGame is not null)
        {
            Roads.AddCloseButton(SafeArea, Leave);
            right = SafeArea.Width() - SignRoom;
        }

        if (Purses.CanCollect) AddCollectButton(right);
        sizes = GalaxyRow.SizesFor([.. Rows()], SafeArea);
        RowsTable.Add(new(Margin, ListTop, SafeArea.Width() - 2 * Margin, SafeArea.Height() - ListTop), SafeArea,
            () => [[.. Rows().Select(row => GalaxyRow.For(row with { Sizes = sizes }))]]);
    }

    private IEnumerable<GalaxyRow> Rows() => GalaxyRules.All.Select(Row).Append(MadeUpRow());

    private void AddCollectButton(Length right)
    {
        var collect = UIKit.AddLMButton(right - CollectWidth, 16, CollectWidth, CollectHeight, SafeArea);
        UIKit.SetLabelSize(collect.Label!, 10);
        collect.Text = StringForKey("One click collection");
        collect.Clicked += () => Stage.Show(Purses.CollectGalaxies()?.Notice() ?? Collection.NoticeOfNothing());
    }

    private GalaxyRow Row(GalaxyRule galaxy)
    {
        var isOpen = Galaxies.IsOpen(galaxy.Id);
        return new GalaxyRow(galaxy.Title, galaxy.Subtitle, galaxy.Picture, GalaxyRow.LightOf(galaxy), () => [.. galaxy.Worlds.Select(Look)])
        {
            IsOpen = isOpen,
            Price = galaxy.Price,
            Credits = isOpen ? () => Purses.On(galaxy.Worlds) : null,
            Tapped = () =>
            {
                if (Galaxies.IsOpen(galaxy.Id)) Stage.Open(() => new OrbitSelectionViewController(galaxy.Id));
                else AskToUnlock(galaxy);
            },
        };
    }

    /// <summary>Free, and without an end.</summary>
    private GalaxyRow MadeUpRow() => new("RANDOM PLANETS", "worlds that nobody has ever seen, as many as you like",
        "Bundle_Random", GalaxyRow.StarLight, () => [.. App.Services.Games.GeneratedPlanets().Take(5).Select(world => Look(world.PlanetName))])
    {
        IsOpen = true,
        Tapped = Stage.Open<RandomPlanetViewController>,
    };

    /// <summary>It needs no game in play.</summary>
    private void AskToUnlock(GalaxyRule galaxy)
    {
        var price = Galaxies.PriceOf(galaxy.Id);
        var balance = App.Services.Surroundings.Account.LumoraPoints;
        var picture = App.CurrentGame?.FactionIcon() ?? "";
        if (price.Amount > balance)
        {
            Stage.InsufficientPointsPopup(
                StringForKey("This would cost %@, while you currently only have %@.", price.ToString(), price.TextOf(balance)), picture);
            return;
        }

        Stage.Show(new Popup(StringForKey("Reminder"), StringForKey("Would you like to unlock this galaxy for %@?", price.ToString()), picture, null,
            new PopupButton(StringForKey("Ok"), () =>
            {
                if (Galaxies.Unlock(galaxy.Id, price) is Purchase.PriceChanged) AskToUnlock(galaxy);
            }),
            new PopupButton(StringForKey("Cancel"))));
    }
}
