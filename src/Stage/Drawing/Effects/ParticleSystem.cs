using System.Numerics;

namespace Cairnfall.Stage;

public struct Particle
{
    public Vector3 Position, Velocity;

    /// <summary>Seconds left to live, and the whole lifetime.</summary>
    public float Remaining, Lifetime;
    public float Size, Turn, Spin;
    public Color Color;
}

/// <summary>
/// Emits and moves the particles of one ParticleLook. Runs on scaled time.
/// The object's scale enlarges the whole swarm: sizes, distances and speeds.
/// </summary>
public sealed class ParticleSystem(ParticleLook look) : Drawn
{
    /// <summary>How many particles of one shape may live before bursts are thinned: as many as three explosions have.</summary>
    private const int Crowd = 96;

    private Particle[] particles = new Particle[look.Room];
    private int count;
    private float time, owed;
    private bool isStopped;

    /// <summary>The scale of the object when it last emitted; 1 for particles that follow it, which are drawn in its space.</summary>
    private float scale = 1;
    private Vector3? lastPlace;

    public ParticleLook Look => look;
    public bool PlaysOnWake { get; init; }

    /// <summary>True while it emits or any particle lives.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Pauses emission while false; unlike Stop, it can be switched on again.</summary>
    public bool IsEmitting { get; set; } = true;

    public float Duration { get; set; } = look.Duration;
    public float StartDelay { get; set; } = look.StartDelay;
    public float LifetimeMultiplier { get; set; } = 1;
    public Color StartColor { get; set; } = look.StartColor;
    public Color? OtherColor { get; set; } = look.OtherColor;
    public float EmitterRadius { get; set; } = look.EmitterRadius;

    /// <summary>The stretch of each particle along its velocity.</summary>
    public float LengthScale { get; set; } = look.Stretch;

    public int MaxCount
    {
        get => particles.Length;
        set
        {
            Array.Resize(ref particles, value);
            count = Math.Min(count, value);
        }
    }

    /// <summary>The living particles, writable. In the object's space if they follow it, else in world space.</summary>
    public Span<Particle> Live => particles.AsSpan(0, count);

    public void Play()
    {
        IsPlaying = true;
        isStopped = false;
        time = -StartDelay;
        owed = 0;
        lastPlace = null;
        if (StartDelay <= 0)
            Emit(Thinned(look.Burst));
    }

    /// <summary>Stops emitting; living particles finish their lives.</summary>
    public void Stop() => isStopped = true;

    public void Clear() => count = 0;

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (PlaysOnWake)
            Play();
    }

    protected internal override void OnWorldShifted(Vector3 shift)
    {
        lastPlace += shift;
        if (look.Follows)
            return;
        foreach (ref var particle in Live)
            particle.Position += shift;
    }

    internal void Advance(float seconds)
    {
        Move(seconds);
        if (!IsPlaying)
            return;
        var before = time;
        time += seconds;
        if (IsEmitting && !isStopped && time >= 0)
            EmitFor(before, seconds);
        IsPlaying = count > 0 || (!isStopped && (look.Loops || time < Duration));
    }

    private void EmitFor(float before, float seconds)
    {
        if (before < 0)
            Emit(Thinned(look.Burst));
        if (time >= Duration)
        {
            if (!look.Loops)
                return;
            time %= Duration;
            Emit(Thinned(look.Burst));
        }
        owed += look.Rate * seconds + look.PerUnit * Moved();
        Emit((int)owed);
        owed -= (int)owed;
    }

    /// <summary>
    /// PERF: software drawing computes every vertex on one thread, and the lobes of a volley of explosions would take a whole frame.
    /// They hide each other, so on the lowest quality a burst among many particles of its shape is smaller.
    /// </summary>
    private int Thinned(int burst)
    {
        if (Show.Quality.Level > 0 || burst == 0)
            return burst;
        return Math.Max(1, burst * Crowd / Math.Max(Crowd, DrawList.Here.CountParticles(look.Shape)));
    }

    /// <summary>How far the object has moved since the last frame; 0 after a teleport, a jump of `farthest` units or more.</summary>
    private float Moved()
    {
        const float farthest = 2;
        if (look.PerUnit <= 0)
            return 0;
        var way = lastPlace is { } last ? (Object.Position - last).Length() : 0;
        lastPlace = Object.Position;
        return way < farthest ? way : 0;
    }

    private void Emit(int wanted)
    {
        var world = look.Follows ? Matrix4x4.Identity : Object.World;
        scale = look.Follows ? 1 : Object.WorldScale;
        for (; wanted > 0 && count < particles.Length; wanted--)
            particles[count++] = Born(world);
    }

    private Particle Born(Matrix4x4 world)
    {
        var random = Random.Shared;
        var tilt = MathF.Acos(1 - random.NextSingle() * (1 - MathF.Cos(Angles.Radians(look.Spread))));
        var (aside, up) = MathF.SinCos(tilt);
        var (sine, cosine) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        var direction = look.LiesAhead ? new Vector3(aside * sine, aside * cosine, up) : new Vector3(aside * sine, up, aside * cosine);
        var life = Between(look.Lifetime) * LifetimeMultiplier;
        return new Particle
        {
            Position = Vector3.Transform(look.Spread > 90 ? direction * EmitterRadius : OnLevel(random), world),
            Velocity = Vector3.TransformNormal(direction, world) * Between(look.Speed),
            Remaining = life,
            Lifetime = life,
            Size = Between(look.Size) * scale,
            Turn = Look.KeepsFacing ? 0 : random.NextSingle() * 360,
            Spin = look.Spin * (random.NextSingle() * 2 - 1),
            Color = OtherColor is { } other ? Color.Lerp(StartColor, other, random.NextSingle()) : StartColor,
        };
    }

    private Vector3 OnLevel(Random random)
    {
        var away = EmitterRadius * MathF.Sqrt(random.NextSingle());
        var (sine, cosine) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        return new Vector3(sine * away, 0, cosine * away);
    }

    private void Move(float seconds)
    {
        var kept = MathF.Max(0, 1 - look.Drag * seconds);
        for (var i = count - 1; i >= 0; i--)
        {
            ref var particle = ref particles[i];
            particle.Remaining -= seconds;
            if (particle.Remaining <= 0)
            {
                particle = particles[--count];
                continue;
            }
            particle.Velocity = particle.Velocity * kept - new Vector3(0, look.Gravity * scale * seconds, 0);
            particle.Position += particle.Velocity * seconds;
            particle.Turn += particle.Spin * seconds;
        }
    }

    private static float Between((float Least, float Most) range)
        => range.Least + (range.Most - range.Least) * Random.Shared.NextSingle();
}
