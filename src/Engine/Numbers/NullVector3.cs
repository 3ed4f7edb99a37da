namespace Cairnfall.Engine;

/// A place, or none: then the target means nothing.
public struct NullVector3(FixedVec3 target)
{
    public FixedVec3 target = target;
    public FrameBool isAvailable = true;

    public static implicit operator NullVector3(FixedVec3 target) => new(target);

    public override readonly string ToString() => isAvailable ? target.ToString() : "none";
}
