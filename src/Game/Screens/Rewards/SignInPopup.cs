using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The calendar of thirty days. The button in its last row signs today.</summary>
public sealed class SignInPopup : DaysPopup
{
    private const int Columns = 7;
    private const float PanelWidth = 702, PanelHeight = 382, Left = 13.5f, Step = 97, Top = 45, CellHeight = 61, RowStep = 66;
    private const float NumberLeft = 7, NumberSize = 14, PictureCentre = 23, PictureSize = 28, CardsSize = 40, LineTop = 39, LineHeight = 18, Margin = 5, TickSize = 11;
    private const float LineMargin = 1, ButtonLeft = Left + 2 * Step, ButtonHeight = 34, ButtonGap = 8, MakeUpSize = 22, MakeUpSign = 13;

    protected override string Heading => "Monthly Sign-in";

    public static void Open(Stage stage)
    {
        Account.Calendar.Open(Today);
        App.Archive.SaveIndex();
        ShowDays(stage);
    }

    /// <summary>As the calendar was last opened: midnight may have passed during a film.</summary>
    private static SignInPopup ShowDays(Stage stage)
    {
        var popup = New<SignInPopup>(stage);
        popup.InitWithSize(PanelWidth, PanelHeight);
        popup.Show();
        return popup;
    }

    protected override void AddDays(Node days)
    {
        for (var day = 1; day <= MonthlySignIn.Length; day++) AddDay(day, days);
        AddButtons(days);
    }

    /// <summary>For a line that it shares. East Asia counts in ten thousands where others have millions.</summary>
    private static string Short(double credits) => Lettering.HasIdeographs
        ? StringForKey("%@ M", NumberText.Of(credits / 10_000))
        : StringForKey("%@ M", NumberText.Of(credits / 1_000_000, 1));

    /// <summary>In the free end of the last row.</summary>
    private void AddButtons(Node days)
    {
        var calendar = Account.Calendar;
        if (calendar.Today > MonthlySignIn.Length) return; // only missed days are left

        var place = new Rect(ButtonLeft, Top + MonthlySignIn.Length / Columns * RowStep + (CellHeight - ButtonHeight) / 2,
            Left + (Columns - 1) * Step + CellWidth - ButtonLeft, ButtonHeight);
        if (HasFilms && calendar.CanSign && ConfigurationTable.Days[calendar.Today - 1].CanBeDoubled)
        {
            place = place with { Width = (place.Width - ButtonGap) / 2 };
            AddButton("Double", ButtonLook.Clear, place, days).Clicked += () => WatchFor(() => App.Services.Rewards.SignIn(isDoubled: true));
            place = place with { X = place.Right + ButtonGap };
        }

        var sign = AddButton(calendar.CanSign ? "Sign in" : "You have signed in today, please come back tomorrow!", ButtonLook.Plate, place, days);
        sign.SetEnabled(calendar.CanSign);
        sign.Clicked += () =>
        {
            App.Services.Rewards.SignIn();
            Fill();
        };
    }

    private void WatchFor(Action earned)
    {
        var stage = Stage;
        Watch(() => ShowDays(stage), earned);
    }

    /// <summary>A missed day is signed after all, for a film.</summary>
    private void AddMakeUp(int day, Node cell)
    {
        var button = UIKit.AddLMButton(CellWidth - MakeUpSize - Margin, Margin, MakeUpSize, MakeUpSize, cell);
        button.Node.Name = $"Make up {day}";
        var sign = UIKit.AddImage((MakeUpSize - MakeUpSign) / 2, (MakeUpSize - MakeUpSign) / 2, MakeUpSign, MakeUpSign, button.Node);
        (sign.PictureName, sign.TakesTouches) = ("Supplementary signature", false);
        button.Clicked += () => WatchFor(() => App.Services.Rewards.MakeUp(day));
    }

    private void AddDay(int day, Node days)
    {
        var (state, gift) = (Account.Calendar.StateOf(day), ConfigurationTable.Days[day - 1]);
        var cell = AddCell(Left + (day - 1) % Columns * Step, Top + (day - 1) / Columns * RowStep, CellHeight, state, days);
        var number = AddText(NumberText.Of(day), Lettering.RowLine, state == SignInState.ToCome ? LMColors.LMColorBlueGlow : Tint.White,
            new Rect(NumberLeft, Margin, 2 * NumberSize, NumberSize), cell);
        number.Align = Align.MiddleLeft;

        AddPicture(gift.Picture, PictureCentre, gift.Rewards[0].Kind == RewardKind.GovernorCards ? CardsSize : PictureSize, state, cell);
        var (plus, colour) = state == SignInState.Received ? (" + ", LMColors.Locked) : (Lettering.White(" + "), LMColors.LMColorBlueGlow);
        AddText(string.Join(plus, gift.Rewards.Select(TextOf)), Lettering.RowLine, colour,
            new Rect(LineMargin, LineTop, CellWidth - 2 * LineMargin, LineHeight), cell);
        if (state == SignInState.Missed && HasFilms) AddMakeUp(day, cell);
        if (state == SignInState.Received) AddTick(CellWidth - TickSize - Margin, Margin + 1, TickSize, cell);

        string TextOf(Reward reward)
        {
            var text = reward.Kind != RewardKind.Credits ? reward.InShort()
                : gift.Rewards.Length > 1 ? Short(reward.Amount) : NumberText.Of(reward.Amount);
            return state == SignInState.Received ? text : WithWhiteFigures(text);
        }
    }
}
