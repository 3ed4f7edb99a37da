namespace Cairnfall.Sim;

// Empty systems that keep their places in SystemSetup's list.

public sealed class CullingSystem : SignalOnlySystem;

public sealed class EngineCommandsSystem : SignalOnlySystem;

public sealed class PlayerConnectionSystem : SignalOnlySystem;

public sealed class BehaviourDebuggerSystem : SignalOnlySystem;
