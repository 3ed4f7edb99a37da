namespace Cairnfall.Sim;

/// <summary>
/// Moves the window of loaded modules along with the first hero. A won room and an altar ask for it; the reload follows after a
/// delay, as the last step of a verified tick.
/// </summary>
public sealed class DynamicMapLoaderSystem : TickSystem, ISignalRefreshDynamicMap, ISignalCurrentLockedAreaFinished
{
    private static readonly Fixed DeadlyDamage = 1_000_000;

    /// <summary>Loads the fight behind the next bridge, which can be seen from its altar.</summary>
    public void CurrentLockedAreaFinished(Frame frame)
    {
        if (DynamicMapHelpers.GetModulesThatShouldBeLoaded(frame).To > frame.Global.DynamicMapData.to)
            RefreshDynamicMap(frame);
    }

    /// <summary>A running delay begins anew only when the window's end has changed.</summary>
    public void RefreshDynamicMap(Frame frame)
    {
        if (!frame.IsVerified)
            return;
        var (from, to) = DynamicMapHelpers.GetModulesThatShouldBeLoaded(frame);
        ref var delay = ref frame.Global.reloadMapDelayTimer;
        if (to != frame.Global.DynamicMapData.to || (from != frame.Global.DynamicMapData.from && delay.IsNotStarted()))
            delay.StartTimer(frame);
    }

    public override void Update(Frame frame)
    {
        if (!frame.IsVerified || !frame.Global.reloadMapDelayTimer.IsCountingCompleted(frame))
            return;
        frame.Global.reloadMapDelayTimer.StopTimer();
        var window = DynamicMapHelpers.GetModulesThatShouldBeLoaded(frame);
        var loaded = frame.Global.DynamicMapData;
        if (window != (loaded.from, loaded.to) && !IsAnyHeroBeyond(frame, loaded, window.To))
            RegenerateMap(frame, loaded, window);
    }

    /// <summary>While the first hero is back at the start, another may be past the first bridge. He keeps the ground under him.</summary>
    private static bool IsAnyHeroBeyond(Frame frame, in DynamicMapData loaded, int end)
    {
        var seam = GetSeamBefore(frame, loaded, end) ?? Fixed.MaxValue;
        foreach (var (_, _, transform) in frame.Each<Hero, SimTransform>())
        {
            if (transform.Value.Position.Z >= seam)
                return true;
        }
        return false;
    }

    /// <summary>What stays is shifted before anything is created: the new templates already hold their places on the new map.</summary>
    private static void RegenerateMap(Frame frame, in DynamicMapData previous, (int From, int To) window)
    {
        DestroyNpcsOnUnloadingModules(frame, previous, window);
        var next = DynamicMapHelpers.LoadNewMap(frame, window);
        MoveAllEntitiesWithMap(frame, CalculateOffsetOfPrevAndNewMap(frame, previous, next));
        DestroyMapEntitiesFromUnloadedModules(frame, next);
        CreateMapEntitiesOfNewModules(frame, next);
        StopAllPathfinders(frame);
        previous.FreeMemory(frame);
        frame.Events.DynamicMapReloaded(next);
        frame.Signals.DynamicMapReloaded(next);
    }

    /// <summary>
    /// Enemies and allies that would lose their ground die without drops. That also holds beyond a window's end that moves
    /// back: those modules bring their enemies anew when they are loaded again.
    /// </summary>
    private static void DestroyNpcsOnUnloadingModules(Frame frame, in DynamicMapData previous, (int From, int To) window)
    {
        var near = GetSeamBefore(frame, previous, window.From) ?? -Fixed.MaxValue;
        var far = GetSeamBefore(frame, previous, window.To) ?? Fixed.MaxValue;
        var attack = new Attack(EntityHandle.None, DeadlyDamage, DamageType.Inevitable | DamageType.NoDropOnDeath);
        foreach (var (npc, _, transform) in frame.FilterAlive<Npc, SimTransform>())
        {
            if (transform.Value.Position.Z >= near && transform.Value.Position.Z < far)
                continue;

            // A sleeping boss is immune, and would meet his double when the module is loaded again.
            Npc.RemoveNpcOptions(frame, npc);
            attack.AddSingleTarget(npc);
        }
        attack.Perform(frame);
    }

    /// <summary>The z at which a module joins the one before it; null unless both are loaded.</summary>
    private static Fixed? GetSeamBefore(Frame frame, in DynamicMapData data, int module) =>
        data.Holds(module - 1) && data.Holds(module) ? data.GetModuleByGlobalIndex(frame, module - 1).exitPosition.Z : null;

    /// <summary>How far the modules of both windows have moved; zero when they have none in common.</summary>
    private static IntVector3 CalculateOffsetOfPrevAndNewMap(Frame frame, in DynamicMapData previous, in DynamicMapData next)
    {
        var kept = int.Max(previous.from, next.from);
        return previous.Holds(kept) && next.Holds(kept)
            ? next.GetModuleByGlobalIndex(frame, kept).offset - previous.GetModuleByGlobalIndex(frame, kept).offset
            : default;
    }

    /// <summary>Shifts all transforms, and every field that is marked as a WorldPosition.</summary>
    private static void MoveAllEntitiesWithMap(Frame frame, IntVector3 shift) => frame.ShiftWorld(shift.ToFixedVec3);

    private static void DestroyMapEntitiesFromUnloadedModules(Frame frame, in DynamicMapData next)
    {
        foreach (var placed in frame.Each<MapEntity>())
        {
            var stays = next.Holds(placed.Value.moduleIndex);
            frame.JexResolveHashSet(stays ? next.movedMapEntities : next.destroyedMapEntities).Add(placed.Entity);
            if (!stays)
                frame.Destroy(placed.Entity);
        }
    }

    private static void CreateMapEntitiesOfNewModules(Frame frame, in DynamicMapData next)
    {
        foreach (var template in frame.Find<SimMap>(frame.Map)!.Templates)
        {
            if (!next.GetModuleByGlobalIndex(frame, template.Find<MapEntity_Prototype>()!.moduleIndex).isNewLoaded)
                continue;
            var entity = frame.Create(template);
            frame.JexResolveHashSet(next.createdMapEntities).Add(entity);
        }
    }

    /// <summary>Their paths were found on the previous navigation mesh.</summary>
    private static void StopAllPathfinders(Frame frame)
    {
        foreach (var pathfinder in frame.Each<NavPathfinder>())
            pathfinder.Value.Stop(frame, pathfinder.Entity);
    }
}
