namespace Cairnfall.Sim;

public partial struct LivingObject
{
    private static readonly Fixed ProtectionAfterRevive = 3;

    /// <summary>Health is in percent of the maximum, 0 to 100. The hero is invulnerable for a moment.</summary>
    public void Respawn(Frame frame, EntityHandle entity, Fixed healthPercent)
    {
        if (IsAlive)
        {
            SimLog.LogError(frame, "[LivingObject] Object is sill alive! Ignore respawn.");
            return;
        }
        if (!canBeRespawned)
        {
            SimLog.LogError(frame, "[LivingObject] Object can't be respawned.");
            return;
        }
        if (frame.Has<Hero>(entity) && frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
        {
            modifiers.Value.ActivateModifier(frame, ModifierType.DamageReductionAfterRevive, ProtectionAfterRevive);
            SetCurrentHealth(frame, _maxHealth * (healthPercent / 100));
            frame.Signals.HeroRespawned(entity);
            frame.Events.HeroRespawned(entity);
        }
        SimLog.Log(frame, "[LivingObject] Living object respawned.");
    }

    /// <summary>Pooled entities are not destroyed; EntityPoolSystem parks them.</summary>
    public readonly void OnPermanentDeath(Frame frame, EntityHandle entity)
    {
        if (frame.HasNot<PoolObjectComponent>(entity))
            frame.Destroy(entity);
    }

    /// <summary>Moves the body to a layer that queries and attacks ignore.</summary>
    public void OnTemporaryDeath(Frame frame, EntityHandle entity)
    {
        if (!frame.TryGet<SimCollider>(entity, out var collider))
            return;
        originalLayer = collider.Value.Layer;
        collider.Value.Layer = frame.Match.Layers.IndexOf("Dead");
    }

    /// <summary>The hero may have died in a dash or jump, on a layer that enemies ignore, so it always returns to "Hero".</summary>
    public readonly void OnRespawn(Frame frame, EntityHandle entity)
    {
        if (frame.TryGet<SimCollider>(entity, out var collider))
            collider.Value.Layer = frame.Has<Hero>(entity) ? frame.Match.Layers.IndexOf("Hero") : originalLayer;
    }
}
