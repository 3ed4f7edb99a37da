namespace Cairnfall.Sim;

/// Tells the bodies of human heroes where their players want to go. Stands in the list before physics only.
public sealed class PlayerMovementInputSystem : IPrePhysicsUpdate
{
    public void PrePhysicsUpdate(Frame frame) { }
}
