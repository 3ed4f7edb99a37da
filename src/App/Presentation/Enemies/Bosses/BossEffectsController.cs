using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>One shake of the camera, `Delay` seconds after an attack. A global one is felt at any distance.</summary>
public sealed record CameraShakeData<TAttack>(TAttack AttackType, float Delay, float Strength, bool Global = false);

/// <summary>What the effects controllers of both bosses share: the attack warning and the camera shakes.</summary>
public abstract class BossEffectsController : CharacterEffectsController
{
    /// <summary>In seconds; a little longer than a boss takes to wake or to fall.</summary>
    private const float GlanceDuration = 1.9f;

    /// <summary>A boss fills much of the screen and is hit all the time, so it flashes less than others.</summary>
    private const float FlashStrength = 0.16f;

    private readonly List<Tween> delayedShakes = [];
    private HeldVFX warning;

    /// <summary>`duration` is the seconds until the attack. A new warning replaces the running one.</summary>
    public void AttackWarning(float duration)
    {
        warning.Release();
        warning = AttackWarningVFX.Show(Handles.Weapon, duration);
    }

    /// <summary>A boss wakes when the gate closes, far from the heroes: the camera looks at it.</summary>
    public virtual void WakeUp()
    {
        DrawCamera();
        Shake(delay: 0.95f, strength: 1, global: true);
    }

    /// <summary>A boss is immune while it sleeps; its snoring says so, without a bubble.</summary>
    public override void ActivateModifier(ModifierType type)
    {
        if (type != ModifierType.Immune)
            base.ActivateModifier(type);
    }

    public override void Dead()
    {
        warning.Release();
        KillShakes();
        base.Dead();
    }

    protected override void OnWake()
    {
        base.OnWake();
        Object.GetFirstBelow<BodyFlash>()!.Strength = FlashStrength;
    }

    protected void DrawCamera()
    {
        if (CameraRig.Exist)
            CameraRig.Instance.Glance(Object.Position, GlanceDuration);
    }

    protected void Shake<TAttack>(CameraShakeData<TAttack>[] table, TAttack attack) where TAttack : struct, Enum
    {
        KillShakes();
        foreach (var shake in table)
        {
            if (shake.AttackType.Equals(attack))
                Shake(shake.Delay, shake.Strength, shake.Global);
        }
    }

    protected void Shake(float delay, float strength, bool global) => delayedShakes.Add(Show.Tweens.After(delay, () =>
    {
        if (CameraRig.Exist && !IsDestroyed)
            CameraRig.Instance.Shake(global ? CameraRig.Instance.Object.Position : Object.Position, strength);
    }));

    private void KillShakes()
    {
        foreach (var shake in delayedShakes)
            shake.Kill();
        delayedShakes.Clear();
    }
}
