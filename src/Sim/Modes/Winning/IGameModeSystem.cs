namespace Cairnfall.Sim;

/// <summary>The victory and defeat conditions of one mode. An instance serves every match, so its state belongs in the frame.</summary>
public interface IGameModeSystem
{
    void OnInit(Frame frame) { }

    /// <summary>Called every tick, before the checks for victory and defeat.</summary>
    void Update(Frame frame) { }

    bool CheckVictoryCondition(Frame frame);
    bool CheckDefeatCondition(Frame frame);

    /// <summary>Called for every enemy that dies for good, whoever or whatever killed it.</summary>
    void OnNpcKilled(Frame frame, NpcId npcId) { }
}

/// <summary>A game mode that is told when a mode itself has ended the active room, whose enemies may still be alive.</summary>
public interface ILockedAreaFinished
{
    void OnCurrentLockedAreaFinished(Frame frame);
}

/// <summary>A game mode that is told when an enemy is added to a room.</summary>
public interface IComponentAdded
{
    void OnLockedAreaEnemyAdded(Frame frame, EntityHandle entity, ref LockedAreaEnemy enemy);
    void OnMinionNpcAdded(Frame frame, EntityHandle entity, ref MinionNpc minion);
    void OnCrateNpcAdded(Frame frame, EntityHandle entity, ref CrateNpc crate);
}
