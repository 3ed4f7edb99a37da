using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The view of a straight projectile: a body, and splinters on impact.
public sealed class UniversalProjectileView : ProjectileView<UniversalProjectile>
{
    public required SceneObject Projectile { get; init; }
    public required ParticleSystem EndParticles { get; init; }

    /// Keeps the body visible after a hit.
    public bool ShowProjectileAfterHit { get; init; }

    protected override void Initialize(UniversalProjectile component) => ResetProjectile(component);

    protected override void SubscribeSimulationListeners() => Listen<EventProjectileDestroyed>(HandleDestroyed);

    protected override void HandleControlledDestruction() => Projectile.Active = ShowProjectileAfterHit;

    protected override void ResetProjectile(UniversalProjectile projectile)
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
