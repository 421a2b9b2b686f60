using Oravine.Core;
using static Oravine.Core.LMLocalization;

namespace Oravine.Model;

// How screens tell of a species' health.
public sealed partial class LZIdoveism
{
    /// <summary>A word for a health in percent. What still lives isn't extinct.</summary>
    public static string StringForHealth(double health) => StringForKey(health switch
    {
        <= 0 => "EXTINCT",
        < 33 => "ENDANGERED",
        < 67 => "THREATENED",
        < 133 => "HEALTHY",
        < 167 => "RAMPANT",
        _ => "OVERPOPULATED",
    });

    public string CurrentHealthString() => StringForHealth(CurrentHealth);

    public string ProjectedHealthString(LMGame game) => StringForHealth(TotalProjectedHealth(game));

    /// <summary>As in "→ HEALTHY (97%)"; nothing while the health stays as it is.</summary>
    public string HealthChangeString(LMGame game)
    {
        var projected = TotalProjectedHealth(game);
        return Math.Abs(CurrentHealth - projected) > 1 ? $"→ {WithPercent(projected)}" : "";
    }

    /// <summary>As in "THREATENED (62%) → HEALTHY (97%)".</summary>
    public string HealthString(LMGame game) => $"{WithPercent(CurrentHealth)} {HealthChangeString(game)}".TrimEnd();

    private static string WithPercent(double health) => $"{StringForHealth(health)} ({NumberText.Percent(health)})";
}
