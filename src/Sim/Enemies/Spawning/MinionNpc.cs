namespace Cairnfall.Sim;

public struct MinionNpc : IComponent
{
    /// The enemy that summoned this minion.
    public EntityHandle owner;
}
