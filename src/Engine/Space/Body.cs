using System.Numerics;

namespace Oravine.Engine;

/// <summary>A mesh at its node's place, seen by cameras.</summary>
public sealed class Body : Scenery
{
    public Mesh Mesh { get; set; } = Mesh.Quad;

    /// <summary>"Lit" takes its colours from the texture "picture".</summary>
    public Material Material { get; set; } = new(CardShaders.Lit);

    public Tint Colour { get; set; } = Tint.White;

    protected internal override void Draw(View view)
    {
        if (view.Shaders?.Find(Material.Shader) is not { } shader) return;
        var toWorld = Node.Pose.ToWorld;
        shader.Begin(Material);
        shader.Set("mvp", toWorld * view.ToCard);
        shader.Set("toWorld", toWorld);
        shader.Set("tint", Colour.ToVector());
        shader.Set("towardsLight", new Vector4(-(view.Light?.Direction ?? Vector3.UnitZ), 0));
        shader.Set("lightColour", (view.Light?.Colour ?? Tint.White).ToVector());
        shader.Set("shadowColour", (view.Light?.Shadow ?? Tint.Black).ToVector());
        shader.Use();
        CardMesh.Of(Mesh).Draw();
        shader.End();
    }
}
