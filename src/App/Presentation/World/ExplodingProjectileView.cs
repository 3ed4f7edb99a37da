using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// What flies straight and bursts, as large as it is and as wide as it hurts.
public sealed class ExplodingProjectileView : ProjectileView<ExplodingProjectile>
{
    /// A ball of radius 1.
    public required SceneObject Projectile { get; init; }
    public CommonVFXType ExplosionVFX { get; init; } = CommonVFXType.FireballExplosion;

    /// It stays where it has burst.
    public bool ShowProjectileAfterHit { get; init; }

    protected override void Initialize(ExplodingProjectile component)
    {
        ResetProjectile(component);
        Projectile.LocalScale = new Vector3(component.radius.ToStage());
    }

    protected override void SubscribeSimulationListeners() => Listen<EventProjectileExploded>(Explode);

    protected override void HandleControlledDestruction() => Projectile.Active = ShowProjectileAfterHit;

    protected override void ResetProjectile(ExplodingProjectile projectile)
    {
        Projectile.Active = true;
        Projectile.LocalScale = Vector3.One;
    }

    private void Explode(EventProjectileExploded exploded)
    {
        if (VFXProvider.Instance?.GetCommonVFXPool(ExplosionVFX)?.Get(null, Object.Position) is not { } explosion)
            return;
        explosion.Object.LocalScale = new Vector3(exploded.explosionRadius.ToStage());
        explosion.Play();
    }
}
