namespace Cairnfall.Sim;

public struct ProjectileHitDetails
{
    public FrameBool isRicochet;
    public FrameBool isSpecial;
}
