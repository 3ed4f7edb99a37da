namespace Cairnfall.Sim;

/// Gives champions and bosses the element of their module.
public sealed class ElementalNpcsSystem : TickSystem, ISignalNpcInitialized
{
    public override void Update(Frame frame) { }

    public void NpcInitialized(Frame frame, EntityHandle entity, ref Npc npc) { }
}
