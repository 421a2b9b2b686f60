using System.Numerics;
using Raylib_cs;

namespace Oravine.Game;

/// <summary>One variant of the planet's shader, with its textures bound by hand: batched drawing knows too few.</summary>
internal sealed class PlanetShader : IDisposable
{
    // The batch itself uses slot 0.
    private const int FirstSlot = 1;

    private readonly Shader shader;
    private readonly Dictionary<string, int> places = [];
    private int slots;

    public PlanetShader(string folder, string[] files, params string[] switches)
    {
        var head = "#version 330\n" + string.Concat(switches.Select(s => $"#define {s}\n"));
        var fragment = head + string.Concat(files.Select(file => File.ReadAllText(Path.Combine(folder, file))));
        shader = Raylib.LoadShaderFromMemory(head + File.ReadAllText(Path.Combine(folder, "planet.vert")), fragment);
        if (shader.Id == Rlgl.GetShaderIdDefault()) throw new InvalidOperationException($"The shader {files[^1]} does not compile.");
    }

    public void Begin()
    {
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Raylib.BeginShaderMode(shader);
        slots = 0;
    }

    public void Set(string name, float value) =>
        Raylib.SetShaderValue(shader, Place(name), value, ShaderUniformDataType.Float);

    public void Set(string name, Vector3 value) =>
        Raylib.SetShaderValue(shader, Place(name), value, ShaderUniformDataType.Vec3);

    public void Set(string name, Engine.Texture texture)
    {
        var slot = FirstSlot + slots++;
        var id = CardTexture.Of(texture).Id;
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(id);
        Rlgl.ActiveTextureSlot(0); // where the next upload does no harm
        Raylib.SetShaderValue(shader, Place(name), slot, ShaderUniformDataType.Int);
    }

    public void End()
    {
        Raylib.EndShaderMode();
        for (; slots > 0; slots--)
        {
            Rlgl.ActiveTextureSlot(FirstSlot + slots - 1);
            Rlgl.DisableTexture();
        }

        Rlgl.ActiveTextureSlot(0);
        Raylib.EndBlendMode();
    }

    public void Dispose() => Raylib.UnloadShader(shader);

    private int Place(string name)
    {
        if (!places.TryGetValue(name, out var place)) places[name] = place = Raylib.GetShaderLocation(shader, name);
        return place;
    }
}
