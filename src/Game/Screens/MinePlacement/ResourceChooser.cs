using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The five resources side by side. Those not yet researched are grey and tell why.</summary>
internal sealed class ResourceChooser(Stage stage, LMGame game, LMMineResource current, Action<LMMineResource> chosen)
{
    private const float Height = 175, Top = 25, CardHeight = 145, Gap = 4, Margin = 10, TitleSize = 15;

    public void Open()
    {
        var popup = TRPopupView.New<LMPopup>(stage);
        popup.initWithSize(stage.ScreenWidth() - 2 * Margin, Height);
        popup.setTitle(stringForKey("Resource Type"));
        popup.titleLabel.Node.setHeight(Top - Gap);
        UIKit.setLabelSize(popup.titleLabel, TitleSize);
        popup.summaryLabel.Node.IsOn = popup.imageView.Node.IsOn = false;

        var width = (popup.popupView.width() - 2 * Margin) / (int)LMMineResource.Count;
        var names = new List<Label>();
        for (var resource = LMMineResource.Carbon; resource < LMMineResource.Count; resource++)
            names.Add(AddCard(popup, resource, Margin + width * (int)resource + Gap / 2, width - Gap));
        Lettering.MakeEven(names);
        popup.showWithInstantDismissal();
    }

    private Label AddCard(LMPopup popup, LMMineResource resource, float left, float width)
    {
        var isKnown = game.resourceLog.Contains(resource);
        var plate = UIKit.addImage(left, Top, width, CardHeight, popup.popupView);
        plate.Node.Name = $"{(int)resource}";
        var card = plate.Node.Add<TRButton>();
        AddLine(LMMine.symbolForResource(resource), 0, 90, 50, "Montserrat-ExtraLight");
        var name = AddLine(LMMine.nameForResource(resource), 75, 20, 14, "Montserrat-Light");
        var tag = AddLine(LMMine.tagForResource(resource), 103, 32, 11, "Montserrat-Light");
        if (isKnown && resource != current) tag.Colour = LMColors.LMColorBlueGlow;

        var glass = !isKnown ? Glass.Locked : resource == current ? Glass.Chosen : Glass.Usual;
        var touched = isKnown ? Shapes.Plate(Glass.Touched) : Shapes.Plate(glass);
        new ButtonLook(Shapes.Plate(glass), touched, touched).SetOn(card, plate);
        card.Clicked += () => resourceTypeSelected(popup, resource, isKnown);
        return name;

        Label AddLine(string text, float top, float height, float size, string font)
        {
            var line = UIKit.addLabel(4, top, width - 8, height, plate.Node);
            UIKit.setLabelFont(line, font);
            UIKit.setLabelSize(line, size);
            (line.Text, line.Spacing, line.TakesTouches) = (text, 1, false);
            line.Colour = isKnown ? Tint.White : LMColors.Locked.WithAlpha(0.8f);
            return line;
        }
    }

    private void resourceTypeSelected(LMPopup popup, LMMineResource resource, bool isKnown)
    {
        if (isKnown)
        {
            chosen(resource);
            popup.dismissPopup();
            return;
        }

        stage.Show(new Popup(stringForKey("Resource Unavailable"), stringForKey(
            "Before you can start building %@ mines, you have to research the necessary technology. You can begin that research from the Main Menu.",
            LMMine.nameForResource(resource)), "Icon_Science"), LMColors.LMColorBlueGlow);
    }
}
