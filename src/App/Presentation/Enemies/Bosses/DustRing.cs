using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Dust that rolls outward along the ground around something heavy, and leaves the body itself in sight.</summary>
internal static class DustRing
{
    /// <summary>The emitter is a half ball; this presses it flat.</summary>
    private static readonly Vector3 flat = new(1, .12f, 1);

    public static ParticleSystem Add(SceneObject parent, float radius)
        => new SceneObject("Dust", parent) { LocalPosition = new Vector3(0, .1f, 0), LocalScale = flat }
            .Add(new ParticleSystem(Swarms.GroundDust with { Burst = 36, Size = (.16f, .34f), EmitterRadius = radius, Gravity = -1 }));
}
