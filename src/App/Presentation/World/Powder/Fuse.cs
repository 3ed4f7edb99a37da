using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The countdown of something that explodes: it blinks, swells, glows and throws sparks while its mark fills.</summary>
public sealed class Fuse : Behaviour
{
    private const float Swell = 1.3f;

    private static readonly Color heat = Color.Hex(0xFF6A28);

    private SceneObject body = null!;
    private ExplosionBlinking blinking = null!;
    private ParticleSystem sparks = null!, flame = null!;

    public CircleMarker Marker { get; private set; } = null!;

    /// <summary>`wick` is the height of the sparks.</summary>
    public static Fuse Lay(SceneObject root, SceneObject body, float wick) => root.Add(new Fuse
    {
        body = body,
        blinking = body.Add(new ExplosionBlinking { Enabled = false, Whiteness = 0.08f }),
        sparks = body.AddSwarm(Swarms.FuseSparks, wick),
        flame = body.AddSwarm(Swarms.FuseFire, wick),
        Marker = new SceneObject("Marker", root) { Active = false }
            .Add(new CircleMarker { Look = MarkLooks.Trap, Edge = MarkEdge.Toothed }),
    });

    public void Light(float seconds, Fixed radius)
    {
        blinking.Play(seconds);
        sparks.Play();
        flame.Play();
        var mesh = body.Get<Drawn>()!;
        mesh.OwnMaterial.Set("_Glow_color", Color.Black);
        mesh.TweenColor("_Glow_color", heat, seconds).Ease(Eases.Linear);
        body.TweenScale(Swell, seconds).Ease(Eases.InCubic);
        Marker.FillFor(seconds + GroundWarning.BlowDelay);
        Marker.SetRadius(HurtReach.Of(radius));
    }

    public void Explode(Fixed radius)
    {
        blinking.Stop();
        Marker.SetActive(false);
        body.Active = false;
        PowderBlast.Play(Object.Position, height: 1, radius.ToStage());
    }
}
