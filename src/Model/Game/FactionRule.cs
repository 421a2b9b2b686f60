using System.Collections.Immutable;

namespace Oravine.Model;

/// <param name="Economy">-1 ecological to 1 industrial.</param>
/// <param name="Environmentalism">-1 conserving to 1 transforming.</param>
/// <param name="Politics">-1 democratic to 1 plutocratic.</param>
/// <param name="Values">-1 wealth to 1 knowledge.</param>
public sealed record CulturePolicies(double Economy = 0, double Environmentalism = 0, double Politics = 0, double Values = 0);

/// <param name="Culture">Where the faction's people stand on the first day.</param>
/// <param name="Goal">The line on victory, where the faction has a goal of its own.</param>
public sealed record FactionRule(
    LMFaction Id, string Name, string Adjective, CulturePolicies Culture, string Story, string Goal, params ImmutableArray<string> Details);
