namespace Cairnfall.Sim;

/// Ends modifiers whose time is over.
public sealed class AllModifiersSystem : TickSystem, ISignalObjectHit, IComponentAdded<AllModifiersComponent>
{
    /// The modifiers of dead characters do not expire until the respawn.
    public override void Update(Frame frame)
    {
        foreach (var (_, modifiers, _) in frame.FilterAlive<AllModifiersComponent, SimTransform>())
            modifiers.Value.UpdateActiveModifiers(frame);
    }

    /// Any hit ends a freeze.
    public void ObjectHit(Frame frame, EntityHandle invoker, EntityHandle target, Fixed damage, DamageDetails details)
    {
        if (frame.TryGet<AllModifiersComponent>(target, out var modifiers)
            && modifiers.Value.IsModifierActive(frame, ModifierType.IceFreeze))
            modifiers.Value.DeactivateModifierManually(frame, ModifierType.IceFreeze);
    }

    /// Seeds each character's generator differently, and differently in each match.
    public void OnAdded(Frame frame, EntityHandle entity, ref AllModifiersComponent modifiers)
    {
        modifiers.owner = entity;
        modifiers.rng = new SimRandom(frame.RuntimeConfig.Seed + entity.Index);
    }
}
