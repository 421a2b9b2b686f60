namespace Oravine.Model;

internal static class Interim
{
    public static double waterGrowthStatus(this LMGame game) => 0;
}
