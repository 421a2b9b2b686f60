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
    private const float ButtonLeft = Left + 2 * Step, ButtonHeight = 34;

    private Node? days;

    public static void Open(Stage stage)
    {
        Account.Calendar.Open(Today);
        App.Archive.SaveIndex();
        var popup = New<SignInPopup>(stage);
        popup.InitWithSize(PanelWidth, PanelHeight);
        popup.Show();
    }

    protected override void Build()
    {
        SetTitle(StringForKey("Monthly Sign-in"));
        Fill();
    }

    private void Fill()
    {
        days?.DestroyNow();
        days = PopupView.AddChild("Days");
        UIKit.SetToRect(0, 0, PanelWidth, PanelHeight, days);
        for (var day = 1; day <= MonthlySignIn.Length; day++) AddDay(day);

        var canSign = Account.Calendar.CanSign;
        var sign = UIKit.AddLMButton(ButtonLeft, Top + MonthlySignIn.Length / Columns * RowStep + (CellHeight - ButtonHeight) / 2,
            PanelWidth - ButtonLeft - Left, ButtonHeight, days);
        sign.Text = StringForKey(canSign ? "Sign in" : "You have signed in today, please come back tomorrow!");
        sign.SetEnabled(canSign);
        sign.Clicked += () =>
        {
            App.Services.Rewards.SignIn();
            Fill();
        };
    }

    private void AddDay(int day)
    {
        var (state, gift) = (Account.Calendar.StateOf(day), ConfigurationTable.Days[day - 1]);
        var cell = AddCell(Left + (day - 1) % Columns * Step, Top + (day - 1) / Columns * RowStep, CellHeight, state, days!);
        var number = AddText(NumberText.Of(day), Lettering.RowLine, state == SignInState.ToCome ? LMColors.LMColorBlueGlow : Tint.White,
            new Rect(NumberLeft, Margin, 2 * NumberSize, NumberSize), cell);
        number.Align = Align.MiddleLeft;

        AddPicture(gift.Picture, PictureCentre, gift.Rewards[0].Kind == RewardKind.GovernorCards ? CardsSize : PictureSize, state, cell);
        AddText(string.Join(" + ", gift.Rewards.Select(TextOf)), Lettering.RowLine, state == SignInState.Received ? LMColors.Locked : LMColors.LMColorBlueGlow,
            new Rect(Margin, LineTop, CellWidth - 2 * Margin, LineHeight), cell);
        if (state == SignInState.Received) AddTick(CellWidth - TickSize - Margin, Margin + 1, TickSize, cell);

        string TextOf(Reward reward)
        {
            var text = reward.Kind == RewardKind.Credits ? NumberText.Of(reward.Amount) : reward.ToString();
            return state == SignInState.Received ? text : WithWhiteFigures(text);
        }
    }
}
