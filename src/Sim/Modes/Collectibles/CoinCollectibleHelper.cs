namespace Cairnfall.Sim;

/// <summary>Coins: each one picked up counts toward the match's reward.</summary>
public sealed class CoinCollectibleHelper : ICollectible
{
    public bool IsPossibleToPickUp(Frame frame) => !frame.IsGameEnded;

    public void OnCollectiblePicked(Frame frame, in Collectible collectible, EntityHandle objectRef)
    {
        if (frame.JexResolveDictionary(frame.Global.gameplayData.collectiblePicked).TryGet(CollectibleId.Coin, out var picked))
            frame.Events.CoinsCollected(objectRef, picked);
    }
}
