using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The short way to a popup, for the model as for screens: a title, a text, a picture and answers.</summary>
public static class ShownPopups
{
    private const double CountSeconds = 1.5;

    /// <summary>The first button stands right and acts, the second left, the third between them. Without any, a tap closes it.</summary>
    /// <param name="tint">For white signs.</param>
    public static LMContentPopup Show(this Stage stage, Popup popup, Tint? tint = null)
    {
        LMContentPopup view = popup.Buttons.IsDefaultOrEmpty ? TRPopupView.New<LMPopup>(stage) : TRPopupView.New<LMPermissionPopup>(stage);
        view.Source = popup;
        if (popup.Size is var (width, height)) view.InitWithSize(width, height);
        else view.Init();
        view.SetDismissable(popup.ClosesBeside);
        view.SetTitle(popup.Title);
        view.SetSummary(popup.Text);
        view.SetImage(popup.Picture, tint);
        if (popup.ShowsPlanet) view.ShowPlanet();
        if (popup.IsCentred) view.SummaryLabel.Align = Align.Centre;
        if (view is LMPermissionPopup question) SetButtons(question, [.. popup.Buttons.Select(button => button.Current)]);
        if (popup.IsGoodNews || popup.CountsTo is not null) view.ShowGoodNews();
        if (popup.CountsTo is { } number) view.Run(CountUp(view, popup.Text, number));

        if (stage.Scenes.IsSwitching) KeepForNextScene(view);
        view.ShowOnceReleased();
        return view;
    }

    /// <summary>A popup without buttons.</summary>
    public static bool IsInformationOpen(this Stage stage) => stage.First<LMPopup>() is not null;
    public static bool IsOpen(this Stage stage, Popup popup) => stage.ViewOf(popup) is not null;
    public static void Dismiss(this Stage stage, Popup popup) => stage.ViewOf(popup)?.DismissPopupAnimated(animated: true);

    /// <summary>One streak of light where popups have their upper edge: something great has happened.</summary>
    /// <param name="seconds">For each of its two halves.</param>
    public static void ShowFlare(this Stage stage, float seconds)
    {
        if (stage.GetCanvas("Canvas")?.Node is { } canvas) canvas.AddChild("flareAnimation").Add<Flare>().Begin(seconds);
    }

    /// <summary>What the model says while a screen goes would go with it, so it waits for the next one.</summary>
    private static void KeepForNextScene(TRPopupView view)
    {
        var stage = view.Stage;
        view.DontDestroy();
        stage.Scenes.Loaded += MoveThere;

        void MoveThere(string scene)
        {
            stage.Scenes.Loaded -= MoveThere;

            // Not before the screen has started, or what it builds then would cover the popup.
            view.After(0, () =>
            {
                if (stage.GetCanvas("Canvas")?.Node is { } canvas) view.Node.MoveTo(canvas);
            });
        }
    }

    private static LMContentPopup? ViewOf(this Stage stage, Popup popup) =>
        stage.All<LMContentPopup>().FirstOrDefault(view => ReferenceEquals(view.Source, popup));

    private static void SetButtons(LMPermissionPopup question, ReadOnlySpan<PopupButton> buttons)
    {
        question.SetYesTitle(buttons[0].Caption);
        question.SetYesBlock(buttons[0].Tapped);
        question.YesButton.SetEnabled(!buttons[0].IsOff);
        question.SetLine(question.YesButton, buttons[0].Line);
        if (buttons.Length == 1)
        {
            question.HideNoButton();
            return;
        }

        question.ShowNoButton();
        question.SetNoTitle(buttons[1].Caption);
        question.SetNoBlock(buttons[1].Tapped);
        question.NoButton.SetEnabled(!buttons[1].IsOff);
        question.SetLine(question.NoButton, buttons[1].Line);
        if (buttons.Length == 2) return;
        question.SetCancelTitle(buttons[2].Caption);
        question.SetCancelBlock(buttons[2].Tapped);
        question.CancelButton!.SetEnabled(!buttons[2].IsOff);
        question.SetLine(question.CancelButton, buttons[2].Line);
    }

    private static IEnumerator<Wait> CountUp(LMContentPopup view, string text, double number)
    {
        view.SummaryLabel.Style = view.SummaryLabel.Style with { HasEvenFigures = true };
        for (var passed = 0d; passed < CountSeconds; passed += view.Stage.Time.Delta)
        {
            Show(number * passed / CountSeconds);
            yield return Wait.Frame;
        }

        Show(number);

        void Show(double value) => view.SetSummary(text.Replace("&value", NumberText.Of(value)));
    }
}
