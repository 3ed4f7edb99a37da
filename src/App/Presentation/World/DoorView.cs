using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The view of a gate: bars that fall to close and sink to open, lights for its state, and an arrow that shows the way.
public sealed class DoorView : SimulationView<Sim.Gate>
{
    // Units and seconds.
    private const float Above = 5, Below = -1.9f, FallDuration = 0.24f, Rebound = 0.16f, SinkDuration = 0.6f, Shake = 0.5f;

    private static readonly Color openColor = Color.Hex(0xFFE08A), shutColor = Color.Hex(0xE0503E);

    public required SceneObject Bars { get; init; }
    public required MeshRenderer Lights { get; init; }
    public required GroundMark Arrow { get; init; }

    /// Dust where the bars meet the ground.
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
            CloseParticles = new SceneObject("Dust", root).Add(new ParticleSystem(Swarms.GateDust)),
        });
        root.Add<GateSFXController>();
        root.Add<DoorGizmo>();
        root.Add<SimulationBoxColliderGizmo>();
    }

    /// Shows the current state without animation.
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
        Bars.LocalPosition = new Vector3(0, Above, 0);
        ShowWay(open: false, leadsOn: false);
        Show.Tweens.Sequence(Bars)
            .Append(Bars.TweenLocalY(0, FallDuration).Ease(Eases.InQuad))
            .Call(Land)
            .Append(Bars.TweenLocalY(0.22f, Rebound / 2).Ease(Eases.OutQuad))
            .Append(Bars.TweenLocalY(0, Rebound / 2).Ease(Eases.InQuad));
    }

    private void Open()
    {
        Bars.KillTweens();
        CloseParticles.Play();
        ShowWay(open: true, leadsOn: KelSimulation.Frame is { } frame && frame.TryGet<Sim.Gate>(EntityRef, out var gate)
            && gate.Value.gateFunction != SimGateFunction.Entrance);
        Bars.TweenLocalY(Below, SinkDuration).Ease(Eases.InBack).OnDone(() => Bars.Active = false);
    }

    private void Land()
    {
        CloseParticles.Play();
        if (CameraRig.Exist)
            CameraRig.Instance.Shake(Object.Position, Shake);
    }

    private void ShowWay(bool open, bool leadsOn)
    {
        Lights.OwnMaterial.Set("_Color", open ? openColor : shutColor);
        Arrow.Object.Active = leadsOn;
    }
}
