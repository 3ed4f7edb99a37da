namespace Cairnfall.Sim;

public struct KillXEnemiesGameModeSingleton : ISingletonComponent
{
    public NpcId npcId;

    /// To be killed.
    public int amount;

    /// Killed so far.
    public int counter;
}
