using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The view of a treasure chest: it glints until a hit throws its lid open, and each hit that pays takes from its hoard.</summary>
public sealed class LuxuryChestView : SimulationView<DummyObject>
{
    /// <summary>Degrees and seconds.</summary>
    private const float OpenAngle = 115, OpenDuration = 0.4f;

    public required SceneObject Body { get; init; }
    public required SceneObject Lid { get; init; }
    public required SceneObject Hoard { get; init; }
    public required ParticleSystem Particles { get; init; }
    public required ParticleSystem Burst { get; init; }

    public static void Stand(SceneObject root)
    {
        var body = root.AddMesh(Chest.Body).Object;
        root.Add(new LuxuryChestView
        {
            Body = body,
            Lid = body.AddMesh(Chest.Lid, Chest.Hinge).Object,
            Hoard = body.AddMesh(Chest.Hoard, Chest.Opening).Object,
            Burst = root.AddSwarm(Swarms.Riches, height: 0.8f),
            Particles = root.AddSwarm(Swarms.Glints, height: 0.9f, plays: true),
        });
        root.Add(new DummySFXController("Chest", ThingSounds.Riches));
    }

    protected override void Initialize(DummyObject component)
    {
        if (component.hitCount >= component.numberOfRewardedHits)
            Open();
        ShowHoard(component);
    }

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventEnviroMechanicReceivedDamage>(_ => Body.Jolt());
        Listen<EventDummyRewardedHit>(_ => Pay());
    }

    private void Pay()
    {
        Open();
        Burst.Play();
        if (KelSimulation.Frame is { } frame && frame.TryGet<DummyObject>(EntityRef, out var chest))
            ShowHoard(chest.Value);
    }

    /// <summary>The first hit only uncovers the hoard; the last one leaves the chest empty.</summary>
    private void ShowHoard(in DummyObject chest)
    {
        var left = chest.numberOfRewardedHits - chest.hitCount;
        Hoard.Active = left > 0;
        Hoard.LocalScale = new Vector3(left > 1 ? 1 : 0.7f);
    }

    private void Open()
    {
        Lid.TweenLocalTurn(Angles.Euler(OpenAngle, 0, 0), OpenDuration).Ease(Eases.OutBounce);
        Particles.Stop();
    }
}
