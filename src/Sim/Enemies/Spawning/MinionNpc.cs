namespace Cairnfall.Sim;

public struct MinionNpc : IComponent
{
    /// The enemy that called it.
    public EntityHandle owner;
}
