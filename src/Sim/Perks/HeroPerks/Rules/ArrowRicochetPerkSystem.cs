/*
 * Gives each arrow hit one follow-up shot. The hit handler overlaps a sphere around the struck
 * enemy, lets GetBestTarget choose from the hits, and has the bow spawn a second arrow from there,
 * which is then weakened and marked.
 */
using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>An arrow that hits an enemy sends a weaker one on to the nearest other enemy. That arrow does not ricochet again.</summary>
internal sealed class ArrowRicochetPerkSystem : IHeroPerkSystem, IPerkAfterObjectHitByProjectileWeapon
{
    public void ObjectHitByProjectileWeapon(Frame frame, HeldPerk perk, EntityHandle target, ProjectileHitDetails details)
    {
        // A hit by a ricochet arrow stops here, which ends the chain after one jump.
        if (details.isRicochet || frame.HasNot<Npc>(target) || !frame.TryGet<SimTransform>(target, out var struck)
            || !perk.TryGetOfWeapon<SplitBow>(out var bow) || !perk.TryGetOfWeapon<WeaponComponent>(out var weapon))
            return;
        var position = struck.Value.Position;
        var hits = frame.Physics.Overlap(
            SimShape.Sphere(perk[Radius]), position, FixedQuat.Identity, LayerUtils.GetHeroAutoAttackTargetsMask(frame));
        // GetBestTarget may return None; the lookup then fails and no arrow is spawned.
        if (!frame.TryGet<SimTransform>(GetBestTarget(frame, hits, position, target), out var next))
            return;

        var from = weapon.Value.GetWeaponPosition(frame, struck.Value, null);
        var direction = (next.Value.Position - position).Normalized;
        SimLog.Log(frame, $"Creating ricochet ... Pos{from} : dir:{direction}");
        var arrowRef = bow.Value.SpawnArrow(frame, weapon.Value, from, direction, details.isSpecial);
        if (!frame.TryGet<ProjectileComponent>(arrowRef, out var arrow))
            return;
        // With a DamageReduction of 40 the arrow keeps 1 - 40 / 100, or 60 percent, of its damage.
        arrow.Value.damage *= 1 - perk[DamageReduction] / 100;
        arrow.Value.AddModifier(frame, ModifierType.Ricochet);
        // The arrow starts out at the struck enemy, so that enemy is entered in its history at
        // once.
        frame.JexResolveHashSet(arrow.Value.damageHistory).Add(target);
        SimLog.Log(frame, "Ricochet created...");
        frame.Events.PerkEffectEvent(perk.Hero, HeroPerkId.ArrowRicochet);
    }

    /// <summary>The nearest other enemy; without one, the nearest other entity; None when there is neither.</summary>
    private static EntityHandle GetBestTarget(Frame frame, PhysicsHitCollection hits, FixedVec3 position, EntityHandle lastTarget)
    {
        // The loop depends on nearest-first order, since it returns the first Npc that it meets.
        using var nearest = PhysicUtils.SortHitsOverDistance(frame, position, hits, false);
        var fallback = EntityHandle.None;
        foreach (ref var hit in nearest)
        {
            // The sphere is centred on the struck enemy, which could otherwise be chosen as its
            // own nearest neighbour.
            if (hit.Entity == lastTarget)
                continue;
            if (frame.Has<Npc>(hit.Entity))
                return hit.Entity;
            if (!fallback.IsValid)
                fallback = hit.Entity;
        }
        return fallback;
    }
}
