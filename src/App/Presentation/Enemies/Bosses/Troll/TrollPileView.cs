using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>A fence post flies from the troll to a filling circle and splits into a pile of stakes, with a trap's ring around it.</summary>
public sealed class TrollPileView : SimulationView<TrollBossPileEffect>
{
    /// <summary>The height at which the post leaves the troll, and that of its arc, in units.</summary>
    private const float ThrownFrom = 4, Arc = 5;

    /// <summary>The pile turns solid in the tick after its time is up, and the contact is reported in the one after that.</summary>
    private const float ContactDelay = 2 * GroundWarning.BlowDelay;

    private static readonly Model post = new("Post", s => Troll.Post(s.Turn(90, 0, 0), .2f, 1.8f)), stakes = new("Pile", s =>
    {
        s.Ink(0x96684A, 0x5A3A34).Lathe(12, (.86f, -.02f), (.6f, .18f), (0, .26f));
        Troll.Post(s.At(0, .7f, 0).Turn(4, 0, -3), .21f, 1.7f);
        for (var i = 0; i < 6; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 6);
            Troll.Post(s.At(sine * .52f, .44f, cosine * .52f).Turn(30 + i % 2 * 10, i * 60, 0), .15f, 1.25f - i % 2 * .2f);
        }
        s.Ink(0xE2BE8A, 0xA9824F).At(0, .36f, 0).Ring(.6f, .06f, 12);
    });

    private static readonly AudioClipData landing = EnemyVoice.Thud(0.3f, 0.3f, 200, 60);

    private CircleMarker marker = null!;
    private SceneObject flying = null!, spikes = null!;
    private GroundMark trap = null!;
    private Vector3 thrownFrom;

    public static void Stand(SceneObject root)
    {
        root.Add<TrollPileView>();
        root.Add(new SpellSFXController
        {
            InstanceName = "Pile",
            SfxDatas = [new(SoundKey.ControlledDestruction, EnemyVoice.Rattle(0.5f, 0.25f, knocks: 5, 520, 240)) { PitchVariation = 0.1f }],
        });
    }

    protected override void OnWorldShifted(Vector3 shift) => thrownFrom += shift;

    protected override void OnWake()
    {
        base.OnWake();
        marker = GroundWarning.Add<CircleMarker>(Object);
        marker.Filled += ShowPile;
        flying = new SceneObject("Post", Object) { Active = false };
        flying.Add(new MeshRenderer(post));
        spikes = new SceneObject("Pile", Object) { Active = false };
        spikes.Add(new MeshRenderer(stakes));
        trap = Object.Add(new GroundMark { Shape = MarkShape.Ring, Edge = MarkEdge.Toothed, Material = MarkLooks.Trap, Enabled = false });
    }

    protected override void Initialize(TrollBossPileEffect component)
    {
        trap.Radius = HurtReach.Of(component.radius);
        trap.InnerRadius = component.radius.ToStage() / 2;
        marker.SetRadius(trap.Radius);
        marker.FillFor(component.showDuration.ToStage() + ContactDelay);
        if (KelSimulation.Frame is not { } frame || !frame.TryGet<SpellEffect>(EntityRef, out var effect))
            return;
        thrownFrom = effect.Value.sourcePosition.ToStage() + ThrownFrom * Vector3.UnitY;
        flying.Position = thrownFrom;
        flying.Active = true;
    }

    protected override void HandleControlledDestruction()
    {
        marker.SetActive(false);
        spikes.Active = flying.Active = trap.Enabled = false;
        VFXProvider.Instance?.GetCommonVFXPool(CommonVFXType.CrateDestroyed)?.Get(null, Object.Position)?.Play();
    }

    protected override void OnLateUpdate()
    {
        if (!flying.Active)
            return;
        var share = marker.Fill;
        var place = Vector3.Lerp(thrownFrom, Object.Position, share) + 4 * Arc * share * (1 - share) * Vector3.UnitY;
        if (place != flying.Position)
            flying.Rotation = Angles.Look(place - flying.Position);
        flying.Position = place;
    }

    private void ShowPile()
    {
        flying.Active = false;
        spikes.Active = trap.Enabled = true;
        spikes.LocalScale = new Vector3(.5f, 1.5f, .5f);
        spikes.TweenScale(1, 0.18f).Ease(Eases.OutBack);
        Object.Add(new ParticleSystem(Swarms.GroundDust with { Burst = 12, Size = (.14f, .28f), Speed = (2, 3.5f) })).Play();
        Object.Add(new SoundSource { InWorld = true }).PlayOnce(landing.Clip, landing.Volume);
    }
}
