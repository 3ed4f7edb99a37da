namespace Cairnfall.Sim;

// What the engine has not learned yet. Each goes when the engine brings its own.

public sealed class BehaviourClockSystem : TickSystem
{
    public override void Update(Frame frame) { }
}

// These four only hold their places in the list.

public sealed class CullingSystem : SignalOnlySystem;

public sealed class EngineCommandsSystem : SignalOnlySystem;

public sealed class PlayerConnectionSystem : SignalOnlySystem;

public sealed class BehaviourDebuggerSystem : SignalOnlySystem;
