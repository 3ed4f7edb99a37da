namespace Cairnfall.Sim;

/// Reads the settings of an AIConfig from outside a graph. A missing asset or setting reads 0.
public readonly struct AiConfigAPI(AIConfig? aiConfig)
{
    /// The settings of the entity's state machine.
    public static AiConfigAPI Of(Frame frame, EntityHandle entity) =>
        new(frame.TryGet<StateMachineAgent>(entity, out var agent) ? frame.Find(agent.Value.config) : null);

    public Fixed GetFixedValue(string name) => aiConfig?.Get<Fixed>(name) ?? 0;
}
