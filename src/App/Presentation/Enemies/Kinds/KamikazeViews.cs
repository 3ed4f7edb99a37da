/*
 * Presents the kamikaze's attack, from lit fuse to blast, in three cooperating classes. The data
 * provider reads the blast's radius from the simulation and forwards the explosion event to the
 * effects controller. That controller builds its sparks, smoke, blinking and ring in `OnWake`,
 * which must come before any other call, and keeps the radius so that ring and explosion are of
 * one size. The sound controller listens to the simulation by itself and keeps the fuse's hiss in
 * step with the warning.
 */
using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

public sealed class KamikazeAnimationDataProvider : NPCAnimationDataProvider
{
    private KamikazeEffectsController? Kamikaze => EffectsController as KamikazeEffectsController;

    public override void ResetView()
    {
        base.ResetView();
        // The radius is read anew at each reset. Without a frame or the component, the former
        // radius stays.
        if (KelSimulation.Frame is { } frame && frame.TryGet<KamikazeNpc>(EntityRef, out var own))
            Kamikaze?.SetExplosionRadius(HurtReach.Of(own.Value.collisionRadius));
    }

    protected override void SubscribeSimulationListeners()
    {
        base.SubscribeSimulationListeners();
        Listen<EventKamikazeExplode>(_ => Kamikaze?.KamikazeExplodeParticles());
    }
}

/// <summary>The kamikaze's sparking fuse, its blinking and ring before the blast, and the boots that stay behind and smoke.</summary>
public sealed class KamikazeEffectsController : NPCEffectsController
{
    /// <summary>
    /// No burst, but 12 puffs a second for 1.2 seconds, so about 14 in all, beginning 0.3 seconds
    /// after death.
    /// </summary>
    private static readonly ParticleLook bootSmoke = Swarms.Tinted(Swarms.Smoke, 0x6A5A66, 0xB4A8B8) with
    {
        Burst = 0, Rate = 12, Duration = 1.2f, StartDelay = .3f, Speed = (.6f, 1), Size = (.08f, .16f), Spread = 10, EmitterRadius = .2f,
    };

    private ExplosionBlinking blinking = null!;
    private CircleMarker marker = null!;
    private ParticleSystem sparks = null!, smoke = null!;
    private float radius;

    public void SetExplosionRadius(float value) => marker.SetRadius(radius = value);

    public void KamikazeExplodeParticles()
        => CommonPool(CommonVFXType.BarrelExplosion)?.Get(null, Object.Position + .4f * Vector3.UnitY)?.PlayWithRadius(radius);

    /// <summary>
    /// Takes back what `Dead` left behind: the smoke is cleared and the fuse sparks again.
    /// </summary>
    public override void SetChampion(bool isChampion, ModifierType elementalType)
    {
        base.SetChampion(isChampion, elementalType);
        smoke.Clear();
        sparks.Play();
    }

    public override void AttackWarning(float duration)
    {
        base.AttackWarning(duration);
        blinking.Play(duration);
        // The ring takes longer to fill than the blinking lasts, by the delay between the
        // warning's end and the blow.
        marker.FillFor(duration + GroundWarning.BlowDelay);
    }

    public override void InterruptAttack()
    {
        base.InterruptAttack();
        Defuse();
    }

    /// <summary>
    /// The blinking and the ring must end here too, as death can come in the middle of a warning.
    /// </summary>
    public override void Dead()
    {
        base.Dead();
        Defuse();
        sparks.Stop();
        smoke.Play();
    }

    protected override void OnWake()
    {
        base.OnWake();
        var figure = Object.GetFirstBelow<SkinnedRenderer>()!;
        blinking = figure.Object.Add(new ExplosionBlinking { Enabled = false });
        sparks = figure.Anchor("Spark", "spark")
            .Add(new ParticleSystem(Swarms.Embers with { Rate = 26, Size = (.07f, .13f), Spread = 100 }));
        smoke = new SceneObject("Smoke", Object) { LocalPosition = new Vector3(0, .3f, 0) }.Add(new ParticleSystem(bootSmoke));
        marker = GroundWarning.Add<CircleMarker>(Object);
    }

    /// <summary>
    /// Shared by interruption and death. It leaves the sparks alone, so an interrupted kamikaze
    /// still has a burning fuse.
    /// </summary>
    private void Defuse()
    {
        blinking.Stop();
        marker.SetActive(false);
    }
}

/// <summary>The warning is a fuse whose hiss rises until the blast, and ends when the fuse is put out.</summary>
public sealed class KamikazeNpcSFXController : NPCSFXController
{
    private EventSFXData? Fuse => GetEventSfxData<EventNpcAttackWarning>();

    protected override void SubscribeSimulationListeners()
    {
        base.SubscribeSimulationListeners();
        // The hiss is given the warning's own length, converted from the simulation's number type,
        // so that it peaks with the blast.
        Listen<EventNpcAttackWarning>(warning => PlayFuse(Fuse, warning.time.ToStage()));
        Listen<EventNpcAttackInterrupted>(_ => StopSFX(Fuse, 0));
        Listen<EventKamikazeExplode>(PlaySFXOnEvent);
    }

    /// <summary>
    /// A view can go without an interruption event, and the fuse would then hiss on without its
    /// owner.
    /// </summary>
    protected override void HandleControlledDestruction()
    {
        base.HandleControlledDestruction();
        StopSFX(Fuse, 0);
    }
}
