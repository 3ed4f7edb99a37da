namespace Cairnfall.Sim;

/// Says in words of the game what touched what.
public sealed class CollisionDispatcherSystem : SignalOnlySystem, ITriggerEnter, ITriggerStay, ITriggerExit, ICollisionEnter
{
    public void OnTriggerEnter(Frame frame, in Contact contact) { }

    public void OnTriggerStay(Frame frame, in Contact contact) { }

    public void OnTriggerExit(Frame frame, in Contact contact) { }

    public void OnCollisionEnter(Frame frame, in Contact contact) { }
}
