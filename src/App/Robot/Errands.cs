using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Robot;

/// <summary>What the game mode wants of the robot, as the goal bar, the rings on the ground and the arrows would tell a player.</summary>
internal sealed class Errands(Sight sight)
{
    /// <summary>The middle and radius of the nearest capture point that is being fought for.</summary>
    public (Vector2 Middle, float Radius)? Cairn { get; private set; }

    /// <summary>An enemy that must still fall and may be out of sight: one of the shut room, or missed prey of the bounty.</summary>
    public Vector2? Straggler { get; private set; }

    public void Look(Frame frame)
    {
        var point = CaptureTheObjectiveGameMode.GetClosestCapturePoint(frame, FixedVec2.FromStage(sight.Here).OnGround);
        Cairn = point.entityRef.IsValid ? (point.position.XZ.ToStage(), frame.Get<CapturePoint>(point.entityRef).radius.ToStage()) : null;

        Straggler = null;
        var prey = MissedPrey(frame);
        foreach (var (entity, npc, transform) in frame.FilterAlive<Npc, SimTransform>().Without<NonTargetableObject>())
        {
            var place = transform.Value.Position.XZ.ToStage();
            // -1 also marks an enemy that has left its room.
            var isInRoom = frame.Global.activeLockedArea >= 0
                && frame.TryGet<LockedAreaEnemy>(entity, out var mark) && mark.Value.lockedAreaId == frame.Global.activeLockedArea;
            var isWanted = isInRoom || (prey is not null && frame.Find(npc.Value.npcConfig)?.npcId == prey);
            if (isWanted && frame.Has<SimCollider>(entity) && frame.HasNot<AllyNPC>(entity) && IsNearer(place))
                Straggler = place;
        }
    }

    /// <summary>The kind that the bounty still lacks when the last room is cleared.</summary>
    private static NpcId? MissedPrey(Frame frame)
        => frame.TryGetSingleton<KillXEnemiesGameModeSingleton>(out var bounty)
            && frame.IsModuleCompleted(frame.RuntimeConfig.proceduralMap.ModulesCount - 1)
                ? bounty.Value.npcId
                : null;

    private bool IsNearer(Vector2 place)
        => Straggler is not { } known || Vector2.Distance(place, sight.Here) < Vector2.Distance(known, sight.Here);
}
