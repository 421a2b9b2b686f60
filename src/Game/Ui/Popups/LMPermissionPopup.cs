using System.Numerics;
using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Asks something. What acts stands right, what leaves all as it is left, a third answer between them.</summary>
public sealed class LMPermissionPopup : LMContentPopup
{
    private const float WidestPanel = 600, Height = 225, Margin = 10, ButtonHeight = 30;
    private const float HighButton = 38, CaptionFoot = 0.34f, LineFoot = 0.04f, LineHead = 0.46f, LineSize = 9.5f;

    private bool escapeCancels;

    public TRButton YesButton { get; private set; } = null!;
    public TRButton NoButton { get; private set; } = null!;
    public TRButton? CancelButton { get; private set; }

    protected override float ScrollingSize => 14;
    protected override float Foot => ButtonHeight + Margin;

    /// <summary>Where there is nothing to choose, Escape gives the only answer.</summary>
    protected override TRButton? BackButton =>
        Source is { EscapeActs: true } || !NoButton.Node.IsOn && CancelButton is null ? YesButton
        : escapeCancels ? CancelButton ?? NoButton
        : base.BackButton;

    protected override void GoBack()
    {
        if (Source is { EscapeCloses: true }) DismissPopup();
        else base.GoBack();
    }

    public override void Init() => InitWithSize(Math.Min(Stage.ScreenWidth() - 2 * Margin, WidestPanel), Height);

    public override void InitWithFrame(Length x, Length y, Length width, Length height)
    {
        base.InitWithFrame(x, y, width, height);
        NoButton = AddButton("noButton", "No");
        YesButton = AddButton("yesButton", "Yes");
        LayOut();
    }

    /// <summary>A tap beside it does nothing. Escape presses "Cancel".</summary>
    public void CloseByAnswers()
    {
        SetDismissable(false);
        escapeCancels = true;
    }

    public void SetYesTitle(string title) => SetTitle(YesButton, title);
    public void SetNoTitle(string title) => SetTitle(NoButton, title);

    /// <summary>Below an answer's caption, in small letters. Its neighbours get as high as it is.</summary>
    public void SetLine(TRButton button, string text)
    {
        if (text == "") return;

        var line = button.Node.FindChild("Line")?.Get<Label>() ?? Prefabs.Caption(button.Node);
        line.Node.Name = "Line";
        UIKit.SetLabelSize(line, LineSize);
        (line.Text, line.Colour) = (text, LMColors.LMColorBlueGlow);
        (line.Frame.AnchorMin, line.Frame.AnchorMax) = (new Vector2(0, LineFoot), new Vector2(1, LineHead));
        button.Label!.Frame.AnchorMin = new Vector2(0, CaptionFoot);
        LayOut();
    }

    /// <summary>For answers that may be refused: as long as the function says no, the popup stays open with all that was typed.</summary>
    public void SetYesCheck(Func<bool> accepts)
    {
        YesButton.RemoveActions();
        YesButton.Clicked += () =>
        {
            if (TakesAnswers && accepts() && IsAlive) DismissPopupAnimated(Animated);
        };
    }

    public void SetCancelTitle(string title)
    {
        AddCancelButton(null);
        SetTitle(CancelButton!, title);
    }

    public void SetYesBlock(Action? block) => SetBlock(YesButton, block);
    public void SetNoBlock(Action? block) => SetBlock(NoButton, block);

    public void SetCancelBlock(Action? block)
    {
        AddCancelButton(null);
        SetBlock(CancelButton!, block);
    }

    public void HideNoButton() => ShowNoButton(false);
    public void ShowNoButton() => ShowNoButton(true);

    /// <summary>Once: a second call changes nothing.</summary>
    public void AddCancelButton(Action? action)
    {
        if (CancelButton is not null) return;
        CancelButton = AddButton("cancelButton", "Cancel");
        SetBlock(CancelButton, action);
        LayOut();
    }

    public void RemoveCancelButton()
    {
        CancelButton?.Node.DestroyNow();
        CancelButton = null;
        LayOut();
    }

    /// <summary>Parts the text's room in two halves, or further left if that saves the second one a line break.</summary>
    public void AddSecondColumn(string info)
    {
        ScrollView.Arrange();
        var text = ScrollView.Node;
        var (room, half) = (text.Width(), text.Width() / 2);
        var column = Prefabs.ScrollTextView(PopupView);
        column.Label.Text = Lettering.WithGlowingUnits(Lettering.Literal(info));
        Place(0);

        var first = Math.Clamp(room - column.Label.PreferredWidth - 1, Math.Min(half, SummaryLabel.PreferredWidth + 2 * Margin), half);
        text.SetWidth(first - Margin);
        SummaryLabel.Align = Align.UpperLeft;
        ScrollView.Arrange();
        Place(first);

        void Place(float left)
        {
            UIKit.SetToRect(text.Left() + left, text.Top(), room - left, text.Height(), column.Node);
            column.Label.Style = SummaryLabel.Style;
            column.Size = column.SmallestSize = SummaryLabel.FittedSize;
            column.Arrange();
        }
    }

    /// <summary>Whoever can't afford the only answer must still get out.</summary>
    protected override void OnStep()
    {
        base.OnStep();
        if (BackgroundView.Get<TRButton>() is not null || IsOpen(YesButton) || IsOpen(NoButton) || IsOpen(CancelButton)) return;
        NoButton.SetEnabled(true);
        ShowNoButton();

        static bool IsOpen(TRButton? answer) => answer is { CanPress: true, Node.IsOn: true };
    }

    private TRButton AddButton(string name, string caption)
    {
        var button = UIKit.AddLMButton(0, 0, 0, ButtonHeight, PopupView);
        button.Node.Name = name;
        button.Label!.IsPlain = true; // players' names and others' prices stand there
        button.Text = LMLocalization.StringForKey(caption);
        button.InitForTutorial();
        SetBlock(button, null);
        return button;
    }

    private void SetBlock(TRButton button, Action? block)
    {
        button.RemoveActions();
        button.Clicked += () => Answer(block);
    }

    private void SetTitle(TRButton button, string title)
    {
        button.Text = title;
        LayOut();
    }

    private void ShowNoButton(bool isShown)
    {
        NoButton.Node.IsOn = isShown;
        LayOut();
    }

    private void LayOut()
    {
        var row = Row().ToArray();
        var width = (PopupView.Width() - Margin) / row.Length - Margin;
        var height = row.Any(button => button.Node.FindChild("Line") is not null) ? HighButton : ButtonHeight;
        for (var i = 0; i < row.Length; i++)
            UIKit.SetToRect(Margin + i * (width + Margin), PopupView.Height() - height - Margin, width, height, row[i].Node);
        Lettering.MakeEven([.. row.Select(button => button.Label!)]);
    }

    /// <summary>What is seen of the answers, from the left.</summary>
    private IEnumerable<TRButton> Row() =>
        new[] { NoButton, CancelButton, YesButton }.OfType<TRButton>().Where(button => button.Node.IsOn);
}
