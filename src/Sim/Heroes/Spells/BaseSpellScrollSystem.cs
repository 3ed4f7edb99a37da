namespace Cairnfall.Sim;

/// <summary>The rule of one hero spell: when and where it is cast. T is the spell's own component, beside SpellScroll.</summary>
public abstract class BaseSpellScrollSystem<T> : BaseSkillSystem<SpellScroll> where T : unmanaged, IComponent
{
    /// <summary>
    /// True when a cast reads the scroll's currentCooldown, which commands and equipment may change. Otherwise the cooldown timer
    /// keeps the duration that it has.
    /// </summary>
    protected virtual bool UsesCurrentCooldown => false;

    public sealed override void OnCreated(Frame frame, EntityHandle entity, ref SpellScroll scroll)
    {
        if (!frame.TryGet<T>(scroll.scrollEntityRef, out var own))
            return;
        if (frame.Find(scroll.spellConfig) is { } config)
            CalculateParameters(frame, config, ref scroll, ref own.Value, scroll.level);
        else
            SimLog.LogError(frame, $"{GetType().Name} - Spell config is null. ID {scroll.spellConfig}");
    }

    /// <summary>canUseSkill is ignored: stunned and frozen heroes cast too.</summary>
    protected sealed override void UpdateInput(Frame frame, ref SpellScroll scroll, InputData input, bool canUseSkill)
    {
        var wish = InputAnalyzer.AnalyzeInputForSpell(input);
        if (wish.IsAttacking && scroll.IsCooldownCompleted(frame) && !IsAnyTargetingSystemWorking(frame, scroll)
            && frame.TryGet<T>(scroll.scrollEntityRef, out var own) && frame.TryGet<SimTransform>(scroll.invoker, out var hero))
            OnRelease(frame, ref scroll, ref own.Value, hero.Value.Position, wish.AttackDirection);
    }

    public sealed override void Update(Frame frame, EntityHandle entity, ref SpellScroll scroll)
    {
        if (frame.TryGet<T>(scroll.scrollEntityRef, out var own) && frame.TryGet<SimTransform>(scroll.invoker, out var hero))
            Update(frame, ref scroll, ref own.Value, hero.Value.Position);
    }

    /// <summary>Sets the scroll's range and radius, and the spell's own values.</summary>
    protected abstract void CalculateParameters(Frame frame, SpellConfig config, ref SpellScroll scroll, ref T own, Fixed level);

    /// <summary>Files the target request of a cast. The aim's length is a share of the range; a tap has no aim.</summary>
    protected abstract void OnRelease(Frame frame, ref SpellScroll scroll, ref T own, FixedVec3 heroPosition, FixedVec2? aim);

    /// <summary>Reads the target request, and casts when it is done.</summary>
    protected abstract void Update(Frame frame, ref SpellScroll scroll, ref T own, FixedVec3 heroPosition);

    /// <summary>Removes the scroll's request of that kind and hands it out, once it is done.</summary>
    protected static bool TryTakeAnswer<TRequest>(Frame frame, in SpellScroll scroll, out TRequest answer)
        where TRequest : unmanaged, IComponent, ITargetingSystemRequest
    {
        answer = default;
        if (!frame.TryGet<TRequest>(scroll.scrollEntityRef, out var request)
            || request.Value.RequestState != SkillTargetingRequestState.Done)
            return false;
        answer = request.Value;
        frame.Remove<TRequest>(scroll.scrollEntityRef);
        return true;
    }

    protected static void CreateSpellEffect(Frame frame, in SpellScroll scroll, FixedVec3 targetPosition)
    {
        var entity = SpellEffectFactory.CreateSpellEffect(frame, scroll.invoker, scroll.spellConfig, targetPosition);
        if (!frame.TryGet<SpellEffect>(entity, out var effect))
            return;
        effect.Value.scrollRef = scroll.scrollEntityRef;
        SpellEffectFactory.Launch(frame, entity);
    }

    /// <summary>The projectile has the spell's range and level; callers place and launch it. None for an unknown projectile.</summary>
    protected static EntityHandle CreateProjectile(Frame frame, in SpellScroll scroll, AssetId projectileConfig, Fixed damage)
    {
        var entity = ProjectileFactory.CreateProjectile(
            frame, scroll.invoker, projectileConfig, DamageType.Character | DamageType.Range | DamageType.Spell,
            LayerUtils.GetHeroTargetsMask(frame));
        if (!frame.TryGet<ProjectileComponent>(entity, out var projectile))
            return EntityHandle.None;
        projectile.Value.level = scroll.level;
        projectile.Value.damage = damage;
        projectile.Value.range = scroll.GetRange(frame);
        return entity;
    }

    /// <summary>The last step of every cast, after the spell's own action.</summary>
    protected void FinishCast(Frame frame, ref SpellScroll scroll)
    {
        OnSpellCast(frame, scroll.attackDirection.target, scroll);
        if (UsesCurrentCooldown)
            scroll.castCooldown.SetTimer(scroll.currentCooldown);
        scroll.castCooldown.StartTimer(frame);
        scroll.attackDirection = default;
    }

    private static void OnSpellCast(Frame frame, FixedVec3 castDirection, in SpellScroll scroll) =>
        frame.Events.SpellCast(scroll.invoker, frame.Find(scroll.spellConfig)!.spellId, scroll.spellConfig, castDirection);

    /// <summary>A pending auto-aim request does not count: an aimed release replaces it.</summary>
    private static bool IsAnyTargetingSystemWorking(Frame frame, in SpellScroll scroll) =>
        frame.Has<TS_ClosestEnemyInRange>(scroll.scrollEntityRef) || frame.Has<TS_CastOnGround>(scroll.scrollEntityRef)
        || frame.Has<TS_SafePositionValidation>(scroll.scrollEntityRef);
}
