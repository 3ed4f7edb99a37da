namespace Cairnfall.Sim;

/// <summary>Equipment orbs: each becomes a piece of equipment after the match.</summary>
public sealed class EquipmentOrbCollectibleHelper : ICollectible
{
    public bool IsPossibleToPickUp(Frame frame) => !frame.IsGameEnded;

    public void OnCollectiblePicked(Frame frame, in Collectible collectible, EntityHandle objectRef)
    {
        if (!frame.TryGetSingleton<DropEquipmentOrbSingleton>(out var drops))
            return;
        drops.Value.pickedUpEquipmentDrops += 1;
        frame.Events.EquipmentOrbCollected(objectRef, collectible.id);
        SimLog.Log(frame, $"Picked up equipment orb! {drops.Value.pickedUpEquipmentDrops} with id {collectible.id}");
    }
}
