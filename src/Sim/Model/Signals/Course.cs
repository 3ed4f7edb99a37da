namespace Cairnfall.Sim;

// How the match goes.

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

/// Through the gate and in its own direction.
public interface ISignalGateTraversedByHero : ISignal
{
    void GateTraversedByHero(Frame frame, EntityHandle gateRef, EntityHandle heroRef);
}

/// Asks for the end of the present area.
public interface ISignalFinishCurrentLockedAreaSignal : ISignal
{
    void FinishCurrentLockedAreaSignal(Frame frame);
}

public interface ISignalCurrentLockedAreaFinished : ISignal
{
    void CurrentLockedAreaFinished(Frame frame);
}

/// Asks which modules should be loaded now.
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

// Declared, and never raised.

public interface ISignalGrassFieldTriggerEnter : ISignal;

public interface ISignalGrassFieldTriggerExit : ISignal;

public interface ISignalFrogBossReceivedDamage : ISignal;

public interface ISignalWorldPerkActivatedById : ISignal;
