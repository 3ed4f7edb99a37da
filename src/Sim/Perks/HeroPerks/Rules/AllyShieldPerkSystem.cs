namespace Cairnfall.Sim;

/// <summary>Breaks the shield of an ally after the one hit that it absorbs. AllyNpcSystem gives the shield to each new ally.</summary>
internal sealed class AllyShieldPerkSystem : IHeroPerkSystem, IHeroPerkAfterObjectHit
{
    public void OnObjectHit(Frame frame, EntityHandle victimRef)
    {
        if (frame.Has<AllyNPC>(victimRef) && frame.TryGet<AllModifiersComponent>(victimRef, out var modifiers)
            && modifiers.Value.IsModifierActive(frame, ModifierType.ShieldedAllyPerk))
            modifiers.Value.DeactivateModifierManually(frame, ModifierType.ShieldedAllyPerk);
    }
}
