namespace Oravine.Model;

/// <summary>What a world's bare ground is made of.</summary>
public enum Surface
{
    Rust, Soil, Regolith, Scorched, Ochre, Sulphur, StainedIce, TannedIce, DirtyIce, CleanIce, DarkDust, Soot, Tar, TwoFaced, RedIce,
    PinkIce, Basalt, Clay, Painted, RosyIce, BlueIce, RedDust, CappedIce,
}
