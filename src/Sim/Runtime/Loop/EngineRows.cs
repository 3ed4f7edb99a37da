namespace Cairnfall.Sim;

// These hold their places in the list and do nothing: nobody is culled, and nobody asks for the other three.

public sealed class CullingSystem : SignalOnlySystem;

public sealed class EngineCommandsSystem : SignalOnlySystem;

public sealed class PlayerConnectionSystem : SignalOnlySystem;

public sealed class BehaviourDebuggerSystem : SignalOnlySystem;
