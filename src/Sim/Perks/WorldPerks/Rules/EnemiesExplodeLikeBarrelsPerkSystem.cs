namespace Cairnfall.Sim;

/// <summary>Every character but a hero leaves a lit bomb where it dies, except those that a victory removes.</summary>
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

        // The template armed the bomb with the level at the world's origin. Adding the component anew arms it with the level of the place
        // where it lies.
        frame.Set(bomb, new ExplosiveObject());
        frame.Get<ExplosiveObject>(bomb).TriggerExplosion(frame, bomb);
    }
}
