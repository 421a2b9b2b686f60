using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

// A new name for the site.
public sealed partial class ExamineCityViewController
{
    private const int LongestName = 32;

    public void renameSite()
    {
        var isCity = site is LMCity;
        var popup = TRPopupView.New<LMPermissionPopup>(Stage);
        popup.init();
        popup.setTitle(stringForKey(isCity ? "City Name" : "Outpost Name"));
        var panel = popup.popupView;
        var label = UIKit.addLabel(10, panel.height() / 4, panel.width() - 20, 30, panel);
        label.Text = stringForKey(isCity ? "Input City Name:" : "Input Outpost Name:");
        label.Colour = Tint.White;
        label.Spacing = 0;
        UIKit.setLabelSize(label, 17);

        var field = Prefabs.InputField(panel);
        UIKit.setToRect(50, panel.height() / 4 + 42, panel.width() - 100, 36, field.Node);
        field.Limit = LongestName;
        field.Text = site.name;

        popup.setYesTitle(stringForKey("Rename"));
        popup.setYesBlock(() => Rename(field.Text));
        popup.setNoTitle(stringForKey("Cancel"));
        popup.showNoButton();
        popup.show();
        field.Focus();
    }

    private void Rename(string name)
    {
        switch (site.Rename(LMCurrentGame, name))
        {
            case SiteName.Missing when site is LMCity:
                Refuse("Name Required", "Please provide a name for the new city.");
                break;
            case SiteName.Missing:
                Refuse("Name Required", "Please provide a name for the new outpost.");
                break;
            case SiteName.Taken:
                Refuse("Name Already Taken", "One of your cities or outposts already has that name.");
                break;
            default:
                updateHeaderInfo();
                break;
        }

        void Refuse(string title, string text) =>
            Stage.Show(new Popup(stringForKey(title), stringForKey(text), LMCurrentGame.factionIcon()));
    }
}
