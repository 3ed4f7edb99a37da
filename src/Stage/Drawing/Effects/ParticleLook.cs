namespace Cairnfall.Stage;

/// How a swarm of particles behaves: dust, sparks, hearts. Pairs are least and most; units and seconds.
public sealed record ParticleLook
{
    /// Each particle is a small model, white where it takes the particle's colour.
    public required Model Shape { get; init; }

    /// Of one round of emission.
    public float Duration { get; init; } = 1;
    public bool Loops { get; init; }
    public float StartDelay { get; init; }

    /// At once at the start of each round, and then so many a second.
    public int Burst { get; init; }
    public float Rate { get; init; }

    /// For each unit that the object moves: dust behind feet.
    public float PerUnit { get; init; }
    public int MaxCount { get; init; } = 60;

    /// A single burst never needs more than itself.
    internal int Room => Loops || Rate > 0 || PerUnit > 0 ? MaxCount : Math.Min(Burst, MaxCount);

    public (float Least, float Most) Lifetime { get; init; } = (0.4f, 0.7f);
    public (float Least, float Most) Speed { get; init; } = (1, 2);
    public (float Least, float Most) Size { get; init; } = (0.1f, 0.2f);

    /// Shares of the size at birth and death; between them it swells to the whole.
    public float SizeAtBirth { get; init; } = 1;
    public float SizeAtDeath { get; init; }

    /// Share of its life in which it grows to the whole.
    public float Growth { get; init; } = 0.25f;

    /// Gets thinner and thinner instead of vanishing at once: for what is still large when it goes.
    public bool Fades { get; init; }

    /// Where they begin, around the object: on a ball, or on the level when they all go up.
    public float EmitterRadius { get; init; }

    /// Directions around the object's up: 0 straight up, 90 a half ball, 180 everywhere.
    public float Spread { get; init; } = 180;

    /// Around its forward direction instead.
    public bool LiesAhead { get; init; }

    public float Gravity { get; init; }

    /// Share of the speed lost in a second.
    public float Drag { get; init; }

    /// Degrees a second, either way.
    public float Spin { get; init; }

    /// Points along its way and is this much longer than wide; 0 keeps it upright.
    public float Stretch { get; init; }

    /// Each particle gets a colour between the two.
    public Color StartColor { get; init; } = Color.White;
    public Color? OtherColor { get; init; }

    /// Drawn as if it were so many units nearer to the eye: what begins within a body is seen over it.
    public float Over { get; init; }

    /// Moves with the object instead of staying where it was born.
    public bool Follows { get; init; }
}
