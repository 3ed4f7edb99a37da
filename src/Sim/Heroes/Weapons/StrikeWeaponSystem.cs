namespace Cairnfall.Sim;

/// <summary>
/// The base rule of weapons that strike once per press. A press adds a targeting request before physics; the attack begins when it is
/// answered, a tick or two later. Between presses the same request keeps the auto-attack memory up to date.
/// </summary>
public abstract class StrikeWeaponSystem<T> : BaseWeaponSystem<T> where T : unmanaged, IComponent
{
    /// <summary>Whether a walking hero requests a new target on a press: one found earlier may be behind the hero by now.</summary>
    protected virtual bool LooksAgainWhileWalking => false;

    /// <summary>The cone around the aim in which targets are found, in degrees.</summary>
    protected abstract Fixed GetMagnetAngle(in WeaponComponent weapon, in T own);

    /// <summary>The direction is in weapon.attackDirection. The rule must call ResetWeapon, now or later.</summary>
    protected abstract void Attack(Frame frame, ref WeaponComponent weapon, ref T own, EntityHandle target, FixedVec2 aim);

    protected sealed override void UpdateInput(Frame frame, ref WeaponComponent weapon, ref T own, InputData input, bool canUseSkill)
    {
        if (!canUseSkill)
            return;
        weapon.scheduledAttack.ScheduledAttackIfNeeded(frame, input);
        var wish = InputAnalyzer.AnalyzeInputForWeapon(frame, input, weapon.scheduledAttack);
        var aim = FixedVec2.Zero;
        if (wish.IsAttacking && weapon.IsCooldownCompleted(frame)
            && weapon.weaponState is WeaponState.Idle or WeaponState.UpdatingTargetMemory)
        {
            weapon.weaponState = WeaponState.PendingDirection;
            aim = wish.AttackDirection ?? FixedVec2.Zero;
            if (wish.IsDirectionalAttack || LooksAgainWhileWalking && wish.MoveDirection != FixedVec2.Zero)
                frame.Remove<TS_VisibleEnemyOrClosestDestructible>(weapon.weaponEntityRef);
            ActivateAimSlowdown(frame, ref weapon);
        }
        else if (weapon.weaponState == WeaponState.Idle && !wish.IsDirectionalAttack)
            weapon.weaponState = WeaponState.UpdatingTargetMemory;

        if (frame.TryGet<SimTransform>(weapon.owner, out var hero))
            UseVisibleEnemyInRangeOrClosestTs(
                frame, ref weapon, weapon.GetWeaponPosition(frame, hero.Value, null), aim, GetMagnetAngle(weapon, own));
    }

    protected override void Update(Frame frame, ref WeaponComponent weapon, ref T own)
    {
        if (!frame.TryGet<TS_VisibleEnemyOrClosestDestructible>(weapon.weaponEntityRef, out var request)
            || request.Value.RequestState != SkillTargetingRequestState.Done)
            return;
        var aim = request.Value.AimDirection;
        var isAutoAttack = aim == FixedVec2.Zero;
        if (weapon.weaponState == WeaponState.UpdatingTargetMemory)
            weapon.weaponState = WeaponState.Idle;
        else if (weapon.weaponState == WeaponState.PendingDirection)
        {
            var chosen = ChooseTargetAndDirection(frame, ref weapon, ref request.Value, isAutoAttack);
            weapon.attackDirection = chosen.dir;
            weapon.weaponState = WeaponState.DirectionFound;
            Attack(frame, ref weapon, ref own, chosen.target, aim);
        }
        weapon.autoAttackMemory.UpdateMemory(frame, request.Value.ResultTarget, weapon, isAutoAttack);
        frame.Remove<TS_VisibleEnemyOrClosestDestructible>(weapon.weaponEntityRef);
    }
}
