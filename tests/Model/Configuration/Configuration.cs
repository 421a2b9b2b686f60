namespace Oravine.Model.Tests;

/// <summary>All tests read the values that ship with the game. Those that change one belong here, run alone and put it back.</summary>
[CollectionDefinition(nameof(Configuration), DisableParallelization = true)]
public sealed class Configuration;
