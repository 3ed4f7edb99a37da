namespace Cairnfall.Sim;

/// <summary>Creates projectiles in two steps: the caller creates one, fills in its fields, then launches it.</summary>
public static class ProjectileFactory
{
    /// <summary>The caller still has to set direction, position, range and damage. Returns None for an unknown projectile.</summary>
    public static EntityHandle CreateProjectile(
        Frame frame, EntityHandle invoker, AssetId projectileConfigRef, DamageType damageType, int damageMask)
    {
        var config = frame.Find<ProjectileConfig>(projectileConfigRef);
        var entity = config == null || config.prototypeRef.IsNone ? EntityHandle.None : frame.Create(config.prototypeRef.Id);
        if (!frame.TryGet<ProjectileComponent>(entity, out var found))
        {
            SimLog.LogError($"{invoker} shoots nothing: there is no projectile {projectileConfigRef}");
            return EntityHandle.None;
        }
        ref var projectile = ref found.Value;
        projectile.invoker = invoker;
        projectile.projectileConfig = config;
        projectile.damageType = damageType;
        projectile.damageMask = damageMask;
        return entity;
    }

    /// <summary>Raises the "created" signal, in which perks may still change the projectile.</summary>
    public static void Launch(Frame frame, EntityHandle projectileRef)
    {
        ref var projectile = ref frame.Get<ProjectileComponent>(projectileRef);
        frame.Signals.ProjectileCreated(projectileRef, projectile.invoker);
        frame.Events.ProjectileCreated(projectile.invoker, projectile.projectileConfig, projectileRef, frame.Number);
    }
}
