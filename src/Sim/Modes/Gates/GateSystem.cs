namespace Cairnfall.Sim;

/// <summary>Tracks which heroes pass through gates, and locks and unlocks the gates.</summary>
public sealed class GateSystem : SignalOnlySystem,
    ISignalGateTriggerExit, ISignalGateTriggerEnter, ISignalHeroInitialized, ISignalHeroForcedTeleport, ISignalDynamicMapReloaded,
    ISignalHeroPerkActivated, ISignalHeroPerkActivationSkipped
{
    public override void OnInit(Frame frame)
    {
        foreach (var (entity, gate, transform) in frame.Each<Gate, SimTransform>())
            InitGate(frame, entity, ref gate.Value, transform.Value);
    }

    public void DynamicMapReloaded(Frame frame, DynamicMapData dynamicMap)
    {
        foreach (var entity in frame.JexResolveHashSet(dynamicMap.createdMapEntities))
        {
            if (frame.TryGet<Gate>(entity, out var gate) && frame.TryGet<SimTransform>(entity, out var transform))
                InitGate(frame, entity, ref gate.Value, transform.Value);
        }
    }

    /// <summary>A hero that re-enters the gate from beyond has to pass through it again to count.</summary>
    public void GateTriggerEnter(Frame frame, EntityHandle characterRef, EntityHandle gateRef, ref Gate gate)
    {
        if (!frame.Has<Hero>(characterRef)
            || VerifyGatePassDirection(frame, characterRef, gateRef, gate.GetEntranceDirection(frame), isExit: false))
            return;
        var inside = frame.JexResolveList(gate.insideHeroes);
        for (var index = inside.Count - 1; index >= 0; index--)
        {
            if (inside[index] == characterRef)
                inside.RemoveAt(index);
        }
    }

    public void GateTriggerExit(Frame frame, EntityHandle characterRef, EntityHandle gateRef, ref Gate gate)
    {
        if (frame.Has<Hero>(characterRef))
        {
            if (VerifyGatePassDirection(frame, characterRef, gateRef, gate.GetEntranceDirection(frame), isExit: true))
                CountHero(frame, characterRef, gateRef, ref gate);
        }
        else if (frame.TryGet<LockedAreaEnemy>(characterRef, out var enemy) && HasLeft(frame, characterRef, gateRef, gate))
            enemy.Value.lockedAreaId = -1;
    }

    public void HeroForcedTeleport(Frame frame, EntityHandle owner, FixedVec3 position, EntityHandle gateEntityRef)
    {
        if (frame.TryGet<Gate>(gateEntityRef, out var gate))
            GateTriggerExit(frame, owner, gateEntityRef, ref gate.Value);
    }

    /// <summary>The start gate opens only when all heroes have joined.</summary>
    public void HeroInitialized(Frame frame, EntityHandle entity, Hero hero)
    {
        if (frame.Global.totalHeroCount < frame.RuntimeConfig.targetPlayerCount)
            return;
        foreach (var gate in frame.Each<Gate>())
        {
            if (gate.Value is { gateType: SimGateType.StartRoom, moduleIndex: 0 })
                gate.Value.Unlock(frame);
        }
    }

    public void HeroPerkActivated(Frame frame, EntityHandle hero, HeroPerkId type) => TryUnlockGate(frame, hero);
    public void HeroPerkActivationSkipped(Frame frame, EntityHandle hero) => TryUnlockGate(frame, hero);

    public static void InitGate(Frame frame, EntityHandle entity, ref Gate gate, in SimTransform transform)
    {
        gate.myEntityRef = entity;
        if (frame.TryGetGlobalMapModuleIndex(transform.Position, out var module))
            gate.moduleIndex = module;
        gate.InitLockedAreaId(module);
        if (frame.JexResolveDictionary(frame.Global.lockedAreas).TryFind(gate.LockedAreaId, out var area))
            frame.JexResolveList(area.Value.gates).Add(entity);
        if (gate.locked)
            gate.Lock(frame);
        else
            gate.Unlock(frame);
    }

    /// <summary>
    /// Whether a character that touches a trigger goes in the trigger's direction: it enters on the near side, or exits on the far
    /// side. False exactly in the middle.
    /// </summary>
    public static bool VerifyGatePassDirection(
        Frame frame, EntityHandle characterRef, EntityHandle gateRef, FixedVec2 direction, bool isExit)
    {
        if (!frame.TryGet<SimTransform>(characterRef, out var character) || !frame.TryGet<SimTransform>(gateRef, out var gate))
            return false;
        var beyond = FixedVec2.Dot((character.Value.Position - gate.Value.Position).XZ, direction);
        return isExit ? beyond > 0 : beyond < 0;
    }

    /// <summary>Whether a character stands on the side of a room's gate that leads out of the room.</summary>
    public static bool HasLeft(Frame frame, EntityHandle characterRef, EntityHandle gateRef, in Gate gate) => gate.gateFunction == (
        VerifyGatePassDirection(frame, characterRef, gateRef, gate.GetEntranceDirection(frame), isExit: true)
            ? SimGateFunction.Exit
            : SimGateFunction.Entrance);

    /// <summary>Whether a shut gate separates the places. A gate fills the only opening of its row, so there is no way round.</summary>
    public static bool IsShutBetween(Frame frame, FixedVec3 one, FixedVec3 other)
    {
        foreach (var (_, gate, transform) in frame.Each<Gate, SimTransform>())
        {
            var way = transform.Value.Rotation.Forward;
            if (gate.Value.locked
                && FixedVec3.Dot(one - transform.Value.Position, way) > 0 != FixedVec3.Dot(other - transform.Value.Position, way) > 0)
                return true;
        }
        return false;
    }

    /// <summary>The entrance of a room locks when the last hero has passed it.</summary>
    private static void CountHero(Frame frame, EntityHandle heroRef, EntityHandle gateRef, ref Gate gate)
    {
        var inside = frame.JexResolveList(gate.insideHeroes);
        if (inside.Contains(heroRef))
            return;
        inside.Add(heroRef);
        if (inside.Count == frame.Global.totalHeroCount)
        {
            if (gate.gateType == SimGateType.PerksRoom)
                gate.Lock(frame);
            else if (gate.gateType == SimGateType.LockedArea)
                LockedAreasSystem.PlayersWalkedThroughGate(frame, gate);
        }
        frame.Events.GateTraversedByHero(gateRef, heroRef);
        frame.Signals.GateTraversedByHero(gateRef, heroRef);
    }

    /// <summary>The exit of a perk room opens when every hero has finished choosing.</summary>
    private static void TryUnlockGate(Frame frame, EntityHandle hero)
    {
        if (!frame.TryGet<HeroPerksComponent>(hero, out var perks))
            return;
        var altar = perks.Value.activeRandomizerRef;
        if (!frame.Has<PerkRandomizer>(altar) || !PerkRandomizer.DidEveryonePickPerk(frame, altar)
            || !frame.TryGetGlobalMapModuleIndex(altar, out var module))
            return;
        foreach (var gate in frame.Each<Gate>())
        {
            if (gate.Value is { gateType: SimGateType.PerksRoom, gateFunction: SimGateFunction.Exit } && gate.Value.moduleIndex == module)
                gate.Value.Unlock(frame);
        }
    }
}
