using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Animates an enemy's body: warning, attack, stagger and death. A dead enemy ignores further triggers.</summary>
public class NPCAnimationController : Behaviour
{
    /// <summary>The animator layer that staggers the upper body.</summary>
    private const int StaggerLayer = 1;
    private const float StaggerLerp = 10;

    /// <summary>Degrees by which an enemy that has seen no hero yet is turned from the direction it guards, to either side.</summary>
    private static readonly (float Least, float Most) ownWays = (25, 65);

    /// <summary>How an enemy that waits looks about, in degrees and radians a second, and how fast it then turns to a hero.</summary>
    private const float LooksAbout = 16, LookingPace = 0.7f, AttentionPerSecond = 5;

    private SceneObject rootTransform = null!;
    private Quaternion currentRotation = Quaternion.Identity;
    private float currentVelocity, staggerLayerWeight;
    private float ownWay, attention;
    private bool stagger, isWaiting;
    private Tween? crumble;

    /// <summary>Lerp rate per second.</summary>
    public float RotationLerp { get; init; } = 20;

    /// <summary>In seconds.</summary>
    public float StaggerDuration { get; init; } = 0.3f;

    /// <summary>How the body falls apart at death; null keeps it whole.</summary>
    public Crumbling? Crumbling { get; set; }

    /// <summary>Null for a body without a head, and for an enemy kind without champions.</summary>
    public CameraFacing? CameraFacing { get; set; }

    public bool Dead { get; private set; }
    public bool IsMoving { get; private set; }

    /// <summary>Whether a warning, aiming or attack pose is playing, which a stagger must not blur.</summary>
    public bool IsThreatening => Animator.Playing() is "Warning" or "Aiming" or "Attack";

    private Animator Animator => field ??= Object.Get<Animator>()!;
    private SkinnedRenderer Figure => field ??= Object.Get<SkinnedRenderer>()!;

    /// <summary>The attack lands half a second later.</summary>
    public virtual void UseAttack()
    {
        Animator.ResetTrigger("Warning");
        Animator.ResetTrigger("Aiming");
        SetTrigger("Attack");
    }

    public void StartAiming() => SetTrigger("Aiming");

    /// <summary>`duration` is the seconds until the attack.</summary>
    public virtual void AttackWarning(float duration)
    {
        Animator.SetFloat("WarningSpeed", duration > 0 ? 1 / duration : 1);
        SetTrigger("Warning");
    }

    public virtual void TriggerStagger()
    {
        if (Dead)
            return;
        stagger = true;
        Show.Tweens.After(StaggerDuration, () => stagger = false);
        SetTrigger("Stagger");
    }

    /// <summary>Only a warning, aiming or attack pose can be interrupted.</summary>
    public virtual void InterruptAttack()
    {
        if (IsThreatening)
            SetTrigger("Interrupt");
    }

    /// <summary>`push` is a world velocity, away from the killing blow.</summary>
    public virtual void Die(Vector3 push)
    {
        Dead = Animator.Enabled = true;
        ResetTriggers();
        Animator.SetTrigger("Death");
        if (Crumbling is { After: > 0 })
            crumble = Show.Tweens.After(Crumbling.After, Crumble);
        else if (Crumbling is not null)
            Figure.FallApart(Crumbling, push);
    }

    /// <summary>Resets the body for reuse from the pool.</summary>
    public virtual void Reset()
    {
        Dead = stagger = isWaiting = false;
        currentVelocity = 0;
        currentRotation = Quaternion.Identity;
        crumble?.Kill();
        Figure.PullTogether();
    }

    /// <summary>The death animation keeps playing while frozen.</summary>
    public void SetFreeze(bool freeze) => Animator.Enabled = !freeze || Dead;

    public void SetMoving(bool isMoving) => IsMoving = isMoving;

    /// <summary>True until the enemy has seen a hero. Each waits in a pose of its own, so that several do not look like copies.</summary>
    public void SetWaiting(bool value)
    {
        if (value && !isWaiting)
        {
            ownWay = Show.Chance.Float(ownWays.Least, ownWays.Most) * (Show.Chance.Integer(0, 2) == 0 ? -1 : 1);
            attention = 0;
            if (Animator.Playing() == "Idle")
                Animator.JumpTo("Idle", Show.Chance.Float(0, 3));
        }
        isWaiting = value;
    }

    /// <summary>In units per second.</summary>
    public void SetVelocity(float velocity) => currentVelocity = velocity;

    public void ResetTriggers()
    {
        Animator.ResetTrigger("Stagger");
        Animator.ResetTrigger("Interrupt");
    }

    private void Crumble()
    {
        if (!IsDestroyed)
            Figure.FallApart(Crumbling!);
    }

    protected void SetTrigger(string trigger)
    {
        if (Dead)
            return;
        ResetTriggers();
        Animator.SetTrigger(trigger);
    }

    protected override void OnWake()
    {
        rootTransform = Object.GetAbove<EntitySceneView>()?.Object ?? Object;
        Figure.PieceSank += place => VFXProvider.Instance?.GetCommonVFXPool(CommonVFXType.Splash)?.Get(null, place)?.Play();
    }

    /// <summary>Off screen the controller is disabled, so it must not turn from a stale rotation when it comes back.</summary>
    protected override void OnEnabled() => currentRotation = rootTransform.Rotation;

    protected override void OnStart() => rootTransform.Get<RendererBehaviourCulling>()?.RegisterBehaviour(this);

    protected override void OnUpdate()
    {
        if (!Dead)
            Animate();
        CameraFacing?.Advance(!Dead, isAiming: false);
    }

    private void Animate()
    {
        attention = attention.Fade(!isWaiting || IsMoving, AttentionPerSecond * Show.Clock.Delta);
        var aside = (1 - attention) * (ownWay + LooksAbout * (float)Math.Sin(LookingPace * Show.Clock.Now + ownWay));
        var wanted = rootTransform.Rotation * Angles.Euler(0, aside, 0);
        currentRotation = Angles.Slerp(currentRotation, wanted, RotationLerp * Show.Clock.Delta);
        Object.Rotation = currentRotation;
        Animator.SetFloat("Velocity", currentVelocity);
        Animator.SetBool("Moving", IsMoving);
        staggerLayerWeight += ((stagger ? 1 : 0) - staggerLayerWeight) * Math.Clamp(Show.Clock.Delta * StaggerLerp, 0, 1);
        Animator.SetLayerWeight(StaggerLayer, staggerLayerWeight);
    }
}
