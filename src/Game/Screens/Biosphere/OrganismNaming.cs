using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Asks for the name of a new species and puts it on the planet. What is wrong with a name is said beside it.</summary>
/// <param name="refused">The planet has changed meanwhile, and no name would help.</param>
internal sealed class OrganismNaming(Stage stage, OrganismDesign design, Action done, Action<DesignAnswer> refused)
{
    private const float FieldMargin = 50;

    private InputField field = null!;
    private Label fault = null!;

    public void Ask()
    {
        var popup = TRPopupView.New<LMPermissionPopup>(stage);
        popup.Init();
        popup.CloseByAnswers();
        popup.SetTitle(StringForKey("Organism Name"));
        popup.SummaryLabel.Node.IsOn = popup.ImageView.Node.IsOn = false;
        popup.SetYesTitle(StringForKey("Confirm"));
        popup.SetYesCheck(Accept);
        popup.SetNoTitle(StringForKey("Cancel"));

        var (panel, width) = (popup.PopupView, popup.PopupView.Width());
        var top = panel.Height() / 4;
        WorksheetLines.Words(
            StringForKey("Input Organism Name:"), Lettering.PopupText, new(10, top, width - 20, 30), Align.Centre, Tint.White, panel);
        field = NameField.Add(FieldMargin, top + 40, width - 2 * FieldMargin, panel, design.OrganismName);
        fault = WorksheetLines.Words(
            "", Lettering.Dialog, new(10, top + 46 + NameField.Height, width - 20, 22), Align.Centre, LMColors.LMBarrenRed, panel);
        field.Changed += _ => fault.Text = "";
        field.Submitted += popup.YesButton.Click;
        popup.Show();
        field.Focus();
    }

    private bool Accept()
    {
        var answer = design.Confirm(field.Text);
        if (answer is DesignAnswer.NameMissing or DesignAnswer.NameTaken or DesignAnswer.NameRefused)
        {
            fault.Text = OrganismDesign.Explanation(answer).Text;
            field.Focus();
            return false;
        }

        if (answer == DesignAnswer.Done) done();
        else refused(answer);
        return true;
    }
}
