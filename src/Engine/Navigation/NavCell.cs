namespace Cairnfall.Engine;

/// What stands in a cell of the ground: how far something solid reaches from the cell's middle,
/// to the sides and along the map. Whatever does not stop feet for good (gates, crates) is free ground.
public readonly record struct NavCell(Fixed ReachX, Fixed ReachZ)
{
    public static readonly Fixed Size = 2;

    public static readonly NavCell Free = default;
    public static readonly NavCell Solid = new(1, 1);

    public bool IsFree => ReachX.Raw <= 0 || ReachZ.Raw <= 0;
}
