using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The doorbearer steadies his door with his free hand, except while he attacks or reels.</summary>
public sealed class ShieldNpcAnimationController : NPCAnimationController
{
    /// <summary>In seconds.</summary>
    private const float EnableIKDelay = 1;

    private CharacterIKController ikController = null!;
    private Tween? delayedCall;

    public void ActivateDefence()
    {
        SetTrigger("Defense");
        EnableIK();
    }

    public override void AttackWarning(float duration)
    {
        base.AttackWarning(duration);
        DisableIK();
    }

    public override void UseAttack()
    {
        base.UseAttack();
        PauseIK();
    }

    public override void TriggerStagger()
    {
        base.TriggerStagger();
        PauseIK();
    }

    public override void InterruptAttack()
    {
        base.InterruptAttack();
        PauseIK();
    }

    public override void Die(Vector3 push)
    {
        base.Die(push);
        DisableIK();
    }

    public override void Reset()
    {
        base.Reset();
        EnableIK();
    }

    protected override void OnWake()
    {
        base.OnWake();
        ikController =
            Object.Add(new CharacterIKController { IkDatas = [new("handR", "handL", new Vector3(.5f, .08f, .2f), RotationWeight: 1)] });
    }

    private void EnableIK()
    {
        delayedCall?.Kill();
        ikController.SetIKActive(true);
    }

    private void DisableIK()
    {
        delayedCall?.Kill();
        ikController.SetIKActive(false);
    }

    private void PauseIK()
    {
        DisableIK();
        delayedCall = Show.Tweens.After(EnableIKDelay, EnableIK);
    }
}
