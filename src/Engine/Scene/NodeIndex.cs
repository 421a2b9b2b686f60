namespace Oravine.Engine;

/// <summary>Finds nodes by name and components by kind without walking the tree.</summary>
internal sealed class NodeIndex
{
    private readonly Dictionary<string, List<Node>> byName = [];
    private readonly Dictionary<Type, List<Component>> byKind = [];

    public void Add(Node node)
    {
        if (!byName.TryGetValue(node.Name, out var list)) byName[node.Name] = list = [];
        list.Add(node);
    }

    public void Remove(Node node)
    {
        if (!byName.TryGetValue(node.Name, out var list)) return;
        list.Remove(node);
        if (list.Count == 0) byName.Remove(node.Name);
    }

    public void Add(Component component)
    {
        for (var kind = component.GetType(); kind != typeof(Component); kind = kind.BaseType!)
        {
            if (!byKind.TryGetValue(kind, out var list)) byKind[kind] = list = [];
            list.Add(component);
        }
    }

    public void Remove(Component component)
    {
        for (var kind = component.GetType(); kind != typeof(Component); kind = kind.BaseType!)
            if (byKind.TryGetValue(kind, out var list)) list.Remove(component);
    }

    public Node? Find(string name)
    {
        if (!byName.TryGetValue(name, out var list)) return null;
        foreach (var node in list)
            if (node.IsActive) return node;
        return null;
    }

    public IEnumerable<T> All<T>() where T : Component =>
        byKind.TryGetValue(typeof(T), out var list)
            ? list.Where(c => c.IsAlive && c.Node.IsActive).Cast<T>().ToArray()
            : [];
}
