using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>The Hunter's weapon. Its special attack is a fan of arrows.</summary>
public partial struct SplitBow : IComponent
{
    /// <summary>Degrees from the first to the last arrow of the fan.</summary>
    public Fixed specialAttackAngle;
    public int specialAttackProjectileCount;

    /// <summary>Degrees around the aim in which a shot bends toward an enemy.</summary>
    public Fixed magnetAngle;
    public AssetId projectileConfigRef;
    public AssetId specialProjectileConfigRef;

    /// <summary>The arrow gets the bow's current damage. Returns None for an unknown projectile.</summary>
    public readonly EntityHandle SpawnArrow(
        Frame frame, in WeaponComponent weapon, FixedVec3 weaponPosition, FixedVec3 direction, bool isSpecial) =>
        weapon.Shoot(frame, isSpecial ? specialProjectileConfigRef : projectileConfigRef, weaponPosition, direction, isSpecial);
}

/// <summary>Each hit of an ordinary arrow charges the bow. A full bow looses a fan.</summary>
public sealed class SplitBowSystem : StrikeWeaponSystem<SplitBow>, IObjectHitByProjectileWeapon
{
    protected override void CalculateParameters(
        Frame frame, WeaponConfig config, ref WeaponComponent weapon, ref SplitBow bow, Fixed level)
    {
        var numbers = config.parameters.At(level);
        weapon.energy = new() { maxEnergy = numbers[MaxEnergy] };
        bow.specialAttackAngle = numbers[Special_angle];
        bow.specialAttackProjectileCount = (int)numbers[UltiProjectileCount];
        bow.magnetAngle = numbers[MagnetAngle];
        bow.projectileConfigRef = config.relatedAssets.GetAsset("projectileConfigRef");
        bow.specialProjectileConfigRef = config.relatedAssets.GetAsset("specialProjectileConfigRef");
    }

    protected override Fixed GetMagnetAngle(in WeaponComponent weapon, in SplitBow bow) => bow.magnetAngle;

    /// <summary>The fan flies as far as an ordinary arrow, because the bow is empty by then.</summary>
    protected override void Attack(Frame frame, ref WeaponComponent weapon, ref SplitBow bow, EntityHandle target, FixedVec2 aim)
    {
        weapon.weaponState = WeaponState.PerformingAttack;
        var direction = weapon.attackDirection.target.Normalized;
        var isSpecial = weapon.IsMaxEnergyReached;
        if (isSpecial)
            weapon.NullifyEnergyAndNotify(frame);
        if (frame.TryGet<SimTransform>(weapon.owner, out var hero))
        {
            if (isSpecial)
                AttackUlti(frame, weapon, bow, direction, hero.Value);
            else
                AttackNormal(frame, weapon, bow, direction, hero.Value);
        }
        OnWeaponCast(frame, direction, weapon, isSpecial);
        ResetWeapon(frame, ref weapon, isSpecial);
    }

    public void ObjectHitByProjectileWeapon(Frame frame, EntityHandle victim, ref WeaponComponent weapon, bool special)
    {
        if (!special)
            weapon.IncrementEnergyByOneAndNotify(frame);
    }

    private static void AttackNormal(
        Frame frame, in WeaponComponent weapon, in SplitBow bow, FixedVec3 direction, in SimTransform hero)
    {
        if (!frame.TryGet<HeroPerksComponent>(weapon.owner, out var perks))
            return;
        var muzzle = weapon.GetWeaponPosition(frame, hero, direction);
        if (perks.Value.IsPerkActive(frame, HeroPerkId.DoubleArrowShot))
            DoubleArrowsAttack(frame, weapon, bow, direction, muzzle);
        else
            bow.SpawnArrow(frame, weapon, muzzle, direction, false);
    }

    /// <summary>Two arrows side by side, starting a little ahead.</summary>
    private static void DoubleArrowsAttack(
        Frame frame, in WeaponComponent weapon, in SplitBow bow, FixedVec3 direction, FixedVec3 muzzle)
    {
        var distance = GetDistanceBetweenArrowsFromPerkConfig(frame);
        var side = FixedVec3.Cross(direction, FixedVec3.Up).Normalized;
        bow.SpawnArrow(frame, weapon, muzzle + (direction - side) * distance, direction, false);
        bow.SpawnArrow(frame, weapon, muzzle + (direction + side) * distance, direction, false);
    }

    private static Fixed GetDistanceBetweenArrowsFromPerkConfig(Frame frame) =>
        frame.GetHeroPerkConfig(HeroPerkId.DoubleArrowShot)?.parameters.At(0)[Distance] ?? 0;

    /// <summary>Spreads the arrows evenly from one edge of the fan to the other.</summary>
    private static void AttackUlti(Frame frame, in WeaponComponent weapon, in SplitBow bow, FixedVec3 direction, in SimTransform hero)
    {
        var (count, spread) = ((Fixed)bow.specialAttackProjectileCount, bow.specialAttackAngle);
        if (frame.TryGet<AllModifiersComponent>(weapon.owner, out var modifiers)
            && modifiers.Value.IsModifierActive(frame, ModifierType.Hunter_Special_MoreArrows, out var more))
        {
            var extra = modifiers.Value.GetModifierValue(frame, more, ParameterType.IncreaseAdditive);
            count += extra;
            spread += extra * modifiers.Value.GetModifierValue(frame, more, ParameterType.Special_angle);
        }
        for (var i = 0; i < count; i++)
        {
            var way = FixedQuat.FromYaw(i * (spread / (count - 1)) - spread / 2) * direction;
            bow.SpawnArrow(frame, weapon, weapon.GetWeaponPosition(frame, hero, way), way, true);
        }
    }
}
