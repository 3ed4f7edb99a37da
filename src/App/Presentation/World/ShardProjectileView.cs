using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The view of the Shaman's shard. Special ones glitter.
public sealed class ShardProjectileView : StraightProjectileView<ShardProjectile>
{
    /// The part that breaks on impact; it may be a child of Projectile.
    public required SceneObject Shard { get; init; }
    public required ParticleSystem Special { get; init; }

    protected override void Initialize(ShardProjectile component)
    {
        base.Initialize(component);
        if (component.isSpecial)
            Special.Play();
        else
            Special.Stop();
    }

    protected override void HandleControlledDestruction() => Shard.Active = false;
}
