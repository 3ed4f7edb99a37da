using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

public enum SimGateType { Undefined = 0, LockedArea = 1, PerksRoom = 2, StartRoom = 3 }

/// As seen from the start of the match.
public enum SimGateFunction { Undefined = 0, Entrance = 1, Exit = 2 }

public partial struct Gate : IComponent
{
    public SimGateType gateType;
    public SimGateFunction gateFunction;
    public int moduleIndex;

    /// Of its module at first, of the whole match once it is set up; negative for none.
    public int _lockedAreaId;
    public EntityHandle myEntityRef;
    public FrameBool locked;

    /// Who walked through it in its own direction.
    public FrameListPtr<EntityHandle> insideHeroes;
    public GateActions gateActions;
}

public enum SimGateEventType { None = 0, OnOpen = 1, OnClose = 2 }

public enum SimGateActionType { None = 0, RemoveImmune = 1, BecameAggressive = 2 }

/// Something that happens to the enemies of one spawn point when the gate moves.
public struct GateAction
{
    public SimGateEventType trigger;
    public SimGateActionType action;

    /// The spawn point's place in the gate's module.
    public int index;
}

[InlineArray(Length)]
public struct GateActions
{
    public const int Length = 12;

    private GateAction first;
}
