using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Who governs a city, in the side panel of its screen. Follows the clock, as his boost does.</summary>
internal sealed class GovernorTab(LMGame game, LMCity city) : Component
{
    private const float Margin = 10, ButtonHeight = 34, HeadLeft = 15.5f, HeadTop = 50, HeadSize = 64, TextLeft = 88, TextTop = 122;
    private const float NameHeight = 26, LineHeight = 16, PickerPart = 0.9f, PickerButton = 150, TextSize = 11;

    private (LMGovernorType, int Level, int Cards, GovernorPower)? shown;

    protected override void OnStarted() => Node.EachMoment(Refresh);

    private void Refresh()
    {
        // While the player chose, the panel may have been built anew.
        if (!IsAlive) return;

        var governor = city.Governor(game);
        var now = (governor.Type, governor.Level, governor.Shards, governor.PowerState(game));
        if (now == shown) return;

        shown = now;
        foreach (var part in Node.Children.ToArray()) part.DestroyNow();
        if (governor.Type == LMGovernorType.Unknown) OfferChoice();
        else Tell(governor);
    }

    private void OfferChoice()
    {
        AddLine(0, HeadTop, Frame.Width, Frame.Height - HeadTop - 2 * ButtonHeight, Lettering.Dialog, StringForKey("Nobody governs this city yet."))
            .Align = Align.Centre;
        AddButton(0, "Assign", ChooseGovernor);
    }

    private void Tell(LMGovernor governor)
    {
        var head = UIKit.AddImage(HeadLeft, HeadTop, HeadSize, HeadSize, Node);
        (head.PictureName, head.TakesTouches) = (governor.Portrait(), false);
        var width = Frame.Width - TextLeft - Margin;
        AddLine(TextLeft, HeadTop, width, NameHeight, Lettering.RowTitle, StringForKey(governor.Rule.Name));
        AddLine(TextLeft, HeadTop + NameHeight, width, LineHeight, Lettering.RowLine,
            StringForKey("Level %@", TRConstants.StringWithRomanNumeral(governor.Level)));
        if (governor.ShardsNeededForNextThreshold() > 0)
        {
            AddLine(TextLeft, HeadTop + NameHeight + LineHeight, width, LineHeight, Lettering.RowLine, StringForKey("%@ / %@",
                NumberText.Of(governor.ShardsAboveThreshold()), NumberText.Of(governor.ShardsNeededForNextThreshold())));
        }

        var text = Node.AddChild("Description");
        UIKit.SetToRect(2 * Margin, TextTop, Frame.Width - 3 * Margin, FootOf(1) - Margin - TextTop, text);
        text.Add(new GovernorText(game, governor) { Size = TextSize });

        PowerButton.Set(AddButton(1, "Power Boost", null), game, governor, () => Act(() => governor.ActivatePower(game, shouldShowPopup: true)));
        AddButton(0, "Unassign", () => Act(() => governor.Unassign(game)));
    }

    private void ChooseGovernor()
    {
        if (game.Paused)
        {
            Stage.ShowPausedPopup();
            return;
        }

        var popup = Stage.ShowFilled(new Popup(StringForKey("Governors"), "", Buttons: new PopupButton(StringForKey("Cancel")))
        {
            Size = (Stage.ScreenWidth("SafeArea") * PickerPart, Stage.ScreenHeight("SafeArea") * PickerPart),
        }, PickerButton, out var room);
        GovernorsSectionViewController section = null!;
        section = room.AddChild("Governors").Add(new GovernorsSectionViewController(game, governor =>
        {
            if (Send(governor, section)) popup.DismissPopupAnimated(true);
        }));
        section.Fill(new Rect(0, 0, room.Width(), room.Height()), room);
    }

    /// <summary>Or tells why not; whose card waits to be unlocked, him the player sees.</summary>
    private bool Send(LMGovernor governor, GovernorsSectionViewController section)
    {
        switch (governor.AssignToCity(game, city))
        {
            case GovernorObstacle.None:
                Refresh();
                return true;
            case GovernorObstacle.Locked:
                GovernorPopup.Open(Stage, game, governor, section.Governors);
                break;
            case GovernorObstacle.EmptyCity:
                GovernorCitiesListTableViewController.TellOfEmptyCity(Stage, city);
                break;
            default:
                Stage.Show(new Popup(
                    StringForKey("Governor Not Unlocked"), StringForKey("Sorry, this governor has not been unlocked yet."), "Icon_Government", null,
                    new PopupButton(StringForKey("Get Governors"), Stage.OpenGovernorStore), new PopupButton(StringForKey("Ok"))), LMColors.LMColorBlueGlow);
                break;
        }

        return false;
    }

    private void Act(Action action)
    {
        if (game.Paused) Stage.ShowPausedPopup();
        else action();
        Refresh();
    }

    private Label AddLine(Length x, Length y, Length width, Length height, Lettering lettering, string text)
    {
        var line = UIKit.AddLabel(x, y, width, height, Node, lettering);
        (line.Text, line.Align, line.TakesTouches) = (text, Align.MiddleLeft, false);
        return line;
    }

    /// <param name="row">From the foot upwards.</param>
    private TRButton AddButton(int row, string caption, Action? tapped)
    {
        var button = UIKit.AddLMButton(Margin, FootOf(row), Frame.Width - 2 * Margin, ButtonHeight, Node);
        button.Text = StringForKey(caption);
        if (tapped is not null) button.Clicked += tapped;
        return button;
    }

    private Length FootOf(int row) => Frame.Height - (row + 1) * (ButtonHeight + Margin);
}
