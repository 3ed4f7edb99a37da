/*
 * Routes each weapon's updates and signals to the one rule object that serves its weapon type.
 * GetSystem does the lookup: the WeaponComponent names a config, and the config's WeaponType is
 * the key into the rules table. Creation, projectile hits and the end of the match arrive as
 * signals; the last two reach a rule only if it implements the matching interface. The rule
 * objects are shared by all heroes, so the state of a single weapon belongs in components.
 */
namespace Cairnfall.Sim;

/// <summary>A weapon rule that is told of each hit of its projectiles.</summary>
public interface IObjectHitByProjectileWeapon
{
    void ObjectHitByProjectileWeapon(Frame frame, EntityHandle victim, ref WeaponComponent weapon, bool special);
}

/// <summary>A weapon rule that is told when the match ends.</summary>
public interface IGameOver
{
    void OnGameOver(Frame frame, ref WeaponComponent weapon);
}

/// <summary>Runs the rule of each hero's weapon, dead heroes included.</summary>
public sealed class AllWeaponsSystem : AllSubSystems<WeaponComponent>,
    ISignalGameOver, ISignalWeaponCreated, ISignalObjectHitByProjectileWeapon, IComponentAdded<WeaponComponent>
{
    private readonly Dictionary<WeaponType, ISubSystem<WeaponComponent>> rules = new()
    {
        [WeaponType.SplitBow] = new SplitBowSystem(),
        [WeaponType.HeavySword] = new HeavySwordSystem(),
        [WeaponType.Laser] = new LaserSystem(),
        [WeaponType.ShamanWand] = new ShamanWandSystem(),
    };

    protected override bool FilterOnAliveCharactersOnly => false;

    /// <summary>
    /// Null means that no rule applies: the signal handlers below test the result with a type
    /// pattern, which null fails, so a missing config or rule costs them a log entry and a skipped
    /// call.
    /// </summary>
    protected override ISubSystem<WeaponComponent>? GetSystem(Frame frame, EntityHandle entity, ref WeaponComponent weapon)
    {
        if (frame.Find(weapon.weaponConfig) is not { } config)
        {
            SimLog.LogError("[AllWeaponsSystem] Weapon config is null.");
            return null;
        }
        if (rules.TryGetValue(config.WeaponType, out var rule))
            return rule;
        SimLog.LogError($"[AllWeaponsSystem] Missing system for weapon component '{config.WeaponType}'.");
        return null;
    }

    public void WeaponCreated(Frame frame, EntityHandle owner) => OnCreated(frame, owner);

    public void ObjectHitByProjectileWeapon(Frame frame, EntityHandle invoker, EntityHandle target, ProjectileHitDetails details)
    {
        // The invoker is the hero, so the weapon is reached through weaponRef; hits by anything
        // else are ignored.
        if (frame.TryGet<Hero>(invoker, out var hero) && frame.TryGet<WeaponComponent>(hero.Value.weaponRef, out var weapon)
            && GetSystem(frame, weapon.Entity, ref weapon.Value) is IObjectHitByProjectileWeapon rule)
            rule.ObjectHitByProjectileWeapon(frame, target, ref weapon.Value, details.isSpecial);
    }

    public void GameOver(Frame frame, FrameBool isWin)
    {
        foreach (var weapon in frame.Each<WeaponComponent>())
        {
            if (GetSystem(frame, weapon.Entity, ref weapon.Value) is IGameOver rule)
                rule.OnGameOver(frame, ref weapon.Value);
        }
    }

    public void OnAdded(Frame frame, EntityHandle entity, ref WeaponComponent weapon) =>
        weapon.scheduledAttack.lastScheduleTimestamp = ScheduledAttack.Never;
}
