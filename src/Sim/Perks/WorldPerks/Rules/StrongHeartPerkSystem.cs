namespace Cairnfall.Sim;

/// <summary>Raises the value of every collectible. Only hearts use it: coins and energy are counted one by one.</summary>
internal sealed class StrongHeartPerkSystem : IWorldPerkSystem, IPerkAfterCollectibleCreated
{
    public void WorldPerkActivated(Frame frame) => SimLog.Log("Perks: StrongHeart activated");

    public void OnCollectibleCreated(Frame frame, EntityHandle collectibleRef)
    {
        if (frame.TryGet<Collectible>(collectibleRef, out var collectible))
            collectible.Value.value *= (100 + frame.CurrentWorldPerkConfig.parameters.At(0)[ParameterType.IncreasePercent]) / 100;
    }
}
