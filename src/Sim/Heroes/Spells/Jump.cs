using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// The Warrior's spell: a leap whose landing damages, stuns and pushes the enemies around.
public struct JumpScroll : IComponent
{
    public Fixed damage;

    /// Of the arc in its middle.
    public Fixed height;

    /// Seconds in the air.
    public Fixed duration;
    public Fixed pushTime, pushMomentum;
    public Fixed maxObstacleHeight;
    public Fixed stunDuration;
}

/// Exists from the cast to the landing, at the take-off point.
public struct JumpEffect : IComponent
{
    public Timer moveTimer;

    /// Of the arc in its middle.
    public Fixed height;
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

/// Starts the leap as soon as the hero stands, and deals the damage in the tick of the landing. Enemies neither stop nor hit
/// the hero in between.
public sealed class JumpEffectSystem : BaseSpellEffectSystem<JumpEffect>
{
    private static readonly int HeroLayer = GameLayers.Table.IndexOf("Hero"), AirLayer = GameLayers.Table.IndexOf("IgnoreNpcCollision");

    /// The way is checked this far above the feet.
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
        if (mover.Value.jumpMovement.jumpFinishedOneFrame)
        {
            collider.Value.Layer = HeroLayer;
            DealDamage(frame, scroll.Value, jump.Value, effect, transform);
            DestroySpellEffect(frame, entity);
            return;
        }
        collider.Value.Layer = AirLayer;
        if (!mover.Value.CanPerformJump)
            return;
        var from = frame.Get<SimTransform>(effect.invoker).Position;
        effect.targetPosition = StopBeforeShutGate(frame, from, effect.targetPosition);
        mover.Value.TryPerformJump(frame, from, effect.targetPosition, own.height, jump.Value.duration);
    }

    /// The landing place was found a few ticks ago. Since then the hero may have walked or dashed through a gate that has shut.
    private static FixedVec3 StopBeforeShutGate(Frame frame, FixedVec3 from, FixedVec3 target)
    {
        const QueryFlags first = QueryFlags.Statics | QueryFlags.Solids | QueryFlags.FirstOnly;
        if (frame.Physics.Line(from + Lift, target + Lift, LayerUtils.GetBlocksAllMask(frame), first).Count == 0)
            return target;
        var obstacle = frame.Physics.Line(from + Lift, target + Lift, LayerUtils.GetNotTeleportableMask(frame), first)[0];
        return Landing.StepClear(frame, from, obstacle.Point - Lift);
    }

    /// The push comes from the take-off point, so it throws enemies on along the leap.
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
