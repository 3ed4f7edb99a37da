namespace Cairnfall.Engine;

/// A turn in space. The match uses turns about the up axis; yaw θ turns +z to (sin θ, cos θ).
public struct FixedQuat(Fixed x, Fixed y, Fixed z, Fixed w)
{
    public Fixed X = x;
    public Fixed Y = y;
    public Fixed Z = z;
    public Fixed W = w;

    public static readonly FixedQuat Identity = new(0, 0, 0, 1);
}
