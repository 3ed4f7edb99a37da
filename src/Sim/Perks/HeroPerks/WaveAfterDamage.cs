/*
 * Holds a hero's shock wave between the hit and the strike.
 */
namespace Cairnfall.Sim;

public struct WaveAfterDamage : IComponent
{
    public PhysicQueryIndex physicIndex;
    [WorldPosition] public FixedVec3 heroPosition;
    public Fixed sphereRadius;
    public Fixed damage;
    public FrameBool canPush;
}
