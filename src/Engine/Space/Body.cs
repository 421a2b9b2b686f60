using System.Numerics;

namespace Oravine.Engine;

/// <summary>A mesh at its node's place, seen by cameras.</summary>
public sealed class Body : Scenery
{
    public Mesh Mesh { get; set; } = Mesh.Quad;

    /// <summary>"Lit" takes its colours from the texture "picture".</summary>
    public Material Material { get; set; } = new(CardShaders.Lit);

    public Tint Colour { get; set; } = Tint.White;

    /// <summary>The nearest point at which a ray meets it.</summary>
    public Hit? HitBy(Ray ray)
    {
        var toWorld = Node.Pose.ToWorld;
        Hit? nearest = null;
        var corners = Mesh.Corners;
        for (var i = 0; i + 2 < Mesh.Triangles.Length; i += 3)
        {
            var (a, b, c) = (corners[Mesh.Triangles[i]], corners[Mesh.Triangles[i + 1]], corners[Mesh.Triangles[i + 2]]);
            var met = ray.Meets(
                Vector3.Transform(a.At, toWorld), Vector3.Transform(b.At, toWorld), Vector3.Transform(c.At, toWorld));
            if (met is not { } found || found.Distance >= nearest?.Distance) continue;
            var part = a.Part + (b.Part - a.Part) * found.Weights.X + (c.Part - a.Part) * found.Weights.Y;
            nearest = new Hit(this, found.Distance, ray.From + ray.Direction * found.Distance, part);
        }

        return nearest;
    }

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
