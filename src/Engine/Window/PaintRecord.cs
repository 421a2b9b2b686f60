using System.Numerics;
using System.Runtime.InteropServices;

namespace Oravine.Engine;

/// <summary>Writes down what the interface shows, so that it need only be drawn when it differs from the last time.</summary>
internal sealed class PaintRecord(Screen screen) : Painter
{
    private enum Act { Picture, Triangles, Material, ByCard, BeginClip, EndClip }

    /// <param name="What">A picture, a material or what draws by itself.</param>
    /// <param name="State">Changes with what it looks like.</param>
    /// <param name="Corners">How many of those written down belong to it.</param>
    private readonly record struct Step(
        Act Act, object? What = null, int State = 0, Rect Part = default, Matrix3x2 Place = default, Rect Onto = default,
        Tint Below = default, Tint Above = default, int Corners = 0, SoftEdges Edges = default);

    private List<Step> steps = [], stepsBefore = [];
    private List<(Vector2, Vector2)> corners = [], cornersBefore = [];

    public override float PixelsPerUnit => screen.PixelsPerUnit;

    public bool HasChanged =>
        !CollectionsMarshal.AsSpan(steps).SequenceEqual(CollectionsMarshal.AsSpan(stepsBefore))
        || !CollectionsMarshal.AsSpan(corners).SequenceEqual(CollectionsMarshal.AsSpan(cornersBefore));

    public void Begin()
    {
        (steps, stepsBefore) = (stepsBefore, steps);
        (corners, cornersBefore) = (cornersBefore, corners);
        steps.Clear();
        corners.Clear();
    }

    public void Play(Painter painter)
    {
        var used = 0;
        foreach (var step in CollectionsMarshal.AsSpan(steps))
        {
            switch (step.Act)
            {
                case Act.Picture:
                    painter.DrawGradient((Picture?)step.What, step.Part, step.Place, step.Onto, step.Below, step.Above);
                    break;
                case Act.Triangles:
                    painter.DrawTriangles((Picture?)step.What, CollectionsMarshal.AsSpan(corners).Slice(used, step.Corners), step.Above);
                    used += step.Corners;
                    break;
                case Act.Material: painter.Draw((Material)step.What!, step.Place, step.Onto, step.Above); break;
                case Act.ByCard: painter.Draw((Action<Tint>)step.What!, step.Above); break;
                case Act.BeginClip: painter.BeginClip(step.Onto, step.Edges); break;
                case Act.EndClip: painter.EndClip(); break;
            }
        }
    }

    public override void Draw(Picture? picture, Rect part, in Matrix3x2 place, Rect onto, Tint tint) =>
        DrawGradient(picture, part, place, onto, tint, tint);

    public override void DrawGradient(Picture? picture, Rect part, in Matrix3x2 place, Rect onto, Tint below, Tint above) =>
        steps.Add(new Step(Act.Picture, picture, picture?.Version ?? 0, part, place, onto, below, above));

    public override void DrawTriangles(Picture? picture, ReadOnlySpan<(Vector2 At, Vector2 Part)> shape, Tint tint)
    {
        corners.AddRange(shape);
        steps.Add(new Step(Act.Triangles, picture, picture?.Version ?? 0, Above: tint, Corners: shape.Length));
    }

    public override void Draw(Material material, in Matrix3x2 place, Rect onto, Tint tint) =>
        steps.Add(new Step(Act.Material, material, material.State, default, place, onto, Above: tint));

    public override void Draw(Action<Tint> byCard, Tint tint) => steps.Add(new Step(Act.ByCard, byCard, Above: tint));

    public override void BeginClip(Rect canvas) => BeginClip(canvas, default);

    public override void BeginClip(Rect canvas, SoftEdges edges) => steps.Add(new Step(Act.BeginClip, Onto: canvas, Edges: edges));

    public override void EndClip() => steps.Add(new Step(Act.EndClip));
}
