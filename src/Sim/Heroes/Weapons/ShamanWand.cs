namespace Cairnfall.Sim;

/// The Shaman's.
public struct ShamanWand : IComponent
{
    public Fixed magnetAngle;
    public AssetId projectileConfigRef;

    // Templates may fill these; no rule asks for them.
    public Timer timer;
    public FrameBool isAttacking;
    public int shardCount;
    public int maxShardCountPerAttack;
    public FixedVec3 defaultSpawnPos;
}
