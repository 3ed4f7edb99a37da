/*
 * Runs one process at a time, held in ForcedHeroTeleportSingleton, from Idle through Counting,
 * WaitingForTSResult and Teleporting back to Idle. GateTraversedByHero starts it, points it at a
 * newer gate, or cancels it once all heroes are inside. Update moves it on by at most one step per
 * tick: it waits for the countdown, has places requested, has the stragglers moved, and reports
 * them when the teleport time is over. A hero choosing a perk sends it back to the countdown,
 * until the teleport itself has begun.
 */
namespace Cairnfall.Sim;

/// <summary>Brings stragglers into the room or onto the bridge that another hero has entered, when they do not follow in time.</summary>
public sealed partial class ForcedHeroTeleportSystem : TickSystem, ISignalGateTraversedByHero
{
    public override void OnInit(Frame frame) => frame.SetSingleton(new ForcedHeroTeleportSingleton());

    public override void Update(Frame frame)
    {
        if (!frame.TryGetSingleton<ForcedHeroTeleportSingleton>(out var found))
            return;
        ref var process = ref found.Value;
        // The pattern covers both states, and the check for a choice applies to either. It comes
        // first, so a countdown that ends while a hero is choosing moves nobody.
        if (process.heroTeleportState is HeroTeleportState.Counting or HeroTeleportState.WaitingForTSResult && IsAnyoneChoosing(frame))
            CountAnew(frame, ref process);
        else if (process.heroTeleportState == HeroTeleportState.Counting && process.timer.IsCountingCompleted(frame))
        {
            // If perks were offered, nobody is moved in this tick and the state stays Counting. As
            // soon as a hero is choosing, the branch above starts the time again.
            var isMissingOffer = frame.TryGet<SimTransform>(process.gateRef, out var gate)
                && PerkRandomizerSystem.OfferWhatIsMissed(frame, beforeZ: gate.Value.Position.Z);
            if (!isMissingOffer)
                PrepareTargetingSystem(frame, ref process);
        }
        else if (process.heroTeleportState == HeroTeleportState.WaitingForTSResult)
            TryReadTargetingSystemResult(frame, ref process);
        else if (process.heroTeleportState == HeroTeleportState.Teleporting && process.teleportTimer.IsCountingCompleted(frame))
            FinishTeleport(frame, ref process);
    }

    /// <summary>A further entrance takes the running countdown over; it does not restart it.</summary>
    public void GateTraversedByHero(Frame frame, EntityHandle gateRef, EntityHandle heroRef)
    {
        // During Teleporting the gate must not change, because FinishTeleport names it in the
        // signal for each moved hero.
        if (!frame.TryGet<Gate>(gateRef, out var gate)
            || gate.Value is not { gateFunction: SimGateFunction.Entrance, gateType: SimGateType.LockedArea or SimGateType.PerksRoom }
            || !frame.TryGetSingleton<ForcedHeroTeleportSingleton>(out var found)
            || found.Value.heroTeleportState == HeroTeleportState.Teleporting)
            return;
        ref var process = ref found.Value;
        // With a totalHeroCount of 3, three heroes inside end the process and two let it go on. A
        // full gate other than the process's own changes nothing.
        if (frame.JexResolveList(gate.Value.insideHeroes).Count == frame.Global.totalHeroCount)
        {
            if (process.gateRef == gateRef)
                CancelTeleportProcess(frame, ref process);
            return;
        }
        // While counting, this is all that changes: the countdown keeps its time, and the
        // stragglers are later judged by the new gate.
        process.gateRef = gateRef;
        if (process.heroTeleportState == HeroTeleportState.Idle)
            StartCountingTimeToTeleport(frame, ref process, gate.Value.gateType);
        else if (process.heroTeleportState == HeroTeleportState.WaitingForTSResult)
            PrepareTargetingSystem(frame, ref process);
    }

    /// <summary>
    /// One choosing hero is enough to hold the process for all.
    /// </summary>
    private static bool IsAnyoneChoosing(Frame frame)
    {
        foreach (var perks in frame.Each<HeroPerksComponent>())
        {
            if (perks.Value.IsChoosing)
                return true;
        }
        return false;
    }

    /// <summary>A hero cannot walk while it chooses a perk, so it gets the whole time after that.</summary>
    private static void CountAnew(Frame frame, ref ForcedHeroTeleportSingleton process)
    {
        process.heroTeleportState = HeroTeleportState.Counting;
        // The timer restarts in each tick of the choice, with the duration set when the count
        // began. Requests already on heroes stay until PrepareTargetingSystem replaces or removes
        // them.
        process.timer.StartTimer(frame);
    }

    private static void StartCountingTimeToTeleport(Frame frame, ref ForcedHeroTeleportSingleton process, SimGateType gateType)
    {
        // The type of the first gate sets the time. A gate that takes over does not alter it.
        var seconds = frame.GlobalGameConfig.heroTeleportData.GetTimeByType(gateType);
        process.timer.SetAndStartTimer(frame, seconds);
        process.heroTeleportState = HeroTeleportState.Counting;
        SimLog.Log(frame, $"[HeroTeleportSystem] Start counting {seconds}sec to teleport hero");
    }

    /// <summary>The signal lets the gate count the heroes that were moved past it.</summary>
    private static void FinishTeleport(Frame frame, ref ForcedHeroTeleportSingleton process)
    {
        foreach (var hero in frame.JexResolveList(process.teleportingHeroes))
        {
            if (frame.HasNot<Gate>(process.gateRef) || !frame.TryGet<SimTransform>(hero, out var transform))
                continue;
            SimLog.Log(frame, $"[HeroTeleportSystem] Teleporting completed Hero:{hero} pos:{transform.Value.Position}");
            // The position is read now, after the movement, so the signal carries where the hero
            // really stands.
            frame.Signals.HeroForcedTeleport(hero, transform.Value.Position, process.gateRef);
        }
        // Only after the loop, which still needs the gate and the list of heroes.
        ClearSingleton(frame, ref process);
    }

    /// <summary>
    /// Reached while counting or waiting, not during Teleporting, which GateTraversedByHero turns
    /// away before.
    /// </summary>
    private static void CancelTeleportProcess(Frame frame, ref ForcedHeroTeleportSingleton process)
    {
        SimLog.Log(frame, "[HeroTeleportSystem] Teleport canceled.");
        ClearSingleton(frame, ref process);
        frame.Events.ForcedTeleportProcessCanceled();
    }

    private static void ClearSingleton(Frame frame, ref ForcedHeroTeleportSingleton process)
    {
        process.timer.StopTimer();
        process.teleportTimer.StopTimer();
        process.gateRef = EntityHandle.None;
        process.heroTeleportState = HeroTeleportState.Idle;
        // A hero left in this list would not count as a straggler in the next process and would
        // stay behind.
        frame.JexResolveList(process.teleportingHeroes).Clear();
    }
}
