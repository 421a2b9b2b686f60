using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game.Tests;

[Collection("Languages")]
public sealed class PopupTests : IDisposable
{
    private readonly Headless ui;

    public PopupTests()
    {
        GalleryPage.Speak("English");
        ui = Headless.Open(new GalleryPage("Empty", _ => { }).Open);
    }

    private Hand Hand => ui.Hand;
    private Stage Stage => ui.Stage;

    public void Dispose() => ui.Dispose();

    [Fact]
    public void An_answer_counts_once_and_not_right_after_the_popup_has_opened()
    {
        var answers = 0;
        Ask(() => answers++);

        Hand.Wait(0.2);
        Hand.Tap("Yes");
        Assert.Equal(0, answers);
        Assert.True(Hand.Shows("Sure?"));

        Hand.Wait(0.5);
        Hand.Tap("Yes");
        Hand.Tap(Stage.Find("yesButton")!);
        Assert.Equal(1, answers);

        Hand.Wait(0.2);
        Assert.False(Hand.Shows("Sure?"));
    }

    [Fact]
    public void A_double_click_does_not_answer_what_waits_behind()
    {
        var answers = 0;
        Ask(() => answers++);
        var news = Stage.Show(new Popup("News", "", "", null, new PopupButton("Ok")));
        Hand.Wait(0.6);

        Hand.Tap("Ok");
        Hand.Wait(0.2);
        Assert.False(news.IsAlive);
        Hand.Tap("Yes");
        Assert.Equal(0, answers);

        Hand.Wait(0.6);
        Hand.Tap("Yes");
        Assert.Equal(1, answers);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    [InlineData(false, true)]
    public void News_that_come_during_a_press_or_right_before_it_leave_the_click_alone(bool isPressedFirst, bool leadsAway)
    {
        var clicks = 0;
        var button = UIKit.AddLMButton(10, 10, 100, 34, Stage.GetCanvas("Canvas")!.Node);
        button.Clicked += () => clicks++;
        if (leadsAway) button.Clicked += () => Stage.Scenes.Load("Test");
        Hand.Wait(1);
        var middle = button.Node.Frame.OnCanvas.Centre;
        Stage.Input.ReportMove(Stage.Screen.ToPixels(middle + new Vector2(40, 0))); // on its way
        Hand.Wait(0.1);

        if (isPressedFirst) Hand.Press(middle);
        new GameScreens(Stage).Show(new Popup("News", ""));
        Hand.Wait(0.3);
        if (!isPressedFirst) Hand.Press(middle);
        Hand.Wait(0.3);
        Hand.Release(middle);
        Hand.Wait(0.6);
        Assert.Equal((1, true), (clicks, Hand.Shows("News")));

        Hand.Tap(middle);
        Hand.Wait(0.2);
        Assert.Equal((1, false), (clicks, Hand.Shows("News")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_second_of_two_clicks_on_a_popup_does_nothing_behind_it(bool isChecked)
    {
        var clicks = 0;
        var button = UIKit.AddLMButton(0, 0, Stage.ScreenWidth(), Stage.ScreenHeight(), Stage.GetCanvas("Canvas")!.Node);
        button.Clicked += () => clicks++;
        var popup = (LMPermissionPopup)Stage.Show(new Popup("News", "", Buttons: new PopupButton("Ok")));
        if (isChecked) popup.SetYesCheck(() => true);
        Hand.Wait(1);
        var answer = popup.YesButton.Node.Frame.OnCanvas.Centre;

        foreach (var (wait, expected) in new[] { (0.2, 0), (0.4, 0), (0.1, 1) })
        {
            Hand.Tap(answer);
            Hand.Wait(wait);
            Assert.Equal((expected, false), (clicks, Hand.Shows("News")));
        }
    }

    [Fact]
    public void A_double_click_on_news_does_not_pass_through_what_has_just_come_behind_it()
    {
        var clicks = 0;
        var button = UIKit.AddLMButton(0, 0, Stage.ScreenWidth(), Stage.ScreenHeight(), Stage.GetCanvas("Canvas")!.Node);
        button.Clicked += () => clicks++;
        var screens = new GameScreens(Stage);
        foreach (var title in new[] { "Read", "New" })
        {
            Hand.Wait(1);
            screens.Show(new Popup(title, "", "", null, new PopupButton("Ok")));
        }

        Hand.Wait(0.2);
        Hand.Tap("Ok");
        Hand.Wait(0.2);
        Hand.Tap("Ok");
        Assert.Equal((0, false, true), (clicks, Hand.Shows("Read"), Hand.Shows("New")));
    }

    /// <summary>The "Ok" of news lies where a question has its answer, and nobody could tell which was meant.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_click_right_after_news_answers_nothing_behind_it(bool isForm)
    {
        var answers = 0;
        var screens = new GameScreens(Stage);
        Hand.Wait(1);
        if (isForm) Ask(() => answers++);
        else Stage.Show(new Popup("Sure?", "", "", null, new PopupButton("Yes", () => answers++), new PopupButton("No")));
        Hand.Wait(1);
        screens.Show(new Popup("News", ""));
        Hand.Wait(0.3);
        Assert.Equal(isForm, Hand.Shows("News")); // a question is answered first

        Hand.Tap(Stage.Find("yesButton")!.Frame.OnCanvas.Centre);
        Hand.Wait(0.3);
        Assert.Equal((isForm ? 0 : 1, true), (answers, Hand.Shows("News")));
    }

    [Fact]
    public void News_that_nobody_could_read_come_again_where_they_do_not_disturb()
    {
        Stage.Scenes.Add("Film", root => root.AddChild("Film").Add<Film>());
        Stage.Scenes.Add("Slow", root =>
        {
            new GalleryPage("", _ => { }).Open(root);
            ui.Clock.Advance(TimeSpan.FromSeconds(1));
        });
        var button = UIKit.AddLMButton(10, 10, 100, 34, Stage.GetCanvas("Canvas")!.Node);
        button.Clicked += () => Stage.Scenes.Load("Film");
        Hand.Wait(1);
        var screens = new GameScreens(Stage);
        screens.Show(new Popup("Second", ""));
        screens.Show(new Popup("First", "", "", null, new PopupButton("Go", () => Stage.Scenes.Load("Test"))));
        Hand.Wait(0.2);

        Stage.Input.ReportMove(Stage.Screen.ToPixels(button.Node.Frame.OnCanvas.Centre));
        Stage.Input.ReportPress();
        Stage.Input.ReportRelease();
        Hand.Wait(1);
        Assert.Equal(("Film", false), (Stage.Scenes.Active, Hand.Shows("First")));

        Stage.Scenes.Load("Slow");
        Hand.Wait(0.1);
        Hand.Tap("Go");
        Assert.Equal("Slow", Stage.Scenes.Active);

        Hand.Wait(0.6);
        Hand.Tap("Go");
        Hand.Wait(0.6);
        Assert.Equal(("Test", false, true), (Stage.Scenes.Active, Hand.Shows("First"), Hand.Shows("Second")));

        Stage.Scenes.Load("Slow");
        Hand.Wait(0.6);
        Assert.False(Hand.Shows("Second"));
    }

    [Fact]
    public void News_swept_away_during_a_press_are_never_seen()
    {
        var news = new Popup("News", "");
        Hand.Press(new Vector2(300, 300));
        Stage.Show(news);
        Hand.Wait(0.1);

        Stage.Dismiss(news);
        Hand.Wait(0.02);
        Assert.False(Hand.Shows("News"));
        Hand.Release(new Vector2(300, 300));
        Assert.False(Hand.Shows("News"));
    }

    [Fact]
    public void A_press_before_a_question_can_be_read_does_not_answer_it()
    {
        var answers = 0;
        Ask(() => answers++);
        Hand.Wait(0.3);
        var yes = Stage.Find("yesButton")!.Frame.OnCanvas.Centre;

        Hand.Press(yes);
        Hand.Wait(0.3);
        Hand.Release(yes);
        Assert.Equal(0, answers);

        Hand.Tap(yes);
        Assert.Equal(1, answers);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void News_get_nothing_of_what_is_typed_and_then_it_goes_on(bool inPopup)
    {
        var field = Prefabs.InputField(inPopup ? Ask(() => { }).PopupView : Stage.GetCanvas("Canvas")!.Node);
        field.Focus();
        Hand.Type("New");
        Stage.Show(new Popup("News", "", "", null, new PopupButton("Ok")));
        Hand.Wait(0.6);
        Hand.Type("s");

        Hand.Tap("Ok");
        Hand.Wait(0.2);
        Hand.Type(" York");

        Assert.Equal("New York", field.Text);
    }

    [Fact]
    public void A_field_reached_behind_news_waits_until_they_are_read()
    {
        var field = Prefabs.InputField(Stage.GetCanvas("Canvas")!.Node);
        Hand.Wait(1);
        new GameScreens(Stage).Show(new Popup("News", ""));
        Hand.Wait(0.2);
        Hand.Tap(field.Node);
        Hand.Wait(0.6);
        Hand.Type("New");

        Hand.Tap("News");
        Hand.Wait(0.2);
        Hand.Type("York");

        Assert.Equal("York", field.Text);
    }

    [Fact]
    public void A_form_opened_by_the_click_that_news_waited_for_is_written_into()
    {
        InputField? field = null;
        var button = UIKit.AddLMButton(10, 10, 100, 34, Stage.GetCanvas("Canvas")!.Node);
        button.Clicked += () =>
        {
            field = Prefabs.InputField(Ask(null).PopupView);
            field.Focus();
        };
        Hand.Wait(0.1);
        var middle = button.Node.Frame.OnCanvas.Centre;

        Hand.Press(middle);
        Stage.Show(new Popup("News", ""));
        Hand.Release(middle);
        Hand.Type("York");

        Assert.Equal("York", field?.Text);
    }

    [Fact]
    public void An_answer_that_fails_closes_the_popup_all_the_same()
    {
        ui.ExpectsFaults = true;
        Ask(() => throw new InvalidOperationException("The answer fails"));
        Hand.Wait(0.6);

        Hand.Tap("Yes");
        Hand.Wait(0.2);

        Assert.Null(Stage.First<TRPopupView>());
    }

    [Fact]
    public void Beside_a_popup_a_tap_or_escape_closes_it_without_an_answer()
    {
        var answers = 0;
        var question = Ask(() => answers++);
        Hand.Wait(0.6);
        Hand.Tap(new Vector2(5, 5));
        Hand.Wait(0.2);
        Assert.False(question.IsAlive);

        question = Ask(() => answers++);
        question.SetDismissable(false);
        Hand.Wait(0.6);
        Hand.Strike(Key.Escape);
        Hand.Wait(0.2);
        Assert.True(question.IsAlive);

        question.SetDismissable(true);
        Hand.Strike(Key.Escape);
        Hand.Wait(0.2);
        Assert.False(question.IsAlive);
        Assert.Equal(0, answers);
    }

    [Fact]
    public void What_is_told_while_a_scene_goes_stands_in_front_of_the_next_one()
    {
        Stage.Scenes.Add("Next", root =>
        {
            var canvas = root.AddChild("Canvas");
            canvas.Add<Canvas>();
            canvas.Add<LateCover>();
        });
        Stage.Scenes.Load("Next");
        Stage.Show(new Popup("News", ""));
        Hand.Wait(0.8);

        Hand.Tap("News");
        Hand.Wait(0.2);

        Assert.False(Hand.Shows("News"));
    }

    [Fact]
    public void Names_with_tags_are_shown_as_players_typed_them()
    {
        Stage.Show(new Popup("News", "The <size=90>Rome</size> Hab Unit costs 250,000\u00A0Credits."));

        var letters = Stage.First<LMPopup>()!.SummaryLabel.Layout.Letters.Replace("\u2060", "");
        Assert.Equal("The <size=90>Rome</size> Hab Unit costs 250,000\u00A0Credits.", letters);
    }

    [Fact]
    public void The_newest_popup_is_in_front_unless_another_one_stays_there()
    {
        Stage.Show(new Popup("First", ""));
        Stage.Show(new Popup("Second", ""));
        Hand.Wait(0.6);
        Hand.Tap("Second");
        Hand.Wait(0.2);
        Assert.False(Hand.Shows("Second"));

        Stage.First<LMPopup>()!.ShouldStayInFront = true;
        Stage.Show(new Popup("Third", ""));
        Hand.Wait(0.6);
        Hand.Tap("First");
        Hand.Wait(0.2);
        Assert.Equal(["Third"], Stage.All<LMPopup>().Select(popup => popup.TitleLabel.Text));
    }

    [Fact]
    public void Of_two_that_stay_in_front_the_newer_one_is_answered_first()
    {
        foreach (var title in new[] { "First", "Second" }) Stage.Show(new Popup(title, "")).ShouldStayInFront = true;
        foreach (var title in new[] { "Second", "First" })
        {
            Hand.Wait(0.8);
            Hand.Tap(title);
            Hand.Wait(0.2);
            Assert.False(Hand.Shows(title));
        }
    }

    /// <summary>Left edge and width of the answers, in a panel of 600.</summary>
    [Theory]
    [InlineData("", "No 10 285", "Yes 305 285")]
    [InlineData("hide", "Yes 10 580")]
    [InlineData("add", "No 10 186.7", "Cancel 206.7 186.7", "Yes 403.3 186.7")]
    [InlineData("hide add", "Cancel 10 285", "Yes 305 285")]
    [InlineData("add add remove", "No 10 285", "Yes 305 285")]
    [InlineData("hide show", "No 10 285", "Yes 305 285")]
    public void Answers_share_the_row(string steps, params string[] expected)
    {
        var question = Ask(null);
        foreach (var step in steps.Split(' '))
        {
            if (step == "hide") question.HideNoButton();
            else if (step == "show") question.ShowNoButton();
            else if (step == "add") question.AddCancelButton(null);
            else if (step == "remove") question.RemoveCancelButton();
        }

        Assert.Equal(expected, question.PopupView.AllBelow<TRButton>().Where(button => button.IsActive)
            .OrderBy(button => button.Node.Left())
            .Select(button => FormattableString.Invariant($"{button.Text} {button.Node.Left():0.#} {button.Node.Width():0.#}")));
    }

    [Fact]
    public void Who_cannot_afford_the_only_answer_still_gets_out()
    {
        var question = Ask(null);
        question.HideNoButton();
        question.SetDismissable(false);
        question.YesButton.SetEnabled(false);
        Hand.Wait(0.6);

        Hand.Tap("No");
        Hand.Wait(0.2);

        Assert.False(question.IsAlive);
    }

    [Fact]
    public void Long_texts_scroll_and_short_ones_keep_their_size()
    {
        var question = Ask(null);
        Hand.Wait(0.1);
        Assert.Equal(18, question.SummaryLabel.FittedSize);

        question.SetSummary(string.Join(' ', Enumerable.Repeat("The planet lives on while the player reads.", 40)));
        Hand.Wait(0.1);
        Assert.Equal(12, question.SummaryLabel.FittedSize);

        var before = question.ScrollView.Area.VerticalPosition;
        Hand.Wheel(question.ScrollView.Frame.OnCanvas.Centre, -2);
        Assert.True(question.ScrollView.Area.VerticalPosition < before);
    }

    /// <summary>A mission's rewards are told line by line, up to one more than there is room for.</summary>
    [Theory]
    [InlineData("English")]
    [InlineData("ChineseSimplified")]
    public void A_single_line_too_many_is_not_worth_scrolling_for(string language)
    {
        GalleryPage.Speak(language);
        var question = Ask(null);
        for (var lines = 1; lines <= 7; lines++)
        {
            question.SetSummary(string.Join('\n', Enumerable.Repeat("+2,500,000 资源", lines)));
            Hand.Wait(0.1);

            Assert.Equal(0, question.ScrollView.Area.Room.Y, 0.2);
            Assert.InRange(question.SummaryLabel.FittedSize, 10.2f, 18);
        }
    }

    [Fact]
    public void The_model_shows_and_sweeps_away_its_popups()
    {
        var (first, second) = (new Popup("Same", "Text"), new Popup("Same", "Text"));
        Stage.Show(first);
        Stage.Show(second);

        Stage.Dismiss(first);
        Hand.Wait(0.2);

        Assert.Equal((false, true), (Stage.IsOpen(first), Stage.IsOpen(second)));
    }

    [Fact]
    public void What_the_model_says_between_two_screens_is_still_read()
    {
        Stage.Scenes.Load("Test");
        Stage.Show(new Popup("Your mine is empty", ""));
        Hand.Wait(0.6);

        Hand.Tap("Your mine is empty");
        Hand.Wait(0.2);
        Assert.False(Hand.Shows("Your mine is empty"));
    }

    [Fact]
    public void What_a_screen_says_while_it_opens_goes_with_it()
    {
        Stage.Scenes.Add("Talking", root =>
        {
            new GalleryPage("", _ => { }).Open(root);
            Stage.Show(new Popup("Welcome", ""));
        });
        Stage.Scenes.Load("Talking");
        Hand.Wait(0.2);
        Assert.True(Hand.Shows("Welcome"));

        Stage.Scenes.Load("Test");
        Hand.Wait(0.2);
        Assert.False(Hand.Shows("Welcome"));
    }

    [Fact]
    public void Escape_gives_the_only_answer()
    {
        var answers = 0;
        Stage.Show(new Popup("Done", "", "", null, new PopupButton("Ok", () => answers++)));
        Hand.Wait(0.6);
        Hand.Strike(Key.Escape);
        Assert.Equal(1, answers);

        Hand.Wait(0.2);
        Stage.ShowErrorPopup(null, 1, () => answers++);
        Hand.Wait(0.6);
        Assert.True(Hand.Shows("(Tap to Continue)"));
        Hand.Strike(Key.Escape);
        Assert.Equal(2, answers);

        Hand.Wait(0.2);
        Stage.ShowLoadingPopup("Please Wait", "Uploading Image");
        Hand.Wait(0.6);
        Assert.False(Hand.Shows("(Tap to Continue)"));
    }

    [Fact]
    public void Money_counts_up_to_the_whole_sum()
    {
        Stage.Show(new Popup("Welcome Back", "You earned &value!", "", 1234567));
        Hand.Wait(0.5);
        Assert.False(Hand.Shows("1,234,567"));

        Hand.Wait(1.2);
        Assert.True(Hand.Shows("You earned 1,234,567!"));
    }

    private LMPermissionPopup Ask(Action? yes)
    {
        var question = TRPopupView.New<LMPermissionPopup>(Stage);
        question.Init();
        question.SetTitle("Sure?");
        question.SetYesBlock(yes);
        question.Show();
        return question;
    }

    private sealed class Film : ViewController
    {
        public override bool LetsPopupsWait => true;
    }

    private sealed class LateCover : Component
    {
        protected override void OnStarted()
        {
            var cover = Node.AddChild("Cover");
            cover.Frame.FillParent();
            cover.Add<Image>();
        }
    }
}
