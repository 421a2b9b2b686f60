using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Shows a row as long as it is seen, then another one.</summary>
public sealed class ListCell : Component, IHearsHover
{
    private const float Margin = 10;
    private const float IconRoom = 44;
    private const float IconSize = 24;
    private const float LeftOfTexts = 47;
    private const float FigureSize = 12;
    private const float EndIconSize = 14;
    private const float LightSeconds = 0.25f;

    private static readonly Drawing Band = Shapes.Band(Glass.Row);
    private static readonly Drawing DenseBand = Shapes.Band(Glass.DenseRow);
    private static readonly Drawing LockedBand = Shapes.Band(Glass.Locked);
    private static readonly Drawing LitBand = Shapes.Band(Glass.TouchedRow);
    private static readonly Drawing ChosenBand = Shapes.Band(Glass.ChosenRow);
    private static readonly Drawing OpenBand = Shapes.OpenBand(Glass.TouchedRow);

    private Image band = null!;
    private Image light = null!;
    private Image icon = null!;
    private Label letters = null!;
    private Label title = null!;
    private Label subtitle = null!;
    private Label figure = null!;
    private Image endIcon = null!;
    private string shownFigure = "";
    private Node? content;
    private object? contentKey;
    private bool isHovered, isDim;

    public ListRow Row { get; private set; } = null!;

    /// <summary>From 0 to 1: how far it has lit up under the pointer.</summary>
    public float Light => light.Colour.A;

    public void Show(ListRow row)
    {
        Row = row;
        band.Colour = row.HasFrame ? Tint.White : Tint.Clear;
        icon.PictureName = row.Icon;
        endIcon.PictureName = row.EndIcon;
        letters.Text = row.Letters ?? "";
        ShowContent(row.Content);
        Refresh();
        PlaceTexts();
    }

    /// <summary>Asks the row's functions anew.</summary>
    public void Refresh()
    {
        title.Text = Row.Title();
        subtitle.Text = Row.Subtitle?.Invoke() ?? "";
        ShowFigure(Row.Figure?.Invoke() ?? "");
        isDim = Row.IsDim?.Invoke() == true && Row.IsChosen?.Invoke() != true;
        band.Drawing = !Row.HasFrame ? null : isDim ? LockedBand : Row.IsOnPlanet ? DenseBand : Band;
        SetLight(light.Colour.A);
    }

    /// <summary>Lights up at once, however short the tap was.</summary>
    public void Flash() => SetLight(Row.IsQuiet ? 0 : 1);

    /// <summary>What the pointer left on it stays behind with the old row.</summary>
    public void PutAside()
    {
        isHovered = false;
        SetLight(0);
        Node.IsOn = false;
    }

    void IHearsHover.OnEnter() => isHovered = true;
    void IHearsHover.OnLeave() => isHovered = false;

    protected override void OnCreated()
    {
        band = Node.Add<Image>();
        light = Part<Image>("Light");
        light.Node.Frame.FillParent();
        light.Colour = Tint.White.WithAlpha(0);
        icon = Part<Image>("Icon");
        icon.IsIconPlace = true;
        letters = Words("Letters", LMColors.LMColorBlueGlow);
        title = Words("Title", Tint.White);
        subtitle = Words("Subtitle", LMColors.LMColorBlueGlow);
        figure = Words("Figure", Tint.White);
        endIcon = Part<Image>("EndIcon");
        endIcon.IsIconPlace = true;
        endIcon.Colour = LMColors.LMColorBlueGlow;
        Lettering.PopupTitle.SetOn(letters);
        letters.Align = Align.Centre;
        figure.Style = figure.Style with { Align = Align.MiddleRight, IsPlain = false };
    }

    protected override void OnStep()
    {
        var isChosen = Row.IsChosen?.Invoke() == true;
        var isLit = isChosen || Row.CanTap && !Row.IsQuiet && isHovered;
        var step = Stage.Time.Delta / LightSeconds;
        var part = Math.Clamp(light.Colour.A + (isLit ? step : -step), 0, 1);
        if (part != light.Colour.A) SetLight(part);
        light.Drawing = part == 0 ? null : isChosen ? ChosenBand : Row.IsOpen ? OpenBand : LitBand; // what isn't seen needn't be drawn
    }

