namespace Oravine.Model;

/// <summary>A value within the band in which life can bear it, and where it is going.</summary>
/// <param name="Change">Per minute.</param>
/// <param name="IsOneSided">More is better: only below the band something is wrong.</param>
public readonly record struct Reading(double Value, double Low, double High, double Change = 0, bool IsOneSided = false)
{
    private const double EachArrow = 6;

    public bool IsOutside => Value < Low || !IsOneSided && Value > High;

    /// <summary>0..1 from the band's lower to its upper end.</summary>
    public double Position => High > Low ? Math.Clamp((Value - Low) / (High - Low), 0, 1) : 0;

    /// <summary>1 in the middle of the band, 0 at both ends and beyond.</summary>
    public double Score => 1 - Math.Abs(2 * Position - 1);

    /// <summary>One for each step of growth, below 0 for a loss.</summary>
    public int Arrows
    {
        get
        {
            var arrows = 0;
            for (var reached = 1.0; reached < Math.Abs(Change); reached *= EachArrow) arrows++;
            return Change < 0 ? -arrows : arrows;
        }
    }
}
