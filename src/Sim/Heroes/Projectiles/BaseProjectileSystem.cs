namespace Cairnfall.Sim;

/// <summary>The rule of one kind of projectile. T is the kind's own component.</summary>
public abstract class BaseProjectileSystem<T> : ISubSystem<ProjectileComponent> where T : unmanaged, IComponent
{
    public abstract void OnCreated(Frame frame, EntityHandle entity, ref ProjectileComponent projectile);

    public abstract void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref ProjectileComponent projectile);

    public void Update(Frame frame, EntityHandle entity, ref ProjectileComponent projectile)
    {
        if (frame.TryGet<T>(entity, out var own) && frame.TryGet<SimTransform>(entity, out var transform))
            UpdateProjectile(frame, entity, ref transform.Value, ref projectile, ref own.Value);
    }

    protected abstract void UpdateProjectile(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref ProjectileComponent projectile, ref T own);

    protected ProjectileConfig? FindConfig(Frame frame, in ProjectileComponent projectile)
    {
        var config = frame.Find(projectile.projectileConfig);
        if (config == null)
            SimLog.LogError($"{GetType().Name} - Projectile config is null. ID {projectile.projectileConfig}");
        return config;
    }

    protected static void PlaceAtSource(ref SimTransform transform, in ProjectileComponent projectile)
    {
        transform.Position = projectile.sourcePosition;
        transform.Rotation = FixedQuat.LookRotation(projectile.direction);
    }

    protected static bool IsCheckTick(Frame frame, int overlapFrequency) => frame.Number % int.Max(overlapFrequency, 1) == 0;

    protected static bool IsReachedMaxRange(in ProjectileComponent projectile, Fixed distance) => distance > projectile.range;

    /// <summary>One tick of straight flight. Returns the length of the step.</summary>
    protected static Fixed Move(Frame frame, ref SimTransform transform, in ProjectileComponent projectile)
    {
        var step = projectile.direction * projectile.speed * frame.DeltaTime;
        transform.Position += step;
        return step.Length;
    }

    protected static void TryDealDamage(Frame frame, EntityHandle target, ref ProjectileComponent projectile, PushEffectData? push)
    {
        if (projectile.damage <= 0 || (frame.TryGet<LivingObject>(target, out var living) && living.Value.IsDead))
            return;
        using var modifiers = projectile.GetModifiers(frame);
        if (!ProjectileMemory.TryRemember(frame, target, projectile.invoker, modifiers.Items))
            return;
        var attack = new Attack(projectile.invoker, projectile.damage, projectile.damageType)
            .AddSingleTarget(target)
            .AddPushDirection(push)
            .TryAddMultipleElementals(frame)
            .AddAttackSourcePosition(projectile.sourcePosition);
        foreach (ref var modifier in modifiers)
            attack.AddModifier(modifier);
        if (attack.Perform(frame))
            SendHitEvent(frame, projectile.invoker, target, modifiers.Items);
    }

    protected static void DestroyProjectile(Frame frame, EntityHandle entity, ProjectileDestructionReason reason)
    {
        frame.Events.ProjectileDestroyed(entity, reason);
        frame.Events.ControlledDestruction(entity);
        frame.Destroy(entity);
    }

    /// <summary>Signals the hit, which charges the shooter's weapon.</summary>
    private static void SendHitEvent(Frame frame, EntityHandle invoker, EntityHandle target, ReadOnlySpan<ModifierTemplate> modifiers)
    {
        var details = default(ProjectileHitDetails);
        foreach (ref readonly var modifier in modifiers)
        {
            details.isRicochet = details.isRicochet || modifier.Type == ModifierType.Ricochet;
            details.isSpecial = details.isSpecial || modifier.Type == ModifierType.SpecialAttack;
        }
        frame.Signals.ObjectHitByProjectileWeapon(invoker, target, details);
    }
}
