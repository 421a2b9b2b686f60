using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// The question before something is built, once or several times.
public sealed partial class NewFacilityViewController
{
    private const string BuildingRefusal = "Building this facility would cost %@, while you currently only have %@.";
    private const float SliderHeight = 30, SliderGap = 5, SliderMargin = 12;

    private string Available => LMConstants.LMFormatCurrency(Purse.Shared(Game).Balance);

    private void TypeTapped(LMFacilityType type)
    {
        var rule = LMFacility.InfoForType(Game, type);
        new Offer(
            StringForKey(rule.Name), ZoneIcon(rule.Zone), () => PriceOf(type),
            price => StringForKey("%@\n\n%@\n\nCost: %@  (%@ available)\nTime: %@",
                StringForKey(rule.Summary),
                LMFacility.EffectsForType(
                    Game, type, LMLocalization.Language.ListComma, null, level: 1, addPerMin: false, city is LMMoon, isUpgrading: false),
                price.ToString(), Available, TimeFor(type)),
            agreed => LMFacility.Build(Game, city, type, count: 1, agreed, hasBoughtPlace: lumoraPointsSpent > 0))
        {
            Yes = StringForKey("Build"),
            IsLesson = Lessons.IsFacility(Game, city, type),
            TooExpensive = Refusal(BuildingRefusal),
            Other = MostOf(type) > 1 ? new PopupButton(StringForKey("Build Multiple"), () => BuildMultiplePopup(type)) : null,
            Done = Built,
        }.Ask(Stage);
    }

    /// <summary>A slider tells how many; the text and the button follow it.</summary>
    private void BuildMultiplePopup(LMFacilityType type)
    {
        var count = 1;
        var popup = TRPopupView.New<LMPermissionPopup>(Stage);
        popup.Init();
        popup.SetTitle(StringForKey("Build Multiple"));
        popup.SetImage(ZoneIcon(LMFacility.ZoneIDForType(type)));
        var text = popup.ScrollView.Node;
        text.SetHeight(text.Height() - SliderHeight);
        var slider = Prefabs.Slider(popup.PopupView);
        UIKit.SetToRect(text.Left() + SliderMargin, text.Bottom() - SliderGap, text.Width() - 2 * SliderMargin, SliderHeight - SliderGap, slider.Node);
        (slider.Min, slider.Max, slider.WholeNumbers, slider.Value) = (1, MostOf(type), true, 1);
        slider.Changed += value =>
        {
            count = (int)value;
            Tell();
        };

        Tell();
        popup.SetYesBlock(() => Build(type, count));
        popup.SetNoTitle(StringForKey("Cancel"));
        popup.Show();

        void Tell()
        {
            popup.SetSummary(StringForKey("How many would you like to build?\n\n%@ x%@\nCost: %@ (%@ available)\nTime: %@",
                LMFacility.NameOf(Game, type), NumberText.Of(count), PriceOf(type, count).ToString(), Available, TimeFor(type)));
            popup.SetYesTitle(StringForKey("Build %@", NumberText.Of(count)));
        }
    }

    private void Build(LMFacilityType type, int count)
    {
        var icon = ZoneIcon(LMFacility.ZoneIDForType(type));
        switch (LMFacility.Build(Game, city, type, count))
        {
            case Purchase.Done:
                Built();
                break;
            case Purchase.TooExpensive:
                Stage.InsufficientMoneyPopupWithSummaryAndIcon(
                    Refusal(BuildingRefusal)(PriceOf(type, count), Purse.Shared(Game).Balance), icon);
                break;
            default:
                Stage.Show(new Popup(LMFacility.NameOf(Game, type), StringForKey("This is no longer possible."), icon));
                break;
        }
    }

    private void Built()
    {
        lumoraPointsSpent = 0;
        GoToCity();
    }

    /// <summary>As many as there are places and credits for. The tutorial builds one after the other.</summary>
    private int MostOf(LMFacilityType type) => Game.HasCompletedTutorial
        ? (int)Math.Min(city.FacilitySlotsAvailable(), Purse.Shared(Game).Balance / PriceOf(type).Amount)
        : 1;

    private Price PriceOf(LMFacilityType type, int count = 1) => LMFacility.BuildPrice(Game, city, type, count);

    private string TimeFor(LMFacilityType type) => Duration(LMFacility.BuildTime(Game, type, city.Governor(Game)));
}
