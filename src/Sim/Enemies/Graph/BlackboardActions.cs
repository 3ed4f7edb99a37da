namespace Cairnfall.Sim;

// Graph actions that write to the blackboard. A missing entry is logged.

public sealed class SetBlackboardBool(NodeParameter<bool> value, BlackboardKey<bool> key) : MachineAction<AIContext>
{
    public override void Update(Frame frame, EntityHandle entity, in AIContext mind) =>
        BlackboardEntries.Write("SetBoolValue", frame, entity, key, value.Of(frame, entity));
}

internal static class BlackboardEntries
{
    public static void Write<T>(string who, Frame frame, EntityHandle entity, BlackboardKey<T> key, T value) where T : unmanaged
    {
        if (frame.TryGet<Blackboard>(entity, out var blackboard) && blackboard.Value.HasLayout(frame)
            && !blackboard.Value.Set(frame, key, value))
            SimLog.LogError(frame, $"[{who}] Blackboard component doesnt have '{key}' entry");
    }
}
