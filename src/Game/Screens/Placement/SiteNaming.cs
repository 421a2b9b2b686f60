/*
 * Shows a popup with a name field for a place already chosen, and founds the site when the player
 * agrees. Ask builds the popup and ties its yes button to Found, which hands name and place to the
 * game. A new site goes to the callback given at construction; any other outcome goes to Refuse,
 * which explains it in a further popup. The field is shared between Ask and Found, so Ask must
 * come first.
 */
using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Asks for the name of a new city or outpost, and founds it.</summary>
internal sealed class SiteNaming(Stage stage, LMGame game, bool isCity, Vector2 place, Action<LMSite> founded)
{
    private const float FieldMargin = 50;

    private InputField field = null!;

    public void Ask()
    {
        var popup = TRPopupView.New<LMPermissionPopup>(stage);
        popup.Init();
        popup.CloseByAnswers();
        popup.SetTitle(StringForKey(isCity ? "City Name" : "Outpost Name"));
        popup.SummaryLabel.Node.IsOn = popup.ImageView.Node.IsOn = false;
        popup.SetYesTitle(StringForKey("Build"));
        popup.SetYesBlock(Found);
        popup.SetNoTitle(StringForKey("Cancel"));

        var (panel, width) = (popup.PopupView, popup.PopupView.Width());
        // From here down, each row is placed by the running top: the prompt first, the name field
        // one field height and 10 units lower, and the coordinates 6 units below the field.
        var top = panel.Height() * 0.2f;
        AddLine(StringForKey(isCity ? "Input City Name:" : "Input Outpost Name:"), 17, new Rect(10, top, width - 20, 35), panel);
        top += NameField.Height + 10;
        // The suggestion is passed as a function, so that it can be asked for when the field wants
        // one.
        field = NameField.Add(FieldMargin, top, width - 2 * FieldMargin, panel, () => LMCity.CityNameSuggestion(game));
        AddLine(LMSite.Whereabouts(game, place.X, place.Y), 14, new Rect(10, top + NameField.Height + 6, width - 20, 40), panel);
        // Submitting the text clicks the yes button, so keyboard and pointer take the same way to
        // Found.
        field.Submitted += popup.YesButton.Click;
        popup.Show();
        field.Focus();
    }

    private static void AddLine(string text, float size, Rect frame, Node panel)
    {
        var line = UIKit.AddLabel(frame.X, frame.Y, frame.Width, frame.Height, panel);
        UIKit.SetLabelSize(line, size);
        (line.Text, line.Colour, line.Spacing) = (text, Tint.White, 0);
    }

    private void Found()
    {
        // Judges anew, since the planet, the purse or the names in use may differ from when the
        // place was tapped. The site is null when nothing was founded, and then the answer tells
        // why.
        var (answer, site) = game.FoundSite(isCity, field.Text, place.X, place.Y);
        if (site is not null) founded(site);
        else Refuse(answer);
    }

    private void Refuse(Founding answer)
    {
        // Handled apart, because this refusal names two sums and has a popup of its own.
        if (answer == Founding.TooExpensive)
        {
            var price = isCity ? game.NewCityPrice() : game.NewOutpostPrice();
            stage.InsufficientMoneyPopupWithSummaryAndIcon(StringForKey(isCity
                ? "Constructing an entirely new city would cost %@, while you currently only have %@."
                : "Constructing an entirely new outpost would cost %@, while you currently only have %@.",
                LMConstants.LMFormatCurrency(price), LMConstants.LMFormatCurrency(Purse.Shared(game).Balance)), "Icon_Outpost");
            return;
        }

        // The last arm takes every answer not named above, so a new kind of refusal would be told
        // as an invalid location until it gets its own arm.
        var (title, text) = answer switch
        {
            Founding.NameMissing => ("Name Required", isCity
                ? "Please provide a name for the new city."
                : "Please provide a name for the new outpost."),
            Founding.NameTaken => ("Name Already Taken", "One of your cities or outposts already has that name."),
            Founding.NameRefused => ("Prompt", "Sensitive words included, please re-enter the name!"),
            _ => ("Invalid Location", "The planet has changed, and nothing can be built here anymore. Choose another location."),
        };
        stage.Show(new Popup(StringForKey(title), StringForKey(text), game.FactionIcon()));
    }
}
