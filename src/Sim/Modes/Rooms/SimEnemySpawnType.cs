namespace Cairnfall.Sim;

[Flags]
public enum EnemyOptions { Nothing = 0, IdleWithoutMovement = 1, Immune = 2 }

/// <summary>One kind of enemy that a spawner may choose.</summary>
public struct SimEnemySpawnType
{
    public NpcId id;
    public FrameBool isChampion;

    /// <summary>The weight of this kind in the spawner's draw.</summary>
    public Fixed priority;
    public FrameBool isEmpty;
    public EnemyOptions enemyOptions;

    /// <summary>The entry of a spawner that brings no enemy.</summary>
    public static SimEnemySpawnType Empty => new() { isEmpty = true };

    public readonly bool IsImmune => (enemyOptions & EnemyOptions.Immune) != 0;
    public readonly bool HasIdleWithoutMovement => (enemyOptions & EnemyOptions.IdleWithoutMovement) != 0;
}
