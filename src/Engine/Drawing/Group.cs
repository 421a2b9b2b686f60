namespace Oravine.Engine;

/// <summary>Fades everything below it together, and decides whether it takes touches. Opacity alone never decides.</summary>
public sealed class Group : Component
{
    public float Opacity { get; set; } = 1;

    /// <summary>Off: touches pass through to what is behind.</summary>
    public bool TakesTouches { get; set; } = true;

    /// <summary>Off: touches still end here, but no button answers.</summary>
    public bool IsInteractive { get; set; } = true;
}
