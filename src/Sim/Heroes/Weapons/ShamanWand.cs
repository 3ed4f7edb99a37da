using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>The Shaman's weapon: it throws one shard at a time.</summary>
public partial struct ShamanWand : IComponent
{
    /// <summary>Degrees around the aim in which a throw bends toward an enemy.</summary>
    public Fixed magnetAngle;
    public AssetId projectileConfigRef;

    // Templates may fill these; no rule reads them.
    public Timer timer;
    public FrameBool isAttacking;
    public int shardCount;
    public int maxShardCountPerAttack;
    public FixedVec3 defaultSpawnPos;

    /// <summary>None when there is no such projectile.</summary>
    public readonly EntityHandle SpawnShard(
        Frame frame, in WeaponComponent weapon, FixedVec3 weaponPosition, FixedVec3 direction, bool isSpecial) =>
        weapon.Shoot(frame, projectileConfigRef, weaponPosition, direction, isSpecial);
}

/// <summary>
/// Each hit of an ordinary shard charges the wand. A full wand throws special shards until one hits: that one empties the wand and
/// raises an ally beside its victim.
/// </summary>
public sealed class ShamanWandSystem : StrikeWeaponSystem<ShamanWand>, IObjectHitByProjectileWeapon
{
    protected override void CalculateParameters(
        Frame frame, WeaponConfig config, ref WeaponComponent weapon, ref ShamanWand wand, Fixed level)
    {
        var numbers = config.parameters.At(level);
        weapon.energy = new() { maxEnergy = numbers[MaxEnergy] };
        wand.magnetAngle = numbers[MagnetAngle];
        wand.projectileConfigRef = config.relatedAssets.GetAsset("projectileConfigRef");
    }

    protected override Fixed GetMagnetAngle(in WeaponComponent weapon, in ShamanWand wand) => wand.magnetAngle;

    protected override void Attack(Frame frame, ref WeaponComponent weapon, ref ShamanWand wand, EntityHandle target, FixedVec2 aim)
    {
        weapon.weaponState = WeaponState.PerformingAttack;
        var direction = weapon.attackDirection.target.Normalized;
        var isSpecial = weapon.IsMaxEnergyReached;
        if (frame.TryGet<SimTransform>(weapon.owner, out var hero))
            wand.SpawnShard(frame, weapon, weapon.GetWeaponPosition(frame, hero.Value, direction), direction, isSpecial);
        OnWeaponCast(frame, direction, weapon, isSpecial);
        ResetWeapon(frame, ref weapon, isSpecial);
    }

    public void ObjectHitByProjectileWeapon(Frame frame, EntityHandle victim, ref WeaponComponent weapon, bool special)
    {
        if (!special)
        {
            weapon.IncrementEnergyByOneAndNotify(frame);
            return;
        }
        weapon.NullifyEnergyAndNotify(frame);
        if (frame.TryGet<SimTransform>(victim, out var transform)
            && frame.Find(weapon.weaponConfig)!.relatedAssets.TryGetAsset("minion", out var minion))
            AllyNpcSystem.TrySpawnAllyNpc(frame, victim, weapon.owner, minion, transform.Value, isSpell: false);
    }
}
