using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Sets how far a press must move to become a drag, for a scene without the core context and its EventSystemModel.</summary>
public sealed class PhysicalDragThreshold : Behaviour
{
    public float DragThresholdCm { get; init; } = 0.1f;

    protected override void OnStart()
        => Show.Pointers.DragThreshold = Pointers.ThresholdOf(DragThresholdCm, Show.Current.Screen?.DotsPerInch ?? 0);
}
