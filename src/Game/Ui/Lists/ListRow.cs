using Oravine.Engine;

namespace Oravine.Game;

/// <summary>
/// What a list shows in one place. Functions are asked again and again while the row is seen, so that it follows the
/// game by itself.
/// </summary>
public sealed record ListRow(Func<string> Title)
{
    public const float UsualLength = 44;

    /// <summary>What another line adds to a row.</summary>
    public const float LineLength = 15;

    /// <summary>For <see cref="EndIcon"/>: it is done.</summary>
    public const string Tick = "Checkmark";

    public ListRow(string title) : this(() => title) { }

    /// <summary>
    /// What the row stands for. It stays the same when the list is read anew: the row that was pressed is chosen, even
    /// if others have moved below the finger.
    /// </summary>
    public object? Key { get; init; }

    public Func<string>? Subtitle { get; init; }

    /// <summary>The second line runs over two.</summary>
    public bool HasTwoLines { get; private init; }

    /// <summary>The second line has colours of its own; else it is shown as it stands.</summary>
    public bool HasTags { get; init; }

    /// <summary>Of the second line, for bad news.</summary>
    public Tint SubtitleTint { get; init; } = LMColors.LMColorBlueGlow;

    /// <summary>At the right end: a price. Its unit may glow.</summary>
    public Func<string>? Figure { get; init; }

    /// <summary>The same for a picture, such as a tick.</summary>
    public string? EndIcon { get; init; }

    public string? Icon { get; init; }
    public Tint IconTint { get; init; } = LMColors.LMColorBlueGlow;

    /// <summary>One or two letters in the icon's place.</summary>
    public string? Letters { get; init; }

    /// <summary>Where the title begins, when <see cref="Content"/> stands before it.</summary>
    public float? Indent { get; init; }

    /// <summary>Of title and figure, for one of many lines in small letters. Other rows have white titles.</summary>
    public Tint? SmallLetters { get; init; }

    public Func<bool>? IsDim { get; init; }
    public Func<bool>? IsChosen { get; init; }
    public bool HasFrame { get; init; } = true;

    /// <summary>Its light fades out to the right, as its lines do.</summary>
    public bool IsOpen { get; init; }

    /// <summary>Stands on the bright planet, which must not shine through.</summary>
    public bool IsOnPlanet { get; init; }

    /// <summary>Larger letters, no frame, and a tap does nothing.</summary>
    public bool IsHeading { get; private init; }

    /// <summary>False for rows that hold buttons of their own, or only tell something.</summary>
    public bool CanTap { get; init; } = true;

    /// <summary>Answers a tap, but doesn't light up: for texts that explain themselves.</summary>
    public bool IsQuiet { get; init; }

    /// <summary>Its height in a table, its width in a row of pages.</summary>
    public Length Length { get; init; } = UsualLength;

    /// <summary>A card in a row of cards, higher than a table's row: its texts stand in its middle, its icon in a square.</summary>
    public bool IsCard { get; init; }

    /// <summary>What else stands in the row, or all of it.</summary>
    public ListContent? Content { get; init; }

    /// <summary>How much of the row's right end is the content's, so that no text runs into it.</summary>
    public float ContentRoom { get; init; }

    /// <summary>What a tap does.</summary>
    public Action? Tapped { get; init; }

    /// <summary>Its letters stay as large as those of the rows round it.</summary>
    /// <param name="width">Of the list.</param>
    /// <param name="sample">Measures, in the letters of second lines.</param>
    public ListRow WithWholeLine(float width, Label sample)
    {
        sample.Text = Subtitle?.Invoke() ?? "";
        return sample.PreferredWidth <= ListCell.RoomForLine(this, width) ? this : this with { HasTwoLines = true, Length = Length + LineLength };
    }

    public static ListRow Heading(string title, string icon) =>
        new(title) { Icon = icon, IsHeading = true, HasFrame = false, CanTap = false };

    public static ListRow Heading(string title, string subtitle, string icon) => Heading(title, icon) with { Subtitle = () => subtitle };

    /// <summary>The last row of many sections: "+ Found New City".</summary>
    public static ListRow Plus(string title) => new(title) { Key = title, HasFrame = false, Length = 34 };
}

/// <summary>Parts built by hand, made anew only when the key changes.</summary>
public sealed record ListContent(object Key, Action<Node> Build);
