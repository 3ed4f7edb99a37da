namespace Cairnfall.Sim;

/// <summary>What a state machine passes to its actions and decisions. Valid for one call.</summary>
public readonly struct AIContext(Frame frame, EntityHandle entity)
{
    private readonly Ref<AI> ai = Find<AI>(frame, entity);
    private readonly Ref<Npc> npc = Find<Npc>(frame, entity);
    private readonly Ref<SimTransform> transform = Find<SimTransform>(frame, entity);
    private readonly Ref<StateMachineAgent> agent = Find<StateMachineAgent>(frame, entity);

    public ref AI Ai => ref ai.Value;
    public ref Npc Npc => ref npc.Value;
    public ref SimTransform Transform => ref transform.Value;
    public ref StateMachineAgent Agent => ref agent.Value;

    internal static Ref<T> Find<T>(Frame frame, EntityHandle entity) where T : unmanaged, IComponent =>
        frame.TryGet<T>(entity, out var found) ? found : throw new InvalidOperationException($"{entity} thinks without {typeof(T).Name}");
}
