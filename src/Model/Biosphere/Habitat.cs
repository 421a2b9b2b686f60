namespace Oravine.Model;

/// <summary>What the species of one terrain live in at one moment: the climate, and what all of them together offer and need.</summary>
public readonly record struct Habitat(
    double Heat, double AirPressure, double Oxygen, double Water, Support SupportOffered, Support SupportRequired)
{
    /// <summary>The same once a species has come that isn't there yet: it eats, too.</summary>
    public Habitat With(LZIdoveism newcomer) => this with
    {
        SupportOffered = SupportOffered + Support.From(newcomer.Tier, newcomer.OfferAt(LMBiosphere.HealthOfNewcomers)),
        SupportRequired = SupportRequired + newcomer.SupportRequired(),
    };
}
