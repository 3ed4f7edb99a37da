using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Moves an enemy's body: it threatens, strikes, reels and falls to pieces. Who has fallen does nothing more.
public sealed class NPCAnimationController : Behaviour
{
    /// Of the figure's motions: what a blow does to the upper body.
    private const int StaggerLayer = 1;
    private const float StaggerLerp = 10;

    private SceneObject rootTransform = null!;
    private Quaternion currentRotation = Quaternion.Identity;
    private float currentVelocity, staggerLayerWeight;
    private bool stagger;

    /// Share of the way in a second.
    public float RotationLerp { get; init; } = 20;

    /// Seconds of unscaled time.
    public float StaggerDuration { get; init; } = 0.3f;

    /// None stays whole when it falls.
    public Crumbling? Crumbling { get; init; }

    public bool Dead { get; private set; }
    public bool IsMoving { get; private set; }

    /// Its pose is a warning now, and nothing may blur it.
    public bool IsThreatening => Animator.Playing() is "Warning" or "Aiming" or "Attack";

    private Animator Animator => field ??= Object.Get<Animator>()!;
    private SkinnedRenderer Figure => field ??= Object.Get<SkinnedRenderer>()!;

    /// The blow is due half a second later.
    public void UseAttack()
    {
        Animator.ResetTrigger("Warning");
        Animator.ResetTrigger("Aiming");
        SetTrigger("Attack");
    }

    public void StartAiming() => SetTrigger("Aiming");

    /// Seconds until the blow.
    public void AttackWarning(float duration)
    {
        Animator.SetFloat("WarningSpeed", duration > 0 ? 1 / duration : 1);
        SetTrigger("Warning");
    }

    /// Braces itself behind what it carries.
    public void ActivateDefence() => SetTrigger("Defense");

    public void TriggerStagger()
    {
        if (Dead)
            return;
        stagger = true;
        Show.Tweens.After(StaggerDuration, () => stagger = false, unscaled: true);
        SetTrigger("Stagger");
    }

    /// Whoever does not threaten any more has nothing to be interrupted in.
    public void InterruptAttack()
    {
        if (IsThreatening)
            SetTrigger("Interrupt");
    }

    /// The push is a speed in the world: away from the blow.
    public void Die(Vector3 push)
    {
        Dead = Animator.Enabled = true;
        ResetTriggers();
        Animator.SetTrigger("Death");
        if (Crumbling is not null)
            Figure.FallApart(Crumbling, push);
    }

    /// A new life.
    public void Reset()
    {
        Dead = stagger = false;
        (currentVelocity, currentRotation) = (0, Quaternion.Identity);
        Figure.PullTogether();
    }

    /// Who has fallen falls on, frozen or not.
    public void SetFreeze(bool freeze) => Animator.Enabled = !freeze || Dead;

    public void SetMoving(bool isMoving) => IsMoving = isMoving;

    /// Units a second.
    public void SetVelocity(float velocity) => currentVelocity = velocity;

    public void ResetTriggers()
    {
        Animator.ResetTrigger("Stagger");
        Animator.ResetTrigger("Interrupt");
    }

    private void SetTrigger(string trigger)
    {
        if (Dead)
            return;
        ResetTriggers();
        Animator.SetTrigger(trigger);
    }

    protected override void OnWake() => rootTransform = Object.GetAbove<EntitySceneView>()?.Object ?? Object;

    protected override void OnUpdate()
    {
        if (Dead)
            return;
        currentRotation = Angles.Slerp(currentRotation, rootTransform.Rotation, RotationLerp * Show.Clock.Delta);
        Object.Rotation = currentRotation;
        Animator.SetFloat("Velocity", currentVelocity);
        Animator.SetBool("Moving", IsMoving);
        staggerLayerWeight += ((stagger ? 1 : 0) - staggerLayerWeight) * Math.Clamp(Show.Clock.Delta * StaggerLerp, 0, 1);
        Animator.SetLayerWeight(StaggerLayer, staggerLayerWeight);
    }
}
