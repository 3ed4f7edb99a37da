/*
 * Takes damage off a breakable thing's health and, once none is left, announces its end, drops its
 * contents and removes it.
 */
namespace Cairnfall.Sim;

public partial struct DestructibleObject : IComponent
{
    public DestructibleId id;
    public Fixed health;

    /// <summary>
    /// Zero already counts as destroyed: health 10 survives a hit of 4 with 6 left and breaks at a
    /// further 6.
    /// </summary>
    public readonly bool IsDestroyed => health <= 0;

    public static void Destruct(Frame frame, EntityHandle entity)
    {
        // Drops come before Destroy, while the entity still exists.
        DropCollectibleHelper.TryDropCollectiblesFromObject(frame, entity, EntityHandle.None);
        frame.Destroy(entity);
    }
}

/// <summary>The rule of crates and piles: they break and drop their contents.</summary>
internal sealed class UniversalDestructibleSystem : BaseEnviroMechanicSystem<DestructibleObject>, IEnviroMechanicReceivedDamage
{
    public void OnDamageReceived(Frame frame, EntityHandle entity, Fixed damage, DamageDetails damageDetails)
    {
        if (!frame.TryGet<DestructibleObject>(entity, out var destructible))
            return;
        destructible.Value.health -= damage;
        if (!destructible.Value.IsDestroyed)
            return;
        // Signal and event go out first, so that listeners to the signal can still read the
        // entity.
        frame.Signals.DestructibleObjectDestroyed(entity);
        frame.Events.ControlledDestruction(entity);
        DestructibleObject.Destruct(frame, entity);
    }
}
