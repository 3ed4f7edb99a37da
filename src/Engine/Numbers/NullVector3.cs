/*
 * Pairs a position with a flag, and lets a plain FixedVec3 convert into an available one.
 */
namespace Cairnfall.Engine;

/// <summary>An optional position; target is meaningless unless isAvailable.</summary>
public struct NullVector3(FixedVec3 target)
{
    public FixedVec3 target = target;
    /// <summary>
    /// Set only when the constructor runs, so default(NullVector3) is the empty one.
    /// </summary>
    public FrameBool isAvailable = true;

    public static implicit operator NullVector3(FixedVec3 target) => new(target);

    public override readonly int GetHashCode() => (691 * 31 + isAvailable.GetHashCode()) * 31 + target.GetHashCode();
    public override readonly string ToString() => isAvailable ? target.ToString() : "none";
}
