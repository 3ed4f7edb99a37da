using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Switches another behaviour on as soon as its object is there.
public sealed class EnableOnAwake : Behaviour
{
    public required Behaviour Behaviour { get; init; }

    protected override void OnWake() => Behaviour.Enabled = true;
}
