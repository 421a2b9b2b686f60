using System.Numerics;
using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>What popups that say something share: a title, a picture at the left and a text beside it.</summary>
public abstract class LMContentPopup : TRPopupView
{
    private const float TitleHeight = 30, Top = 40, Margin = 10, StreakHeight = 26;

    // Smaller letters are no pleasure to read: rather scroll.
    private const float SmallestSummary = 11;

    private static readonly Drawing SignFrame = Shapes.Hexagon(Glass.Empty);

    private Image icon = null!;
    private bool wantsScrolling;

    public Node titleBar { get; private set; } = null!;
    public Label titleLabel { get; private set; } = null!;
    public Label summaryLabel { get; private set; } = null!;

    /// <summary>Present when the text scrolls.</summary>
    public ScrollTextView? scrollView { get; private set; }

    /// <summary>A square for the picture.</summary>
    public Image imageView { get; private set; } = null!;

    /// <summary>The label or, if it scrolls, its view.</summary>
    protected Node Summary => scrollView?.Node ?? summaryLabel.Node;

    /// <summary>Of a scrolling text in Latin letters; others are larger.</summary>
    protected abstract float ScrollingSize { get; }

    /// <summary>Room for buttons below picture and text.</summary>
    protected abstract float Foot { get; }

    /// <summary>The text scrolls in every language.</summary>
    public void OverrideScrollView()
    {
        if (popupView is null) wantsScrolling = true;
        else Log.Write("Please call OverrideScrollView BEFORE the init method");
    }

    public override void initWithFrame(float x, float y, float width, float height)
    {
        base.initWithFrame(x, y, width, height);
        titleBar = popupView.AddChild("titleBar");
        UIKit.setToRect(0, 0, width, TitleHeight, titleBar);
        titleLabel = UIKit.addLabel(Margin, 0, width - 2 * Margin, TitleHeight, titleBar);
        Lettering.PopupTitle.SetOn(titleLabel);
        titleLabel.Colour = Tint.White;
        titleLabel.Text = "";

        var side = height - Top - Margin - Foot;
        imageView = UIKit.addImage(Margin, Top, side, side, popupView);
        imageView.IsIconPlace = true;
        imageView.TakesTouches = false;
        icon = UIKit.addImage(0, 0, 0, 0, imageView.Node);
        icon.Frame.AnchorMin = new Vector2(0.25f);
        icon.Frame.AnchorMax = new Vector2(0.75f);
        icon.Frame.Position = icon.Frame.Extra = Vector2.Zero;
        icon.IsIconPlace = true;
        icon.TakesTouches = false;

        summaryLabel = UIKit.addLabel(side + 2 * Margin, Top, width - side - 3 * Margin, side, popupView);
        Lettering.PopupText.SetOn(summaryLabel);
        summaryLabel.Colour = Tint.White;
        summaryLabel.Align = Align.MiddleLeft;
        summaryLabel.Text = "";
        if (wantsScrolling) Scroll(ScrollingSize);
        else if (!LMLocalization.CurrentLanguageIsLatinBased()) Scroll(Lettering.PopupText.Size);
    }

    public void setTitle(string title) => titleLabel.Text = title;

    public virtual void setSummary(string summary)
    {
        summaryLabel.Text = summary;
        if (scrollView is null && summaryLabel.FittedSize < SmallestSummary) Scroll(ScrollingSize);
    }

    /// <summary>Signs stand in a hexagon, portraits fill the square. Without a picture the text takes its room.</summary>
    public void setImage(string? picture, Tint? tint = null)
    {
        var size = picture is null ? null : Stage.Pictures.SizeOf(picture);
        var isSign = size == new Vector2(24);
        imageView.Drawing = isSign ? SignFrame : null;
        if (!isSign) imageView.PictureName = size is null ? null : picture;
        icon.PictureName = isSign ? picture : null;
        icon.Colour = tint ?? Tint.White;
        if (size is not null) return;

        Summary.setLeft(Margin);
        Summary.setWidth(popupView.width() - 2 * Margin);
    }

    /// <summary>A streak of light along the upper edge: money has come in, or something was found.</summary>
    public void ShowGoodNews()
    {
        var streak = UIKit.addImage(0, popupView.top() + StreakHeight / 2, Node.width(), StreakHeight, Node);
        streak.Drawing = Shapes.Streak;
        streak.TakesTouches = false;
    }

    private void Scroll(float size)
    {
        var old = summaryLabel;
        scrollView = Prefabs.ScrollTextView(popupView);
        UIKit.setToRect(old.Node.left(), old.Node.top(), old.Node.width(), old.Node.height(), scrollView.Node);
        summaryLabel = scrollView.Label;
        summaryLabel.Style = old.Style with { BestFit = false, Size = size };
        summaryLabel.Colour = old.Colour;
        summaryLabel.Text = old.Text;
        old.Node.DestroyNow();
    }
}
