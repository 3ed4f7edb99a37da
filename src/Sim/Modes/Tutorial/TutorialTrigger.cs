namespace Cairnfall.Sim;

public struct TutorialTrigger : IComponent
{
    /// Of its module at first, of the whole match once it is set up.
    public TutorialTriggerId triggerId;
    public FrameBool enabled;
}

/// Notices where the hero of the first match walks.
public sealed class TutorialTriggerSystem : SignalOnlySystem, ISignalDynamicMapReloaded, ITriggerEnter
{
    public void DynamicMapReloaded(Frame frame, DynamicMapData dynamicMap) { }

    public void OnTriggerEnter(Frame frame, in Contact contact) { }
}
