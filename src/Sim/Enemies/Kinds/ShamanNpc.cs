namespace Cairnfall.Sim;

public enum ShamanNpcAttackType { None = 0, Spawn = 1, Projectile = 2 }

public struct ShamanNpc : IComponent
{
    public Fixed range;
    public AssetId projectileAssetRef;
    public int maxMinionsAlive;

    /// Minions per summoning.
    public int minionsSpawnCount;
    public FrameHashSetPtr<EntityHandle> spawned;
    public ShamanNpcAttackType attackType;
    public Timer spawnCooldownTimer;
    public Fixed spawnCooldown;
    public Fixed minionsSpawnRange;
    public Fixed spawningTime;

    /// Its minions rise around its prey instead of around itself.
    public FrameBool spawnCloseToTarget;
}
