namespace Oravine.Game;

/// <summary>The shops through which players get the game.</summary>
public enum Channel
{
    None,
    TapTap,
    HaoYouKuaiBao,
    HuaWei,
    Vivo,
    Oppo,
    XiaoMi,
    Uc,
    FourThreeDoubleNine,
    BiLiBiLi,
    MeiZu,

    /// <summary>Its players sign in at the start and tell their real names.</summary>
    BaiDu,
}
