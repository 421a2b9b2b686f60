using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Asks something. What acts stands right, what leaves all as it is left, a third answer between them.</summary>
public sealed class LMPermissionPopup : LMContentPopup
{
    private const float WidestPanel = 600, Height = 225, Margin = 10, ButtonHeight = 30;

    public TRButton yesButton { get; private set; } = null!;
    public TRButton noButton { get; private set; } = null!;
    public TRButton? cancelButton { get; private set; }

    protected override float ScrollingSize => 14;
    protected override float Foot => ButtonHeight + Margin;

    /// <summary>Where there is nothing to choose, Escape gives the only answer. In the tutorial the player does it by hand.</summary>
    protected override TRButton? BackButton =>
        noButton.Node.IsOn || cancelButton is not null || IsInTutorial ? base.BackButton : yesButton;

    private bool IsInTutorial => Stage.OpenGame() is { hasCompletedTutorial: false };

    public override void init() => initWithSize(Math.Min(Stage.ScreenWidth() - 2 * Margin, WidestPanel), Height);

    public override void initWithFrame(float x, float y, float width, float height)
    {
        base.initWithFrame(x, y, width, height);
        noButton = AddButton("noButton", "No");
        yesButton = AddButton("yesButton", "Yes");
        if (IsInTutorial)
        {
            hideNoButton();
            setDismissable(false);
        }

        LayOut();
    }

    public void setYesTitle(string title) => SetTitle(yesButton, title);
    public void setNoTitle(string title) => SetTitle(noButton, title);

    public void setCancelTitle(string title)
    {
        addCancelButton(null);
        SetTitle(cancelButton!, title);
    }

    public void setYesBlock(Action? block) => SetBlock(yesButton, block);
    public void setNoBlock(Action? block) => SetBlock(noButton, block);

    public void setCancelBlock(Action? block)
    {
        addCancelButton(null);
        SetBlock(cancelButton!, block);
    }

    public void hideNoButton() => ShowNoButton(false);
    public void showNoButton() => ShowNoButton(true);

    /// <summary>Once: a second call changes nothing.</summary>
    public void addCancelButton(Action? action)
    {
        if (cancelButton is not null) return;
        cancelButton = AddButton("cancelButton", "Cancel");
        SetBlock(cancelButton, action);
        LayOut();
    }

    public void removeCancelButton()
    {
        cancelButton?.Node.DestroyNow();
        cancelButton = null;
        LayOut();
    }

    /// <summary>Parts the text's room in two.</summary>
    public void AddSecondColumn(string info)
    {
        var text = scrollView.Node;
        var half = text.width() / 2;
        text.setWidth(half - Margin);
        summaryLabel.Align = Align.UpperLeft;
        scrollView.Arrange();
        var column = Prefabs.ScrollTextView(popupView);
        UIKit.setToRect(text.left() + half, text.top(), half, text.height(), column.Node);
        column.Label.Style = summaryLabel.Style;
        column.Size = column.SmallestSize = summaryLabel.FittedSize;
        column.Label.Text = info;
    }

    /// <summary>Whoever can't afford the only answer must still get out.</summary>
    protected override void OnStep()
    {
        base.OnStep();
        if (backgroundView.Get<TRButton>() is not null || IsOpen(yesButton) || IsOpen(noButton) || IsOpen(cancelButton)) return;
        noButton.setEnabled(true);
        showNoButton();

        static bool IsOpen(TRButton? answer) => answer is { CanPress: true, Node.IsOn: true };
    }

    private TRButton AddButton(string name, string caption)
    {
        var button = UIKit.addLMButton(0, 0, 0, ButtonHeight, popupView);
        button.Node.Name = name;
        button.Text = LMLocalization.stringForKey(caption);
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
        noButton.Node.IsOn = isShown;
        LayOut();
    }

    private void LayOut()
    {
        var row = Row().ToArray();
        var width = (popupView.width() - Margin) / row.Length - Margin;
        for (var i = 0; i < row.Length; i++)
            UIKit.setToRect(Margin + i * (width + Margin), popupView.height() - ButtonHeight - Margin, width, ButtonHeight, row[i].Node);
        Lettering.MakeEven([.. row.Select(button => button.Label!)]);
    }

    /// <summary>What is seen of the answers, from the left.</summary>
    private IEnumerable<TRButton> Row() =>
        new[] { noButton, cancelButton, yesButton }.OfType<TRButton>().Where(button => button.Node.IsOn);
}
