namespace Oravine.Game;

/// <summary>A place in a list. In a section with a heading, that is row 0.</summary>
public readonly record struct TSIndexPath(int Section, int Row);
