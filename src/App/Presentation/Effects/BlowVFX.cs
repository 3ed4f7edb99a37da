using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The flash of a blow, on the far side of the struck body, and sparks that fly on from there.</summary>
public sealed class BlowVFX : VFX
{
    /// <summary>The radius of the flash at size 1, and its distance from the middle of a body of size 1. Units.</summary>
    private const float Flash = 0.6f, Surface = 0.45f;

    /// <summary>`away` points away from the attacker; it may be zero. A small flash is also short.</summary>
    public void Strike(Vector3 away, float size)
    {
        Object.Position = HeroSight.Beside(Object.Position + away * Surface * (Object.Parent?.WorldScale ?? 1), Flash * size);
        Object.Rotation = Angles.Look(away == default ? Vector3.UnitY : away);
        foreach (var swarm in Particles)
            swarm.LifetimeMultiplier = MathF.Min(1, size);
        PlayWithRadius(size);
    }
}
