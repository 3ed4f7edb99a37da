namespace Cairnfall.Sim;

/// The Shaman's weapon.
public struct ShamanWand : IComponent
{
    public Fixed magnetAngle;
    public AssetId projectileConfigRef;

    // Templates may set these fields; no rule reads them.
    public Timer timer;
    public FrameBool isAttacking;
    public int shardCount;
    public int maxShardCountPerAttack;
    public FixedVec3 defaultSpawnPos;
}
