using System.Numerics;
using Raylib_cs;

namespace Oravine.Engine;

/// <summary>One shader with its inputs by name. Draw between <see cref="Begin"/> and <see cref="End"/>.</summary>
public sealed class CardShader : IDisposable
{
    private const string Version = "#version 330\n";

    // The batch itself uses slot 0.
    private const int FirstSlot = 1;

    private readonly Shader shader;
    private readonly Dictionary<string, int> places = [];
    private int slots;

    /// <summary>Sources without their version line.</summary>
    public CardShader(string? corners, string pixels) =>
        shader = Raylib.LoadShaderFromMemory(corners is null ? null! : Version + corners, Version + pixels);

    public bool IsValid => shader.Id != Rlgl.GetShaderIdDefault();

    public void Begin(Material material)
    {
        Raylib.BeginShaderMode(shader);
        foreach (var (name, value) in material.Numbers)
            Raylib.SetShaderValue(shader, Place(name), value, ShaderUniformDataType.Float);
        foreach (var (name, value) in material.Vectors)
            Raylib.SetShaderValue(shader, Place(name), value, ShaderUniformDataType.Vec4);
        foreach (var (name, texture) in material.Textures)
        {
            // Sending a new texture binds and lets go of it in the slot that is active.
            Rlgl.ActiveTextureSlot(0);
            Set(name, CardTexture.Of(texture).Id);
        }

        foreach (var (name, target) in material.Targets) Set(name, target);
    }

    public void Set(string name, Vector4 value) =>
        Raylib.SetShaderValue(shader, Place(name), value, ShaderUniformDataType.Vec4);

    public void Set(string name, Matrix4x4 value)
    {
        // Unlike all other values, it would go to whichever shader was used last.
        Use();
        Rlgl.SetUniformMatrix(Place(name), Matrix4x4.Transpose(value));
    }

    /// <param name="texture">One that was drawn, by its number.</param>
    public void Set(string name, uint texture)
    {
        var slot = FirstSlot + slots++;
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Raylib.SetShaderValue(shader, Place(name), slot, ShaderUniformDataType.Int);
    }

    /// <summary>For what is drawn without the batch.</summary>
    public void Use() => Rlgl.EnableShader(shader.Id);

    public void End()
    {
        Raylib.EndShaderMode();
        for (; slots > 0; slots--)
        {
            Rlgl.ActiveTextureSlot(FirstSlot + slots - 1);
            Rlgl.DisableTexture();
        }

        Rlgl.ActiveTextureSlot(0);
    }

    public void Dispose() => Raylib.UnloadShader(shader);

    private int Place(string name)
    {
        if (!places.TryGetValue(name, out var place)) places[name] = place = Raylib.GetShaderLocation(shader, name);
        return place;
    }
}
