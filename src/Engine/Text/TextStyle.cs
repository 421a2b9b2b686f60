namespace Oravine.Engine;

public enum Align
{
    UpperLeft, UpperCentre, UpperRight,
    MiddleLeft, Centre, MiddleRight,
    LowerLeft, LowerCentre, LowerRight,
}

/// <summary>All that decides where the letters of a text stand, in canvas units.</summary>
public readonly record struct TextStyle(Font Font, float Size)
{
    /// <summary>Takes the largest whole size between the two bounds at which the text fits.</summary>
    public bool BestFit { get; init; }
    public float MinSize { get; init; } = 1;
    public float MaxSize { get; init; } = Size;

    /// <summary>Between letters, in hundredths of <see cref="Size"/>, or of the fitted size where that is smaller.</summary>
    public float Spacing { get; init; }

    /// <summary>A text that is too long gives up its letter spacing before it grows smaller.</summary>
    public bool SpacingYields { get; init; }

    /// <summary>From line to line in font sizes. Without it the letters' own: ideographs stand further apart.</summary>
    public float? LineSpacing { get; init; }

    public Align Align { get; init; } = Align.Centre;
    public bool Wraps { get; init; } = true;

    /// <summary>Figures of one width, for numbers that change while one looks.</summary>
    public bool HasEvenFigures { get; init; }

    /// <summary>Shows tags as they stand: for what players typed.</summary>
    public bool IsPlain { get; init; }

    /// <summary>What does not fit ends in "…".</summary>
    public bool EndsInDots { get; init; }
}
