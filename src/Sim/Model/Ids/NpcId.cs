namespace Cairnfall.Sim;

/// Values above 900 never stand in for another kind; from 1000 on they are bosses.
public enum NpcId
{
    Skeleton = 0,
    SkeletonMage = 1,
    SpearMan = 2,
    Sniper = 3,
    Giant = 4,
    BallisticMan = 5,
    Kamikaze = 6,
    Lancer = 7,
    Assassin = 8,
    Shield = 9,
    Shaman = 10,
    KurhanSpawnerNpc = 11,
    Treant = 13,
    FrogBoss = 999,
    TrollBoss = 1001,
    FrogBossContainer = 10002,
    IMP = 10003,
}

public static class NpcKinds
{
    /// Whether another kind may stand in for this one. Bosses and summoned helpers are special.
    public static bool IsOrdinary(this NpcId kind) => (int)kind <= 900;
}
