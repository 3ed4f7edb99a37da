using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// The view of a gate: bars that shoot up to close and sink to open, lights for its state, and an arrow that shows the way. The bars come
/// from below, so that they never pass before the hero whom they shut in.
/// </summary>
public sealed class DoorView : SimulationView<Sim.Gate>
{
    /// <summary>Units and seconds.</summary>
    private const float Below = -0.9f, RiseDuration = 0.24f, SinkDuration = 0.3f, Shake = 0.5f;

    private static readonly Color openColor = Color.Hex(0xFFE08A), shutColor = Color.Hex(0xE0503E);

    public required SceneObject Bars { get; init; }
    public required MeshRenderer Lights { get; init; }
    public required GroundMark Arrow { get; init; }

    /// <summary>Dust where the bars break through the ground, on the side of the camera.</summary>
    public required ParticleSystem CloseParticles { get; init; }

    public static void Stand(SceneObject root)
    {
        root.Add<GateNavigationComponent>();
        var frame = new SceneObject("Frame", root);
        frame.Add(new MeshRenderer(Gate.Frame));
        var bars = new SceneObject("Bars", frame);
        bars.Add(new MeshRenderer(Gate.Bars));
        var arrow = new SceneObject("Arrow", root) { LocalPosition = new Vector3(0, 0, 0.8f), Active = false };
        root.Add(new DoorView
        {
            Bars = bars,
            Lights = new SceneObject("Lights", frame).Add(new MeshRenderer(Gate.Lights)),
            Arrow = arrow.Add(new GroundMark
            {
                Shape = MarkShape.Arrow, Edge = MarkEdge.Dashed, Length = 2.2f, Width = 1.5f, Material = MarkLooks.Friend,
            }),
            CloseParticles = new SceneObject("Dust", root) { LocalPosition = new Vector3(0, 0, -1.5f) }
                .Add(new ParticleSystem(Swarms.GateDust)),
        });
        root.Add<GateSFXController>();
        root.Add<DoorGizmo>();
        root.Add<SimulationBoxColliderGizmo>();
    }

    /// <summary>Shows the current state without animation.</summary>
    protected override void Initialize(Sim.Gate component)
    {
        Bars.LocalPosition = new Vector3(0, component.locked ? 0 : Below, 0);
        Bars.Active = component.locked;
        ShowWay(open: !component.locked, leadsOn: false);
    }

    protected override void SubscribeSimulationListeners()
    {
        Listen<EventGateLocked>(_ => Close());
        Listen<EventGateUnlocked>(_ => Open());
        Listen<EventGateTraversedByHero>(passage => Arrow.Object.Active &= !passage.heroRef.IsLocalHeroEntity);
    }

    private void Close()
    {
        Bars.KillTweens();
        Bars.Active = true;
        Bars.LocalPosition = new Vector3(0, Below, 0);
        ShowWay(open: false, leadsOn: false);
        CloseParticles.Play();
        Bars.TweenLocalY(0, RiseDuration).Ease(Eases.OutBack).OnDone(Lock);
    }

    private void Lock()
    {
        if (CameraRig.Exist)
            CameraRig.Instance.Shake(Object.Position, Shake);
    }

    private void Open()
    {
        Bars.KillTweens();
        CloseParticles.Play();
        ShowWay(open: true, leadsOn: KelSimulation.Frame is { } frame && frame.TryGet<Sim.Gate>(EntityRef, out var gate)
            && gate.Value.gateFunction != SimGateFunction.Entrance);
        Bars.TweenLocalY(Below, SinkDuration).Ease(Eases.InBack).OnDone(() => Bars.Active = false);
    }

    private void ShowWay(bool open, bool leadsOn)
    {
        Lights.OwnMaterial.Set("_Color", open ? openColor : shutColor);
        Arrow.Object.Active = leadsOn;
    }
}
