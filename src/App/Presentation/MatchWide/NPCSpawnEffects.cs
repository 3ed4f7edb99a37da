/*
 * Answers each pre-spawn event by taking a spawn effect from the common pool, placing it at the
 * announced position and playing it. A missing provider, pool or effect of the right type means
 * that nothing is played.
 */
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// <summary>Marks where an enemy is about to spawn.</summary>
public sealed class NPCSpawnEffects : GameBehaviour
{
    protected override void GameReady()
    {
        base.GameReady();
        SimRunner.Events.Subscribe<EventPreSpawn>(this, HandlePreSpawn);
    }

    protected override void OnDestroyed()
    {
        SimRunner.Events.Unsubscribe(this);
        base.OnDestroyed();
    }

    private static void HandlePreSpawn(EventPreSpawn spawn)
        => (VFXProvider.Instance?.GetCommonVFXPool(CommonVFXType.NpcSpawn)?.Get(null, spawn.position.ToStage()) as NPCSpawnVFX)
            ?.PlayFor(spawn);
}
