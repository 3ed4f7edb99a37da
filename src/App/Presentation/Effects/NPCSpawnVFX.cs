using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Presentation;

/// Light from below. When the area is over, nobody comes any more.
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