    /// <summary>Glow can't be read on glow: what has its colour turns white.</summary>
    private void SetLight(float part)
    {
        light.Colour = Tint.White.WithAlpha(part);
        icon.Colour = Lit(Row.IconTint);
        letters.Colour = Lit(LMColors.LMColorBlueGlow);
        subtitle.Colour = Lit(Row.SubtitleTint);
        title.Colour = figure.Colour = Lit(Row.SmallLetters ?? Tint.White);

        Tint Lit(Tint usual) => Tint.Mix(isDim ? LMColors.OnLocked : usual, Tint.White, part);
    }

    /// <summary>The unit glows, the number is white.</summary>
    private void ShowFigure(string text)
    {
        if (text == shownFigure) return;
        shownFigure = text;
        figure.Text = Row.SmallLetters is null ? Lettering.WithGlowingUnits(text) : text;
    }

    /// <summary>For a second line, where no figure stands beside it.</summary>
    internal static float RoomForLine(ListRow row, float width) => width - LeftOf(row) - Margin;

    private static float LeftOf(ListRow row) =>
        row.Indent ?? (row.IsHeading || row.Icon is not null || row.Letters is not null ? LeftOfTexts : Margin);

    private void PlaceTexts()
    {
        var isSmall = Row.SmallLetters is not null;
        var x = LeftOf(Row);
        var isAlone = Row.Subtitle is null;
        (isSmall ? Lettering.RowLine : Lettering.Dialog).SetOn(figure);
        if (!isAlone) UIKit.SetLabelSize(figure, FigureSize);
        var figureWidth = Row.EndIcon is not null ? EndIconSize + Margin : figure.Text == "" ? Row.ContentRoom : figure.PreferredWidth + Margin;
        var width = Frame.Width - x - Margin - figureWidth;
        (Row.IsHeading ? Lettering.SectionHeading : isSmall ? Lettering.RowLine
            : isAlone && Row.Indent is null ? Lettering.Dialog : Lettering.RowTitle).SetOn(title);
        (Row.IsHeading ? Lettering.SectionLine : Lettering.RowLine).SetOn(subtitle);
        (subtitle.IsPlain, subtitle.Wraps) = (!Row.HasTags, Row.HasTwoLines);
        UIKit.SetToRect(x, isAlone || Row.IsHeading ? 0 : 2, width, isAlone ? Frame.Height : 26, title.Node);
        UIKit.SetToRect(x, 22, width, 19 + (Row.HasTwoLines ? ListRow.LineLength : 0), subtitle.Node);
        UIKit.SetToRect(x + width, 0, figureWidth, Frame.Height, figure.Node);
        UIKit.SetToRect(x + width + Margin, (Frame.Height - EndIconSize) / 2, EndIconSize, EndIconSize, endIcon.Node);
        UIKit.SetToRect((IconRoom - IconSize) / 2, (Frame.Height - IconSize) / 2, IconSize, IconSize, icon.Node);
        UIKit.SetToRect(Margin, 0, IconRoom - 2 * Margin + 4, Frame.Height, letters.Node);
        if (Row.IsCard) CentreOnCard();
    }

    private void CentreOnCard()
    {
        const float BothLines = 43;
        var (down, right) = ((Frame.Height - BothLines) / 2, Frame.Height - IconRoom);
        foreach (var line in new[] { title.Node, subtitle.Node })
        {
            line.SetTop(line.Top() - down);
            line.SetLeft(line.Left() + right);
            line.SetWidth(line.Width() - right);
        }

        icon.Node.SetLeft(icon.Node.Left() + right / 2);
    }

    /// <summary>What it holds was measured for another size, unless that is a page which follows the field itself.</summary>
    public void Forget()
    {
        if (Row.Length.IsFixed) contentKey = null;
    }

    private void ShowContent(ListContent? wanted)
    {
        if (content is not null && wanted?.Key.Equals(contentKey) == true) return;
        content?.DestroyNow();
        content = null;
        contentKey = wanted?.Key;
        if (wanted is null) return;

        content = Node.AddChild("Content");
        content.Frame.FillParent();
        wanted.Build(content);
    }

    private Label Words(string name, Tint colour)
    {
        var label = Part<Label>(name);
        label.Style = label.Style with { Align = Align.MiddleLeft, Wraps = false, EndsInDots = true, IsPlain = true };
        label.Colour = colour;
        return label;
    }

    private T Part<T>(string name) where T : Graphic, new()
    {
        var part = Node.AddChild(name).Add<T>();
        part.TakesTouches = false;
        return part;
    }
}
