using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// What flies straight: a body, and splinters where it hits something.
public sealed class UniversalProjectileView : ProjectileView<UniversalProjectile>
{
    public required SceneObject Projectile { get; init; }
    public required ParticleSystem EndParticles { get; init; }

    /// It sticks in what it has hit.
    public bool ShowProjectileAfterHit { get; init; }

    protected override void Initialize(UniversalProjectile component) => ResetProjectile(component);

    protected override void SubscribeSimulationListeners() => Listen<EventProjectileDestroyed>(HandleDestroyed);

    protected override void HandleControlledDestruction() => Projectile.Active = ShowProjectileAfterHit;

    protected override void ResetProjectile(UniversalProjectile projectile)
    {
        Projectile.Active = true;
        EndParticles.Stop();
    }

    /// One that flew as far as it can just ends.
    private void HandleDestroyed(EventProjectileDestroyed destroyed)
    {
        if (destroyed.reason != ProjectileDestructionReason.RangeExceeded)
            EndParticles.Play();
    }
}
