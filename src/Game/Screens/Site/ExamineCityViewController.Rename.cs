using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// A new name for the site.
public sealed partial class ExamineCityViewController
{
    private const int LongestName = 32;

    public void RenameSite()
    {
        var isCity = Site is LMCity;
        var popup = TRPopupView.New<LMPermissionPopup>(Stage);
        popup.Init();
        popup.CloseByAnswers();
        popup.SetTitle(StringForKey(isCity ? "City Name" : "Outpost Name"));
        var panel = popup.PopupView;
        var label = UIKit.AddLabel(10, panel.Height() / 4, panel.Width() - 20, 30, panel);
        label.Text = StringForKey(isCity ? "Input City Name:" : "Input Outpost Name:");
        label.Colour = Tint.White;
        label.Spacing = 0;
        UIKit.SetLabelSize(label, 17);

        var field = Prefabs.InputField(panel);
        UIKit.SetToRect(50, panel.Height() / 4 + 42, panel.Width() - 100, 36, field.Node);
        field.Limit = LongestName;
        field.Text = Site.Name;

        popup.SetYesTitle(StringForKey("Rename"));
        popup.SetYesBlock(() => Rename(field.Text));
        popup.SetNoTitle(StringForKey("Cancel"));
        popup.ShowNoButton();
        field.Submitted += popup.YesButton.Click;
        popup.Show();
        field.Focus();
    }

    private void Rename(string name)
    {
        switch (Site.Rename(Game, name))
        {
            case SiteName.Missing when Site is LMCity:
                Refuse("Name Required", "Please provide a name for the new city.");
                break;
            case SiteName.Missing:
                Refuse("Name Required", "Please provide a name for the new outpost.");
                break;
            case SiteName.Taken:
                Refuse("Name Already Taken", "One of your cities or outposts already has that name.");
                break;
            case SiteName.Refused:
                Refuse("Prompt", "Sensitive words included, please re-enter the name!");
                break;
            default:
                UpdateHeaderInfo();
                break;
        }

        void Refuse(string title, string text) =>
            Stage.Show(new Popup(StringForKey(title), StringForKey(text), Game.FactionIcon()));
    }
}
