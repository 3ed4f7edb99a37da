/*
 * Carries out the middle of a forced teleport, between the end of the countdown and the wait for
 * the movement to finish. PrepareTargetingSystem puts a TS_SafePositionValidation request on each
 * straggler, and TryReadTargetingSystemResult then tries in each tick to move those whose place is
 * known. A moved hero enters teleportingHeroes, which keeps it from being moved twice and tells
 * FinishTeleport whom to report. The gate in gateRef decides who is a straggler and where the
 * places are sought.
 */
namespace Cairnfall.Sim;

// Finds a place just inside the gate for each straggler, and moves it there.
public sealed partial class ForcedHeroTeleportSystem
{
    private static readonly int HeroLayer = GameLayers.Table.IndexOf("Hero");

    /// <summary>
    /// Runs when the countdown ends, and again when a further entrance is passed during the wait,
    /// so that the places are sought at the new gate.
    /// </summary>
    private static void PrepareTargetingSystem(Frame frame, ref ForcedHeroTeleportSingleton process)
    {
        // Without a gate that has a position the state stays as it is.
        if (frame.HasNot<Gate>(process.gateRef) || frame.HasNot<SimTransform>(process.gateRef))
            return;
        foreach (var (hero, _, _) in frame.Each<Hero, MovingObject>())
        {
            // A hero that is no straggler may still hold a request made for an earlier gate, so
            // that one is removed.
            if (IsStraggler(frame, process, hero))
                RequestPlace(frame, process.gateRef, hero);
            else
                frame.Remove<TS_SafePositionValidation>(hero);
        }
        process.heroTeleportState = HeroTeleportState.WaitingForTSResult;
        process.teleportTimer.SetAndStartTimer(frame, frame.GlobalGameConfig.heroTeleportData.teleportDuration);
    }

    /// <summary>The process waits until every straggler is on its way.</summary>
    private static void TryReadTargetingSystemResult(Frame frame, ref ForcedHeroTeleportSingleton process)
    {
        var isWaiting = false;
        // The loop does not stop at the first hero that has to wait, so one slow hero does not
        // hold up the others. If the gate is gone, nobody counts as a straggler and the process
        // moves on to its end.
        foreach (var (hero, _, _, _) in frame.Each<SimTransform, Hero, MovingObject>())
        {
            if (IsStraggler(frame, process, hero) && !TryMove(frame, process, hero))
                isWaiting = true;
        }
        if (isWaiting)
            return;
        process.heroTeleportState = HeroTeleportState.Teleporting;
        // The time counts from the tick in which the last straggler is sent, so those sent earlier
        // have had at least as long.
        process.teleportTimer.SetAndStartTimer(frame, frame.GlobalGameConfig.heroTeleportData.teleportDuration);
    }

    /// <summary>A straggler is neither through the gate nor moved already.</summary>
    private static bool IsStraggler(Frame frame, in ForcedHeroTeleportSingleton process, EntityHandle hero) =>
        frame.TryGet<Gate>(process.gateRef, out var gate) && !frame.JexResolveList(gate.Value.insideHeroes).Contains(hero)
        && !frame.JexResolveList(process.teleportingHeroes).Contains(hero);

    private static void RequestPlace(Frame frame, EntityHandle gateRef, EntityHandle hero)
    {
        var data = frame.GlobalGameConfig.heroTeleportData;
        var gate = frame.Get<SimTransform>(gateRef).Position;
        // With a direction of length 1 and a distanceFromGate of 3, the search centres on a point
        // 3 units from the gate along its entrance direction.
        var center = gate + frame.Get<Gate>(gateRef).GetEntranceDirection(frame).OnGround * data.distanceFromGate;
        // The hero is passed by reference so that the draw advances its own heroRNG in the frame.
        var target = GetTargetTeleportPosition(frame, center, ref frame.Get<Hero>(hero), data);
        frame.Set(hero, new TS_SafePositionValidation(
            frame, gate, target, data.searchPointRadius, maxObstacleHeight: 1, LayerUtils.GetNotTeleportableMask(frame)));
        // The hero's patience runs from the request, not from the moment a place is found. A new
        // request starts it again.
        frame.Get<MovingObject>(hero).teleportMovement.safetyResetTimer.SetAndStartTimer(frame, data.timeToSafetyReset);
    }

