namespace Cairnfall.Sim;

/// Projectiles are made in two steps: whoever creates one fills it and then launches it.
public static class ProjectileFactory
{
    /// Without a direction, a place, a range or damage. None when there is no such projectile: then nothing is shot.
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
        projectile._modifiers = frame.JexAllocateList(projectile._modifiers, 8).Ptr;
        projectile.damageHistory = frame.JexAllocateHashSet(projectile.damageHistory, 8).Ptr;
        projectile.invoker = invoker;
        projectile.projectileConfig = config;
        projectile.damageType = damageType;
        projectile.damageMask = damageMask;
        return entity;
    }

    /// From now on it flies. Perks may still change it.
    public static void Launch(Frame frame, EntityHandle projectileRef)
    {
        ref var projectile = ref frame.Get<ProjectileComponent>(projectileRef);
        frame.Signals.ProjectileCreated(projectileRef, projectile.invoker);
        frame.Events.ProjectileCreated(projectile.invoker, projectile.projectileConfig, projectileRef, frame.Number);
    }
}
