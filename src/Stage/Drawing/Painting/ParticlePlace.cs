using System.Numerics;

namespace Cairnfall.Stage;

/// Where a particle is, how it is turned and how large it is at its age.
internal static class ParticlePlace
{
    /// Share of its life in which a particle grows from its size at birth to the whole.
    private const float GrowingUp = 0.25f;

    public static Matrix4x4 Of(ParticleSystem swarm, in Particle particle)
    {
        var age = 1 - particle.Remaining / particle.Lifetime;
        var look = swarm.Look;
        var share = age < GrowingUp
            ? float.Lerp(look.SizeAtBirth, 1, age / GrowingUp)
            : float.Lerp(1, look.SizeAtDeath, (age - GrowingUp) / (1 - GrowingUp));
        var size = particle.Size * share;
        var place = Matrix4x4.CreateTranslation(particle.Position);
        if (swarm.LengthScale <= 0 || particle.Velocity.LengthSquared() < 1e-6f)
            return Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(Angles.Radians(particle.Turn)) * place;

        // Models stand upright: up becomes the direction of flight.
        var flight = Angles.Look(Vector3.Normalize(particle.Velocity));
        return Matrix4x4.CreateScale(size, size * swarm.LengthScale, size) * Matrix4x4.CreateRotationX(MathF.PI / 2)
            * Matrix4x4.CreateFromQuaternion(flight) * place;
    }
}
