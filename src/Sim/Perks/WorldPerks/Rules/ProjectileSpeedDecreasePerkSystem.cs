namespace Cairnfall.Sim;

/// <summary>Slows the projectiles of heroes and enemies alike.</summary>
internal sealed class ProjectileSpeedDecreasePerkSystem : IWorldPerkSystem, IPerkAfterProjectileCreated
{
    public void OnProjectileCreated(Frame frame, EntityHandle projectileRef)
    {
        if (frame.TryGet<ProjectileComponent>(projectileRef, out var projectile))
            projectile.Value.speed *= (100 - frame.CurrentWorldPerkConfig.parameters.At(0)[ParameterType.SlowDown]) / 100;
    }
}
