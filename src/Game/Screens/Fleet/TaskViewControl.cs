/*
 * Shows what the ship in Scene.Shown is doing or could do. The carousel calls Show for the first
 * ship and after each turn, and Show rebuilds the content in one of three forms: the clock of a
 * running mission, the guard's defence style, or a choice of mission with its facts and the button
 * to set out. Settle looks in repeatedly and rebuilds when the ship has left or returned. Inside
 * the content, callbacks read the mission and the fleet's record each frame, so a new choice needs
 * no rebuild.
 */
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Sends a warship on a mission, counts the hours until it is back, and tells the guard ship how to defend the planet.</summary>
public sealed class TaskViewControl : FleetPanel
{
    private const float Left = WarshipViewControl.Left, Width = WarshipViewControl.Width;
    /// <summary>
    /// From top to bottom the cards take 60 to 196, the choice 206 to 234, the facts 246 to 322 and
    /// the button 336 to 376, which is the scene's foot. Changing one height means moving what
    /// stands below it.
    /// </summary>
    private const float CardWidth = 198, CardHeight = 136, ChoiceTop = 206, ChoiceHeight = 28, FactsTop = 246, FactsHeight = 76, ButtonTop = 336;

    private static readonly Lettering Caption = new("Montserrat-Light", 11), Figure = new("Montserrat-Light", 12.5f);

    /// <summary>
    /// Belongs to the panel and not to a ship, so the choice stays when the carousel turns and
    /// starts again at Pirates in a new panel.
    /// </summary>
    private FleetMissionKind mission = FleetMissionKind.Pirates;
    private ShipCarousel carousel = null!;
    private Node? content;
    /// <summary>
    /// Whether the present content was built for a ship on a mission. Settle compares it with the
    /// ship's real state.
    /// </summary>
    private bool wasAway;

    // From when the panel was opened: a picture isn't painted anew every day.
    private (string Name, PlanetLevels Levels) world;

    /// <summary>
    /// Looked up at each use, so callbacks made for one ship follow Scene.Shown without being made
    /// again.
    /// </summary>
    private Warship Ship => Fleet.Record.Ship(Scene.Shown);
    private FleetMissionKind OtherMission => mission == FleetMissionKind.Planet ? FleetMissionKind.Pirates : FleetMissionKind.Planet;
    private DefenseStyle OtherStyle => Fleet.Record.Style == DefenseStyle.Aggressive ? DefenseStyle.Moderate : DefenseStyle.Aggressive;

    protected override void Build()
    {
        // World must be filled before the carousel is made, because the carousel's first Show
        // builds cards that read it.
        var planet = Stage.OpenGame()!.PlanetName;
        world = (planet, App.Sky.LevelsOf(planet));
        carousel = Node.AddChild("Carousel").Add(new ShipCarousel(Scene, WarshipViewControl.ShipPlace, Show));
        // Set each frame because every turn of the carousel brings a new picture, which knows
        // nothing of the old one's dimming.
        Node.EachMoment(() => carousel.IsDim = !Ship.IsOwned || Ship.Mission is not null);
        Repeat(nameof(Settle), 1, 1, Settle);
    }

    /// <summary>
    /// Settling comes first, so that a change it makes to the mission is seen in the same pass. The
    /// test for null binds tighter than the inequality: wasAway is compared with whether a mission
    /// exists now, which catches both departure and return.
    /// </summary>
    private void Settle()
    {
        if (Fleet.Settle(Scene.Shown) is { } done) Scene.Tell(done.Text(), done.Title());
        if (wasAway != Ship.Mission is not null) Show();
    }

