using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Volleys of arrows that fall into a circle around the object, stick in the ground and dwindle.</summary>
public sealed class ArrowShower : Behaviour
{
    private const int Volley = 12, Volleys = 2;

    /// <summary>Seconds: by how much the arrows of a volley land apart, how long one sticks, and how long it dwindles.</summary>
    private const float Scatter = 0.12f, Sticks = 0.5f, Dwindles = 0.2f;

    /// <summary>From where an arrow lands to where it comes into view. Slanted, or the camera would see only its feathers.</summary>
    private static readonly Vector3 fall = new(-2.2f, 6, 1.2f);

    private static readonly ParticleLook dust = Swarms.Tinted(Swarms.Puff, 0xFFFFFF, 0xCDEBFF) with
    {
        Burst = 10, Spread = 30, Speed = (.4f, 1.2f), Size = (.08f, .17f), Lifetime = (.2f, .4f),
    };

    private readonly Arrow[] arrows = new Arrow[Volley * Volleys];
    private readonly ParticleSystem puffs = new(dust);
    private int next;

    /// <summary>Lets one volley fall; it lands after `fallSeconds`.</summary>
    public void Play(float radius, float fallSeconds)
    {
        var turn = Show.Chance.Float(0, MathF.Tau);
        for (var i = 0; i < Volley; i++, next = (next + 1) % arrows.Length)
        {
            var (sine, cosine) = MathF.SinCos(turn + i * 2.4f);
            ref var arrow = ref arrows[next];
            arrow.Target = new Vector3(sine, 0, cosine) * radius * 0.94f * MathF.Sqrt((i + Show.Chance.Float(0, 1)) / Volley);
            arrow.Fall = fallSeconds;
            arrow.Age = -fallSeconds + Show.Chance.Float(-Scatter, Scatter) / 2;
        }
        puffs.EmitterRadius = radius * 0.9f;
        puffs.StartDelay = fallSeconds;
        puffs.Play();
    }

    public void Clear()
    {
        foreach (ref var arrow in arrows.AsSpan())
            arrow.Age = Sticks + Dwindles;
    }

    protected override void OnWake()
    {
        Object.Add(puffs);
        foreach (ref var arrow in arrows.AsSpan())
        {
            arrow.Body = new SceneObject("Arrow", Object) { Active = false, LocalRotation = Angles.Look(fall) * Angles.Euler(90, 0, 0) };
            arrow.Body.Add(new MeshRenderer(SpellModels.FallingArrow));
        }
        Clear();
    }

    protected override void OnUpdate()
    {
        foreach (ref var arrow in arrows.AsSpan())
        {
            arrow.Age += Show.Clock.Delta;
            arrow.Body.Active = arrow.Age < Sticks + Dwindles;
            if (!arrow.Body.Active)
                continue;
            var size = 1 - Math.Clamp((arrow.Age - Sticks) / Dwindles, 0, 1);
            var isFalling = arrow.Age < 0;
            arrow.Body.LocalPosition = arrow.Target + (isFalling ? fall * (-arrow.Age / arrow.Fall) : default);
            arrow.Body.LocalScale = new Vector3(size, isFalling ? 1.7f : size, size);
        }
    }

    private struct Arrow
    {
        public SceneObject Body;
        public Vector3 Target;

        /// <summary>Seconds since it landed, negative in the air; and seconds of its whole fall.</summary>
        public float Age, Fall;
    }
}
