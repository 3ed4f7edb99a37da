using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>The view of an arrow or any other plain shot.</summary>
public sealed class UniversalProjectileView : StraightProjectileView<UniversalProjectile>
{
    public bool ShowProjectileAfterHit { get; init; }

    protected override void HandleControlledDestruction() => Projectile.Active = ShowProjectileAfterHit;
}
