namespace Cairnfall.Sim;

/// <summary>
/// Translates the contact reports of physics into game signals. A trigger report names the trigger's entity first, then the entity
/// inside. Of the contacts with the map's static colliders, only entering means anything.
/// </summary>
public sealed class CollisionDispatcherSystem : SignalOnlySystem, ITriggerEnter, ITriggerStay, ITriggerExit, ICollisionEnter
{
    public void OnTriggerEnter(Frame frame, in Contact contact)
    {
        if (contact.IsStatic)
            TriggerEnterHandler.OnStaticTriggerEnter(frame, contact.Entity, contact.Layer);
        else
            TriggerEnterHandler.OnDynamicTriggerEnter(frame, contact.Entity, contact.Other);
    }

    public void OnTriggerStay(Frame frame, in Contact contact)
    {
        if (!contact.IsStatic)
            TriggerHandler.OnDynamicTrigger(frame, contact.Entity, contact.Other);
    }

    public void OnTriggerExit(Frame frame, in Contact contact)
    {
        if (!contact.IsStatic)
            TriggerExitHandler.OnDynamicTriggerExit(frame, contact.Entity, contact.Other);
    }

    public void OnCollisionEnter(Frame frame, in Contact contact)
    {
        if (!contact.IsStatic)
            CollisionEnterHandler.OnDynamicCollisionEnter(frame, contact.Entity, contact.Other);
    }
}
