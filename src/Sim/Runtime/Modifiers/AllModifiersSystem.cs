namespace Cairnfall.Sim;

/// <summary>Ends modifiers whose time is over.</summary>
public sealed class AllModifiersSystem : TickSystem, ISignalObjectHit, IComponentAdded<AllModifiersComponent>
{
    /// <summary>The modifiers of dead characters do not expire until the respawn.</summary>
    public override void Update(Frame frame)
    {
        foreach (var (_, modifiers, _) in frame.FilterAlive<AllModifiersComponent, SimTransform>())
            modifiers.Value.UpdateActiveModifiers(frame);
    }

    /// <summary>Any hit ends a freeze.</summary>
    public void ObjectHit(Frame frame, EntityHandle invoker, EntityHandle target, Fixed damage, DamageDetails details)
    {
        if (frame.TryGet<AllModifiersComponent>(target, out var modifiers)
            && modifiers.Value.IsModifierActive(frame, ModifierType.IceFreeze))
            modifiers.Value.DeactivateModifierManually(frame, ModifierType.IceFreeze);
    }

    /// <summary>Seeds each character's generator differently, and differently in each match.</summary>
    public void OnAdded(Frame frame, EntityHandle entity, ref AllModifiersComponent modifiers)
    {
        modifiers.owner = entity;
        modifiers.rng = new SimRandom(frame.RuntimeConfig.Seed + entity.Index);
    }
}
