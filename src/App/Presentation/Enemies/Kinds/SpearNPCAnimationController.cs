using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// The spearman holds his pike with both hands and thrusts it with one. For the thrust a glowing pike replaces the plain one;
/// when he falls, the pike flies up and sticks in the ground.
/// </summary>
public sealed class SpearNPCAnimationController : NPCAnimationController
{
    /// <summary>Seconds from the beginning of the attack.</summary>
    private const float HideSpearDelay = 0.4f, EnableIKDelay = 1;

    private CharacterIKController ikController = null!;
    private MeshRenderer spear = null!, thrust = null!;
    private SceneObject dropped = null!;
    private Tween? hideSpear, showSpear, flight;

    public override void AttackWarning(float duration)
    {
        base.AttackWarning(duration);
        ikController.SetIKActive(false);
    }

    public override void UseAttack()
    {
        base.UseAttack();
        ikController.SetIKActive(false);
        hideSpear = Show.Tweens.After(HideSpearDelay, () => Hold(thrust));
        showSpear = Show.Tweens.After(EnableIKDelay, EnableIK);
    }

    public override void TriggerStagger()
    {
        base.TriggerStagger();
        ikController.SetIKActive(true);
    }

    public override void InterruptAttack()
    {
        base.InterruptAttack();
        EnableIK();
    }

    public override void Die(Vector3 push)
    {
        base.Die(push);
        EnableIK();
        Hold(null);
        Drop();
    }

    public override void Reset()
    {
        base.Reset();
        flight?.Kill();
        dropped.Active = false;
        EnableIK();
    }

    protected override void OnWake()
    {
        base.OnWake();
        ikController = Object.Add(new CharacterIKController
        {
            IkDatas = [new("handL", "handR", new Vector3(0, 0, -.2f))],
            LookAt = new("head", "handR", SpearMan.Figure.WeaponTip, PositionWeight: 0.3f),
        });
        spear = Object.GetBelow<MeshRenderer>().First(held => held.Model == SpearMan.Pike);
        thrust = spear.Object.Add(new MeshRenderer(SpearMan.Thrust) { Enabled = false });
        dropped = new SceneObject("DroppedPike", Object) { Active = false };
        dropped.Add(new MeshRenderer(SpearMan.Pike));
    }

    private void EnableIK()
    {
        hideSpear?.Kill();
        showSpear?.Kill();
        ikController.SetIKActive(true);
        Hold(Dead ? null : spear);
    }

    private void Hold(MeshRenderer? pike)
    {
        spear.Enabled = pike == spear;
        thrust.Enabled = pike == thrust;
    }

    /// <summary>
    /// The pike turns one and a half times in the air and sticks in the ground, point first. There it quivers, and sinks before the body
    /// goes back to its pool.
    /// </summary>
    private void Drop()
    {
        const float flies = 0.6f, sinksFrom = 1.6f, gone = 1.9f, standsAt = 1.6f;
        var (from, time) = (spear.Object.LocalPosition, 0f);
        dropped.Active = true;
        flight = Show.Tweens.Value(dropped, () => time, now =>
        {
            time = now;
            var (share, stuck) = (MathF.Min(1, now / flies), MathF.Max(0, now - flies));
            var height = 5 * share * (1 - share) - 2.4f * MathF.Max(0, now - sinksFrom) / (gone - sinksFrom);
            dropped.LocalPosition = Vector3.Lerp(from, new Vector3(.7f, standsAt, .2f), share) + height * Vector3.UnitY;
            dropped.LocalRotation = Angles.Euler(-90 + 530 * share + 9 * MathF.Sin(stuck * 40) * MathF.Exp(-5 * stuck), 70, 0);
        }, gone, gone).Ease(Eases.Linear);
    }
}
