/*
 * Turns an enemy's current pose into the shapes it is about to hit, chiefly strips for shots and
 * charges and circles for area blows. ReadEnemy picks the kind of enemy and appends to the shared
 * list `read`, leaving trolls, rings of shots and cones to helpers. Look then calls Notice for the
 * same enemy, which sets the time left, holds the shapes back for the reaction time and empties
 * the list, so nothing may stay in `read` between two enemies.
 */
using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Robot;

// The ground that each kind of enemy is about to hit, as its pose tells.
internal sealed partial class Warnings
{
    /// <summary>The strip along which a shot is expected, in units.</summary>
    private const float LaneLength = 14, ShotRadius = 0.3f, AxeRadius = 0.6f;

    /// <summary>
    /// Adds nothing when no pose matches. Notice then records no sighting, so the reaction time
    /// starts anew with the next warning.
    /// </summary>
    private void ReadEnemy(Frame frame, EntityHandle entity, in Npc npc)
    {
        var here = PlaceOf(frame, entity);
        var aim = npc.attackingData.dirToTarget.XZ.ToStage();
        var state = frame.Get<StateMachineAgent>(entity).StateName(frame);
        var isWarning = state is "Threaten" or "Swing";
        var isDashing = frame.Get<MovingObject>(entity).movementState == MovementState.Dash;
        var numbers = frame.Find(npc.npcConfig)!.parameters.At(npc.npcLevel);

        // The first match wins, so kinds with a shape of their own come before the general shot
        // and cone. The shot and cone tests need the warning pose; charges also count while they
        // run.
        if (frame.TryGet<TrollBossNpc>(entity, out var troll) && (isWarning || troll.Value.isAttacking))
            ReadTroll(frame, entity, npc, troll.Value);
        else if (frame.TryGet<FrogBossNpc>(entity, out var frog) && state is "Crouch" or "Fly" && frog.Value.type != DamageType.None)
            ReadStar(
                BlackboardUtils.Get(frame, entity, BlackboardUtils.JumpPosition).XZ.ToStage(), FrogBossJumpEffectSystem.ShotCount,
                frog.Value.projectileAngleOffset, ShotRadius);
        else if (frame.TryGet<LancerNpc>(entity, out var lancer) && (isWarning || lancer.Value.isAttacking))
            read.Add(new Threat(here, here + aim * LaneLength, lancer.Value.chargeColiderRadius.ToStage()));
        else if (frame.TryGet<SpearManNpc>(entity, out var spear) && (isWarning || isDashing))
            read.Add(new Threat(
                here, here + aim * (spear.Value.attackMoveDistance + spear.Value.sphereCastRange).ToStage(),
                spear.Value.sphereCastRadius.ToStage()));
        else if (frame.TryGet<KamikazeNpc>(entity, out var keg) && frame.Has<DangerMarker>(entity))
            read.Add(Threat.Circle(here, keg.Value.collisionRadius.ToStage()));
        else if (isWarning && IsAboutToShoot(frame, entity))
            read.Add(new Threat(here, here + aim * LaneLength, ShotRadius));
        else if (isWarning && numbers.Or(ParameterType.Angle, 0) > 0)
            ReadCone(here, aim, numbers[ParameterType.Range].ToStage(), numbers[ParameterType.Angle].ToStage());
    }

    /// <summary>
    /// Only the kind is tested here; the caller has checked the pose. A shaman with another attack
    /// goes on to the cone test.
    /// </summary>
    private static bool IsAboutToShoot(Frame frame, EntityHandle entity) =>
        frame.Has<SkeletonMageNpc>(entity) || frame.Has<SniperNpc>(entity)
        || (frame.TryGet<ShamanNpc>(entity, out var shaman) && shaman.Value.attackType == ShamanNpcAttackType.Projectile);

    /// <summary>The smallest circle around the cone, less the hero's body: in a cone only the hero's position counts.</summary>
    private void ReadCone(Vector2 tip, Vector2 aim, float range, float degrees)
    {
        const float body = 0.45f;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees / 2));
        // Below 90 degrees the circle runs through the tip and both far corners; from there on it
        // is centred between the corners. Range 4 and 60 degrees give 2 / 0.866 = 2.31 for both
        // values, range 4 and 120 degrees give 2 ahead and radius 3.46. At 90 both formulas agree.
        var (ahead, radius) = degrees < 90 ? (range / 2 / cos, range / 2 / cos) : (range * cos, range * sin);
        read.Add(Threat.Circle(tip + aim * ahead, radius - body));
    }

    /// <summary>The round swing follows the cone too soon for a second look, so the robot leaves the whole circle at once.</summary>
    private void ReadTroll(Frame frame, EntityHandle entity, in Npc npc, in TrollBossNpc troll)
    {
        var here = PlaceOf(frame, entity);
        var numbers = troll.GetCurrentAttack(frame)!.customAttackParams.At(npc.npcLevel);
        switch (troll.attackType)
        {
            case TrollBossAttackType.Melee:
                read.Add(Threat.Circle(here, numbers[ParameterType.AttackRange].ToStage()));
                break;
            case TrollBossAttackType.Charge:
                var end = BlackboardUtils.Get(frame, entity, BlackboardUtils.ChargePosition).XZ.ToStage();
                // The end point gives only the length, the aim the direction. With the end 3 units
                // away and a minimum of 6, the strip is 6 long.
                var length = MathF.Max(Vector2.Distance(here, end), numbers[ParameterType.MinimumChargeDistance].ToStage());
                var aim = npc.attackingData.dirToTarget.XZ.ToStage();
                read.Add(new Threat(here, here + aim * length, numbers[ParameterType.ChargeColliderSize].ToStage()));
                break;
            case TrollBossAttackType.ProjectileWaves:
                // During the cast the ring is turned on by the time left, so the lanes lie where
                // the axes will leave.
                var wait = troll.isAttacking ? troll.castingDelayTimer.GetLeftTime(frame) : 0;
                var turn = wait * troll.projectileWaveRotationDirection * TrollBossNpcSystem.RingTurnSpeed;
                ReadStar(here, TrollBossNpcSystem.AxesPerRing, troll.projectilesAngle + turn, AxeRadius);
                break;
        }
    }

    /// <summary>The lanes of shots that will leave in all directions. The first one's yaw is in degrees.</summary>
    private void ReadStar(Vector2 middle, int count, Fixed yaw, float radius)
    {
        // Multiplying before the whole-number division keeps each lane within a degree: of 16
        // lanes, the second is at 22 and the last at 337.
        for (var i = 0; i < count; i++)
            read.Add(new Threat(middle, middle + FixedQuat.FromYaw(yaw + i * 360 / count).Forward.XZ.ToStage() * LaneLength, radius));
    }
}
