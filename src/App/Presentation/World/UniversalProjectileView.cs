using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// The view of an arrow or any other plain shot.
public sealed class UniversalProjectileView : StraightProjectileView<UniversalProjectile>
{
    /// Keeps the body visible after a hit.
    public bool ShowProjectileAfterHit { get; init; }

    protected override void HandleControlledDestruction() => Projectile.Active = ShowProjectileAfterHit;
}
