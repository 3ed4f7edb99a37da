using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// The frozen ground of the Frost Ring: a snowflake that creeps outward, icicles along the rim, and snow in the air.
/// The inside stays low and thin, so that warnings show through it.
/// </summary>
public sealed class FrostField : Behaviour
{
    /// <summary>Seconds in which the snowflake melts.</summary>
    private const float Melts = 0.3f;

    private static readonly ParticleLook snow = new()
    {
        Shape = SpellModels.Snowflake, Rate = 12, Lifetime = (.8f, 1.3f), Speed = (.5f, 1.2f), Size = (.12f, .24f), Spread = 20,
        Spin = 160, SizeAtBirth = .1f, StartColor = Color.White, OtherColor = Color.Hex(0xB8ECFF),
    };

    private readonly Outcrop rim = new(SpellModels.Icicles, 26) { Band = (.9f, .95f), Size = (.42f, .8f), Lean = 24 };
    private readonly Outcrop rime = new(SpellModels.Icicles, 12) { Band = (.2f, .8f), Size = (.2f, .34f) };
    private readonly ParticleSystem flakes = new(snow);
    private SceneObject flake = null!;

    /// <summary>The frost reaches the rim after `creep` seconds and then lies for `duration`.</summary>
    public void Play(float radius, float creep, float duration)
    {
        rime.Play(radius, creep, duration);
        Show.Tweens.Kill(flake);
        Show.Tweens.Sequence(flake)
            .Append(flake.TweenScale(new Vector3(radius * .86f, 1, radius * .86f), creep).Ease(Eases.OutQuad))
            .Insert(creep * .7f, Show.Tweens.After(0, () => rim.Play(radius, creep * .4f, duration)))
            .Interval(duration)
            .Append(flake.TweenScale(0, Melts).Ease(Eases.InQuad));
        flakes.EmitterRadius = radius;
        flakes.Duration = creep + duration;
        flakes.Play();
    }

    protected override void OnWake()
    {
        Object.Add(rim);
        Object.Add(rime);
        Object.Add(flakes);
        flake = new SceneObject("Frost", Object) { LocalPosition = new Vector3(0, .05f, 0), LocalScale = Vector3.Zero };
        flake.Add(new MeshRenderer(SpellModels.Frost));
    }
}