    /// <summary>
    /// Without a navigation mesh, or when no random point is found, the centre itself is the
    /// target.
    /// </summary>
    private static FixedVec3 GetTargetTeleportPosition(Frame frame, FixedVec3 center, ref Hero hero, HeroTeleportData data) =>
        frame.GetNavMesh() is { } mesh
        && mesh.TryGetRandom(center, data.searchPointRadius, ref hero.heroRNG, frame.NavigationRegions, out var point)
            ? point
            : center;

    private static bool TryMove(Frame frame, in ForcedHeroTeleportSingleton process, EntityHandle hero)
    {
        if (!frame.TryGet<TS_SafePositionValidation>(hero, out var request))
        {
            // A death removes the hero's request.
            RequestPlace(frame, process.gateRef, hero);
            return false;
        }
        // The order matters, as two of these checks act on the hero: the first may reset its
        // movement, and IsUp may revive it. IsUp comes last so that a fallen hero is revived only
        // once it has a place to go.
        if (!CanMovingObjectPerformTeleport(frame, hero) || request.Value.ResultPosition is not { } place || !IsUp(frame, hero))
            return false;
        Move(frame, hero, Landing.StepClear(frame, request.Value.sourcePosition, place));
        // From here on IsStraggler is false for this hero, so its request is no longer needed.
        frame.JexResolveList(process.teleportingHeroes).Add(hero);
        frame.Remove<TS_SafePositionValidation>(hero);
        return true;
    }

    /// <summary>A hero in a leap or dash may finish it. One that takes too long is reset and put back on the layer "Hero".</summary>
    private static bool CanMovingObjectPerformTeleport(Frame frame, EntityHandle hero)
    {
        ref var mover = ref frame.Get<MovingObject>(hero);
        ref var patience = ref mover.teleportMovement.safetyResetTimer;
        if (!mover.CanPerformTeleport)
        {
            // Until the time is up the hero is left alone, and TryMove asks again in the next
            // tick.
            if (!patience.IsCountingCompleted(frame))
                return false;
            SimLog.LogError($"Moving object was stuck for too long in {mover.movementState} state. Reset and force teleport, but check"
                + " for possible errors! Object should not be in one state for this long!!!");
            mover.Reset();
            if (frame.TryGet<SimCollider>(hero, out var collider))
                collider.Value.Layer = HeroLayer;
        }
        patience.StopTimer();
        return true;
    }

    /// <summary>Revives a fallen hero at its respawn point. One that a perk brings back has none: the process waits for the perk.</summary>
    private static bool IsUp(Frame frame, EntityHandle hero)
    {
        // A hero without a LivingObject counts as up.
        if (!frame.TryGet<LivingObject>(hero, out var living) || living.Value.IsAlive)
            return true;
        frame.Signals.ForceRespawnHero(hero);
        // Read again after the signal: a hero that is still dead is tried again in the next tick.
        if (living.Value.IsDead)
            return false;
        SimLog.Log(frame, $"[HeroTeleportSystem] Force respawn Hero:{hero}");
        return true;
    }

    private static void Move(Frame frame, EntityHandle hero, FixedVec3 to)
    {
        // Read before the teleport, since the event and the log need the place the hero left.
        var from = frame.Get<SimTransform>(hero).Position;
        frame.Get<MovingObject>(hero).TryPerformTeleport(frame, hero, from, to, frame.GlobalGameConfig.heroTeleportData.teleportDuration);
        frame.Events.HeroForcedTeleport(hero, from, to);
        SimLog.Log(frame, $"[HeroTeleportSystem] Start teleporting Hero:{hero} sourcePosition:{from} targetPosition:{to}");
        // The path was planned from the old place, so it ends here.
        if (frame.TryGet<NavPathfinder>(hero, out var pathfinder))
            pathfinder.Value.Stop(frame, hero);
    }
}
