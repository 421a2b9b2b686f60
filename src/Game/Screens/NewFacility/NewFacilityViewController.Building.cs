using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// The question before something is built, once or several times.
public sealed partial class NewFacilityViewController
{
    private const float SliderHeight = 30, SliderGap = 5, SliderMargin = 12;

    private Purse Purse => Purse.Shared(LMCurrentGame);

    private void TypeTapped(LMFacilityType type)
    {
        var rule = LMFacility.InfoForType(LMCurrentGame, type);
        Propose(new Deal(rule.Name, ZoneIcon(rule.Zone), StringForKey("%@\n\n%@\n\nCost: %@  (%@ available)\nTime: %@",
            StringForKey(rule.Summary),
            LMFacility.EffectsForType(LMCurrentGame, type, ", ", null, level: 1, addPerMin: false, city is LMMoon, isUpgrading: false),
            Credits(PriceOf(type)), Credits(Purse.Balance), TimeFor(type)))
        {
            Yes = "Build",
            CanPay = () => Purse.CanPay(PriceOf(type)),
            Refuse = () => RefuseBuilding(type),
            Close = () => Build(type, 1),
            Other = MostOf(type) > 1 ? ("Build Multiple", () => BuildMultiplePopup(type)) : null,
        });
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
                LMFacility.NameOf(LMCurrentGame, type), NumberText.Of(count), Credits(count * PriceOf(type)), Credits(Purse.Balance),
                TimeFor(type)));
            popup.SetYesTitle(StringForKey("Build %@", NumberText.Of(count)));
        }
    }

    private void Build(LMFacilityType type, int count)
    {
        if (!IsStanding(city))
        {
            Leave();
            return;
        }

        if (LMFacility.Build(LMCurrentGame, city, type, count) != Purchase.Done)
        {
            RefuseBuilding(type);
            return;
        }

        LumoraPointsSpent = 0;
        for (var i = 0; i < count; i++) Report("add_new_facility", type, credits: -(long)PriceOf(type));
        Leave();
    }

    /// <summary>As many as there are places and credits for. The tutorial builds one after the other.</summary>
    private int MostOf(LMFacilityType type) => LMCurrentGame.HasCompletedTutorial
        ? (int)Math.Min(city.FacilitySlotsAvailable(), Purse.Balance / PriceOf(type))
        : 1;

    private double PriceOf(LMFacilityType type) => LMFacility.BuildPrice(LMCurrentGame, type, city.Governor(LMCurrentGame));

    private string TimeFor(LMFacilityType type) => Duration(LMFacility.BuildTime(LMCurrentGame, type, city.Governor(LMCurrentGame)));

    private void RefuseBuilding(LMFacilityType type) => Stage.InsufficientMoneyPopupWithSummaryAndIcon(
        StringForKey("Building this facility would cost %@, while you currently only have %@.", Credits(PriceOf(type)), Credits(Purse.Balance)),
        ZoneIcon(LMFacility.ZoneIDForType(type)));
}
