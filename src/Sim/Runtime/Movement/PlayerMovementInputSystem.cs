namespace Cairnfall.Sim;

/// <summary>Passes the players' movement input to their heroes. Runs only in the list before physics.</summary>
public sealed class PlayerMovementInputSystem : IPrePhysicsUpdate
{
    public void PrePhysicsUpdate(Frame frame)
    {
        foreach (var (_, _, mover, provider) in frame.FilterAlive<SimTransform, MovingObject, RealPlayerInputProvider>())
            SetMovementVector(frame, ref mover.Value, provider.Value);
    }

    public static void SetMovementVector(Frame frame, ref MovingObject mover, in RealPlayerInputProvider provider) =>
        mover.standardMovement.inputMovementVector = provider.GetInput(frame).MovementDirection;
}
