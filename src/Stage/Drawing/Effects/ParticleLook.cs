namespace Cairnfall.Stage;

/// <summary>The settings of a particle swarm: dust, sparks, hearts. Pairs are minimum and maximum; units and seconds.</summary>
public sealed record ParticleLook
{
    /// <summary>Each particle is a small model, white where it takes the particle's colour.</summary>
    public required Model Shape { get; init; }

    /// <summary>The length of one round of emission.</summary>
    public float Duration { get; init; } = 1;
    public bool Loops { get; init; }
    public float StartDelay { get; init; }

    /// <summary>Particles emitted at the start of each round.</summary>
    public int Burst { get; init; }

    /// <summary>Particles emitted per second.</summary>
    public float Rate { get; init; }

    /// <summary>Particles per unit that the object moves, as for dust behind feet.</summary>
    public float PerUnit { get; init; }
    public int MaxCount { get; init; } = 60;

    /// <summary>The buffer's capacity; a single burst needs no more than its own count.</summary>
    internal int Room => Loops || Rate > 0 || PerUnit > 0 ? MaxCount : Math.Min(Burst, MaxCount);

    public (float Least, float Most) Lifetime { get; init; } = (0.4f, 0.7f);
    public (float Least, float Most) Speed { get; init; } = (1, 2);
    public (float Least, float Most) Size { get; init; } = (0.1f, 0.2f);

    /// <summary>The size at birth, as a share of the full size that is reached later.</summary>
    public float SizeAtBirth { get; init; } = 1;

    /// <summary>The size at death, as a share of the full size.</summary>
    public float SizeAtDeath { get; init; }

    /// <summary>The share of its life in which a particle grows to full size.</summary>
    public float Growth { get; init; } = 0.25f;

    /// <summary>Fades out instead of vanishing at once; for particles that are still large when they die.</summary>
    public bool Fades { get; init; }

    /// <summary>The radius of the start area: a sphere, or a disc when all particles go up.</summary>
    public float EmitterRadius { get; init; }

    /// <summary>The spread around the object's up, in degrees: 0 straight up, 90 a hemisphere, 180 all directions.</summary>
    public float Spread { get; init; } = 180;

    /// <summary>Emits around the forward direction instead of up.</summary>
    public bool LiesAhead { get; init; }

    public float Gravity { get; init; }

    /// <summary>Share of the speed lost in a second.</summary>
    public float Drag { get; init; }

    /// <summary>Degrees per second, in either direction.</summary>
    public float Spin { get; init; }

    /// <summary>Particles start unturned instead of at a random angle; for flat shapes that must face the camera.</summary>
    public bool KeepsFacing { get; init; }

    /// <summary>Aligns a particle with its velocity and stretches it by this factor; 0 keeps it upright.</summary>
    public float Stretch { get; init; }

    /// <summary>Each particle gets a colour between this and OtherColor.</summary>
    public Color StartColor { get; init; } = Color.White;
    public Color? OtherColor { get; init; }

    /// <summary>Depth bias towards the camera, in units, so that particles that start inside a body are drawn over it.</summary>
    public float Over { get; init; }

    /// <summary>Particles move with the object instead of staying in world space.</summary>
    public bool Follows { get; init; }
}
