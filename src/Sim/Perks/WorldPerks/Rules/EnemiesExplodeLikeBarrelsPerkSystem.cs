namespace Cairnfall.Sim;

/// Every character but a hero leaves a lit bomb where it dies.
internal sealed class EnemiesExplodeLikeBarrelsPerkSystem : IWorldPerkSystem, IWorldPerkAfterObjectKilled
{
    public void OnObjectKilled(Frame frame, EntityHandle killedObject)
    {
        if (frame.Has<Hero>(killedObject) || !frame.TryGet<SimTransform>(killedObject, out var corpse)
            || !frame.CurrentWorldPerkConfig.relatedAssets.TryGetAsset("bombRef", out var template))
            return;
        var bomb = frame.Create(template);
        if (frame.TryGet<SimTransform>(bomb, out var transform))
            transform.Value.Position = corpse.Value.Position;
        if (frame.TryGet<ExplosiveObject>(bomb, out var explosive))
            explosive.Value.TriggerExplosion(frame, bomb);
    }
}
