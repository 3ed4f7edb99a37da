using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Base of both bosses' animation controllers: they turn with the entity, wake and die. A dead boss ignores triggers.</summary>
public abstract class BossAnimationController : Behaviour
{
    /// <summary>Lerp rate per second. A boss turns more slowly than an ordinary enemy, since it is heavy.</summary>
    private const float RotationLerp = 14;

    private SceneObject rootTransform = null!;
    private Quaternion? currentRotation;

    public bool IsDead { get; private set; }

    protected Animator Animator => field ??= Object.Get<Animator>()!;

    public void InitWakeUp() => SetTrigger("WakeUp");
    public void SetAsleep(bool isAsleep) => Animator.SetBool("Asleep", isAsleep);
    public void SetStunned(bool isStunned) => Animator.SetBool("Stunned", isStunned);

    public virtual void Dead()
    {
        SetTrigger("Death");
        IsDead = true;
    }

    /// <summary>Resets the body for reuse from the pool.</summary>
    public virtual void Reset()
    {
        IsDead = false;
        currentRotation = null;
    }

    /// <summary>The speed at which a clip of one second lasts `duration`.</summary>
    protected static float SpeedFor(float duration) => duration > 0 ? 1 / duration : 1;

    protected void SetTrigger(string? trigger)
    {
        if (!IsDead && trigger is not null)
            Animator.SetTrigger(trigger);
    }

    protected override void OnWake() => rootTransform = Object.GetAbove<EntitySceneView>()?.Object ?? Object;

    protected override void OnUpdate()
    {
        if (IsDead)
            return;
        var target = rootTransform.Rotation;
        currentRotation = Object.Rotation = Angles.Slerp(currentRotation ?? target, target, RotationLerp * Show.Clock.Delta);
    }
}
