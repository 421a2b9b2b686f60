using Oravine.Core;

namespace Oravine.Model;

/// <summary>What species live on: microbes, plants or animals. Each tier feeds on the one below.</summary>
public readonly record struct Support(double Micro, double Plant, double Animal)
{
    /// <summary>The kind that a species of this tier offers.</summary>
    public static Support From(LZIdoveismTier tier, double amount) => tier switch
    {
        LZIdoveismTier.Micro => new(amount, 0, 0),
        LZIdoveismTier.Plant => new(0, amount, 0),
        _ => new(0, 0, amount),
    };

    public double Of(LZIdoveismTier tier) => tier switch
    {
        LZIdoveismTier.Micro => Micro,
        LZIdoveismTier.Plant => Plant,
        _ => Animal,
    };

    /// <summary>As it stands in its circle: below ten with a decimal, unless that is 0.</summary>
    public static string Text(double amount)
    {
        var shown = double.IsNaN(amount) ? 0 : Math.Max(0, amount);
        var tenths = Math.Round(shown, 1);
        return NumberText.Of(shown, shown >= 10 || tenths == Math.Round(tenths) ? 0 : 1);
    }

    public static Support operator +(Support a, Support b) => new(a.Micro + b.Micro, a.Plant + b.Plant, a.Animal + b.Animal);

    public static Support operator *(Support support, double factor) =>
        new(support.Micro * factor, support.Plant * factor, support.Animal * factor);
}
