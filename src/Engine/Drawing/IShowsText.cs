namespace Oravine.Engine;

/// <summary>A graphic that a player can read.</summary>
public interface IShowsText
{
    string Text { get; }
}
