using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// An effect as it is described: swarms of particles that begin together. Add it to a table and everybody finds it there:
/// [CommonVFXType.Death] = new(Swarms.Death, Swarms.Chips)
public sealed record EffectLook(params ParticleLook[] Swarms)
{
    /// How strongly the camera feels it, 0 to 1.
    public float Shake { get; init; }

    /// In seconds.
    public float ShakeDelay { get; init; }

    /// For effects that can do more than play.
    public Func<VFX>? Kind { get; init; }

    /// Whatever is no particle.
    public Action<SceneObject>? Also { get; init; }

    /// For those who take it and never play it.
    public bool StartsItself { get; init; }

    private const float Spare = 0.1f;

    /// Until the last particle is gone; never for what goes on by itself.
    private float Seconds => Swarms.Length == 0 || Swarms.Any(swarm => swarm.Loops) ? -1
        : Swarms.Max(swarm => swarm.StartDelay + (swarm.Rate > 0 ? swarm.Duration : 0) + swarm.Lifetime.Most) + Spare;

    public Template ToTemplate() => new("Effect", root =>
    {
        foreach (var swarm in Swarms)
            new SceneObject("Swarm", root).Add(new ParticleSystem(swarm) { PlaysOnWake = StartsItself });
        Also?.Invoke(root);
        var effect = Kind?.Invoke() ?? new VFX();
        effect.ReleaseInstanceAfter = Seconds;
        (effect.ShakeCamera, effect.ShakeStrength, effect.ShakeDelay) = (Shake > 0, Shake, ShakeDelay);
        root.Add(effect);
    });
}
