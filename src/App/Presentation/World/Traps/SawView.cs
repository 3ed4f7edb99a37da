using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The view of a saw: a spinning blade in a toothed circle, and the rails that show where it will come.</summary>
public sealed class SawView : SimulationView<Saw>
{
    private const float DegreesPerSecond = 620;

    /// <summary>In units. High enough to lie over the patches of the floor.</summary>
    private const float RailHeight = 0.03f;

    public required SceneObject Blade { get; init; }
    public required GroundMark Mark { get; init; }
    public required ParticleSystem Sparks { get; init; }

    public static void Stand(SceneObject root)
    {
        root.AddMesh(TrapModels.SawCarriage);
        root.AddSwarm(Swarms.Sparks with { Rate = 12, EmitterRadius = 0.9f }, height: 0.2f, plays: true);
        root.Add(new SawView
        {
            Blade = root.AddMesh(TrapModels.SawBlade, new Vector3(0, 0.45f, 0)).Object,
            Mark = new SceneObject("Mark", root).Add(new GroundMark
            {
                Edge = MarkEdge.Toothed, Radius = 1.4f, Material = MarkLooks.Trap,
            }),
            Sparks = root.AddSwarm(Swarms.Hit with { Burst = 16, EmitterRadius = 0.8f }, height: 0.6f),
        });
        root.Add<SawSFXController>();
    }

    /// <summary>Lays the track into the saw's module, where it stays while the saw moves. Stops are offsets from its first place.</summary>
    public void LayRails(IReadOnlyList<Vector3> stops)
    {
        var track = new SceneObject("Rails", Object.Parent) { LocalPosition = Object.LocalPosition + RailHeight * Vector3.UnitY };
        foreach (var stop in stops.Distinct())
            track.AddMesh(TrapModels.RailCorner, stop);
        var pieces = stops.Zip(stops.Skip(1)).SelectMany(stretch => Pieces(stretch.First, stretch.Second));
        track.Add(new Scatter(TrapModels.Rail, [.. pieces]));
    }

    protected override void Initialize(Saw component)
    {
        if (component.initialized)
            Mark.Radius = HurtReach.Of(component.collisionRadius);
    }

    protected override void SubscribeSimulationListeners() => Listen<EventSawTriggered>(_ => Sparks.Play());

    protected override void OnUpdate() => Blade.LocalRotation = Angles.Euler(0, (float)(Show.Clock.Now * DegreesPerSecond % 360), 0);

    private static IEnumerable<Matrix4x4> Pieces(Vector3 from, Vector3 to)
    {
        var (way, count) = (to - from, (int)MathF.Ceiling(Vector3.Distance(from, to)));
        var turn = Matrix4x4.CreateRotationY(MathF.Atan2(way.X, way.Z));
        return Enumerable.Range(0, count).Select(i => turn * Matrix4x4.CreateTranslation(from + way * (i + 0.5f) / count));
    }
}

/// <summary>Plays a saw's steady whirr, and its bite.</summary>
public sealed class SawSFXController : SFXController<Saw>
{
    public static readonly SoundKey OnInitialize = new();

    public SawSFXController()
    {
        InstanceName = "Saw";
        SfxDatas =
        [
            new(OnInitialize, ThingSounds.Whirr) { IsContinuous = true },
            new(SoundKey.Of<EventSawTriggered>(), ThingSounds.Bite) { PitchVariation = 0.08f, LockOptions = new(0.1f) },
        ];
    }

    protected override void PlayInitSFX() => PlaySFX(OnInitialize);

    protected override void SubscribeSimulationListeners() => Listen<EventSawTriggered>(PlaySFXOnEvent);
}
