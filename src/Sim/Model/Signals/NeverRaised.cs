namespace Cairnfall.Sim;

// Signals that are declared but that no rule raises.

// These three are for flat colliders, which the physics does not have. Pickers find collectibles with overlap queries instead.

public interface ISignalCollectibleTriggerEnter : ISignal
{
    void CollectibleTriggerEnter(Frame frame, EntityHandle collectibleEntity, EntityHandle pickerRef);
}

public interface ISignalCollectibleTrigger : ISignal
{
    void CollectibleTrigger(Frame frame, EntityHandle collectibleEntity, EntityHandle pickerRef);
}

public interface ISignalCollectibleTriggerExit : ISignal
{
    void CollectibleTriggerExit(Frame frame, EntityHandle collectibleEntity, EntityHandle pickerRef);
}

public interface ISignalGrassFieldTriggerEnter : ISignal;

public interface ISignalGrassFieldTriggerExit : ISignal;

public interface ISignalFrogBossReceivedDamage : ISignal;

public interface ISignalWorldPerkActivatedById : ISignal;
