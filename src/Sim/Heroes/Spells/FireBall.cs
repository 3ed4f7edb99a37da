using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>A spell for the Wizard: a ball that explodes at its first contact.</summary>
public partial struct FireBallScroll : IComponent
{
    public Fixed damage;
    public Fixed explosionRadius;

    /// <summary>How far ahead of the hero the ball starts.</summary>
    public Fixed zOffset;

    /// <summary>From the template.</summary>
    public AssetId fireBallProjectile;

    /// <summary>No rule uses these: the projectile has its own.</summary>
    public Fixed pushTime, pushMomentum;
}

/// <summary>No entity carries this tag: the fire ball is a projectile and needs no effect entity.</summary>
public partial struct FireBallEffect : IComponent;

/// <summary>The ball flies exactly along the aim; a tap throws it at the best target in sight, or straight ahead.</summary>
public sealed class FireBallScrollSystem : BaseSpellScrollSystem<FireBallScroll>
{
    /// <summary>From the hero's feet to the height of the flight. A ball that started lower would burst on the ground.</summary>
    private static readonly FixedVec3 Hand = FixedVec3.Up;

    protected override void CalculateParameters(
        Frame frame, SpellConfig config, ref SpellScroll scroll, ref FireBallScroll ball, Fixed level)
    {
        var numbers = config.parameters.At(level);
        scroll.spellRadius = numbers[Size];
        scroll.spellRange = numbers[ParameterType.Range];
        ball.damage = numbers[Damage];
        ball.explosionRadius = numbers[Radius];
        ball.zOffset = numbers[ZOffset];
    }

    protected override void OnRelease(Frame frame, ref SpellScroll scroll, ref FireBallScroll ball, FixedVec3 heroPosition, FixedVec2? aim)
    {
        if (aim != null)
            frame.Remove<TS_VisibleEnemyOrClosestDestructible>(scroll.scrollEntityRef);
        UseVisibleEnemyInRangeOrClosestTs(frame, ref scroll, heroPosition + Hand, aim ?? FixedVec2.Zero, 0);
    }

    protected override void Update(Frame frame, ref SpellScroll scroll, ref FireBallScroll ball, FixedVec3 heroPosition)
    {
        if (!TryTakeAnswer<TS_VisibleEnemyOrClosestDestructible>(frame, scroll, out var answer))
            return;
        var direction = answer.AimDirection != FixedVec2.Zero ? answer.AimDirection : answer.ResultPosition?.XZ ?? FixedVec2.Zero;
        scroll.attackDirection = direction != FixedVec2.Zero ? direction.OnGround : GetForwardDirection(frame, scroll.invoker);
        SpawnFireBall(frame, scroll, ball, heroPosition, scroll.attackDirection.target.Normalized);
        FinishCast(frame, ref scroll);
    }

    private static void SpawnFireBall(
        Frame frame, in SpellScroll scroll, in FireBallScroll ball, FixedVec3 heroPosition, FixedVec3 direction)
    {
        var entity = CreateProjectile(frame, scroll, ball.fireBallProjectile, ball.damage);
        if (!frame.TryGet<ProjectileComponent>(entity, out var projectile))
            return;
        if (frame.TryGet<ExplodingProjectile>(entity, out var exploding))
        {
            exploding.Value.explosionRadius = ball.explosionRadius;
            exploding.Value.radius = scroll.spellRadius;
        }
        projectile.Value.direction = direction;
        projectile.Value.sourcePosition = heroPosition + Hand + direction * ball.zOffset;
        ProjectileFactory.Launch(frame, entity);
    }
}
