namespace Cairnfall.Sim;

/// The effect of one kind of collectible. It applies to all heroes, whichever of them picks it up.
public interface ICollectible
{
    /// When false, the collectible stays on the ground.
    bool IsPossibleToPickUp(Frame frame);

    void OnCollectiblePicked(Frame frame, in Collectible collectible, EntityHandle objectRef);
}
