namespace Oravine.Model;

/// <summary>Saved by number.</summary>
public enum LMGovernorType
{
    Common1, Common2, Common3, Common4, Common5, Common6, Common7, Common8, Common9, Common10,
    Common11, Common12, Common13, Common14, Common15, Common16, Common17, Common18, Common19, Common20,
    Rare1, Rare2, Rare3, Rare4, Rare5, Rare6, Rare7, Rare8, Rare9, Rare10, Rare11, Rare12, Rare13, Rare14, Rare15,
    Epic1, Epic2, Epic3, Epic4, Epic5, Epic6, Epic7, Epic8,
    Legendary1,
    Count,

    /// <summary>Also: no governor.</summary>
    Unknown = 999999,
}

public enum LMGovernorTier { Common, Rare, Epic, Legendary, Count, Unknown = 999999 }
