using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Moves a hero's body: it turns to where he aims while his legs run where he runs. The camera follows it.
public sealed partial class HeroAnimationController : Behaviour, ICameraTarget
{
    // Layers of the figure's motions.
    private const int AimLayer = 1, CastLayer = 2;

    private Animator? animator;
    private SceneObject? rootTransform;
    private Quaternion currentRotation = Quaternion.Identity;
    private Vector3 targetAim;
    private float currentVelocity, currentAimWeight, currentCastWeight;
    private bool dead, backwards;
    private int currentCastTriggerIndex;

    /// Taken in turn by ordinary attacks; none is "Cast".
    public string[] AnimatorCastTriggers { get; init; } = [];

    // Shares of the way in a second.
    public float RotationLerp { get; init; } = 20;
    public float AimDirectionLerp { get; init; } = 20;
    public float AimWeightLerp { get; init; } = 20;
    public float CastWeightLerp { get; init; } = 20;

    // Seconds.
    public float CastDuration { get; init; } = 0.25f;
    public float SpecialCastDuration { get; init; } = 0.25f;
    public float DashDuration { get; init; } = 0.35f;

    public Vector3 CurrentAim { get; private set; }
    public bool IsCasting { get; private set; }
    public bool IsAiming { get; private set; }
    public bool IsMoving { get; private set; }

    /// A motion of the whole body runs, and it looks where the hero does.
    public bool IsCustom { get; private set; }

    /// Looks where the hero goes; the body below it may look elsewhere.
    public SceneObject? Transform => IsDestroyed ? null : rootTransform;

    protected override void OnWake()
    {
        animator = Object.Get<Animator>();
        rootTransform = Object.GetAbove<EntitySceneView>()?.Object ?? Object;
        currentRotation = rootTransform.Rotation;
    }

    protected override void OnUpdate()
    {
        if (dead || animator is null)
            return;
        var ahead = rootTransform!.Forward;
        var looksAway = IsAiming || IsCasting;
        if (!looksAway)
            CurrentAim = targetAim = ahead;
        CurrentAim = Vector3.Lerp(CurrentAim, targetAim, Step(AimDirectionLerp));
        Turn(looksAway);
        animator.SetFloat("Angle", Fold(looksAway ? AngleOf(ahead) : 0));
        Blend(looksAway);
        animator.SetBool("Moving", IsMoving);
        animator.SetFloat("Velocity", currentVelocity);
    }

    private static float Step(float rate) => Math.Clamp(rate * Show.Clock.Delta, 0, 1);

    private void Turn(bool looksAway)
    {
        var wanted = IsCustom || !looksAway || CurrentAim.LengthSquared() < 1e-10f ? rootTransform!.Rotation : Angles.Look(CurrentAim);
        currentRotation = Angles.Slerp(currentRotation, wanted, RotationLerp * Show.Clock.Delta);
        Object.Rotation = currentRotation;
    }

    /// In quarters of a circle: from the aim to where he goes, positive to the right.
    private float AngleOf(Vector3 ahead)
        => Angles.Between(ahead, CurrentAim) / 90 * (Vector3.Cross(CurrentAim, ahead).Y >= 0 ? 1 : -1);

    /// Nobody turns his legs farther than to the side: beyond that he walks backwards.
    private float Fold(float angle)
    {
        var isBackwards = MathF.Abs(angle) > 1;
        if (isBackwards != backwards)
            animator!.SetBool("Backwards", backwards = isBackwards);
        return isBackwards ? 2 * MathF.Sign(angle) - angle : angle;
    }

    private void Blend(bool looksAway)
    {
        currentAimWeight = float.Lerp(currentAimWeight, looksAway && !IsCustom ? 1 : 0, Step(AimWeightLerp));
        currentCastWeight = float.Lerp(currentCastWeight, IsCasting && !IsCustom ? 1 : 0, Step(CastWeightLerp));
        animator!.SetLayerWeight(AimLayer, currentAimWeight);
        animator.SetLayerWeight(CastLayer, currentCastWeight);
    }
}
