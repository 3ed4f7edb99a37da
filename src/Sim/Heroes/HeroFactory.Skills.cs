using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

// Fills the fields that all weapons, spells and dashes share. Each kind's rule adds the rest when it gets the "created" signal.
public static partial class HeroFactory
{
    private static EntityHandle CreateWeapon(Frame frame, EntityHandle hero, HeroSetup setup, HeroConfig heroConfig)
    {
        var config = frame.Find(heroConfig.weaponConfig)!;
        var entity = frame.Create(config.prototypeRef.Id);
        ref var weapon = ref frame.Get<WeaponComponent>(entity);
        weapon.owner = hero;
        weapon.weaponEntityRef = entity;
        weapon.weaponConfig = config;
        weapon.pointerType = PointerType.Basic;
        weapon.level = setup.heroLevel;

        var numbers = config.parameters.At(weapon.level);
        weapon.damage = numbers[Damage];
        weapon.criticalChance = numbers[CriticalChance];
        weapon.aimSlowdown = AimSlowdownOf(numbers);
        weapon.scheduledAttack.validityTime = numbers[AttackScheduleDuration];
        weapon.autoAttackMemory.durationModifier = numbers[AutoAttackMemoryDurationModifier];
        weapon.autoAttackMemory.rangeModifier = numbers[AutoAttackMemoryRangeModifier];
        weapon.autoAttackRangeModifier = numbers[AutoAttackRangeModifier];

        weapon.attackSpeed = numbers[AttackSpeed];
        var cooldown = 1 / weapon.attackSpeed;
        weapon.basicAttack = new() { range = numbers[Basic_range], cooldown = cooldown };
        weapon.specialAttack = new()
        {
            range = numbers[Special_range], cooldown = cooldown + numbers[Special_cooldown],
        };
        weapon.attackCooldownTimer.SetTimer(cooldown);
        frame.Signals.WeaponCreated(entity);
        return entity;
    }

    public static EntityHandle CreateSpellScroll(Frame frame, EntityHandle hero, SpellConfig config, int level)
    {
        var entity = frame.Create(config.scrollRef.Id);
        ref var scroll = ref frame.Get<SpellScroll>(entity);
        scroll.invoker = hero;
        scroll.scrollEntityRef = entity;
        scroll.spellConfig = config;
        scroll.spellId = config.spellId;
        scroll.pointerType = PointerType.None;
        scroll.level = level;
        scroll.aimSlowdown = AimSlowdownOf(config.parameters.At(scroll.level));
        scroll.currentCooldown = config.cooldown;
        scroll.castCooldown.SetTimer(config.cooldown);
        frame.Signals.SpellScrollCreated(entity);
        return entity;
    }

    private static EntityHandle AddDashAbility(Frame frame, EntityHandle hero, HeroSetup setup)
    {
        var config = frame.Find(setup.dashConfigRef)!;
        var entity = frame.Create(config.prototypeRef.Id);
        ref var dash = ref frame.Get<DashAbility>(entity);
        dash.owner = hero;
        dash.abilityEntityRef = entity;
        dash.dashConfig = config;
        dash.pointerType = PointerType.None;
        dash.currentCooldown = config.cooldown;
        dash.dashCooldown.SetTimer(config.cooldown);
        frame.Signals.DashAbilityAdded(entity);
        return entity;
    }

    private static AimSlowdown AimSlowdownOf(LevelNumbers numbers) => new()
    {
        duration = numbers[AimSlowdownDuration],
        value = numbers[AimSlowdownValue],
    };
}
