namespace Cairnfall.Sim;

/// Starts dashes and gives their charges back.
public sealed class DashAbilitySystem : TickSystem, IPrePhysicsUpdate, ISignalDashAbilityAdded
{
    public void PrePhysicsUpdate(Frame frame) { }

    public override void Update(Frame frame) { }

    public void DashAbilityAdded(Frame frame, EntityHandle owner) { }
}
