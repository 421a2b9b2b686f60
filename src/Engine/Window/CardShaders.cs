using Oravine.Core;
using Raylib_cs;

namespace Oravine.Engine;

/// <summary>Shaders by name from assets/shaders: "name.frag", and "name.vert" where the usual corners don't do.</summary>
public sealed class CardShaders(Assets assets) : IDisposable
{
    /// <summary>Comes with the engine: a texture "picture" in the light of the sun.</summary>
    public const string Lit = "Lit";

    private readonly Dictionary<string, CardShader?> shaders = new() { [Lit] = new CardShader(LitCorners, LitPixels) };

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

    private const string LitCorners = """
        in vec3 vertexPosition;
        in vec3 vertexNormal;
        in vec2 vertexTexCoord;
        uniform mat4 mvp;
        uniform mat4 toWorld;
        out vec3 normal;
        out vec2 part;

        void main()
        {
            normal = mat3(toWorld) * vertexNormal;
            part = vertexTexCoord;
            gl_Position = mvp * vec4(vertexPosition, 1.0);
        }
        """;

    private const string LitPixels = """
        in vec3 normal;
        in vec2 part;
        uniform sampler2D picture;
        uniform vec4 tint;
        uniform vec4 towardsLight;
        uniform vec4 lightColour;
        uniform vec4 shadowColour;
        out vec4 colour;

        void main()
        {
            vec4 own = texture(picture, part) * tint;
            float light = max(dot(normalize(normal), towardsLight.xyz), 0.0);
            colour = vec4(own.rgb * mix(shadowColour.rgb, lightColour.rgb, light) * own.a, own.a);
        }
        """;
}
