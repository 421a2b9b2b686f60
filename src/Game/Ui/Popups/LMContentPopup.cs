using System.Numerics;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>What popups that say something share: a title, a picture at the left and a text beside it.</summary>
public abstract class LMContentPopup : TRPopupView
{
    private const float TitleTop = 3, TitleHeight = 30, Top = 40, Margin = 10, StreakHeight = 26, HintHeight = 14;

    // Round what stands in the hexagon, in parts of it.
    private const float SignMargin = 0.25f, GoodsMargin = 0.18f;

    // Smaller letters are no pleasure to read.
    private const float SmallestLetters = 12, SmallestIdeographs = 14;

    private static readonly Vector2 Sign = new(24);
    private static readonly Drawing SignFrame = Shapes.Hexagon(Glass.Empty);

    private Image icon = null!;
    private bool wantsScrolling;

    /// <summary>What the model asked for, if it did.</summary>
    public Popup? Source { get; set; }

    public Node TitleBar { get; private set; } = null!;
    public Label TitleLabel { get; private set; } = null!;
    public Label SummaryLabel => ScrollView.Label;

    /// <summary>The text's room, in which it scrolls when it is long.</summary>
    public ScrollTextView ScrollView { get; private set; } = null!;

    /// <summary>A square for the picture.</summary>
    public Image ImageView { get; private set; } = null!;

    /// <summary>Of a text that scrolls by order, in Latin letters.</summary>
    protected abstract float ScrollingSize { get; }

    /// <summary>Room for buttons below picture and text.</summary>
    protected abstract float Foot { get; }

    /// <summary>For long texts: small letters from the beginning, rather than letters that shrink.</summary>
    public void OverrideScrollView()
    {
        if (PopupView is null) wantsScrolling = true;
        else Log.Write("Please call OverrideScrollView BEFORE the init method");
    }

    public override void InitWithFrame(Length x, Length y, Length width, Length height)
    {
        base.InitWithFrame(x, y, width, height);
        TitleBar = PopupView.AddChild("titleBar");
        UIKit.SetToRect(0, TitleTop, width, TitleHeight, TitleBar);
        TitleLabel = UIKit.AddLabel(Margin, 0, width - 2 * Margin, TitleHeight, TitleBar, Lettering.PopupTitle);
        TitleLabel.Colour = Tint.White;
        TitleLabel.Text = "";

        var side = height - Top - Margin - Foot;
        ImageView = UIKit.AddImage(Margin, Top, side, side, PopupView);
        ImageView.IsIconPlace = true;
        ImageView.TakesTouches = false;
        icon = UIKit.AddImage(0, 0, 0, 0, ImageView.Node);
        PlaceIcon(SignMargin);
        icon.IsIconPlace = true;
        icon.TakesTouches = false;

        ScrollView = Prefabs.ScrollTextView(PopupView);
        UIKit.SetToRect(side + 2 * Margin, Top, width - side - 3 * Margin, side, ScrollView.Node);
        Lettering.PopupText.SetOn(SummaryLabel);
        SummaryLabel.Align = Align.MiddleLeft;
        ScrollView.Size = wantsScrolling && !Lettering.HasIdeographs ? ScrollingSize : Lettering.PopupText.Size;
        ScrollView.SmallestSize = Lettering.HasIdeographs ? SmallestIdeographs : SmallestLetters;
    }

    public void SetTitle(string title) => TitleLabel.Text = title;

    /// <summary>Players' own names stand in it, so that what looks like a tag isn't one.</summary>
    public void SetSummary(string summary) => SummaryLabel.Text = Lettering.WithGlowingUnits(Lettering.Literal(summary));

    /// <summary>Signs and goods stand in a hexagon, portraits fill the square. Without a picture the text takes its room.</summary>
    public void SetImage(string? picture, Tint? tint = null)
    {
        var size = string.IsNullOrEmpty(picture) ? null : Stage.Pictures.SizeOf(picture);
        var isFramed = size == Sign || size == new Vector2(96);
        ImageView.Drawing = isFramed ? SignFrame : null;
        if (!isFramed) ImageView.PictureName = size is null ? null : picture;
        icon.PictureName = isFramed ? picture : null;
        PlaceIcon(size?.X > 24 ? GoodsMargin : SignMargin);
        icon.Colour = tint ?? TintOf(picture, isSign: size == Sign);
        PopupView.Get<Image>()!.Drawing = size is null ? Night.FullPanel : Night.Panel;
        if (size is not null) return;

        ScrollView.Node.SetLeft(Margin);
        ScrollView.Node.SetWidth(PopupView.Width() - 2 * Margin);
    }

    /// <summary>Behind the sign, if it has one. Only white lines are seen on it.</summary>
    public void ShowPlanet()
    {
        if (ImageView.Drawing is null) return;

        ImageView.Node.Add<PlanetWindow>();
        icon.Colour = Tint.White;
    }

    /// <summary>A streak of light along the upper edge: money has come in, or something was found.</summary>
    public void ShowGoodNews()
    {
        var streak = UIKit.AddImage(0, (PopupView.Top() + GlowView.Top() + StreakHeight) / 2, Node.Width(), StreakHeight, Node);
        streak.Drawing = Shapes.Streak;
        streak.TakesTouches = false;
    }

    /// <summary>Small, near the panel's lower edge.</summary>
    protected Label AddTapHint(Length x, Length y, Length width)
    {
        var hint = UIKit.AddLabel(x, y, width, HintHeight, PopupView, Lettering.StripCaption);
        (hint.Text, hint.Colour, hint.TakesTouches) = (LMLocalization.StringForKey("(Tap to Continue)"), LMColors.Locked.WithAlpha(0.6f), false);
        return hint;
    }

    /// <summary>Emblems of factions are white, and goods have colours of their own.</summary>
    private static Tint TintOf(string? picture, bool isSign) =>
        picture == "Error" ? LMColors.LMBarrenRed
        : !isSign || picture!.StartsWith("Faction_", StringComparison.Ordinal) ? Tint.White
        : LMColors.LMColorBlueGlow;

    private void PlaceIcon(float margin)
    {
        (icon.Frame.AnchorMin, icon.Frame.AnchorMax) = (new Vector2(margin), new Vector2(1 - margin));
        icon.Frame.Position = icon.Frame.Extra = Vector2.Zero;
    }
}
