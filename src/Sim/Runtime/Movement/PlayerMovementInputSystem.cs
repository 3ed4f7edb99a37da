namespace Cairnfall.Sim;

/// Tells the bodies of human heroes where their players want to go. Stands in the list before physics only.
public sealed class PlayerMovementInputSystem : IPrePhysicsUpdate
{
    public void PrePhysicsUpdate(Frame frame)
    {
        foreach (var (_, _, mover, provider) in frame.FilterAlive<SimTransform, MovingObject, RealPlayerInputProvider>())
            mover.Value.standardMovement.inputMovementVector = provider.Value.GetInput(frame).MovementDirection;
    }
}
