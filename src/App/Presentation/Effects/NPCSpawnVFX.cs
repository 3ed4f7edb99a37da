using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The effect at an enemy's spawn point. It stops when the locked area is finished, since the spawn is then cancelled.</summary>
public sealed class NPCSpawnVFX : VFX
{
    private SceneObject? climber;

    /// <summary>
    /// Plays until the spawn, which a pause puts off. A rollback ends it sooner if it revokes the event, or raises it again for another
    /// tick.
    /// </summary>
    public void PlayFor(EventPreSpawn spawn)
    {
        Play();
        ReleaseAfter(ReleaseInstanceAfter);
        climber = Climber.Send(Object, spawn);
        if (KelSimulation.Game is not { IsShared: true })
            return;
        var (key, tick) = (spawn.Key, spawn.Tick);
        SimRunner.Events.Subscribe<EventPreSpawn>(this, again =>
        {
            if (again.Key == key && again.Tick != tick)
                ReleaseInstance();
        });
        SimRunner.Callbacks.Subscribe<EventRevoked>(this, revoked =>
        {
            if (revoked.Kind == typeof(EventPreSpawn) && revoked.Key == key)
                ReleaseInstance();
        });
    }

    public override void Play()
    {
        Unsubscribe();
        SimRunner.Events.Subscribe<EventLockedAreaFinished>(this, _ => Stop());
        base.Play();
    }

    protected override void OnDisabled()
    {
        Unsubscribe();
        climber?.Destroy();
    }

    private void Unsubscribe()
    {
        SimRunner.Events.Unsubscribe(this);
        SimRunner.Callbacks.Unsubscribe(this);
    }

    private void Stop()
    {
        climber?.Destroy();
        foreach (var system in Particles)
            system.Stop();
    }
}
