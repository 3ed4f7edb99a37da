namespace Cairnfall.Sim;

/// Notices where the hero of the first match walks.
public sealed class TutorialTriggerSystem : SignalOnlySystem, ISignalDynamicMapReloaded, ITriggerEnter
{
    public void DynamicMapReloaded(Frame frame, DynamicMapData dynamicMap) { }

    public void OnTriggerEnter(Frame frame, in Contact contact) { }
}
