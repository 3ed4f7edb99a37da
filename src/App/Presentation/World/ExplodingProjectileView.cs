using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The view of a straight projectile that explodes; body and blast are scaled to their real sizes.</summary>
public sealed class ExplodingProjectileView : ProjectileView<ExplodingProjectile>
{
    /// <summary>A ball of radius 1.</summary>
    public required SceneObject Projectile { get; init; }
    public CommonVFXType ExplosionVFX { get; init; } = CommonVFXType.FireballExplosion;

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
        => VFXProvider.Instance?.GetCommonVFXPool(ExplosionVFX)?.Get(null, Object.Position)
            ?.PlayWithRadius(exploded.explosionRadius.ToStage());
}
