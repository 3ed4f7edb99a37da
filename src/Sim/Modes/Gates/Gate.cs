namespace Cairnfall.Sim;

public enum SimGateType { Undefined = 0, LockedArea = 1, PerksRoom = 2, StartRoom = 3 }

/// <summary>As seen from the start of the match.</summary>
public enum SimGateFunction { Undefined = 0, Entrance = 1, Exit = 2 }

public partial struct Gate : IComponent
{
    public SimGateType gateType;
    public SimGateFunction gateFunction;
    public int moduleIndex;

    /// <summary>Module-local in the template, match-wide once initialised; negative for none.</summary>
    public int _lockedAreaId;
    public EntityHandle myEntityRef;
    public FrameBool locked;

    /// <summary>The heroes that have passed through the gate in its forward direction.</summary>
    [Owned] public FrameListPtr<EntityHandle> insideHeroes;
    public GateActions gateActions;

    /// <summary>From the middle of a gate to where a body stands clear of it, in units.</summary>
    private static readonly Fixed Threshold = Fixed.Ratio(12, 10);

    private static readonly int OpenLayer = GameLayers.Table.IndexOf("Gate"), ShutLayer = GameLayers.Table.IndexOf("BlocksAll");

    public readonly int LockedAreaId => _lockedAreaId;
    public readonly bool IsLockedAreaExitGate => gateFunction == SimGateFunction.Exit && _lockedAreaId >= 0;

    public void InitLockedAreaId(int moduleIndex) => _lockedAreaId = FrameUtils.ConvertLocalIdToGlobal(moduleIndex, _lockedAreaId);

    /// <summary>The gate's forward direction on the ground.</summary>
    public readonly FixedVec2 GetEntranceDirection(Frame frame) =>
        frame.TryGet<SimTransform>(myEntityRef, out var transform) ? transform.Value.Rotation.Forward.XZ : FixedVec2.Up;

    public void Lock(Frame frame)
    {
        locked = true;
        if (frame.TryGet<SimCollider>(myEntityRef, out var collider))
        {
            collider.Value.IsTrigger = false;
            collider.Value.Layer = ShutLayer;
            frame.Events.GateLocked(myEntityRef);
        }
        ClearThreshold(frame);
        RunActions(frame, SimGateEventType.OnClose);
    }

    public void Unlock(Frame frame)
    {
        locked = false;
        if (frame.TryGet<SimCollider>(myEntityRef, out var collider))
        {
            collider.Value.IsTrigger = true;
            collider.Value.Layer = OpenLayer;
            frame.Events.GateUnlocked(myEntityRef);
        }
        RunActions(frame, SimGateEventType.OnOpen);
    }

    /// <summary>An enemy in the doorway would be stuck between the bars. It is set down on the side on which it stands.</summary>
    private readonly void ClearThreshold(Frame frame)
    {
        if (!frame.TryGet<SimTransform>(myEntityRef, out var gate))
            return;
        var forward = GetEntranceDirection(frame);
        foreach (var (_, _, enemy, mover) in frame.FilterAlive<Npc, SimTransform, MovingObject>())
        {
            var passed = FixedVec2.Dot((enemy.Value.Position - gate.Value.Position).XZ, forward);
            if (Fixed.Abs(passed) >= Threshold)
                continue;
            enemy.Value.Position += (forward * ((passed < 0 ? -Threshold : Threshold) - passed)).OnGround;

            // A teleport in progress sets the body on its target again in every tick.
            mover.Value.teleportMovement.targetPosition = enemy.Value.Position;
        }
    }

    private void RunActions(Frame frame, SimGateEventType trigger)
    {
        if (!frame.TryGetGlobalMapModuleIndex(myEntityRef, out moduleIndex))
            return;
        foreach (ref readonly var action in (ReadOnlySpan<GateAction>)gateActions)
        {
            if (action.trigger == trigger)
                Run(frame, action.action, FrameUtils.ConvertLocalIndexToGlobal(moduleIndex, action.index));
        }
    }

    private static void Run(Frame frame, SimGateActionType action, int spawnPoint)
    {
        foreach (var npc in frame.FilterAlive<Npc>())
        {
            if (npc.Value.spawnPointIndex != spawnPoint)
                continue;
            if (action == SimGateActionType.BecameAggressive)
                frame.Signals.NpcAgression(npc.Entity);
            else if (action == SimGateActionType.RemoveImmune && frame.TryGet<AllModifiersComponent>(npc.Entity, out var modifiers))
            {
                modifiers.Value.DeactivateModifierManually(frame, ModifierType.Immune);
                frame.Remove<NonTargetableObject>(npc.Entity);
            }
        }
    }
}
