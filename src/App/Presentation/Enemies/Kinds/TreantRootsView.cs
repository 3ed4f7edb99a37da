using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Roots run from the treant to a filling ring and snap shut. They stay around a victim, or else reach higher and sink.</summary>
public sealed class TreantRootsView : SimulationView<TreantRootsSpellEffect>
{
    /// <summary>Seconds.</summary>
    private const float Snap = 0.12f, Rise = 0.25f, Sink = 0.2f, SinkEarly = 0.4f;

    /// <summary>Units above and below the roots within which the ground is searched.</summary>
    private static readonly Fixed probe = 4;

    /// <summary>The roots that snap shut, one unit across. Most of each is under the ground until they rise.</summary>
    private static readonly Model cage = new("Roots", s =>
    {
        for (var i = 0; i < 8; i++)
        {
            var tall = .3f + i % 2 * .08f;
            s.Ink(Treant.Bark, Treant.BarkShade).At(0, 0, 0).Turn(0, i * 45, 0)
                .Tube(7, (0, -.55f, .36f, .06f), (0, -.05f, .45f, .055f), (.05f, tall * .6f, .37f, .04f), (.1f, tall, .19f, .004f));
            s.Ink(Treant.Thorn, Treant.Bark).Tube(5, (.02f, .08f, .44f, .026f), (0, .17f, .53f, .002f))
                .Tube(5, (.06f, tall * .66f, .34f, .02f), (.05f, tall * .66f + .1f, .38f, .002f));
        }
    }) { HasSpot = false };

    private static readonly Model runner = new("RunningRoots", s =>
    {
        foreach (var (x, z, size) in new[] { (0f, 0f, 1f), (.34f, -.6f, .7f), (-.32f, -.8f, .75f) })
        {
            s.Ink(Treant.Bark, Treant.BarkShade).At(x, 0, z).Size(size)
                .Tube(7, (0, -.2f, -.55f, .16f), (0, .3f, -.25f, .16f), (0, .4f, .2f, .11f), (0, .1f, .6f, .01f));
            s.Ink(Treant.Thorn, Treant.Bark).At(x, .44f * size, z - .1f).Turn(-30, 0, 0).Spike(.07f * size, .3f * size, 5);
        }
    }) { HasSpot = false };

    private static readonly AudioClipData snap = Sounds.Sound(0.55f, Sounds.Click(0.7f),
        new SoundLayer { Seconds = 0.3f, Tone = 0.8f, Wave = Wave.Square, Pitch = (90, 260), Noise = 0.8f, Filter = (900, 200) },
        Sounds.Click(0.5f) with { At = 0.07f });

    private CircleMarker marker = null!;
    private SceneObject roots = null!, movingRoots = null!;
    private float size = 1;

    public static void Stand(SceneObject root) => root.Add<TreantRootsView>();

    protected override void OnWake()
    {
        base.OnWake();
        marker = GroundWarning.Add<CircleMarker>(Object);
        roots = new SceneObject("Roots", Object) { Active = false };
        roots.Add(new MeshRenderer(cage));
        movingRoots = new SceneObject("MovingRoots", Object) { Active = false };
        movingRoots.Add(new MeshRenderer(runner));
        movingRoots.Add(new ParticleSystem(Swarms.Tinted(Swarms.Dust, 0xA9744A, 0x6E4327) with { PerUnit = 5 }) { PlaysOnWake = true });
    }

    protected override void Initialize(TreantRootsSpellEffect component)
    {
        size = 2 * component.radius.ToStage();
        marker.SetRadius(HurtReach.Of(component.radius));
        marker.FillFor(GroundWarning.Until(component.delayTimer));
        if (KelSimulation.Frame is not { } frame || !frame.TryGet<SpellEffect>(EntityRef, out var effect))
            return;
        var way = effect.Value.targetPosition.ToStage() - effect.Value.sourcePosition.ToStage();
        movingRoots.Position = Object.Position - way;
        movingRoots.LookAlong(way);
        movingRoots.Active = true;
        movingRoots.TweenLocalMove(default, component.delay.ToStage()).Ease(Eases.InSine);
    }

    protected override void SubscribeSimulationListeners() => Listen<EventRootPerformedHit>(HandleHit);

    protected override void OnLateUpdate()
    {
        if (!movingRoots.Active || KelSimulation.Frame is not { } frame)
            return;
        var place = movingRoots.Position;
        var at = new FixedVec3(Fixed.FromStage(place.X), Fixed.FromStage(place.Y), Fixed.FromStage(place.Z));
        var up = FixedVec3.Up * probe;
        foreach (ref readonly var hit in frame.Physics.Line(at + up, at - up, LayerUtils.GetGroundMask(frame)))
            movingRoots.Position = place with { Y = hit.Point.Y.ToStage() };
    }

    private void HandleHit(EventRootPerformedHit hit)
    {
        movingRoots.Active = false;
        roots.Active = true;
        roots.LocalScale = new Vector3(size * 1.3f, size * 0.2f, size * 1.3f);
        roots.TweenScale(size, Snap).Ease(Eases.OutBack);
        VFXProvider.Instance?.GetCommonVFXPool(CommonVFXType.TreantRootShow)?.Get(null, Object.Position)?.PlayWithRadius(size / 2);
        Object.Add(new SoundSource { InWorld = true }).PlayOnce(snap.Clip, snap.Volume);
        if (hit.isHit)
            return;
        Show.Tweens.Sequence(roots).Append(roots.TweenLocalY(size / 2, Rise))
            .Interval(MathF.Max(0, hit.duration.ToStage() - SinkEarly))
            .Append(roots.TweenLocalY(0, Sink)).Join(roots.TweenScale(0, Sink)).OnDone(() => roots.Active = false);
    }
}
