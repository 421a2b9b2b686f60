using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The cities to one of which a governor shall go, each with the one who serves it now.</summary>
public sealed class GovernorCitiesListTableViewController(LMGame game, LMGovernor governor, Action done) : LMBaseTableViewController
{
    private const float WidthPart = 0.5f, Margin = 10, HeadSize = 40, HeadMargin = 2, ButtonWidth = 150, SmallestHeight = 150;

    /// <summary>A popup as high as its cities need.</summary>
    public static void ShowCityAssignmentList(Stage stage, LMGame game, LMGovernor governor)
    {
        var cities = game.AllCitiesAndMoons(onlySettledMoons: true).Count;
        var wanted = FilledPopups.FrameHeight + cities * (ListRow.UsualLength + TableView.Gap);
        var size = (stage.ScreenWidth("SafeArea") * WidthPart, Math.Clamp(wanted, SmallestHeight, stage.ScreenHeight("SafeArea") - Margin));
        var popup = stage.ShowFilled(new Popup(StringForKey("Select City"), "", Buttons: new PopupButton(StringForKey("Cancel"))) { Size = size },
            ButtonWidth, out var room);
        if (cities == 0)
        {
            var none = UIKit.AddLabel(0, 0, room.Width(), room.Height(), room, Lettering.Dialog);
            none.Text = StringForKey("No cities available");
            return;
        }

        var list = room.AddChild("Cities").Add(new GovernorCitiesListTableViewController(game, governor, () => popup.DismissPopupAnimated(true)));
        list.SetupTableView(0, 0, room.Width(), room.Height(), room);
    }

    /// <summary>Why nobody can be sent there.</summary>
    public static void TellOfEmptyCity(Stage stage, LMCity city) => stage.Show(new Popup(
        StringForKey("City Abandoned"),
        StringForKey("%@ is an abandoned city, with zero population and no functional facilities.\n\nPlease restart the city by building a new Hab "
            + "before assigning a governor there.", city.Name), "Icon_Government"), LMColors.LMColorBlueGlow);

    protected override IEnumerable<IReadOnlyCollection<ListRow>> Sections() => [game.AllCitiesAndMoons(onlySettledMoons: true).ConvertAll(RowOf)];

    private ListRow RowOf(LMCity city)
    {
        var present = city.Governor(game);
        var isFree = present.Type == LMGovernorType.Unknown;

        // All names are of one size, whether somebody stands below or not.
        return new ListRow(() => isFree ? "" : city.Name)
        {
            Key = city,
            Subtitle = isFree ? null : () => StringForKey(present.Rule.Name),
            Content = new ListContent((city.Name, present), place =>
            {
                if (isFree) AddName(city, place);
                else AddHead(present, place);
            }),
            Tapped = () =>
            {
                if (governor.AssignToCity(game, city) == GovernorObstacle.EmptyCity) TellOfEmptyCity(Stage, city);
                else done();
            },
        };
    }

    private static void AddName(LMCity city, Node place)
    {
        var name = UIKit.AddLabel(Margin, 0, place.Width() - 2 * Margin, place.Height(), place, Lettering.RowTitle);
        (name.IsPlain, name.Align, name.Colour, name.TakesTouches, name.Text) = (true, Align.MiddleLeft, Tint.White, false, city.Name);
    }

    private static void AddHead(LMGovernor governor, Node place)
    {
        var head = UIKit.AddImage(place.Width() - HeadSize - HeadMargin, HeadMargin, HeadSize, HeadSize, place);
        (head.PictureName, head.TakesTouches) = (governor.Portrait(), false);
    }
}
