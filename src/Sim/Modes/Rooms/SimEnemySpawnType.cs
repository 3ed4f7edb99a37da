namespace Cairnfall.Sim;

[Flags]
public enum EnemyOptions { Nothing = 0, IdleWithoutMovement = 1, Immune = 2 }

/// One kind of enemy that a spawner may choose.
public struct SimEnemySpawnType
{
    public NpcId id;
    public FrameBool isChampion;

    /// The weight of this kind in the spawner's draw.
    public Fixed priority;
    public FrameBool isEmpty;
    public EnemyOptions enemyOptions;

    /// The entry of a spawner that brings no enemy.
    public static SimEnemySpawnType Empty => new() { isEmpty = true };

    public readonly bool IsImmune => (enemyOptions & EnemyOptions.Immune) != 0;
    public readonly bool HasIdleWithoutMovement => (enemyOptions & EnemyOptions.IdleWithoutMovement) != 0;
}
