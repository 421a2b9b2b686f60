using System.Numerics;

namespace Oravine.Engine;

/// <summary>A copy in one colour behind letters or a picture, y upwards; without an offset it is a glow.</summary>
public readonly record struct Shadow(Tint Colour, Vector2 Offset = default, float Blur = 0);

/// <summary>A line round letters or a picture.</summary>
public readonly record struct Outline(Tint Colour, float Width = 1);