    private void Show()
    {
        // The callbacks of the old content sit on nodes below it and go with it. Left in place,
        // old and new content would lie on top of each other.
        content?.DestroyNow();
        content = Node.AddChild("Task");
        content.Frame.FillParent();
        wasAway = Ship.Mission is not null;
        Scene.SetTitle(LMLocalization.Language.Upper(wasAway ? StringForKey("On a Mission") : Ship.Rule.LocalizedName),
            WarshipViewControl.ShipPlace.Centre.X, 340);

        // A running mission takes the whole column, and the early return keeps cards, choices and
        // the button away from it.
        if (Ship.Mission is { } running)
        {
            var place = content.AddChild("Running");
            UIKit.SetToRect(Left, SarShipScene.Top, Width, SarShipScene.Foot - SarShipScene.Top, place);
            place.Add<Image>().Colour = Tint.Hex(0x03060D, 0.85f);
            AddSky(0, 0, Width, place.Height(), place).Show(MissionPictures.Running(Ship.Rule.Kind, running.Kind));
            place.AddChild("Clock").Add(new MissionClock(running));
            place.AddOutline(LMColors.LMColorBlueGlow.WithAlpha(0.55f));
            return;
        }

        AddCards();
        if (Ship.Rule.IsGuard) AddDefense();
        else AddMission();
    }

    /// <summary>The other one looks out behind the one that is chosen.</summary>
    private void AddCards()
    {
        // Added first, so the chosen card covers it. It spans about 527 to 710 and the chosen one
        // 484 to 682, which leaves a strip of 28 in sight on the right. Its height of 125.8,
        // started 5 lower, leaves about 5 above and below.
        AddCard(Left + Width - CardWidth * 0.925f, SarShipScene.Top + 5, CardWidth * 0.925f, CardHeight * 0.925f, isChosen: false);
        AddCard(Left, SarShipScene.Top, CardWidth, CardHeight, isChosen: true);
    }

    private void AddCard(float x, float y, float width, float height, bool isChosen)
    {
        var card = UIKit.AddIconButton(x, y, width, height, content!);
        card.Node.Add<Clip>();
        var night = UIKit.AddImage(0, 0, width, height, card.Node);
        (night.Colour, night.TakesTouches) = (Tint.Hex(0x03060D), false);
        var sky = AddSky(0, 0, width, height, card.Node);
        var sign = UIKit.AddDrawing(MissionSigns.Shield, 0, 0, width, height, card.Node);
        // The two cards keep their places and isChosen never changes for them. A switch of style
        // or mission swaps what they show, and the guard's style or another ship's mission is
        // picked anew each frame.
        card.Node.EachMoment(() =>
        {
            var (style, task) = isChosen ? (Fleet.Record.Style, mission) : (OtherStyle, OtherMission);
            sky.Show(Ship.Rule.IsGuard ? MissionPictures.Of(style, world.Name, world.Levels) : MissionPictures.Of(Ship.Rule.Kind, task));
            var drawing = Ship.Rule.IsGuard ? MissionSigns.Of(style) : MissionSigns.Of(Ship.Rule.Kind, task);
            // Some choices have no sign. The node is switched off for these, and the drawing is
            // set to null with it.
            sign.Node.IsOn = drawing is not null;
            sign.Drawing = drawing;
        });
        if (!isChosen)
        {
            var shade = UIKit.AddImage(0, 0, width, height, card.Node);
            (shade.Colour, shade.TakesTouches) = (Tint.Black.WithAlpha(0.45f), false);
        }

        card.Node.AddOutline(LMColors.LMColorBlueGlow.WithAlpha(isChosen ? 1 : 0.5f));
        // A tap on either card goes to the other option. Only the state is changed here; the
        // callbacks above then swap the pictures.
        card.Clicked += () =>
        {
            if (Ship.Rule.IsGuard) Fleet.Defend(OtherStyle);
            else mission = OtherMission;
        };
    }

    private void AddDefense()
    {
        content!.AddChild("DefenseStyle").Add(new DefenseStyleViewControl(Fleet, new Rect(Left, ChoiceTop, Width, ChoiceHeight)));
        var plate = AddPlate(Left, FactsTop, Width, SarShipScene.Foot - FactsTop, content!).Node;
        var words = Prefabs.ScrollTextView(plate);
        UIKit.SetToRect(14, 10, Width - 28, plate.Height() - 16, words.Node);
        words.Label.Colour = Tint.White;
        words.Label.Following(() => StringForKey(Fleet.Record.Style == DefenseStyle.Aggressive
            ? "The Creator attacks every pirate and lets nobody through, whatever that costs it. In the end it may be a wreck, and the planet "
                + "without a guard."
            : "The Creator keeps out of the worst. Pirates take a small part of what our planet has earned, and do little damage to the ship."));
    }

