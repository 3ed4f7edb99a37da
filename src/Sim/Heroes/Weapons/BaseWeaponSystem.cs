namespace Cairnfall.Sim;

/// <summary>The base rule of a weapon kind. T is the kind's own component, on the same entity as the WeaponComponent.</summary>
public abstract class BaseWeaponSystem<T> : BaseSkillSystem<WeaponComponent> where T : unmanaged, IComponent
{
    public sealed override void OnCreated(Frame frame, EntityHandle entity, ref WeaponComponent weapon)
    {
        if (!frame.TryGet<T>(weapon.weaponEntityRef, out var own))
            return;
        if (frame.Find(weapon.weaponConfig) is { } config)
            CalculateParameters(frame, config, ref weapon, ref own.Value, weapon.level);
        else
            SimLog.LogError(frame, $"{GetType().Name} - Weapon config is null. ID {weapon.weaponConfig}");
    }

    public sealed override void PrePhysicsUpdate(Frame frame, EntityHandle entity, ref WeaponComponent weapon)
    {
        base.PrePhysicsUpdate(frame, entity, ref weapon);
        if (frame.TryGet<T>(weapon.weaponEntityRef, out var own))
            PrePhysicsUpdate(frame, ref weapon, ref own.Value);
    }

    protected sealed override void UpdateInput(Frame frame, ref WeaponComponent weapon, InputData input, bool canUseSkill)
    {
        if (frame.TryGet<T>(weapon.weaponEntityRef, out var own))
            UpdateInput(frame, ref weapon, ref own.Value, input, canUseSkill);
    }

    public sealed override void Update(Frame frame, EntityHandle entity, ref WeaponComponent weapon)
    {
        if (frame.TryGet<T>(weapon.weaponEntityRef, out var own))
            Update(frame, ref weapon, ref own.Value);
    }

    /// <summary>Reads the kind's own numbers and sets the weapon's energy.</summary>
    protected abstract void CalculateParameters(Frame frame, WeaponConfig config, ref WeaponComponent weapon, ref T own, Fixed level);

    protected abstract void UpdateInput(Frame frame, ref WeaponComponent weapon, ref T own, InputData input, bool canUseSkill);

    protected abstract void Update(Frame frame, ref WeaponComponent weapon, ref T own);

    /// <summary>Called every tick, after the input.</summary>
    protected virtual void PrePhysicsUpdate(Frame frame, ref WeaponComponent weapon, ref T own) { }

    protected static void OnWeaponCast(Frame frame, FixedVec3 castDirection, in WeaponComponent weapon, bool isSpecial) =>
        frame.Events.WeaponCast(weapon.owner, weapon.weaponConfig, castDirection, isSpecial);

    /// <summary>
    /// Ends the attack and starts the cooldown, shortened by the hero's attack speed. An attack that follows the last cooldown and its
    /// own wind-up at once is still up to three ticks late; this cooldown is that much shorter, so that a held button keeps the rate.
    /// </summary>
    protected static void ResetWeapon(Frame frame, ref WeaponComponent weapon, bool afterSpecial, Fixed windUp = default)
    {
        ref var timer = ref weapon.attackCooldownTimer;
        var late = -timer.GetLeftTime(frame) - windUp;
        var cooldown = afterSpecial ? weapon.specialAttack.cooldown : weapon.basicAttack.cooldown;
        timer.SetAndStartTimer(frame, cooldown / (1 + GetSpeedIncreasingFromModifiers(frame, weapon.owner)));
        if (late > 0 && late <= 3 * frame.DeltaTime)
            timer.FastForward(late);
        weapon.attackDirection = default;
        weapon.weaponState = WeaponState.Idle;
    }

    protected static Fixed GetSpeedIncreasingFromModifiers(Frame frame, EntityHandle heroEntity) =>
        frame.TryGet<AllModifiersComponent>(heroEntity, out var modifiers)
            ? modifiers.Value.GetCombinedAttackSpeedIncreasedValue(frame)
            : 0;

    /// <summary>Without a target the attack goes where the player aims, or straight ahead.</summary>
    protected static FullTargetInfo ChooseTargetAndDirection<TAnswer>(
        Frame frame, ref WeaponComponent weapon, ref TAnswer request, bool isAutoAttack) where TAnswer : IVisibileEnemyInRangeOrClosest
    {
        ref var memory = ref weapon.autoAttackMemory;
        if (isAutoAttack && memory.ShouldTakeTargetFromMemory(frame, request.ResultTarget, weapon))
            return new FullTargetInfo(memory.targetInMemory, memory.GetDirToMemoryTarget(frame, weapon.owner));
        if (request.ResultPosition is { } direction)
            return new FullTargetInfo(request.ResultTarget, direction);
        return new FullTargetInfo(
            EntityHandle.None, isAutoAttack ? GetForwardDirection(frame, weapon.owner) : request.AimDirection.OnGround);
    }
}
