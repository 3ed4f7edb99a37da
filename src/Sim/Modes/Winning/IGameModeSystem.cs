namespace Cairnfall.Sim;

/// How one mode is won and lost. It serves every match: what it remembers lies in the frame.
public interface IGameModeSystem
{
    void OnInit(Frame frame) { }

    /// Every tick, before the two questions.
    void Update(Frame frame) { }

    bool CheckVictoryCondition(Frame frame);
    bool CheckDefeatCondition(Frame frame);

    /// Also of helpers that heroes called: everybody with an Npc counts.
    void OnNpcKilled(Frame frame, NpcId npcId) { }
}

/// Hears when the room that is fought for is won.
public interface ILockedAreaFinished
{
    void OnCurrentLockedAreaFinished(Frame frame);
}

/// Hears of enemies by the way in which they came.
public interface IComponentAdded
{
    void OnLockedAreaEnemyAdded(Frame frame, EntityHandle entity, ref LockedAreaEnemy enemy);
    void OnMinionNpcAdded(Frame frame, EntityHandle entity, ref MinionNpc minion);
    void OnCrateNpcAdded(Frame frame, EntityHandle entity, ref CrateNpc crate);
}
