using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// Enables another behaviour when its object wakes.
public sealed class EnableOnAwake : Behaviour
{
    public required Behaviour Behaviour { get; init; }

    protected override void OnWake() => Behaviour.Enabled = true;
}
