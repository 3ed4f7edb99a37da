using Cairnfall.Engine;

namespace Cairnfall.App.Presentation;

/// <summary>The states of behaviour graphs that have a pose but raise no event.</summary>
public static class EnemyStates
{
    public const string Sleep = "Sleep", Stunned = "Stunned", Dazed = "Dazed";

    public static bool IsIn(Frame frame, EntityHandle enemy, string state)
        => frame.TryGet<StateMachineAgent>(enemy, out var agent) && agent.Value.StateName(frame) == state;
}
