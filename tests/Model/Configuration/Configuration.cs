using System.Runtime.CompilerServices;

namespace Oravine.Model.Tests;

/// <summary>All tests read the built-in values. Those that change one belong to this collection, which runs alone.</summary>
[CollectionDefinition(nameof(Configuration), DisableParallelization = true)]
public sealed class Configuration
{
    [ModuleInitializer]
    internal static void Define() => OVRemoteResources.Instance.DefineResources();
}
