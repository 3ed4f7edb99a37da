using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The view of a meteor: a mark fills, and in its last moments a burning rock comes down on it.</summary>
public sealed class FallingMeteorView : SimulationView<InstantDamageAOE>
{
    /// <summary>Seconds.</summary>
    private const float AnimationDuration = 0.55f, LandsLater = 0.05f;

    /// <summary>From the upper left, like the sunlight; straight down would hardly show from above.</summary>
    private static readonly Vector3 startOffset = new(-5, 14, 1);

    private float radius;

    public required CircleMarker Marker { get; init; }
    public required SceneObject Rocket { get; init; }

    public static void Stand(SceneObject root)
    {
        var rocket = root.AddMesh(Barrels.Meteor).Object;
        rocket.AddMesh(Barrels.MeteorFlame, new Vector3(0, 0.7f, 0)).Object.LocalRotation = Angles.Look(Vector3.Normalize(startOffset));
        rocket.AddSwarm(Swarms.MeteorTail, height: 1.6f, plays: true);
        rocket.AddSwarm(Swarms.MeteorSmoke, height: 1.6f, plays: true);
        rocket.Active = false;
        root.Add(new FallingMeteorView { Rocket = rocket, Marker = GroundWarning.Add<CircleMarker>(root) });
        root.Add<FallingMeteorSFXController>();
    }

    protected override void Initialize(InstantDamageAOE component)
    {
        radius = component.parameters.shape.BoundingRadius.ToStage();
        var delay = component.parameters.cooldown.ToStage();
        Marker.FillFor(delay + GroundWarning.BlowDelay);
        Marker.SetRadius(HurtReach.Of(component.parameters.shape.BoundingRadius));
        var fall = MathF.Min(AnimationDuration, delay);
        Rocket.LocalPosition = startOffset;
        Show.Tweens.Sequence(Rocket)
            .Insert(delay - fall + LandsLater,
                Rocket.TweenLocalMove(Vector3.Zero, fall).Ease(Eases.Linear).OnStart(() => Rocket.Active = true));
    }

    protected override void HandleControlledDestruction()
    {
        Rocket.KillTweens();
        Rocket.Active = false;
        Marker.SetActive(false);
        PowderBlast.Play(Object.Position, height: 0.8f, radius);
    }
}

/// <summary>Plays a meteor's whistle and impact.</summary>
public sealed class FallingMeteorSFXController : SFXController<InstantDamageAOE>
{
    public FallingMeteorSFXController()
    {
        InstanceName = "Meteor";
        SfxDatas =
        [
            new(SoundKey.OnInit, ThingSounds.Whistle) { PitchVariation = 0.1f, LockOptions = new(0.2f) },
            new(SoundKey.ControlledDestruction, Blasts.Meteor) { PitchVariation = 0.1f, LockOptions = new(0.06f) },
        ];
    }
}
