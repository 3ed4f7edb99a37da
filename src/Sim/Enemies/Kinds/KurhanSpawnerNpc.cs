namespace Cairnfall.Sim;

public struct KurhanSpawnerNpc : IComponent
{
    public int maxMinionsAlive;
    public Timer spawnCooldownTimer;
    public Fixed attackCooldown;
    public Fixed minionsSpawnRange;
    public Fixed spawningTime;
    public EntityHandle lastSpawnedRef;
    public NpcId spawnNpcId;
}
