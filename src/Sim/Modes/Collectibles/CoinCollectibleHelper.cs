namespace Cairnfall.Sim;

/// Coins count for the purse, as many as were picked in the match.
public sealed class CoinCollectibleHelper : ICollectible
{
    public bool IsPossibleToPickUp(Frame frame) => !frame.IsGameEnded;

    public void OnCollectiblePicked(Frame frame, in Collectible collectible, EntityHandle objectRef)
    {
        if (frame.JexResolveDictionary(frame.Global.gameplayData.collectiblePicked).TryGet(CollectibleId.Coin, out var picked))
            frame.Events.CoinsCollected(objectRef, picked);
    }
}
