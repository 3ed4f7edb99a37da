using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The view of a treasure chest: it glints until a hit throws its lid open.
public sealed class LuxuryChestView : SimulationView<DummyObject>
{
    // Degrees and seconds.
    private const float OpenAngle = 115, OpenDuration = 0.4f;

    public required SceneObject Body { get; init; }
    public required SceneObject Lid { get; init; }
    public required ParticleSystem Particles { get; init; }

    public static void Stand(SceneObject root)
    {
        var body = root.AddMesh(Chest.Body).Object;
        root.Add(new LuxuryChestView
        {
            Body = body,
            Lid = body.AddMesh(Chest.Lid, Chest.Hinge).Object,
            Particles = root.AddSwarm(Swarms.Glints, height: 0.9f, plays: true),
        });
        root.Add(new DummySFXController("Chest", ThingSounds.Riches));
    }

    protected override void Initialize(DummyObject component)
    {
        if (component.hitCount >= component.numberOfRewardedHits)
            Open();
    }

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventEnviroMechanicReceivedDamage>(_ => Body.Jolt());
        Listen<EventDummyRewardedHit>(_ => Open());
    }

    private void Open()
    {
        Lid.TweenLocalTurn(Angles.Euler(OpenAngle, 0, 0), OpenDuration).Ease(Eases.OutBounce);
        Particles.Stop();
    }
}
