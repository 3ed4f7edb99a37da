/*
 * Turns a weapon's current stats into a projectile in flight: Shoot creates the entity, copies
 * level, damage and range onto it, then launches it. The weapon is only read here, so callers such
 * as SplitBowSystem and ShamanWandSystem change energy and state themselves, and when they do so
 * matters.
 */
namespace Cairnfall.Sim;

public partial struct WeaponComponent
{
    /// <summary>Fires a projectile with the weapon's current damage. Returns None for an unknown projectile.</summary>
    public readonly EntityHandle Shoot(Frame frame, AssetId projectileConfig, FixedVec3 from, FixedVec3 direction, bool isSpecial)
    {
        var type = DamageType.Character | DamageType.Range | DamageType.Weapon;
        var shot = ProjectileFactory.CreateProjectile(
            frame, owner, projectileConfig, isSpecial ? type.Special() : type, LayerUtils.GetHeroTargetsMask(frame));
        if (!frame.TryGet<ProjectileComponent>(shot, out var projectile))
            return EntityHandle.None;
        if (frame.TryGet<UniversalProjectile>(shot, out var universal))
            universal.Value.destructionMask = LayerUtils.GetHeroProjectileHitTargetMask(frame);
        if (frame.TryGet<ShardProjectile>(shot, out var shard))
            shard.Value.isSpecial = isSpecial;
        frame.Get<SimTransform>(shot) = new SimTransform { Position = from, Rotation = FixedQuat.LookRotation(direction) };

        projectile.Value.sourcePosition = from;
        projectile.Value.direction = direction;
        projectile.Value.weaponEntity = weaponEntityRef;
        projectile.Value.level = level;
        projectile.Value.damage = damage;
        // Range follows the energy at this moment, not isSpecial: ShamanWandSystem shoots while
        // still full and gets specialAttack.range, while SplitBowSystem empties the bow first, so
        // its fan gets basicAttack.range.
        projectile.Value.range = GetRange(frame);
        if (isSpecial)
            projectile.Value.AddModifier(frame, ModifierType.SpecialAttack);
        ProjectileFactory.Launch(frame, shot);
        return shot;
    }
}
