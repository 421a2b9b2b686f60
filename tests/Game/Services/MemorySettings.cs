using Oravine.Core;

namespace Oravine.Game.Tests;

/// <summary>Settings that last as long as their test.</summary>
internal sealed class MemorySettings : SettingsStore
{
    protected override ArchiveIndex Index { get; } = new();
    protected override void WriteIndex() { }
}
