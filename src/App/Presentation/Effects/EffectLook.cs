using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The description of an effect: particle swarms that start together. Register it in a table:
///     [CommonVFXType.Death] = new(Swarms.Death, Swarms.Chips)
public sealed record EffectLook(params ParticleLook[] Swarms)
{
    /// Strength of the camera shake, 0 to 1.
    public float Shake { get; init; }

    /// In seconds.
    public float ShakeDelay { get; init; }

    /// Creates a subclass of VFX, for effects with behaviour of their own.
    public Func<VFX>? Kind { get; init; }

    /// Adds parts other than particles.
    public Action<SceneObject>? Also { get; init; }

    /// The swarms start when the instance wakes, without a call of Play.
    public bool StartsItself { get; init; }

    /// How far the effect reaches at scale 1, in units. Its swarms are described for a radius of 1 and enlarged to this one.
    public float Radius { get; init; } = 1;

    /// Units to the left and right of the body at which each swarm plays, so that it frames the body; 0 for one swarm in the middle.
    public float Aside { get; init; }

    /// The time in which the last particle is surely gone; -1 if a swarm loops or there is none.
    private float Seconds => Swarms.Length == 0 || Swarms.Any(swarm => swarm.Loops) ? -1
        : Swarms.Max(swarm => swarm.StartDelay + (swarm.Rate > 0 ? swarm.Duration : 0) + swarm.Lifetime.Most) + 0.1f;

    public Template ToTemplate() => new("Effect", root =>
    {
        float[] sides = Aside > 0 ? [-Aside, Aside] : [0];
        foreach (var swarm in Swarms)
        {
            foreach (var side in sides)
            {
                var source = new SceneObject("Swarm", root) { LocalScale = new Vector3(Radius), LocalPosition = side * Vector3.UnitX };
                source.Add(new ParticleSystem(swarm) { PlaysOnWake = StartsItself });
            }
        }
        Also?.Invoke(root);
        var effect = Kind?.Invoke() ?? (Aside > 0 ? new FlankingVFX() : new VFX());
        effect.ReleaseInstanceAfter = Seconds;
        effect.Radius = Radius;
        effect.ShakeCamera = Shake > 0;
        effect.ShakeStrength = Shake;
        effect.ShakeDelay = ShakeDelay;
        root.Add(effect);
    });
}
