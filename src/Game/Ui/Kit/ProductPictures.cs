namespace Oravine.Game;

/// <summary>What goods look like, by their ids.</summary>
public static class ProductPictures
{
    /// <summary>A white sign.</summary>
    public static string IconOf(string product) => product.Split('.')[0] switch
    {
        "LP" => "Currency_LP",
        "fastforward" => "Currency_FastForward",
        "culturepoints" => "Icon_Culture",
        "governor" or "governorcards" or "pack" => "GovernorPack_Point",
        _ => "Currency_Credits",
    };

    /// <summary>A governor, or the hexagon of a tier of them.</summary>
    public static string? PortraitOf(string product) => product.Split('.') switch
    {
        ["governor", var number, ..] => $"Governor_{number}",
        ["governorcards", var tier, ..] => $"GovernorHex_{tier}",
        _ => null,
    };
}
