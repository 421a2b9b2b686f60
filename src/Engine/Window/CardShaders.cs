using Oravine.Core;

namespace Oravine.Engine;

/// <summary>Shaders by name from assets/shaders: "name.frag", and "name.vert" where the usual corners don't do.</summary>
public sealed class CardShaders(Assets assets) : IDisposable
{
    private readonly Dictionary<string, CardShader?> shaders = [];

    /// <summary>What is missing or doesn't compile names itself once and draws nothing.</summary>
    public CardShader? Find(string name)
    {
        if (!shaders.TryGetValue(name, out var shader)) shaders[name] = shader = Load(name);
        return shader;
    }

    public void Dispose()
    {
        foreach (var shader in shaders.Values) shader?.Dispose();
        shaders.Clear();
    }

    private CardShader? Load(string name)
    {
        if (assets.PathOf("shaders", $"{name}.frag") is not { } fragment) return null;
        var corners = Path.ChangeExtension(fragment, ".vert");
        var shader = new CardShader(File.Exists(corners) ? File.ReadAllText(corners) : null, File.ReadAllText(fragment));
        if (shader.IsValid) return shader;
        Log.Write($"The shader \"{name}\" doesn't compile.");
        return null;
    }
}
