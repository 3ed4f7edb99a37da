namespace Cairnfall.Sim;

/// <summary>The effect of one kind of collectible. It applies to all heroes, whichever of them picks it up.</summary>
public interface ICollectible
{
    /// <summary>When false, the collectible stays on the ground.</summary>
    bool IsPossibleToPickUp(Frame frame);

    void OnCollectiblePicked(Frame frame, in Collectible collectible, EntityHandle objectRef);
}
