namespace Cairnfall.Sim;

/// <summary>Reads the settings of an AIConfig from outside a graph. A missing asset or setting reads 0.</summary>
public readonly struct AiConfigAPI(AIConfig? aiConfig)
{
    /// <summary>The settings of the entity's state machine.</summary>
    public static AiConfigAPI Of(Frame frame, EntityHandle entity) =>
        new(frame.TryGet<StateMachineAgent>(entity, out var agent) ? frame.Find(agent.Value.config) : null);

    public Fixed GetFixedValue(string name) => aiConfig?.Get<Fixed>(name) ?? 0;
}
