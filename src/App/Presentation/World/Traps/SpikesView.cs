using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The view of a spike plate: under a foot the tips come out, and a moment later the spikes shoot up.</summary>
public sealed class SpikesView : SimulationView<Spikes>
{
    /// <summary>Local heights, and the seconds of each move.</summary>
    private const float IdleY = -1, WarningY = -0.45f, AttackY = 0, Move = 0.1f;

    /// <summary>The spikes hurt only as they come up, although they stand until the trap is armed again.</summary>
    private const float StingSeconds = 0.3f;

    public required SceneObject SpikesTransform { get; init; }
    public required ParticleSystem TriggerParticles { get; init; }
    public required ParticleSystem SpikeParticles { get; init; }
    public required TrapMark Mark { get; init; }

    public static void Stand(SceneObject root)
    {
        root.AddMesh(TrapModels.SpikePlate);
        root.Add(new SpikesView
        {
            SpikesTransform = root.AddMesh(TrapModels.Spikes, new Vector3(0, IdleY, 0)).Object,
            TriggerParticles = root.AddSwarm(Swarms.Puff with { Burst = 8, EmitterRadius = 0.8f, Size = (0.1f, 0.18f) }),
            SpikeParticles = root.AddSwarm(Swarms.Sting, height: 0.6f),
            Mark = TrapMark.Lay(root),
        });
        root.Add(new EnviroMechanicSFXController
        {
            InstanceName = "Spikes",
            SfxDatas =
            [
                new(SoundKey.Of<EventSpikesTriggered>(), ThingSounds.Latch) { LockOptions = new(0.08f) },
                new(SoundKey.Of<EventSpikesShow>(), ThingSounds.Sting) { PitchVariation = 0.06f, LockOptions = new(0.08f) },
            ],
        });
    }

    protected override void Initialize(Spikes component) { }

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventSpikesTriggered>(_ => Press());
        Listen<EventSpikesShow>(_ => Sting());
        Listen<EventSpikesHide>(_ => Withdraw());
    }

    private void Press()
    {
        TriggerParticles.Play();
        SpikesTransform.KillTweens();
        SpikesTransform.TweenLocalY(WarningY, Move);
        if (KelSimulation.Frame is { } frame && frame.TryGet<Spikes>(EntityRef, out var spikes))
            Mark.Warn(spikes.Value.damageDelay.ToStage());
    }

    private void Sting()
    {
        SpikeParticles.Play();
        TriggerParticles.Play();
        Mark.Hurt();
        Show.Tweens.Sequence(SpikesTransform).Append(SpikesTransform.TweenLocalY(AttackY, Move).Ease(Eases.OutBack))
            .Interval(StingSeconds).Call(Mark.Rest);
    }

    /// <summary>Also ends the warning when a rollback has revoked a hero's step onto the plate.</summary>
    private void Withdraw()
    {
        if (Mark.IsWarning)
            Mark.Rest();
        SpikesTransform.TweenLocalY(IdleY, Move);
    }
}
