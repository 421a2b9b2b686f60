namespace Oravine.Engine;

/// <summary>
/// A named thing in the scene, with components and children. Later children are drawn over earlier ones.
/// References may outlive it: ask <see cref="IsAlive"/>.
/// </summary>
public sealed class Node
{
    private readonly List<Node> children = [];
    private readonly List<Component> components = [];
    private string name;
    private bool isOn = true;
    private Pose? pose;

    internal Node(Stage stage, string name, Node? parent)
    {
        Stage = stage;
        this.name = name;
        Parent = parent;
        Frame = new Frame(this);
        IsActive = parent?.IsActive ?? true;
        parent?.children.Add(this);
        stage.Index.Add(this);
        stage.TreeChanged();
    }

    public Stage Stage { get; }
    public Node? Parent { get; private set; }

    /// <summary>Without those marked for destruction.</summary>
    public IReadOnlyList<Node> Children => children;
    public IReadOnlyList<Component> Components => components;

    /// <summary>The rectangle on the canvas.</summary>
    public Frame Frame { get; }

    /// <summary>The place in space.</summary>
    public Pose Pose => pose ??= new Pose(this);
    internal Pose? PoseOrNull => pose;

    /// <summary>Cameras show chosen layers.</summary>
    public int Layer { get; set; }

    public bool IsAlive { get; private set; } = true;

    public string Name
    {
        get => name;
        set
        {
            if (name == value) return;
            if (IsAlive) Stage.Index.Remove(this);
            name = value;
            if (IsAlive) Stage.Index.Add(this);
        }
    }

    /// <summary>Its own switch. Off, neither it nor anything below is drawn, hit, started or stepped.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            isOn = value;
            SpreadActivity(Parent?.IsActive ?? true);
            Frame.LayoutChanged();
        }
    }

    /// <summary>It and all above it are switched on.</summary>
    public bool IsActive { get; private set; }

    public string Path => Parent is null ? name : $"{Parent.Path}/{name}";

    public Node AddChild(string childName)
    {
        var child = new Node(Stage, childName, this) { Layer = Layer };
        if (!IsAlive) child.Destroy();
        Frame.LayoutChanged();
        return child;
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>The component is created, not started, when this returns. What it needs it was given by its constructor.</summary>
    public T Add<T>(T component) where T : Component
    {
        if (component.Node is not null) throw new InvalidOperationException($"{component.GetType().Name} already lives on {component.Node.Path}");

        component.Node = this;
        component.Callbacks = CallbacksOf.Kind(component.GetType());
        components.Add(component);
        if (IsAlive) Stage.Admit(component);
        else component.IsAlive = false;
        component.Guard(static c => c.OnCreated());
        return component;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found && component.IsAlive) return found;
        return null;
    }

    public void Remove(Component component)
    {
        if (components.Remove(component)) Stage.Dismiss(component);
    }

    /// <summary>The first on this node or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var node = this; node is not null; node = node.Parent)
            if (node.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>The first on this node or below it, depth first, switched-off nodes included.</summary>
    public T? GetBelow<T>() where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if (child.GetBelow<T>() is { } found) return found;
        return null;
    }

    public IEnumerable<T> AllBelow<T>() where T : class => WithAllBelow().SelectMany(n => n.components).OfType<T>();

    /// <summary>This node and everything below it, depth first, switched-off nodes included.</summary>
    public IEnumerable<Node> WithAllBelow()
    {
        yield return this;
        foreach (var child in children.ToArray())
            foreach (var node in child.WithAllBelow()) yield return node;
    }

    /// <summary>The first of that name on or below this node, depth first, switched-off nodes included.</summary>
    public Node? FindBelow(string wanted)
    {
        if (name == wanted) return this;
        foreach (var child in children)
            if (child.FindBelow(wanted) is { } found) return found;
        return null;
    }

    /// <summary>Follows "Panel/Title" through direct children.</summary>
    public Node? FindChild(string path)
    {
        var node = this;
        foreach (var step in path.Split('/'))
        {
            node = node.children.Find(c => c.name == step);
            if (node is null) return null;
        }

        return node;
    }

    public bool IsBelow(Node other)
    {
        for (var node = this; node is not null; node = node.Parent)
            if (node == other) return true;
        return false;
    }

    public int Place
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null || !Parent.children.Remove(this)) return;
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            Parent.Frame.LayoutChanged();
            Stage.TreeChanged();
        }
    }

    /// <summary>Draws it over its siblings.</summary>
    public void BringToFront() => Place = int.MaxValue;
    public void SendToBack() => Place = 0;

    /// <summary>The rectangle's numbers stay; where they lead depends on the new parent.</summary>
    public void MoveTo(Node parent)
    {
        if (!IsAlive || parent == Parent) return;
        if (parent.IsBelow(this)) throw new InvalidOperationException($"{Path} can't move below itself");
        Parent?.children.Remove(this);
        Parent?.Frame.LayoutChanged();
        Parent = parent;
        parent.children.Add(this);
        SpreadActivity(parent.IsActive);
        Frame.Changed();
        Stage.TreeChanged();
    }

    /// <summary>Found no more from now on; gone at the end of the frame.</summary>
    public void Destroy()
    {
        if (!IsAlive || !Condemn()) return;
        Stage.Condemned.Enqueue(this);
    }

    /// <summary>Gone when this returns.</summary>
    public void DestroyNow()
    {
        if (IsAlive && Condemn()) End();
    }

    internal void End()
    {
        foreach (var child in children.ToArray()) child.End();
        foreach (var component in components.ToArray()) Stage.Dismiss(component);
        components.Clear();
        children.Clear();
    }

    /// <summary>A scene goes with its root, which is nobody's child.</summary>
    internal void EndRoot()
    {
        MarkAsGone();
        End();
    }

    private bool Condemn()
    {
        if (Parent is null) return false;
        Parent.children.Remove(this);
        Parent.Frame.LayoutChanged();
        MarkAsGone();
        return true;
    }

    private void MarkAsGone()
    {
        foreach (var node in WithAllBelow())
        {
            Stage.Index.Remove(node);
            node.IsAlive = false;
            foreach (var component in node.components) component.IsAlive = false;
        }

        Stage.TreeChanged();
    }

    private void SpreadActivity(bool parentIsActive)
    {
        var active = parentIsActive && isOn;
        if (active == IsActive) return;
        IsActive = active;
        foreach (var child in children) child.SpreadActivity(active);
        Stage.TreeChanged();
    }
}
