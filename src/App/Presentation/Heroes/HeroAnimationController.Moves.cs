using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

// The commands of a hero's animation.
public sealed partial class HeroAnimationController
{
    public void SetMoving(bool isMoving) => IsMoving = isMoving;

    /// <summary>In units per second.</summary>
    public void SetVelocity(float velocity) => currentVelocity = velocity;

    public void SetAiming(bool isAiming) => IsAiming = isAiming;

    public void SetAiming(Vector3 direction)
    {
        targetAim = direction with { Y = 0 };
        IsAiming = true;
    }

    /// <summary>Faces along a beam without lag, so that the beam stays on the weapon. Call it every frame until `ReleaseAim`.</summary>
    public void HoldAim(Vector3 direction)
    {
        holdsAim = true;
        CurrentAim = targetAim = direction;
        if (!dead && !IsCustom)
            Object.Rotation = currentRotation = Angles.Look(direction);
    }

    public void ReleaseAim() => holdsAim = false;

    public void AnimateWeapon(Vector3 direction, bool special)
    {
        BeginCast(direction, special ? SpecialCastDuration : CastDuration);
        Answer();
        if (special)
            SetAnimationTrigger("Special");
        else
            UseCastTrigger();
    }

    public void AnimateSpell(Vector3 direction)
    {
        BeginCast(direction, SpellDuration);
        SetAnimationTrigger("Spell");
    }

    /// <summary>Turns to the camera and dances, unless the hero is beaten.</summary>
    public void Celebrate()
    {
        if (dead)
            return;
        isCelebrating = true;
        SetAnimationTrigger("Win");
    }

    public void TriggerDash() => TriggerCustomAnimation("Dash", DashDuration);

    /// <summary>Plays a whole-body animation that blocks the others for `duration` seconds.</summary>
    public void TriggerCustomAnimation(string trigger, float duration)
    {
        SetAnimationTrigger(trigger);
        IsCustom = true;
        Show.Tweens.After(duration, () => IsCustom = false);
    }

    /// <summary>Throws the upper body back for a moment.</summary>
    public void Flinch() => flinch = dead || IsCustom ? 0 : 1;

    public void Dead()
    {
        dead = true;
        SetAnimationTrigger("Death");
        animator?.SetLayerWeight(AimLayer, 0);
        animator?.SetLayerWeight(CastLayer, 0);
        animator?.SetLayerWeight(HitLayer, 0);
    }

    public void Revive()
    {
        dead = false;
        SetAnimationTrigger("Respawn");
    }

    public void SetAnimationTrigger(string name) => animator?.SetTrigger(name);

    /// <summary>An attack that was triggered in the same tick would cut this cast short, so its trigger is reset.</summary>
    private void BeginCast(Vector3 direction, float seconds)
    {
        if (direction != Vector3.Zero)
            targetAim = direction;
        animator?.ResetTrigger("Cast");
        castEnd = Math.Max(castEnd, Show.Clock.Now + seconds);
    }

    /// <summary>The first frame of an attack already shows most of it: the shot leaves in the same tick.</summary>
    private void Answer()
    {
        if (dead || IsCustom || targetAim.LengthSquared() < 1e-10f)
            return;
        CurrentAim = targetAim;
        Object.Rotation = currentRotation = Angles.Slerp(currentRotation, Angles.Look(targetAim), QuickAnswer);
        currentAimWeight = MathF.Max(currentAimWeight, QuickAnswer);
        currentCastWeight = MathF.Max(currentCastWeight, QuickAnswer);
    }

    private void UseCastTrigger()
    {
        var triggers = AnimatorCastTriggers;
        SetAnimationTrigger(triggers.Length == 0 ? "Cast" : triggers[currentCastTriggerIndex++ % triggers.Length]);
    }
}
