using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

public enum SimGateEventType { None = 0, OnOpen = 1, OnClose = 2 }

public enum SimGateActionType { None = 0, RemoveImmune = 1, BecameAggressive = 2 }

/// Something that happens to the enemies of one spawn point when the gate opens or shuts.
public partial struct GateAction
{
    public SimGateEventType trigger;
    public SimGateActionType action;

    /// The spawn point's index in the gate's module.
    public int index;
}

[InlineArray(Length)]
public partial struct GateActions
{
    public const int Length = 12;

    private GateAction first;
}
