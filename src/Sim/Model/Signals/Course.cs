namespace Cairnfall.Sim;

// Signals about the course of the match.

public interface ISignalGameVictory : ISignal
{
    void GameVictory(Frame frame);
}

public interface ISignalGameDefeat : ISignal
{
    void GameDefeat(Frame frame);
}

/// <summary>The match has ended, after the delay that follows victory or defeat.</summary>
public interface ISignalGameOver : ISignal
{
    void GameOver(Frame frame, FrameBool isWin);
}

/// <summary>A hero passed through the gate in its forward direction.</summary>
public interface ISignalGateTraversedByHero : ISignal
{
    void GateTraversedByHero(Frame frame, EntityHandle gateRef, EntityHandle heroRef);
}

/// <summary>Requests the end of the active locked area.</summary>
public interface ISignalFinishCurrentLockedAreaSignal : ISignal
{
    void FinishCurrentLockedAreaSignal(Frame frame);
}

public interface ISignalCurrentLockedAreaFinished : ISignal
{
    void CurrentLockedAreaFinished(Frame frame);
}

/// <summary>Requests a check of which modules should be loaded.</summary>
public interface ISignalRefreshDynamicMap : ISignal
{
    void RefreshDynamicMap(Frame frame);
}

public interface ISignalDynamicMapReloaded : ISignal
{
    void DynamicMapReloaded(Frame frame, DynamicMapData dynamicMap);
}

public interface ISignalDestructibleObjectDestroyed : ISignal
{
    void DestructibleObjectDestroyed(Frame frame, EntityHandle destructibleRef);
}

public interface ISignalDummyRewardedHit : ISignal
{
    void DummyRewardedHit(Frame frame, EntityHandle dummyRef);
}

public interface ISignalCollectibleCreated : ISignal
{
    void CollectibleCreated(Frame frame, EntityHandle collectibleEntity);
}

public interface ISignalCollectiblePicked : ISignal
{
    void CollectiblePicked(Frame frame, CollectibleId collectibleId, int value);
}

public interface ISignalForcePickupCollectibles : ISignal
{
    void ForcePickupCollectibles(Frame frame);
}
