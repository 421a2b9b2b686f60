using System.Numerics;
using SkiaSharp;

namespace Oravine.Engine;

/// <summary>
/// A picture drawn by code, in canvas units from the upper left corner; it gets its size. Drawings of one key and size
/// are made once and shared, so the key must tell apart all that looks different.
/// </summary>
public sealed record Drawing(string Key, Action<SKCanvas, Vector2> Draw);
