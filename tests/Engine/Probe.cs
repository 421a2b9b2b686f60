using Oravine.Engine;

namespace Oravine.EngineTests;

/// <summary>A component that writes down what happens to it.</summary>
public sealed class Probe : Component
{
    public List<string> Told { get; set; } = [];
    public Action<Probe>? Created { get; set; }
    public Action<Probe>? Stepping { get; set; }
    public Action<Probe>? Destroyed { get; set; }

    protected override void OnCreated() => Created?.Invoke(this);
    protected override void OnStarted() => Told.Add($"{Node.Name} started");

    protected override void OnStep()
    {
        Told.Add($"{Node.Name} step");
        Stepping?.Invoke(this);
    }

    protected override void OnLateStep() => Told.Add($"{Node.Name} late");

    protected override void OnDestroyed()
    {
        Told.Add($"{Node.Name} destroyed");
        Destroyed?.Invoke(this);
    }
}

public sealed class Plate : Graphic
{
    protected override void Paint(Painter painter, float opacity) { }
}
