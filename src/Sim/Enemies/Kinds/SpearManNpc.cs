namespace Cairnfall.Sim;

public struct SpearManNpc : IComponent
{
    public PhysicQueryIndex attackQueryIndex;

    /// Of the lunge.
    public Fixed attackMoveDistance;
    public Fixed attackMoveSpeed;
    public Fixed sphereCastRadius, sphereCastRange;
}
