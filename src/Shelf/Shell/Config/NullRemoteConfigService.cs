using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>For a build without remote values: every config keeps its built-in ones.</summary>
public sealed class NullRemoteConfigService : IRemoteConfigService
{
    public event Action? OnChanged { add { } remove { } }

    public void Init() { }
    public void TryApplyRemote(AbstractConfig config) { }
}
