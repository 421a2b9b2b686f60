namespace Oravine.Model;

public partial class LMCity : LMSite
{
    public List<LMFacility> facilities { get; set; } = [];
    public double habitations { get; set; }
    public double population { get; set; }
    public double previousPopulation { get; set; }
    public bool warnedAboutDrowning { get; set; }
    public bool warnedAboutEvacuation { get; set; }
    public int purchasedFacilities { get; set; }
    public LMGovernorType governorID { get; set; } = LMGovernorType.Unknown;
}
