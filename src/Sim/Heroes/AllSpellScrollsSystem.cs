/*
 * Connects spell scrolls to the shared runner AllSubSystems. GetSystem gives null for each scroll,
 * and the handler for created scrolls does nothing.
 */
namespace Cairnfall.Sim;

/// Runs the rule of each hero's spell.
public sealed class AllSpellScrollsSystem : AllSubSystems<SpellScroll>, ISignalSpellScrollCreated
{
    protected override bool FilterOnAliveCharactersOnly => true;

    protected override ISubSystem<SpellScroll>? GetSystem(Frame frame, EntityHandle entity, ref SpellScroll component) => null;

    public void SpellScrollCreated(Frame frame, EntityHandle owner) { }
}
