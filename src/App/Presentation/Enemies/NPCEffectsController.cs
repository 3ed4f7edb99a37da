using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// An enemy's effects: the warning at its weapon and the slash of its attack.
public partial class NPCEffectsController : CharacterEffectsController
{
    private Tween? attackTween;
    private HeldVFX warning;

    /// Null for an attack without a slash.
    public Slash? AttackSlash { get; set; }

    /// Seconds from the beginning of the swing to the blow.
    public float AttackDelay { get; init; } = 0.5f;

    /// 0 does not shake the camera.
    public float CameraShakeStrength { get; set; }

    /// Null for an enemy that never moves.
    protected NPCAnimationController? AnimationController => field ??= Object.GetFirstBelow<NPCAnimationController>();

    public virtual void Attack()
    {
        attackTween = Show.Tweens.After(AttackDelay, () =>
        {
            if (CameraShakeStrength > 0 && CameraRig.Exist && Handles.Root is { } root)
                CameraRig.Instance.Shake(root.Position, CameraShakeStrength);
            AttackSlash?.Play();
            attackTween = null;
        });
    }

    /// Called when the attack lands.
    public virtual void Strike() { }

    public virtual void StartAiming(EntitySceneView? target) { }
    public virtual void UpdateAimTarget(EntitySceneView? target) { }

    /// `duration` is the seconds until the attack. A new warning replaces the running one.
    public virtual void AttackWarning(float duration)
    {
        TryReleaseAttackWarning();
        warning = AttackWarningVFX.Show(Handles.Weapon, duration);
    }

    public virtual void Stagger()
    {
        attackTween?.Kill();
        TryReleaseAttackWarning();
    }

    public virtual void InterruptAttack() => Stagger();

    public void TryReleaseAttackWarning() => warning.Release();

    public override void Dead()
    {
        attackTween?.Kill();
        TryReleaseAttackWarning();
        TryReleaseChampionVFX();
        Element.Show(ModifierType.None);
        base.Dead();
    }

    public override void ActivateModifier(ModifierType type)
    {
        base.ActivateModifier(type);
        if (type == ModifierType.IceFreeze)
            AnimationController?.SetFreeze(true);
    }

    public override void DeactivateModifier(ModifierType type)
    {
        base.DeactivateModifier(type);
        if (type == ModifierType.IceFreeze)
            AnimationController?.SetFreeze(false);
    }
}
