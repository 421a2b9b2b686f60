using System.Text.Json.Serialization;

namespace Oravine.Model;

public sealed partial class LMMine
{
    public string outpostID { get; set; } = "";
    public string moduleID { get; set; } = "";
    public int level { get; set; } = 1;
    public LMMineResource resourceID { get; set; }

    /// <summary>In kilograms.</summary>
    public double initialResourceQuantity { get; set; }
    public double resourceQuantity { get; set; }

    /// <summary>How rich the spot is, 0..1.</summary>
    public double resourceScarcity { get; set; }
    public bool isDepleted { get; set; }

    /// <summary>Fractions of the outpost's own scanner map.</summary>
    public double x { get; set; }
    public double y { get; set; }
    public double elevation { get; set; }

    [JsonIgnore] public DateTime established { get; set; }
    public long establishedTimestamp { get; set; }
}