    private void AddMission()
    {
        var place = content!.AddChild("Choice");
        UIKit.SetToRect(Left, ChoiceTop, Width, ChoiceHeight, place);
        // The order matters: index 0 is Planet and 1 is Pirates in both of the mappings below.
        var choice = place.Add(new PictureChoice(("Planet", Ship.Rule.Kind == WarshipKind.Watcher ? "SpaceExploration" : "GrabPlanet"),
            ("Pirates", Ship.Rule.Kind == WarshipKind.Watcher ? "Expedition" : "SnatchPirates")));
        choice.Chosen += index => mission = index == 0 ? FleetMissionKind.Planet : FleetMissionKind.Pirates;
        // The cards change the mission too, so the row has to follow it. Light raises no Chosen,
        // so this can't run in a circle. It also corrects the row's own start at 0 when the
        // mission is Pirates.
        place.EachMoment(() => choice.Light(mission == FleetMissionKind.Planet ? 0 : 1));

        var plate = AddPlate(Left, FactsTop, Width, FactsHeight, content!).Node;
        List<Label> captions = [], figures = [];
        // The shares 0.22, 0.22, 0.26 and 0.3 add up to 1. Whoever widens one column must narrow
        // another.
        AddFact(0, 0.22f, "Risk", null, () => FleetMissionRules.Risk(Scene.Shown, mission));
        AddFact(0.22f, 0.22f, "Overall", null, () => FleetMissionRules.Overall(Scene.Shown, mission));
        AddFact(0.44f, 0.26f, "LP", () =>
        {
            var (least, most) = FleetMissionRules.Promise(Ship, mission, Fleet.Record.Camp);
            return $"{NumberText.Of(least)} – {NumberText.Of(most)}";
        });
        AddFact(0.7f, 0.3f, "Time", () => $"{mission.Hours():00}:00:00");
        Lettering.MakeEven([.. captions]);

        var go = UIKit.AddButtonOnPlanet(Left, ButtonTop, Width, SarShipScene.Foot - ButtonTop, content!);
        go.Text = StringForKey("Set Out");
        go.Clicked += StartGoToWar;
        // The lock follows the fleet's answer each frame. StartGoToWar asks the same question
        // again, and there the answer becomes the words of the popup.
        go.Node.EachMoment(() => go.IsLocked = Fleet.WhyNotSetOut(Scene.Shown) is not null);

        // A column gets a text, a grade or both. With a width of 226 the inner 218 is shared out:
        // "Time" starts at 4 + 0.7 * 218 = 156.6 and is 65.4 wide, so it ends at 222, 4 short of
        // the edge.
        void AddFact(float from, float part, string caption, Func<string>? figure, Func<char>? grade = null)
        {
            var (x, width) = (4 + from * (Width - 8), part * (Width - 8));
            captions.Add(AddWords(StringForKey(caption), x, 9, width, 20, Caption, plate, Align.Centre));
            if (figure is not null)
            {
                var value = AddWords("", x, 34, width, 26, Figure, plate, Align.Centre).Following(figure);
                value.Colour = Tint.White;
                figures.Add(value);
            }

            if (grade is null) return;
            var sign = UIKit.AddImage(x + (width - 24) / 2, 35, 24, 24, plate);
            // The grade is part of the picture's name: 'A' would give "scoreA". Each grade that
            // the rules can return needs such a picture.
            plate.EachMoment(() => sign.PictureName = $"score{grade()}");
        }
    }

    private void StartGoToWar()
    {
        if (Fleet.WhyNotSetOut(Scene.Shown) is { } reason)
        {
            Scene.Tell(reason);
            return;
        }

        Fleet.SetOut(Scene.Shown, mission);
        // Read now and not inside the lambda, so the next screen gets the ship that was sent,
        // whatever Scene.Shown says when the lambda runs.
        var (kind, level) = (Scene.Shown, Ship.Level);
        Stage.Open(() => new GoToWarViewController(kind, level));
    }
}
