using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What the worlds have earned, in the menu's place, and the one button that brings it home.</summary>
public sealed class CollectPanel : PlanetPanel
{
    private const float Margin = 10, ButtonHeight = 36, CloseSize = 36, RowLength = 52, GlobeSize = 45, Indent = 62;

    /// <summary>Of worlds on which nobody plays.</summary>
    private static readonly Tint Dark = new(0.3f, 0.3f, 0.3f);

    public override GlobePlace Place => GlobePlace.BesideList;
    private static WorldPurses Purses => App.Services.Purses;

    protected override void Build()
    {
        var (width, buttonTop) = (Node.Width() / 2, Top - ButtonHeight - 4);
        var collect = UIKit.AddLMButton(Margin, buttonTop, width - CloseSize - 3 * Margin, ButtonHeight, Node);
        collect.Text = StringForKey("Collect");
        collect.Clicked += Collect;

        UIKit.AddSignButton("X", width - CloseSize - Margin, buttonTop, CloseSize, Node, Screen.ClosePanel);

        collect.SetEnabled(false);
        CountPurses(() =>
        {
            collect.SetEnabled(true);
            RowsTable.Add(new(0, Top + Margin / 2, width, Node.Height() - Top - Margin / 2), Node, () => [[.. Purses.Worlds().Select(Row)]]);
        });
    }

    /// <summary>Older files must be read whole for that, which would make the screen hang.</summary>
    private void CountPurses(Action counted)
    {
        var games = App.Services.Games;
        var uncounted = games.SavedGamesList().FindAll(saved => saved.Money is null);
        if (uncounted.Count == 0)
        {
            counted();
            return;
        }

        this.InBackground(() => uncounted.ConvertAll(games.ReadMoney), money =>
        {
            for (var i = 0; i < money.Count; i++) uncounted[i].Money = money[i];
            counted();
        });
    }

    private void Collect()
    {
        Stage.Show(Purses.Collect()?.Notice() ?? Collection.NoticeOfNothing());
        Screen.ClosePanel();
    }

    private static ListRow Row(WorldPurse purse)
    {
        var isPlayed = purse.Money is not null;
        return new ListRow(StringForKey(purse.World))
        {
            Key = purse.World, CanTap = false, HasFrame = isPlayed, Length = RowLength, Indent = Indent,
            Figure = purse.Money is { } money ? () => NumberText.Of(money * LMConstants.LMCurrencyModifier) : null,
            IsDim = () => !isPlayed,
            Content = new ListContent((purse.World, isPlayed), row =>
            {
                var globe = row.AddChild("Globe").Add<WorldPicture>();
                UIKit.SetToRect(Margin - 2, (RowLength - GlobeSize) / 2, GlobeSize, GlobeSize, globe.Node);
                (globe.Picture.TakesTouches, globe.Picture.Colour) = (false, isPlayed ? Tint.White : Dark);
                globe.Show(purse.World, App.Sky.LevelsOf(purse.World), App.Services.Planets);
            }),
        };
    }
}
