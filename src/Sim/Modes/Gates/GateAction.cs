using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

public enum SimGateEventType { None = 0, OnOpen = 1, OnClose = 2 }

public enum SimGateActionType { None = 0, RemoveImmune = 1, BecameAggressive = 2 }

/// <summary>Something that happens to the enemies of one spawn point when the gate opens or shuts.</summary>
public partial struct GateAction
{
    public SimGateEventType trigger;
    public SimGateActionType action;

    /// <summary>The spawn point's index in the gate's module.</summary>
    public int index;
}

[InlineArray(Length)]
public partial struct GateActions
{
    public const int Length = 12;

    private GateAction first;
}
