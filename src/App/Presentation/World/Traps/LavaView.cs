using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The view of a fire vent: its coals heat up while the mark fills, then flames stand over it.</summary>
public sealed class LavaView : SimulationView<Lava>
{
    private const float CoolingSeconds = 0.25f;

    private static readonly Color cold = Color.Hex(0x8A3230), hot = Color.Hex(0xFF9A2E);

    public required MeshRenderer Coals { get; init; }
    public required ParticleSystem[] LavaParticles { get; init; }
    public required TrapMark Mark { get; init; }

    public static void Stand(SceneObject root)
    {
        root.AddMesh(TrapModels.Vent);
        var coals = root.AddMesh(TrapModels.Coals);
        coals.OwnMaterial.Set("_Color", cold);
        root.Add(new LavaView
        {
            Coals = coals,
            LavaParticles = [root.AddSwarm(Swarms.VentFire, height: 0.2f), root.AddSwarm(Swarms.VentCore, height: 0.2f)],
            Mark = TrapMark.Lay(root),
        });
        root.Add<LavaSFXController>();
    }

    /// <summary>A vent that already burns must show it: it hurts.</summary>
    protected override void Initialize(Lava component)
    {
        if (component.state == LavaState.On)
            Burn();
    }

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventLavaPreWarm>(warming => Warm(warming.preWarmDuration.ToStage()));
        Listen<EventLavaOn>(_ => Burn());
        Listen<EventLavaOff>(_ => Cool());
    }

    private void Warm(float seconds)
    {
        Mark.Warn(seconds);
        Coals.TweenColor("_Color", hot, seconds).Ease(Eases.Linear);
    }

    private void Burn()
    {
        Mark.Hurt();
        foreach (var flames in LavaParticles)
            flames.Play();
    }

    private void Cool()
    {
        Mark.Rest();
        Coals.TweenColor("_Color", cold, CoolingSeconds);
        foreach (var flames in LavaParticles)
            flames.Stop();
    }
}
