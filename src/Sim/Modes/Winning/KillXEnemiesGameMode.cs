namespace Cairnfall.Sim;

public struct KillXEnemiesGameModeSingleton : ISingletonComponent
{
    public NpcId npcId;

    /// The number of enemies to kill.
    public int amount;

    /// The number killed so far.
    public int counter;
}
