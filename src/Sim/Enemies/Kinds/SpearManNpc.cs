namespace Cairnfall.Sim;

public struct SpearManNpc : IComponent
{
    public PhysicQueryIndex attackQueryIndex;

    /// Distance and speed of the lunge.
    public Fixed attackMoveDistance;
    public Fixed attackMoveSpeed;
    public Fixed sphereCastRadius, sphereCastRange;
}
