using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Shows what the model has to say.</summary>
public sealed class ShownPopups(Stage stage)
{
    private readonly List<(Popup Popup, LMContentPopup View)> open = [];

    public bool IsPopupOpen => stage.First<LMPopup>() is not null;

    /// <summary>The first button stands right and acts, the second left, the third between them.</summary>
    /// <param name="tint">For white signs.</param>
    public LMContentPopup Show(Popup popup, Tint? tint = null)
    {
        LMContentPopup view = popup.Buttons.IsDefaultOrEmpty ? TRPopupView.New<LMPopup>(stage) : TRPopupView.New<LMPermissionPopup>(stage);
        view.init();
        view.setTitle(popup.Title);
        view.setSummary(popup.Text);
        view.setImage(popup.Picture == "" ? null : popup.Picture, tint);
        if (view is LMPermissionPopup question) SetButtons(question, popup.Buttons.AsSpan());
        if (popup.CountsTo is { } number) Count(view, popup.Text, number);
        view.show();
        open.RemoveAll(shown => !shown.View.IsAlive);
        open.Add((popup, view));
        return view;
    }

    public bool IsOpen(Popup popup) => open.Exists(shown => ReferenceEquals(shown.Popup, popup) && shown.View.IsAlive);

    public void Dismiss(Popup popup)
    {
        foreach (var shown in open)
            if (ReferenceEquals(shown.Popup, popup) && shown.View.IsAlive) shown.View.dismissPopupAnimated(shown.View.animated);
    }

    private static void SetButtons(LMPermissionPopup question, ReadOnlySpan<PopupButton> buttons)
    {
        question.setYesTitle(buttons[0].Caption);
        question.setYesBlock(buttons[0].Tapped);
        if (buttons.Length == 1)
        {
            question.hideNoButton();
            return;
        }

        question.showNoButton();
        question.setNoTitle(buttons[1].Caption);
        question.setNoBlock(buttons[1].Tapped);
        if (buttons.Length == 2) return;
        question.setCancelTitle(buttons[2].Caption);
        question.setCancelBlock(buttons[2].Tapped);
    }

    private static void Count(LMContentPopup view, string text, double number)
    {
        view.ShowGoodNews();
        view.Run(CountUp(view, text, number));
    }

    private static IEnumerator<Wait> CountUp(LMContentPopup view, string text, double number)
    {
        const double Seconds = 1.5;
        for (var passed = 0d; passed < Seconds; passed += view.Stage.Time.Delta)
        {
            view.summaryLabel.Text = text.Replace("&value", NumberText.Of(number * passed / Seconds));
            yield return Wait.Frame;
        }

        view.summaryLabel.Text = text.Replace("&value", NumberText.Of(number));
    }
}
