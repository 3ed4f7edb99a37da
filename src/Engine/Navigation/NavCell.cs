namespace Cairnfall.Engine;

/// <summary>
/// The obstacle in a ground cell: how far it reaches from the cell's middle along x and z. Things that block only temporarily
/// (gates, crates) count as free ground.
/// </summary>
public readonly record struct NavCell(Fixed ReachX, Fixed ReachZ)
{
    public static readonly Fixed Size = 2;

    public static readonly NavCell Free = default;
    public static readonly NavCell Solid = new(1, 1);

    public bool IsFree => ReachX.Raw <= 0 || ReachZ.Raw <= 0;
}
