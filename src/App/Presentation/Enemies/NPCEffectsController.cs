using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>An enemy's effects: the warning at its weapon and the slash of its attack.</summary>
public partial class NPCEffectsController : CharacterEffectsController
{
    private Tween? attackTween;
    private HeldVFX warning;

    /// <summary>Null for an attack without a slash.</summary>
    public Slash? AttackSlash { get; set; }

    /// <summary>Seconds from the beginning of the swing to the blow.</summary>
    public float AttackDelay { get; init; } = 0.5f;

    /// <summary>0 does not shake the camera.</summary>
    public float CameraShakeStrength { get; set; }

    /// <summary>Null for an enemy that never moves.</summary>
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

    /// <summary>Called when the attack lands.</summary>
    public virtual void Strike() { }

    public virtual void StartAiming(EntitySceneView? target) { }
    public virtual void UpdateAimTarget(EntitySceneView? target) { }

    /// <summary>`duration` is the seconds until the attack. A new warning replaces the running one.</summary>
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
