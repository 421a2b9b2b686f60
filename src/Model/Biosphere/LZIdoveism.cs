namespace Oravine.Model;

/// <summary>A designed or native species.</summary>
public sealed partial class LZIdoveism
{
    public string name { get; set; } = "";
    public double currentHealth { get; set; } = 100;
    public LMBackgroundEffects effects { get; set; } = new();
    public bool isAlienOrganism { get; set; }
}
