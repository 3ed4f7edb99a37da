using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The view of the Shaman's shard. Special ones glitter.</summary>
public sealed class ShardProjectileView : StraightProjectileView<ShardProjectile>
{
    /// <summary>The part that breaks on impact; it may be a child of Projectile.</summary>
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
