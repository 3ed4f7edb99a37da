using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>Replaces the bow's arrows with exploding ones for the rest of the match.</summary>
internal sealed class ExplosiveArrowsPerkSystem : IHeroPerkSystem, IPerkAfterProjectileCreated
{
    public void HeroPerkActivated(Frame frame, HeldPerk perk)
    {
        if (!perk.TryGetOfWeapon<SplitBow>(out var bow))
            return;
        bow.Value.projectileConfigRef = perk.Config.relatedAssets.GetAsset("projectileConfigRef");
        bow.Value.specialProjectileConfigRef = perk.Config.relatedAssets.GetAsset("specialProjectileConfigRef");
    }

    /// <summary>The bow does not know the radii of an exploding projectile, so they are set here.</summary>
    public void OnProjectileCreated(Frame frame, EntityHandle projectileRef)
    {
        if (!frame.TryGet<ProjectileComponent>(projectileRef, out var projectile)
            || !frame.TryGet<ExplodingProjectile>(projectileRef, out var exploding)
            || !frame.TryGet<HeroPerksComponent>(projectile.Value.invoker, out var perks)
            || !perks.Value.IsPerkActive(frame, HeroPerkId.ExplosiveArrows))
            return;
        var numbers = frame.Find(projectile.Value.projectileConfig)!.parameters.At(0);
        exploding.Value.destructionMask = LayerUtils.GetHeroProjectileHitTargetMask(frame);
        exploding.Value.radius = numbers[Radius];
        exploding.Value.explosionRadius = numbers[ExplosionRadius];
    }
}
