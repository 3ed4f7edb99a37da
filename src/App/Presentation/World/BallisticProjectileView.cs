using System.Numerics;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>A lobbed projectile that faces its direction of flight.</summary>
public sealed class BallisticProjectileView : LobbedProjectileView
{
    /// <summary>Seconds before the trail starts, so that the jump to the launch point is not drawn.</summary>
    private const float TrailDelay = 0.05f;

    public required Trail Trail { get; init; }

    /// <summary>Played at the impact, as wide as it hurts; null for none.</summary>
    public CommonVFXType? Blast { get; init; }

    protected override void HandleControlledDestruction()
    {
        base.HandleControlledDestruction();
        if (Blast is { } blast)
            VFXProvider.Instance?.GetCommonVFXPool(blast)?.Get(null, Object.Position)?.PlayWithRadius(Radius);
    }

    protected override void Initialize(BallisticProjectile component)
    {
        base.Initialize(component);
        Marker.SetRadius(HurtReach.Of(component.radius));
        Show.Tweens.After(TrailDelay, () => Trail.IsEmitting = true);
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
