namespace Cairnfall.Sim;

/// Every character but a hero leaves a lit bomb where it dies, except those that a victory removes.
internal sealed class EnemiesExplodeLikeBarrelsPerkSystem : IWorldPerkSystem, IWorldPerkAfterObjectKilled
{
    public void OnObjectKilled(Frame frame, EntityHandle killedObject)
    {
        if (frame.Global.finishGameData.isWin || frame.Has<Hero>(killedObject) || !frame.TryGet<SimTransform>(killedObject, out var corpse)
            || !frame.CurrentWorldPerkConfig.relatedAssets.TryGetAsset("bombRef", out var template))
            return;
        var bomb = frame.Create(template);
        if (!frame.TryGet<SimTransform>(bomb, out var transform) || frame.HasNot<ExplosiveObject>(bomb))
            return;
        transform.Value.Position = corpse.Value.Position;

        // The template armed it for the level of the world's origin; adding the component anew arms it for where it lies.
        frame.Set(bomb, new ExplosiveObject());
        frame.Get<ExplosiveObject>(bomb).TriggerExplosion(frame, bomb);
    }
}
