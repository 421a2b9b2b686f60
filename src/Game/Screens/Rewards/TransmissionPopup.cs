using System.Globalization;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>What strangers offer, and for a boost how much of it there is already.</summary>
public static class TransmissionPopup
{
    private const float Room = 26, LineHeight = 2, TextHeight = 15, TextSize = 11;

    public static void Open(Stage stage, LMGame game, AdLocation location)
    {
        var services = AppDelegate.Instance.Services;
        var strangers = new AdManager(game, services.Purchases);
        var offer = strangers.Draw(location);
        if (location == AdLocation.IncomingTransmission) services.Visits.AnswerCall();
        var popup = stage.Show(strangers.Question(offer, location));
        if (strangers.SecondsLeft(offer.Reward) is not null) AddCountdownBar(popup, () => strangers.SecondsLeft(offer.Reward) ?? 0);
    }

    /// <summary>Below the text, which gets shorter.</summary>
    private static void AddCountdownBar(LMContentPopup popup, Func<int> secondsLeft)
    {
        var text = popup.ScrollView.Node;
        text.SetHeight(text.Height() - Room);
        popup.ScrollView.Arrange();

        var (left, top, width) = (text.Left(), -text.Bottom() + Room - TextHeight - LineHeight, text.Width());
        var longest = (float)AdManager.Longest.TotalSeconds;
        var bar = UIKit.AddProgressBar(left, top, width, LineHeight, popup.PopupView);
        bar.Node.EachMoment(() => bar.SetProgress(secondsLeft() / longest));
        AddTime(left, Align.MiddleLeft, Tint.White).Following(() => Clock(secondsLeft()));
        AddTime(left + width / 2, Align.MiddleRight, LMColors.LMColorBlueGlow).Text = Clock((int)longest);

        Label AddTime(float x, Align align, Tint colour)
        {
            var label = UIKit.AddLabel(x, top + LineHeight, width / 2, TextHeight, popup.PopupView, Lettering.RowLine);
            UIKit.SetLabelSize(label, TextSize);
            label.Style = label.Style with { Align = align, HasEvenFigures = true };
            (label.Colour, label.TakesTouches) = (colour, false);
            return label;
        }
    }

    /// <summary>All three figures, also of nothing.</summary>
    private static string Clock(int seconds) => TimeSpan.FromSeconds(seconds).ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);
}
