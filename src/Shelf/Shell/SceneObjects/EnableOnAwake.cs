using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Enables another behaviour when its object wakes.</summary>
public sealed class EnableOnAwake : Behaviour
{
    public required Behaviour Behaviour { get; init; }

    protected override void OnWake() => Behaviour.Enabled = true;
}
