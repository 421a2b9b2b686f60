using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What happened to the fleets of all worlds, the newest first.</summary>
public sealed class MineWarfareViewController : FleetPanel
{
    private const float Left = 86, RowHeight = 44.2f, TitleWidth = 160, Margin = 14;

    private static readonly Lettering Title = new("Montserrat-Light", 14), Words = new("Montserrat-Light", 11.5f);

    private List<FleetEvent> Events => Stage.OpenGame()!.Surroundings.Fleet.FleetData.Events;

    protected override void Build()
    {
        Node.AddChild("Carousel").Add(new ShipCarousel(Scene, new Rect(298, 5, 200, 44), () => { }));
        RowsTable.Add(new Rect(Left, SarShipScene.Top, SarShipScene.Right - Left, Node.Height() - SarShipScene.Top), Node, () => [Rows()]);
    }

    private List<ListRow> Rows() => Events.Count == 0
        ? [new ListRow(StringForKey("Nothing has happened yet.")) { CanTap = false }]
        : [.. Enumerable.Reverse(Events).Select(Row)];

    private ListRow Row(FleetEvent one) => new("")
    {
        Key = one, Length = RowHeight, CanTap = false, IsOnPlanet = true,
        Content = new ListContent(one, place =>
        {
            AddWords(one.Title(), Margin, 4, TitleWidth, 22, Title, place).Colour = Tint.White;
            AddWords(TimeOf(one), Margin, 24, TitleWidth, 16, Words, place);
            var line = UIKit.AddImage(TitleWidth + 1.5f * Margin, 8, 0.75f, RowHeight - 16, place);
            line.Colour = LMColors.LMColorBlueGlow.WithAlpha(0.4f);
            var x = TitleWidth + 2 * Margin;
            AddWords(one.Text(), x, 3, place.Width() - x - Margin, RowHeight - 6, Words, place).Colour = Tint.White;
        }),
    };

    /// <summary>With the world, when it isn't this one.</summary>
    private string TimeOf(FleetEvent one)
    {
        var (zone, language) = (App.Services.Surroundings.Clock.Zone, LMLocalization.Language);
        var time = TimeZoneInfo.ConvertTimeFromUtc(DateTime.SpecifyKind(one.Time, DateTimeKind.Utc), zone)
            .ToString($"{language.LongDate}{language.Comma}{language.ShortTime}", language.Dates);
        return one.World == Stage.OpenGame()!.PlanetName ? time : $"{StringForKey(one.World)}{language.Comma}{time}";
    }
}
