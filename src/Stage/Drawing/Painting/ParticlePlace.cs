/*
 * Turns a particle's remaining lifetime into a size, and its turn or direction of flight into a
 * rotation, combined in one matrix.
 */
using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Computes a particle's transform at its age.</summary>
internal static class ParticlePlace
{
    public static Matrix4x4 Of(ParticleSystem swarm, in Particle particle)
    {
        var age = 1 - particle.Remaining / particle.Lifetime;
        var look = swarm.Look;
        // With SizeAtBirth 0.5 and Growth 0.2, age 0.1 gives 0.75. Growth 0 skips the first branch
        // and its division.
        var share = age < look.Growth
            ? float.Lerp(look.SizeAtBirth, 1, age / look.Growth)
            : float.Lerp(1, look.SizeAtDeath, (age - look.Growth) / (1 - look.Growth));
        var size = particle.Size * share;
        var place = Matrix4x4.CreateTranslation(particle.Position);
        if (swarm.LengthScale <= 0 || particle.Velocity.LengthSquared() < 1e-6f)
            return Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(Angles.Radians(particle.Turn)) * place;

        // Models stand upright: up becomes the direction of flight.
        var flight = Angles.Look(Vector3.Normalize(particle.Velocity));
        // The stretch comes first, while length is still along Y; the quarter turn then brings Y
        // to Z.
        return Matrix4x4.CreateScale(size, size * swarm.LengthScale, size) * Matrix4x4.CreateRotationX(MathF.PI / 2)
            * Matrix4x4.CreateFromQuaternion(flight) * place;
    }
}
