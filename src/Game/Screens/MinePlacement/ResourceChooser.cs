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
        popup.InitWithSize(stage.ScreenWidth() - 2 * Margin, Height);
        popup.SetTapToDismiss(false);
        popup.SetTitle(StringForKey("Resource Type"));
        popup.TitleLabel.Node.SetHeight(Top - Gap);
        UIKit.SetLabelSize(popup.TitleLabel, TitleSize);
        popup.SummaryLabel.Node.IsOn = popup.ImageView.Node.IsOn = false;

        var width = (popup.PopupView.Width() - 2 * Margin) / (int)LMMineResource.Count;
        var names = new List<Label>();
        for (var resource = LMMineResource.Carbon; resource < LMMineResource.Count; resource++)
            names.Add(AddCard(popup, resource, Margin + width * (int)resource + Gap / 2, width - Gap));
        Lettering.MakeEven(names);
        popup.ShowWithInstantDismissal();
    }

    private Label AddCard(LMPopup popup, LMMineResource resource, float left, float width)
    {
        var isKnown = game.ResourceLog.Contains(resource);
        var plate = UIKit.AddImage(left, Top, width, CardHeight, popup.PopupView);
        plate.Node.Name = $"{(int)resource}";
        var card = plate.Node.Add<TRButton>();

        // The element's own sign: some languages translate it, which would only repeat the name below.
        AddLine(resource.Rule()!.Symbol, 0, 90, 50, "Montserrat-ExtraLight");
        var name = AddLine(LMMine.NameForResource(resource), 75, 20, 14, "Montserrat-Light");
        var tag = AddLine(LMMine.TagForResource(resource), 103, 32, 11, "Montserrat-Light");
        if (isKnown && resource != current) tag.Colour = LMColors.LMColorBlueGlow;

        var glass = !isKnown ? Glass.Locked : resource == current ? Glass.Chosen : Glass.Usual;
        var touched = isKnown ? Shapes.Plate(Glass.Touched) : Shapes.Plate(glass);
        new ButtonLook(Shapes.Plate(glass), touched, touched).SetOn(card, plate);
        card.Clicked += () => ResourceTypeSelected(popup, resource, isKnown);
        return name;

        Label AddLine(string text, float top, float height, float size, string font)
        {
            var line = UIKit.AddLabel(4, top, width - 8, height, plate.Node);
            UIKit.SetLabelFont(line, font);
            UIKit.SetLabelSize(line, size);
            (line.Text, line.Spacing, line.TakesTouches) = (text, 1, false);
            line.Colour = isKnown ? Tint.White : LMColors.Locked.WithAlpha(0.8f);
            return line;
        }
    }

    private void ResourceTypeSelected(LMPopup popup, LMMineResource resource, bool isKnown)
    {
        if (isKnown)
        {
            chosen(resource);
            popup.DismissPopup();
            return;
        }

        stage.Show(new Popup(StringForKey("Resource Unavailable"), game.TutorialStep < Tutorial.ResearchFrom
            ? StringForKey("This has to be researched first. Your guide will show you the labs once your first mine is running.")
            : StringForKey("Before you can start building %@ mines, you have to research the necessary technology. You can begin that research in "
                + "the Research section of the main menu.", LMMine.NameForResource(resource)), "Icon_Science"), LMColors.LMColorBlueGlow);
    }
}
