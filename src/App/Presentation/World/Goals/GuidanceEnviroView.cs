using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>A lane of low torches that shows the way and goes out behind the local hero.</summary>
public sealed class GuidanceEnviroView : SimulationView<GuidanceEnviro>
{
    /// <summary>The distance of the torches from the middle of the way, and that between two pairs, in units.</summary>
    private const float Aside = 2.5f, Apart = 1.7f;

    private const float FadeSeconds = 0.5f;

    public required TorchView[] Torches { get; init; }
    public required Lamp Light { get; init; }

    public static void Stand(SceneObject root) => root.Add(new GuidanceEnviroView
    {
        Torches =
        [
            .. from pair in new[] { -0.3f, 0.7f }
               from side in new[] { -Aside, Aside }
               let torch = root.AddMesh(GoalModels.Torch, new Vector3(side, 0, pair * Apart)).Object
               select torch.Add<TorchView>(),
        ],
        Light = new SceneObject("Light", root) { LocalPosition = Vector3.UnitY }
            .Add(new Lamp { Color = Color.Hex(0xFFB347), Reach = 6, Strength = 0.6f }),
    });

    protected override void Initialize(GuidanceEnviro component) { }

    protected override void SubscribeSimulationListeners() => Listen<EventGuidanceEnviroTriggered>(PutOut);

    private void PutOut(EventGuidanceEnviroTriggered passage)
    {
        if (!passage.heroRef.IsLocalHeroEntity)
            return;
        foreach (var torch in Torches)
            torch.TurnOff();
        Show.Tweens.Value(Light, () => Light.Strength, strength => Light.Strength = strength, 0, FadeSeconds)
            .OnDone(() => Light.Enabled = false);
    }
}

/// <summary>The flame on one torch.</summary>
public sealed class TorchView : Behaviour
{
    private ParticleSystem fire = null!;

    public void TurnOff() => fire.Stop();

    protected override void OnWake() => fire = Object.AddSwarm(Swarms.TorchFire, height: 0.78f, plays: true);
}
