using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The countdown of something that explodes: it blinks, swells and throws sparks while its mark fills.
public sealed class Fuse : Behaviour
{
    private const float Swell = 1.2f;

    private SceneObject body = null!;
    private ExplosionBlinking blinking = null!;
    private ParticleSystem sparks = null!;

    public CircleMarker Marker { get; private set; } = null!;

    /// `wick` is the height of the sparks.
    public static Fuse Lay(SceneObject root, SceneObject body, float wick) => root.Add(new Fuse
    {
        body = body,
        blinking = body.Add(new ExplosionBlinking { Enabled = false }),
        sparks = body.AddSwarm(Swarms.Sparks, wick),
        Marker = new SceneObject("Marker", root) { Active = false }
            .Add(new CircleMarker { Look = MarkLooks.Trap, Edge = MarkEdge.Toothed }),
    });

    public void Light(float seconds, Fixed radius)
    {
        blinking.Play(seconds);
        sparks.Play();
        body.TweenScale(Swell, seconds).Ease(Eases.InCubic);
        Marker.FillFor(seconds + GroundWarning.BlowDelay);
        Marker.SetRadius(HurtReach.Of(radius));
    }

    public void Explode(Fixed radius)
    {
        blinking.Stop();
        Marker.SetActive(false);
        body.Active = false;
        VFXProvider.Instance?.GetCommonVFXPool(CommonVFXType.BarrelExplosion)?.Get(null, Object.Position + Vector3.UnitY)
            ?.PlayWithRadius(radius.ToStage());
    }
}
