namespace Oravine.Game;

/// <summary>Two cities that trade with each other. Places in parts of the map, y from its upper edge.</summary>
public readonly record struct TradeRoute((double X, double Y) From, (double X, double Y) To);
