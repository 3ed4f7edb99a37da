namespace Cairnfall.Sim;

/// Lets heroes pick up what lies around.
public sealed class CollectibleSystem : TickSystem, IPrePhysicsUpdate, ISignalForcePickupCollectibles
{
    public void PrePhysicsUpdate(Frame frame) { }

    public override void Update(Frame frame) { }

    public void ForcePickupCollectibles(Frame frame) { }
}
