using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What minors and visitors read of their time.</summary>
internal static class PlayTimePopups
{
    private const float SmallSize = 12, GapSize = 7, ButtonWidth = 290;

    private const int Evening = 18, EndOfNight = 6;

    /// <param name="minutes">That he has played today.</param>
    public static LMContentPopup Show(Stage stage, PlayTimeNotice notice, int minutes)
    {
        if (notice == PlayTimeNotice.Unread)
        {
            return Show(stage, StringForKey("Visitor"), "Icon_Radio",
                StringForKey("The network is weak, and your play time could not be read. You are playing as a visitor this time.")
                    + $"\n{FrontDoorNotices.VisitorsHour()}",
                StringForKey("To leave visitor mode, restart the game where the network is better."));
        }

        var view = Show(stage, StringForKey("Notice"), "Icon_ConstructionTime", StringForKey(
            "You are a minor. By the rules you can play for 90 minutes today. Time so far: %@ min.", NumberText.Of(minutes)));
        ShowRing(minutes, view);
        return view;
    }

    /// <param name="hour">Of the clock on the wall.</param>
    /// <param name="close">The only way on.</param>
    public static LMContentPopup ShowFarewell(Stage stage, PlayTimeNotice notice, int hour, Action close)
    {
        var greeting = StringForKey(hour is >= Evening or < EndOfNight ? "Good night!" : "See you soon!");
        var end = $"{StringForKey("Your world is saved. The game closes when you confirm.")}\n{greeting}";
        if (notice == PlayTimeNotice.VisitorsHourIsOver)
        {
            return Show(stage, StringForKey("Friendly Reminder"), "Icon_Moon",
                StringForKey("Visitors can play for one hour a day. Today's hour is over, please come back tomorrow!"), end, close);
        }

        if (notice == PlayTimeNotice.Night)
        {
            return Show(stage, StringForKey("Notice"), "Icon_Moon",
                StringForKey("By the health rules, minors cannot play between 22:00 and 8:00."), end, close);
        }

        var view = Show(stage, StringForKey("Notice"), "Icon_ConstructionTime",
            StringForKey("Minors can play for an hour and a half a day, so plan your time well."), end, close);
        ShowRing(PlayTimeRules.MinorsMinutes, view);
        return view;
    }

    /// <param name="more">In smaller letters below.</param>
    private static LMContentPopup Show(Stage stage, string title, string picture, string text, string more = "", Action? close = null)
    {
        var popup = new Popup(title, text, picture, null, new PopupButton(StringForKey("Ok"), close)) { ClosesBeside = false };
        var view = (LMPermissionPopup)stage.Show(popup);
        view.ShouldStayInFront = true; // also before the guide
        var button = view.YesButton.Node;
        button.SetLeft((view.PopupView.Width() - ButtonWidth) / 2);
        button.SetWidth(ButtonWidth);
        if (more != "") view.SummaryLabel.Text += $"\n<size={GapSize}> \n</size><size={SmallSize}>{Lettering.Glowing(more)}</size>";
        return view;
    }

    private static void ShowRing(int minutes, LMContentPopup view)
    {
        view.SetImage(view.Source!.Picture, Tint.Clear); // leaves its frame
        view.ImageView.Node.AddChild(nameof(PlayTimeRing)).Add(new PlayTimeRing(minutes));
    }
}
