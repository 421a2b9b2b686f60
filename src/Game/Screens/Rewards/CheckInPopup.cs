using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Seven cards for seven days.</summary>
public sealed class CheckInPopup : DaysPopup
{
    private const float PanelWidth = 702, PanelHeight = 240, Left = 11, Step = 98, Top = 46, CellHeight = 180;
    private const float PictureCentre = 62, PictureSize = 64, LineTop = 94, LineHeight = 24, Margin = 7, ButtonTop = 136, ButtonHeight = 28, TickSize = 15;

    private Node? days;

    public static void Open(Stage stage)
    {
        var popup = New<CheckInPopup>(stage);
        popup.InitWithSize(PanelWidth, PanelHeight);
        popup.Show();
    }

    protected override void Build()
    {
        SetTitle(StringForKey("Check-in"));
        Fill();
    }

    private void Fill()
    {
        days?.DestroyNow();
        days = PopupView.AddChild("Days");
        UIKit.SetToRect(0, 0, PanelWidth, PanelHeight, days);
        for (var day = 1; day <= DailyCheck.Length; day++) AddDay(day, Left + (day - 1) * Step);
    }

    private void AddDay(int day, float x)
    {
        var checkIn = Account.CheckIn;
        var state = day <= checkIn.Received ? SignInState.Received
            : day == checkIn.Received + 1 && checkIn.CanReceive(Today) ? SignInState.Today
            : SignInState.ToCome;
        var cell = AddCell(x, Top, CellHeight, state, days!);
        AddText(StringForKey("Day %@", NumberText.Of(day)), Lettering.Dialog, state == SignInState.Received ? LMColors.Locked : Tint.White,
            new Rect(0, 6, CellWidth, LineHeight), cell);
        AddPicture(DailyCheck.Reward.Picture, PictureCentre, PictureSize, state, cell);
        AddText(StringForKey("1 Governor Card"), Lettering.RowLine, state == SignInState.Received ? LMColors.Locked : LMColors.LMColorBlueGlow,
            new Rect(Margin / 2, LineTop, CellWidth - Margin, LineHeight), cell);

        if (state == SignInState.Received)
        {
            AddTick((CellWidth - TickSize) / 2, ButtonTop - TickSize / 2, TickSize, cell);
            AddText(StringForKey("Received"), Lettering.RowLine, LMColors.LMColorBlueGlow, new Rect(0, ButtonTop + TickSize / 2, CellWidth, LineHeight), cell);
            return;
        }

        var button = UIKit.AddLMButton(Margin, ButtonTop, CellWidth - 2 * Margin, ButtonHeight, cell);
        button.Text = StringForKey("Receive");
        button.SetEnabled(state == SignInState.Today);
        button.Clicked += () =>
        {
            App.Services.Rewards.CheckIn();
            Fill();
        };
    }
}
