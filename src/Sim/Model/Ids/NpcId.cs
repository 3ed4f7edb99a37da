namespace Cairnfall.Sim;

/// <summary>
/// The kinds of enemies. Values above 900 never stand in for another kind. Frame.IsBoss holds from 1000 on: for the troll, the container of
/// the frogs and the imp.
/// </summary>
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
    /// <summary>Whether this kind may stand in for one that a match does not allow. Bosses and the imp may not.</summary>
    public static bool IsOrdinary(this NpcId kind) => (int)kind <= 900;
}
