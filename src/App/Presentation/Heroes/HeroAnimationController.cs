using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Animates a hero: the upper body turns to the aim while the legs follow the movement. It is also the camera's target.</summary>
public sealed partial class HeroAnimationController : Behaviour, ICameraTarget
{
    private const int AimLayer = 1, CastLayer = 2, HitLayer = 3;

    /// <summary>The share of turn and pose that an attack shows at once; the rest follows smoothly.</summary>
    private const float QuickAnswer = 0.75f;

    private const float FlinchSeconds = 0.2f;

    /// <summary>The share of a flinch that an aiming hero shows, so that the weapon stays on its target.</summary>
    private const float AimingFlinch = 0.35f;

    /// <summary>The share by which a hero's head turns to the camera: enough for a face also when he walks straight away from it.</summary>
    private const float HeadTurn = 0.57f;

    private Animator? animator;
    private CameraFacing? cameraFacing;
    private SceneObject? rootTransform;
    private Quaternion currentRotation = Quaternion.Identity;
    private Vector3 targetAim;
    private bool holdsAim;
    private float currentVelocity, currentAimWeight, currentCastWeight;
    private double castEnd;
    private float flinch;
    private bool dead, backwards, isCelebrating;
    private int currentCastTriggerIndex;

    /// <summary>Ordinary attacks use these triggers in turn; if empty, "Cast".</summary>
    public string[] AnimatorCastTriggers { get; init; } = [];

    // Lerp rates per second.
    public float RotationLerp { get; init; } = 20;
    public float AimDirectionLerp { get; init; } = 20;
    public float AimWeightLerp { get; init; } = 20;
    public float CastWeightLerp { get; init; } = 20;

    // Seconds.
    public float CastDuration { get; init; } = 0.25f;
    public float SpecialCastDuration { get; init; } = 0.25f;
    public float SpellDuration { get; init; } = 0.5f;
    public float DashDuration { get; init; } = 0.35f;

    public Vector3 CurrentAim { get; private set; }
    public bool IsCasting => Show.Clock.Now < castEnd;
    public bool IsAiming { get; private set; }
    public bool IsMoving { get; private set; }

    /// <summary>A whole-body animation is playing; the body then faces the hero's direction.</summary>
    public bool IsCustom { get; private set; }

    /// <summary>The root, which faces the movement; the body below it may face elsewhere.</summary>
    public SceneObject? Transform => IsDestroyed ? null : rootTransform;

    protected override void OnWake()
    {
        animator = Object.Get<Animator>();
        cameraFacing = new CameraFacing(Object, HeadTurn);
        rootTransform = Object.GetAbove<EntitySceneView>()?.Object ?? Object;
        currentRotation = rootTransform.Rotation;
    }

    protected override void OnUpdate()
    {
        var looksAway = !isCelebrating && (IsAiming || IsCasting || holdsAim);
        if (!dead && animator is not null)
            Animate(looksAway);
        cameraFacing?.Advance(!dead && !isCelebrating, looksAway);
    }

    private void Animate(bool looksAway)
    {
        var ahead = rootTransform!.Forward;
        if (!looksAway)
            CurrentAim = targetAim = ahead;
        CurrentAim = Vector3.Lerp(CurrentAim, targetAim, Step(AimDirectionLerp));
        Turn(looksAway);
        animator!.SetFloat("Angle", Fold(looksAway ? AngleOf(ahead) : 0));
        Blend(looksAway);
        animator.SetBool("Moving", IsMoving);
        animator.SetFloat("Velocity", currentVelocity);
    }

    private static float Step(float rate) => Math.Clamp(rate * Show.Clock.Delta, 0, 1);

    private void Turn(bool looksAway)
    {
        var wanted = IsCustom || !looksAway || CurrentAim.LengthSquared() < 1e-10f ? rootTransform!.Rotation : Angles.Look(CurrentAim);
        if (isCelebrating)
            wanted = Angles.Look(-Vector3.UnitZ);
        currentRotation = Angles.Slerp(currentRotation, wanted, RotationLerp * Show.Clock.Delta);
        Object.Rotation = currentRotation;
    }

    /// <summary>The angle from the aim to the movement, in quarter turns, positive to the right.</summary>
    private float AngleOf(Vector3 ahead)
        => Angles.Between(ahead, CurrentAim) / 90 * (Vector3.Cross(CurrentAim, ahead).Y >= 0 ? 1 : -1);

    /// <summary>The legs turn at most a quarter turn; beyond that the hero walks backwards.</summary>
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
        var casts = looksAway && (IsCasting || holdsAim);
        currentCastWeight = float.Lerp(currentCastWeight, casts && !IsCustom ? 1 : 0, Step(CastWeightLerp));
        animator!.SetLayerWeight(AimLayer, currentAimWeight);
        animator.SetLayerWeight(CastLayer, currentCastWeight);
        flinch = MathF.Max(0, flinch - Show.Clock.Delta / FlinchSeconds);
        animator.SetLayerWeight(HitLayer, flinch * (looksAway ? AimingFlinch : 1));
    }
}
