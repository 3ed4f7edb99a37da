namespace Cairnfall.Sim;

public partial struct FrogBossJumpEffect : IComponent
{
    public Fixed percentSize;
    public Fixed radius;
    public Fixed pushMomentum, pushTime;

    /// <summary>Seconds for which the landing place is marked.</summary>
    public Fixed showDuration;
    public Fixed damage;
    public Timer delayTimer;

    // No rule uses these: the area deals the damage, and does not stun.
    public PhysicQueryIndex attackQueryIndex;
    public Fixed stunDuration;
}

/// <summary>
/// The rule of a frog's landing: a shock around the marked place and, for a frog with an element, four shots. The entity stays, without
/// further effect, until its frog dies; a frog that dies in the air never lands.
/// </summary>
public sealed class FrogBossJumpEffectSystem : BaseSpellEffectSystem<FrogBossJumpEffect>
{
    public const int ShotCount = 4;

    private static readonly FixedVec3 ShotHeight = new(0, Fixed.Ratio(3, 4), 0);

    protected override void OnCreated(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref SpellEffect effect, ref FrogBossJumpEffect landing)
    {
        if (!frame.TryGet<FrogBossNpc>(effect.invoker, out var frog))
            return;
        var shock = new InstantDamageAOEStruct
        {
            mask = LayerUtils.GetNpcTargetsMask(frame),
            shape = SimShape.Sphere(landing.radius),
            cooldown = landing.showDuration,
            damage = landing.damage,
            pushMomentum = landing.pushMomentum,
            pushTime = landing.pushTime,
        };
        AOEFactory.CreateInstantDamageAOE(frame, entity, shock, (DamageType.Character | DamageType.Melee).Elemental(frog.Value.type));
        landing.delayTimer.SetAndStartTimer(frame, landing.showDuration);
    }

    protected override void UpdateSpell(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref SpellEffect effect, ref FrogBossJumpEffect landing)
    {
        if (!frame.TryGet<LivingObject>(effect.invoker, out var living) || living.Value.IsDead)
            DestroySpellEffect(frame, entity);
        else if (landing.delayTimer.IsCountingCompleted(frame))
        {
            landing.delayTimer.StopTimer();
            SpawnProjectiles(frame, effect);
        }
    }

    private static void SpawnProjectiles(Frame frame, in SpellEffect effect)
    {
        var frog = frame.Get<FrogBossNpc>(effect.invoker);
        if (frog.type == DamageType.None || frog.GetCurrentAttack(frame) is not { } leap)
            return;
        ref var npc = ref frame.Get<Npc>(effect.invoker);
        var damage = leap.customAttackParams.At(npc.npcLevel)[ParameterType.JumpProjectileDamage];
        var damageType = (DamageType.Character | DamageType.Range | DamageType.Spell).Elemental(frog.type);
        for (var i = 0; i < ShotCount; i++)
        {
            var yaw = i * 360 / ShotCount + frog.projectileAngleOffset;
            BossBlows.Shoot(frame, npc, frog.projectileRef, damageType, damage, effect.targetPosition + ShotHeight, yaw);
        }
    }
}
