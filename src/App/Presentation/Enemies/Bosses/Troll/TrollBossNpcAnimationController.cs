using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Chooses the troll's clips by the type of his attack.</summary>
public sealed class TrollBossNpcAnimationController : BossAnimationController
{
    public void SetMoving(bool isMoving) => Animator.SetBool("Moving", isMoving);
    public void SetCharging(bool isCharging) => Animator.SetBool("Charging", isCharging);
    public void SetTurning(bool isTurning) => Animator.SetBool("Turning", isTurning);
    public void SetAbilityCasting(bool isCasting) => Animator.SetBool("AbilityCasting", isCasting);

    /// <summary>In units per second.</summary>
    public void SetVelocity(float velocity) => Animator.SetFloat("Velocity", velocity);

    public void Daze() => SetTrigger("Dazed");

    /// <summary>`warning` is in seconds.</summary>
    public void UseAttackWarning(TrollBossAttackType type, float warning)
    {
        Animator.SetFloat("WarningDuration", SpeedFor(warning));
        SetTrigger(type switch
        {
            TrollBossAttackType.Melee => "MeleAttackWarning",
            TrollBossAttackType.ProjectileWaves => "AbilityAttackWarning",
            TrollBossAttackType.Traps => "TrapsAttackWarning",
            TrollBossAttackType.Charge => "ChargeAttackWarning",
            _ => null,
        });
    }

    /// <summary>The charge has no trigger: it shows while SetCharging says so.</summary>
    public void UseAttack(TrollBossAttackType type)
    {
        SetAbilityCasting(type == TrollBossAttackType.ProjectileWaves);
        SetTrigger(type switch
        {
            TrollBossAttackType.Melee => "MeleAttack",
            TrollBossAttackType.ProjectileWaves => "AbilityAttack",
            TrollBossAttackType.Traps => "TrapsAttack",
            _ => null,
        });
    }

    public void FinishAttack() => SetAbilityCasting(false);

    public override void Dead()
    {
        base.Dead();
        Animator.SetBool("Dead", true);
    }

    public override void Reset()
    {
        base.Reset();
        Animator.SetBool("Dead", false);
        FinishAttack();
        SetTurning(false);
        SetVelocity(0);
    }
}
