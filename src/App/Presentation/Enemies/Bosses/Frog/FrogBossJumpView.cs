using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The circle in which a frog will land, with an arrow for each shot that an elemental frog fires there, and the splash.</summary>
public sealed class FrogBossJumpView : SimulationView<FrogBossJumpEffect>
{
    /// <summary>In units.</summary>
    private const float ArrowLength = 2.6f;

    private CircleMarker marker = null!;
    private SceneObject vfxHolder = null!;
    private ParticleSystem splash = null!;

    protected override void OnWake()
    {
        base.OnWake();
        marker = GroundWarning.Add<CircleMarker>(Object);
        marker.Filled += ShowEffect;
        vfxHolder = new SceneObject("Landing", Object) { LocalPosition = new Vector3(0, .15f, 0) };
        vfxHolder.Add(new ParticleSystem(Swarms.Ring(0xF0FBFF, 3.6f, .35f)));
        DustRing.Add(vfxHolder, radius: 2.2f);
        splash =
            vfxHolder.Add(new ParticleSystem(Swarms.Droplets with { Burst = 30, EmitterRadius = 2.2f, Spread = 40, Size = (.14f, .28f) }));
    }

    protected override void Initialize(FrogBossJumpEffect component)
    {
        var (radius, seconds) = (HurtReach.Of(component.radius), GroundWarning.Until(component.delayTimer));
        vfxHolder.LocalScale = new Vector3(component.percentSize.ToStage());
        marker.SetRadius(radius);
        marker.FillFor(seconds);
        if (KelSimulation.Frame is { } frame && frame.TryGet<SpellEffect>(EntityRef, out var effect)
            && frame.TryGet<FrogBossNpc>(effect.Value.invoker, out var frog) && frog.Value.type != DamageType.None)
            ShowElement(frame, frog.Value, radius, seconds);
    }

    private void ShowElement(Frame frame, in FrogBossNpc frog, float radius, float seconds)
    {
        var width = 2 * HurtReach.Of(frame.Find<ProjectileConfig>(frog.projectileRef)?.projectileSize.X ?? 0);
        var arrows = ArrowMarker.Ring(Object, FrogBossJumpEffectSystem.ShotCount);
        ArrowMarker.Spread(arrows, frog.projectileAngleOffset.ToStage(), radius, ArrowLength, width, seconds);
        splash.StartColor = Color.Hex(FrogBossEntityView.SkinOf(frog.type).Accent);
    }

    private void ShowEffect()
    {
        foreach (var swarm in vfxHolder.GetBelow<ParticleSystem>())
            swarm.Play();
    }
}
