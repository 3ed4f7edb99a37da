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

/// The match has ended, after the delay that follows victory or defeat.
public interface ISignalGameOver : ISignal
{
    void GameOver(Frame frame, FrameBool isWin);
}

/// A hero passed through the gate in its forward direction.
public interface ISignalGateTraversedByHero : ISignal
{
    void GateTraversedByHero(Frame frame, EntityHandle gateRef, EntityHandle heroRef);
}

/// Requests the end of the active locked area.
public interface ISignalFinishCurrentLockedAreaSignal : ISignal
{
    void FinishCurrentLockedAreaSignal(Frame frame);
}

public interface ISignalCurrentLockedAreaFinished : ISignal
{
    void CurrentLockedAreaFinished(Frame frame);
}

/// Requests a check of which modules should be loaded.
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
