using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Base of the views of projectiles that fly straight: a body, and splinters on impact.</summary>
public abstract class StraightProjectileView<T> : ProjectileView<T> where T : unmanaged, IComponent
{
    public required SceneObject Projectile { get; init; }
    public required ParticleSystem EndParticles { get; init; }

    protected override void Initialize(T component) => ResetProjectile(component);

    protected override void SubscribeSimulationListeners() => Listen<EventProjectileDestroyed>(HandleDestroyed);

    protected override void ResetProjectile(T projectile)
    {
        Projectile.Active = true;
        EndParticles.Stop();
    }

    /// <summary>No impact effect when the projectile ran out of range.</summary>
    private void HandleDestroyed(EventProjectileDestroyed destroyed)
    {
        if (destroyed.reason != ProjectileDestructionReason.RangeExceeded)
            EndParticles.Play();
    }
}
