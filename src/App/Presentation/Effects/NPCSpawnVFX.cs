using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// The effect at an enemy's spawn point. It stops when the locked area is finished, since the spawn is then cancelled.
public sealed class NPCSpawnVFX : VFX
{
    public override void Play()
    {
        SimRunner.Events.Unsubscribe(this);
        SimRunner.Events.Subscribe<EventLockedAreaFinished>(this, _ => Stop());
        base.Play();
    }

    protected override void OnDisabled() => SimRunner.Events.Unsubscribe(this);

    private void Stop()
    {
        foreach (var system in Particles)
            system.Stop();
    }
}
