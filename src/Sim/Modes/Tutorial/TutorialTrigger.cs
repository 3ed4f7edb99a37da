namespace Cairnfall.Sim;

public struct TutorialTrigger : IComponent
{
    /// Module-local in the template, match-wide once initialised.
    public TutorialTriggerId triggerId;
    public FrameBool enabled;
}

/// Notices where the hero of the first match walks.
public sealed class TutorialTriggerSystem : SignalOnlySystem, ISignalDynamicMapReloaded, ITriggerEnter
{
    public void DynamicMapReloaded(Frame frame, DynamicMapData dynamicMap) { }

    public void OnTriggerEnter(Frame frame, in Contact contact) { }
}
