using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Seven cards for seven days.</summary>
public sealed class CheckInPopup : DaysPopup
{
    private const float PanelWidth = 702, Left = 11, Step = 98, Top = 46, BottomRoom = 14, UsualHeight = 180, UsualButtonTop = 136, HeightWithFilms = 197;
    private const float PictureCentre = 62, PictureSize = 64, LineTop = 94, LineHeight = 24, Margin = 7, ButtonHeight = 28, ButtonGap = 5, TickSize = 15;

    /// <summary>Films bring a second button.</summary>
    private static float CellHeight => HasFilms ? HeightWithFilms : UsualHeight;

    private static float ButtonTop => HasFilms ? HeightWithFilms - Margin - 2 * ButtonHeight - ButtonGap : UsualButtonTop;

    protected override string Heading => "Check-in";

    public static void Open(Stage stage) => ShowDays(stage);

    private static CheckInPopup ShowDays(Stage stage)
    {
        var popup = New<CheckInPopup>(stage);
        popup.InitWithSize(PanelWidth, Top + CellHeight + BottomRoom);
        popup.Show();
        return popup;
    }

    protected override void AddDays(Node days)
    {
        for (var day = 1; day <= DailyCheck.Length; day++) AddDay(day, Left + (day - 1) * Step, days);
    }

    private void AddDay(int day, float x, Node days)
    {
        var checkIn = Account.CheckIn;
        var state = day <= checkIn.Received ? SignInState.Received
            : day == checkIn.Received + 1 && checkIn.CanReceive(Today) ? SignInState.Today
            : SignInState.ToCome;
        var cell = AddCell(x, Top, CellHeight, state, days);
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

        var place = new Rect(Margin, ButtonTop, CellWidth - 2 * Margin, ButtonHeight);
        var receive = AddButton("Receive", ButtonLook.Plate, place, cell);
        receive.SetEnabled(state == SignInState.Today);
        receive.Clicked += () =>
        {
            App.Services.Rewards.CheckIn();
            Fill();
        };
        if (!HasFilms) return;

        var stage = Stage;
        var twice = AddButton("Double", ButtonLook.Clear, place with { Y = ButtonTop + ButtonHeight + ButtonGap }, cell);
        twice.SetEnabled(state == SignInState.Today);
        twice.Clicked += () => Watch(() => ShowDays(stage), () => App.Services.Rewards.CheckIn(isDoubled: true));
    }
}
