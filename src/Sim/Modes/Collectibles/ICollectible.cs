namespace Cairnfall.Sim;

/// What one kind of collectible is good for. Whoever picks it up, it is for everybody.
public interface ICollectible
{
    /// Otherwise it stays where it lies.
    bool IsPossibleToPickUp(Frame frame);

    void OnCollectiblePicked(Frame frame, in Collectible collectible, EntityHandle objectRef);
}
