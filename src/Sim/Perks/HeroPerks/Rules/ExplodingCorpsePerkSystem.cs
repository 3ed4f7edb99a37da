using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>The blast that a dead ally leaves behind.</summary>
public partial struct ExplosiveCorpse : IComponent
{
    public Fixed radius;
}

/// <summary>Each ally of the hero explodes when it dies. The blast hurts what the hero's weapon can hurt.</summary>
internal sealed class ExplodingCorpsePerkSystem : IHeroPerkSystem, IHeroPerkAfterAllyNpcKilled
{
    public void OnAllyNpcKilled(Frame frame, HeldPerk perk, EntityHandle allyRef)
    {
        if (!frame.TryGet<SimTransform>(allyRef, out var ally) || !perk.TryGetOfWeapon<WeaponComponent>(out var weapon))
            return;
        var corpse = CreateExplodingCorpse(frame, perk.Config, perk[Radius]);
        if (!frame.TryGet<SimTransform>(corpse, out var transform))
            return;
        transform.Value.Position = ally.Value.Position;
        var blast = new InstantDamageAOEStruct
        {
            shape = SimShape.Sphere(perk[Radius]),
            mask = LayerUtils.GetHeroTargetsMask(frame),
            damage = weapon.Value.damage * perk[DamagePercent] / 100,
            isExplosion = true,
            destroyEntity = true,
        };
        AOEFactory.CreateInstantDamageAOE(frame, corpse, blast, DamageType.EnviroMechanic);
        frame.Events.CorpseExploded(allyRef);
    }

    /// <summary>None when the content names no template.</summary>
    private static EntityHandle CreateExplodingCorpse(Frame frame, PerkConfig perkConfig, Fixed radius)
    {
        var template = perkConfig.relatedAssets.GetAsset("explosiveCorpse");
        var corpse = template == AssetId.None ? EntityHandle.None : frame.Create(template);
        if (frame.TryGet<ExplosiveCorpse>(corpse, out var explosive))
            explosive.Value.radius = radius;
        return corpse;
    }
}
