using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// A shard that flies straight. Special ones glitter.
public sealed class ShardProjectileView : ProjectileView<ShardProjectile>
{
    public required SceneObject Projectile { get; init; }

    /// The part that breaks on impact; it may be a child of Projectile.
    public required SceneObject Shard { get; init; }
    public required ParticleSystem EndParticles { get; init; }
    public required ParticleSystem Special { get; init; }

    protected override void Initialize(ShardProjectile component)
    {
        ResetProjectile(component);
        if (component.isSpecial)
            Special.Play();
        else
            Special.Stop();
    }

    protected override void SubscribeSimulationListeners() => Listen<EventProjectileDestroyed>(HandleDestroyed);

    protected override void HandleControlledDestruction() => Shard.Active = false;

    protected override void ResetProjectile(ShardProjectile projectile)
    {
        Projectile.Active = true;
        EndParticles.Stop();
    }

    /// No impact effect when the projectile ran out of range.
    private void HandleDestroyed(EventProjectileDestroyed destroyed)
    {
        if (destroyed.reason != ProjectileDestructionReason.RangeExceeded)
            EndParticles.Play();
    }
}
