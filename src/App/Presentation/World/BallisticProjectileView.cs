using System.Numerics;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// A lobbed thing with a head and a tail: it looks where it flies.
public sealed class BallisticProjectileView : LobbedProjectileView
{
    /// Seconds until the body is where it begins: the way there must not be drawn.
    private const float TrailDelay = 0.05f;

    public required Trail Trail { get; init; }

    protected override void Initialize(BallisticProjectile component)
    {
        base.Initialize(component);
        Show.Tweens.After(TrailDelay, () => Trail.IsEmitting = true, unscaled: true);
    }

    protected override void Fly(Vector3 to)
    {
        Projectile.Rotation = Angles.Look(to - Projectile.Position);
        base.Fly(to);
    }

    protected override void ResetProjectile(BallisticProjectile projectile)
    {
        Trail.Clear();
        Trail.IsEmitting = false;
        base.ResetProjectile(projectile);
    }
}
