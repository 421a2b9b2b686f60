using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>What popups that say something share: a title, a picture at the left and a text beside it.</summary>
public abstract class LMContentPopup : TRPopupView
{
    private const float TitleTop = 3, TitleHeight = 30, Top = 40, Margin = 10, StreakHeight = 26;

    // Smaller letters are no pleasure to read.
    private const float SmallestLetters = 12, SmallestIdeographs = 14;

    private static readonly Drawing SignFrame = Shapes.Hexagon(Glass.Empty);

    private Image icon = null!;
    private bool wantsScrolling;

    /// <summary>What the model asked for, if it did.</summary>
    public Popup? Source { get; set; }

    public Node titleBar { get; private set; } = null!;
    public Label titleLabel { get; private set; } = null!;
    public Label summaryLabel => scrollView.Label;

    /// <summary>The text's room, in which it scrolls when it is long.</summary>
    public ScrollTextView scrollView { get; private set; } = null!;

    /// <summary>A square for the picture.</summary>
    public Image imageView { get; private set; } = null!;

    /// <summary>Of a text that scrolls by order, in Latin letters.</summary>
    protected abstract float ScrollingSize { get; }

    /// <summary>Room for buttons below picture and text.</summary>
    protected abstract float Foot { get; }

    /// <summary>For long texts: small letters from the beginning, rather than letters that shrink.</summary>
    public void OverrideScrollView()
    {
        if (popupView is null) wantsScrolling = true;
        else Log.Write("Please call OverrideScrollView BEFORE the init method");
    }

    public override void initWithFrame(float x, float y, float width, float height)
    {
        base.initWithFrame(x, y, width, height);
        titleBar = popupView.AddChild("titleBar");
        UIKit.setToRect(0, TitleTop, width, TitleHeight, titleBar);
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

        scrollView = Prefabs.ScrollTextView(popupView);
        UIKit.setToRect(side + 2 * Margin, Top, width - side - 3 * Margin, side, scrollView.Node);
        Lettering.PopupText.SetOn(summaryLabel);
        summaryLabel.Align = Align.MiddleLeft;
        scrollView.Size = wantsScrolling && !Lettering.HasIdeographs ? ScrollingSize : Lettering.PopupText.Size;
        scrollView.SmallestSize = Lettering.HasIdeographs ? SmallestIdeographs : SmallestLetters;
    }

    public void setTitle(string title) => titleLabel.Text = title;

    /// <summary>Players' own names stand in it, so that what looks like a tag isn't one.</summary>
    public void setSummary(string summary) =>
        summaryLabel.Text = Lettering.WithGlowingUnits(summary.Replace("<", "<\u2060", StringComparison.Ordinal));

    /// <summary>Signs stand in a hexagon, portraits fill the square. Without a picture the text takes its room.</summary>
    public void setImage(string? picture, Tint? tint = null)
    {
        var size = string.IsNullOrEmpty(picture) ? null : Stage.Pictures.SizeOf(picture);
        var isSign = size == new Vector2(24);
        imageView.Drawing = isSign ? SignFrame : null;
        if (!isSign) imageView.PictureName = size is null ? null : picture;
        icon.PictureName = isSign ? picture : null;
        icon.Colour = tint ?? (picture == "Error" ? LMColors.LMBarrenRed : Tint.White);
        if (size is not null) return;

        scrollView.Node.setLeft(Margin);
        scrollView.Node.setWidth(popupView.width() - 2 * Margin);
    }

    /// <summary>A streak of light along the upper edge: money has come in, or something was found.</summary>
    public void ShowGoodNews()
    {
        var streak = UIKit.addImage(0, popupView.top() + StreakHeight / 2, Node.width(), StreakHeight, Node);
        streak.Drawing = Shapes.Streak;
        streak.TakesTouches = false;
    }
}
