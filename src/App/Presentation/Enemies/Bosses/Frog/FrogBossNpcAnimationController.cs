namespace Cairnfall.App.Presentation;

/// <summary>Animates a frog. Its warning and its leap last exactly as long as in the match. Durations in seconds.</summary>
public sealed class FrogBossNpcAnimationController : BossAnimationController
{
    public void UseAttackWarning(float warning)
    {
        Animator.SetFloat("WarningDuration", SpeedFor(warning));
        SetTrigger("JumpWarning");
    }

    public void UseAttack(float duration)
    {
        Animator.SetFloat("AttackDuration", SpeedFor(duration));
        SetTrigger("Jump");
    }

    public void Land() => SetTrigger("Land");
}
