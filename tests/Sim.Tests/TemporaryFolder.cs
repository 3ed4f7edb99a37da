namespace Cairnfall.Sim.Tests;

/// <summary>An empty folder for content that a test writes, deleted with its files on disposal.</summary>
internal sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("cairnfall-").FullName;

    public void Dispose() => Directory.Delete(Path, true);
}
