namespace Cairnfall.Stage;

/// The settings of a particle swarm: dust, sparks, hearts. Pairs are minimum and maximum; units and seconds.
public sealed record ParticleLook
{
    /// Each particle is a small model, white where it takes the particle's colour.
    public required Model Shape { get; init; }

    /// The length of one round of emission.
    public float Duration { get; init; } = 1;
    public bool Loops { get; init; }
    public float StartDelay { get; init; }

    /// Particles emitted at the start of each round (Burst) and per second (Rate).
    public int Burst { get; init; }
    public float Rate { get; init; }

    /// Particles per unit that the object moves, as for dust behind feet.
    public float PerUnit { get; init; }
    public int MaxCount { get; init; } = 60;

    /// The buffer's capacity; a single burst needs no more than its own count.
    internal int Room => Loops || Rate > 0 || PerUnit > 0 ? MaxCount : Math.Min(Burst, MaxCount);

    public (float Least, float Most) Lifetime { get; init; } = (0.4f, 0.7f);
    public (float Least, float Most) Speed { get; init; } = (1, 2);
    public (float Least, float Most) Size { get; init; } = (0.1f, 0.2f);

    /// The size at birth and at death, as shares of the full size reached in between.
    public float SizeAtBirth { get; init; } = 1;
    public float SizeAtDeath { get; init; }

    /// The share of its life in which a particle grows to full size.
    public float Growth { get; init; } = 0.25f;

    /// Fades out instead of vanishing at once; for particles that are still large when they die.
    public bool Fades { get; init; }

    /// The radius of the start area: a sphere, or a disc when all particles go up.
    public float EmitterRadius { get; init; }

    /// The spread around the object's up, in degrees: 0 straight up, 90 a hemisphere, 180 all directions.
    public float Spread { get; init; } = 180;

    /// Emits around the forward direction instead of up.
    public bool LiesAhead { get; init; }

    public float Gravity { get; init; }

    /// Share of the speed lost in a second.
    public float Drag { get; init; }

    /// Degrees per second, in either direction.
    public float Spin { get; init; }

    /// Particles start unturned instead of at a random angle; for flat shapes that must face the camera.
    public bool KeepsFacing { get; init; }

    /// Aligns a particle with its velocity and stretches it by this factor; 0 keeps it upright.
    public float Stretch { get; init; }

    /// Each particle gets a colour between the two.
    public Color StartColor { get; init; } = Color.White;
    public Color? OtherColor { get; init; }

    /// Depth bias towards the camera, in units, so that particles that start inside a body are drawn over it.
    public float Over { get; init; }

    /// Particles move with the object instead of staying in world space.
    public bool Follows { get; init; }
}
