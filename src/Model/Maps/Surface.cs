namespace Oravine.Model;

/// <summary>What a world's bare ground is made of.</summary>
public enum Surface { Rust }
