using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>The Warrior's spell: a leap whose landing damages, stuns and pushes the enemies around.</summary>
public partial struct JumpScroll : IComponent
{
    public Fixed damage;

    /// <summary>The height of the arc in its middle.</summary>
    public Fixed height;

    /// <summary>Seconds in the air.</summary>
    public Fixed duration;
    public Fixed pushTime, pushMomentum;
    public Fixed maxObstacleHeight;
    public Fixed stunDuration;
}

/// <summary>Exists from the cast to the landing, at the take-off point.</summary>
public partial struct JumpEffect : IComponent
{
    /// <summary>The height of the arc in its middle.</summary>
    public Fixed height;

    /// <summary>No rule uses it: the hero's MovingObject times the leap.</summary>
    public Timer moveTimer;
}

public sealed class JumpScrollSystem : LandingSpellScrollSystem<JumpScroll>
{
    protected override void CalculateParameters(Frame frame, SpellConfig config, ref SpellScroll scroll, ref JumpScroll jump, Fixed level)
    {
        var numbers = config.parameters.At(level);
        scroll.spellRadius = numbers[Radius];
        scroll.spellRange = numbers[Basic_range];
        jump.damage = numbers[Damage];
        jump.height = numbers[ParabolaHeight];
        jump.duration = numbers[Duration];
        jump.pushMomentum = numbers[PushMomentum];
        jump.pushTime = numbers[PushTime];
        jump.maxObstacleHeight = numbers[MaxObstacleHeight];
        jump.stunDuration = numbers[StunDuration];
    }

    protected override Fixed GetMaxObstacleHeight(in JumpScroll jump) => jump.maxObstacleHeight;

    protected override void OnRelease(Frame frame, ref SpellScroll scroll, ref JumpScroll jump, FixedVec3 heroPosition, FixedVec2? aim)
    {
        if (frame.TryGet<MovingObject>(scroll.invoker, out var mover) && mover.Value.CanPerformJump)
            base.OnRelease(frame, ref scroll, ref jump, heroPosition, aim);
    }
}

/// <summary>
/// Starts the leap as soon as the hero stands, and deals the damage in the tick of the landing. Enemies neither stop nor hit
/// the hero in between.
/// </summary>
public sealed class JumpEffectSystem : BaseSpellEffectSystem<JumpEffect>
{
    private const QueryFlags FirstSolid = QueryFlags.Statics | QueryFlags.Solids | QueryFlags.FirstOnly;

    private static readonly int HeroLayer = GameLayers.Table.IndexOf("Hero"), AirLayer = GameLayers.Table.IndexOf("IgnoreNpcCollision");

    /// <summary>The way is checked this far above the feet.</summary>
    private static readonly FixedVec3 Lift = FixedVec3.Up / 4;

    protected override void OnCreated(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref SpellEffect effect, ref JumpEffect own)
    {
        if (frame.TryGet<JumpScroll>(effect.scrollRef, out var jump))
            own.height = jump.Value.height;
    }

    protected override void UpdateSpell(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref SpellEffect effect, ref JumpEffect own)
    {
        if (frame.Has<DeadObject>(effect.invoker))
        {
            DestroySpellEffect(frame, entity);
            return;
        }
        if (!frame.TryGet<JumpScroll>(effect.scrollRef, out var jump) || !frame.TryGet<SpellScroll>(effect.scrollRef, out var scroll)
            || !frame.TryGet<MovingObject>(effect.invoker, out var mover) || !frame.TryGet<SimCollider>(effect.invoker, out var collider))
            return;

        // The hero was fetched into a room since the release; the leap would carry him out again.
        if (mover.Value.movementState == MovementState.Teleport)
        {
            DestroySpellEffect(frame, entity);
            return;
        }
        if (mover.Value.jumpMovement.jumpFinishedOneFrame)
        {
            collider.Value.Layer = HeroLayer;
            DealDamage(frame, scroll.Value, jump.Value, effect, transform);
            DestroySpellEffect(frame, entity);
            return;
        }
        collider.Value.Layer = AirLayer;
        var here = frame.Get<SimTransform>(effect.invoker).Position;
        if (mover.Value.CanPerformJump)
            TakeOff(frame, ref mover.Value, here, ref effect, own.height, jump.Value.duration);
        else if (mover.Value.movementState == MovementState.Jump)
            DropBeforeShutGate(frame, ref mover.Value, here, ref effect);
    }

    /// <summary>The landing place was found a few ticks ago. Since then the hero may have gone through a gate that has shut.</summary>
    private static void TakeOff(Frame frame, ref MovingObject mover, FixedVec3 here, ref SpellEffect effect, Fixed height, Fixed duration)
    {
        if (IsBarred(frame, here, effect.targetPosition))
            effect.targetPosition = StopBeforeObstacle(frame, here, effect.targetPosition);
        mover.TryPerformJump(frame, here, effect.targetPosition, height, duration);
    }

    /// <summary>A partner who enters the room shuts its gate, also while this hero is in the air on his way out.</summary>
    private static void DropBeforeShutGate(Frame frame, ref MovingObject mover, FixedVec3 here, ref SpellEffect effect)
    {
        var leap = mover.jumpMovement;
        if (!IsBarred(frame, here with { Y = leap.targetPosition.Y }, leap.targetPosition))
            return;
        effect.targetPosition = StopBeforeObstacle(frame, leap.sourcePosition with { Y = leap.targetPosition.Y }, leap.targetPosition);
        mover.Reset();
        mover.TryPerformJump(frame, here, effect.targetPosition, 0, leap.jumpTimer.GetLeftTime(frame));
    }

    private static bool IsBarred(Frame frame, FixedVec3 from, FixedVec3 target) =>
        frame.Physics.Line(from + Lift, target + Lift, LayerUtils.GetBlocksAllMask(frame), FirstSolid).Count > 0;

    private static FixedVec3 StopBeforeObstacle(Frame frame, FixedVec3 from, FixedVec3 target) =>
        frame.Physics.Line(from + Lift, target + Lift, LayerUtils.GetNotTeleportableMask(frame), FirstSolid) is { Count: > 0 } obstacles
            ? Landing.StepClear(frame, from, obstacles[0].Point - Lift)
            : from;

    /// <summary>The push comes from the take-off point, so it throws enemies on along the leap.</summary>
    private static void DealDamage(Frame frame, in SpellScroll scroll, in JumpScroll jump, in SpellEffect effect, in SimTransform takeOff)
    {
        var hits = frame.Physics.Overlap(
            SimShape.Sphere(scroll.spellRadius), effect.targetPosition, FixedQuat.Identity, LayerUtils.GetHeroTargetsMask(frame),
            QueryFlags.Solids);
        new Attack(effect.invoker, jump.damage, DamageType.Spell)
            .AddMultipleTargets(hits)
            .AddPushSource(takeOff.Position, jump.pushMomentum, jump.pushTime)
            .AddStun(jump.stunDuration)
            .AddAttackSourcePosition(effect.targetPosition)
            .Perform(frame);
    }
}
