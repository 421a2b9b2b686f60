using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

/// <summary>Does what the guide points at, and where he is silent, what he asked for last.</summary>
internal sealed class GuidedPlayer(PlayedGame game)
{
    private const int MostActs = 200;

    private readonly Queue<string> done = new();
    private readonly Random chance = new(1);

    private LMGame World => game.World;

    /// <summary>What led to where he stands.</summary>
    public string Story => $"{game.Screen}, {World.TutorialStep}\n{string.Join("\n", done)}\nThere is: {string.Join(" | ", game.Hand.Texts())}";

    /// <summary>Plays until the tutorial has come so far. False when he has lost his way for good.</summary>
    public bool Reach(TutorialStep step)
    {
        for (var acts = 0; World.TutorialStep < step && acts < MostActs; acts++)
        {
            game.Wait(1);
            Act();
        }

        return World.TutorialStep >= step;
    }

    /// <summary>Whatever others have asked for on his screen.</summary>
    public void DeclineQuestions()
    {
        for (var questions = 0; Question is { } question && questions < 50; questions++)
        {
            game.Wait(0.6);
            var no = question is LMPermissionPopup { NoButton: { CanPress: true, Node.IsOn: true } button } ? button : null;
            if (no is null) Agree(question);
            else no.Click();
            game.Wait(0.3);
        }
    }

    private TRPopupView? Question => game.Stage.All<TRPopupView>().LastOrDefault(popup => popup is not LMMultipleMessagePopup && popup.IsActive);

    private void Act()
    {
        if (Question is { } question) Agree(question);
        else if (game.Stage.First<LMMultipleMessagePopup>() is { IsFinished: false } dialog) Tap("the guide", dialog.PopupView);
        else if (game.Stage.First<TutorialHighlight>() is { } highlight) Tap("what is pointed at", highlight.Node.FindBelow("Mark")!);
        else GoOn();
    }

    private void Agree(TRPopupView question)
    {
        var yes = question is LMPermissionPopup { YesButton: { CanPress: true } button } ? button : null;
        Note($"{yes?.Text ?? "(closes)"}, asked {question.Node.GetBelow<Label>()?.Text}");
        if (yes is not null) yes.Click();
        else game.Hand.Strike(Key.Escape);
    }

    private void GoOn()
    {
        switch (game.Screen)
        {
            case nameof(GameViewController):
                GoOnAtHome();
                break;
            case not nameof(ExamineCityViewController) when World.TutorialStep >= TutorialStep.TapResearch:
                Tap(game.Hand.Texts().Contains("X") ? "X" : "<");
                break;
            case nameof(NewCityPlacementViewController):
                Note("somewhere on the map");
                var map = game.Stage.Find("ScrollView")!.Frame.OnCanvas;
                game.Hand.Tap(new Vector2(map.X, map.Y) + new Vector2(chance.NextSingle(), chance.NextSingle()) * map.Size);
                break;
            case nameof(NewFacilityViewController):
                Tap(new[] { "Hab Unit", "Population", "<" }.First(game.Hand.Shows));
                break;
            case nameof(MinePlacementViewController):
                var slider = game.Stage.First<Slider>()!.Frame.OnCanvas;
                game.Hand.Drag(slider.Centre, new Vector2(slider.Centre.X, slider.Y));
                Tap("Establish Mine");
                break;
            case not nameof(ExamineCityViewController):
                Tap(game.Hand.Texts().Contains("X") ? "X" : "<");
                break;
            default:
                GoOnAt(game.Stage.First<ExamineCityViewController>()!.Site);
                break;
        }
    }

    private void GoOnAtHome()
    {
        var way = World.TutorialStep <= TutorialStep.UpgradingMines ? "Sites"
            : World.TutorialStep <= TutorialStep.ResearchBegun ? "Research"
            : "Culture";
        if (game.App.LastPanel == way && way == "Research") Tap("Cooling Plant");
        else if (game.App.LastPanel == way && way == "Sites") GoOnWithSites();
        else if (game.App.LastPanel == way && way == "Culture" && World.TutorialStep < TutorialStep.GoodLuck) Tap("VICTORY");
        else if (game.App.LastPanel != "") Tap("the way back", game.Stage.Find("CloseButton")!);
        else Tap(way, game.Stage.Find(HexMenuRules.All.Single(rule => rule.Panel == way).Name)!);
    }

    private void GoOnWithSites()
    {
        if (World.Cities.Count == 0) Tap("+ Found New City");
        else if (game.Hand.Shows("Examine")) Tap("Examine");
        else if (World.Cities[0].Facilities.Count < 2) Tap(World.Cities[0].Name);
        else if (World.Outposts.Count == 0) Tap("+ Found New Outpost");
        else Tap(World.Outposts[0].Name);
    }

    private void GoOnAt(LMSite site)
    {
        if (site is LMCity { Facilities.Count: < 2 }) Tap("+ Build New Facility");
        else if (site is LMOutpost { Modules.Count: 0 }) Tap("+ Build New Mine");
        else if (game.Hand.Shows("Hurry")) Tap("Hurry");
        else if (game.Hand.Shows("Under Construction")) Tap("Under Construction");
        else Tap("X");
    }

    private void Tap(string text)
    {
        Note(text);
        game.Hand.Tap(text);
    }

    private void Tap(string what, Node node)
    {
        Note(what);
        game.Hand.Tap(node);
    }

    private void Note(string act)
    {
        done.Enqueue(act);
        if (done.Count > 15) done.Dequeue();
    }
}
